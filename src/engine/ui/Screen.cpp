#include "engine/ui/Screen.h"

#include "base/AppSettings.h"
#include "engine/ComponentKind.h"
#include "engine/Node.h"
#include "engine/ui/SafeArea.h"

static const AppSettings::Known setting({"screen.notch"});

namespace {

Vec2 size{1080, 1920};
Rect safeArea{0, 0, 1080, 1920};
const ComponentType<SafeArea> safeAreaType;

}  // namespace

Vec2 Screen::Size() { return size; }
Rect Screen::SafeArea() { return safeArea; }

void Screen::Set(Vec2 newSize) {
  const auto notch = static_cast<float>(AppSettings::Number("screen.notch", 0));
  Set(newSize, {0, 0, newSize.x, newSize.y - notch});
}
void Screen::Set(Vec2 newSize, const Rect& newSafeArea) {
  size = newSize;
  safeArea = newSafeArea;
}

void SafeArea::Fit() {
  node().SetAnchors({safeArea.x / size.x, safeArea.y / size.y},
                    {safeArea.right() / size.x, safeArea.top() / size.y});
}
