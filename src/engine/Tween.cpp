#include "engine/Tween.h"
namespace Tweens {
void Advance() {}
}  // namespace Tweens
