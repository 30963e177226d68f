#pragma once

#include "engine/Resources.h"

namespace Resources {

// Reads a record's file off the frame; `Data` then has it at once. Ends also when there is none.
template <class Record>
Request<Nothing> Prepare(std::string_view path);

// Reads a text off the frame; the next one who asks for it takes it.
Request<Nothing> PrepareText(std::string_view path);

Request<Nothing> PrepareData(std::string_view path, const FieldTable& fields, AnyRecord (*make)());

}  // namespace Resources

template <class Record>
Request<Nothing> Resources::Prepare(std::string_view path) {
  return PrepareData(path, Record().Fields(), []() -> AnyRecord { return std::make_shared<Record>(); });
}
