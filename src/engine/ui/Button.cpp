#include "engine/ui/Button.h"

namespace {
const ComponentType<Button, Selectable> type;
}
