#include "engine/ui/Screen.h"

#include "engine/ComponentKind.h"
#include "engine/Node.h"
#include "engine/ui/SafeArea.h"

namespace {

Vec2 size{1080, 1920};
Rect safeArea{0, 0, 1080, 1920};
const ComponentType<SafeArea> safeAreaType;

}  // namespace

Vec2 Screen::Size() { return size; }
Rect Screen::SafeArea() { return safeArea; }

void Screen::Set(Vec2 newSize) { Set(newSize, {0, 0, newSize.x, newSize.y}); }
void Screen::Set(Vec2 newSize, const Rect& newSafeArea) {
  size = newSize;
  safeArea = newSafeArea;
}

void SafeArea::Fit() {
  node().SetAnchors({safeArea.x / size.x, safeArea.y / size.y},
                    {safeArea.right() / size.x, safeArea.top() / size.y});
}
