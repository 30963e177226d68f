#include "engine/SceneEvents.h"

namespace detail {

std::string Connection::SetArgument(std::string_view text, const ValueType* passedOn) {
  const ValueType* wanted = operation.field->type;
  const std::string name = operation.field->name;
  if (text.empty()) {
    const bool fits = !wanted || wanted == passedOn;
    return fits ? "" : name + " needs an argument, as in \"" + name + " 1\"";
  }
  if (!wanted) return name + " takes no argument";
  argument = wanted->Make();
  if (argument && wanted->Parse(argument.get(), text)) return {};
  return name + " can't take \"" + std::string(text) + "\"";
}

void Connection::Call(const void* passedOn) const {
  operation.field->Call(operation.object, argument ? argument.get() : passedOn);
}

bool Connection::Redirect(const ValueType::Redirection& where) {
  auto* target = dynamic_cast<Component*>(where(receiver.get()));
  if (!target) return false;
  if (receiver != target) operation = FindField(*target, operation.field->name);
  receiver = target;
  return static_cast<bool>(operation);
}

}  // namespace detail
