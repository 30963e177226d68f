#include "engine/app/WindowEvents.h"

#include <SDL.h>

#include "base/AppSettings.h"
#include "engine/app/App.h"
#include "engine/app/FreeMemory.h"
#include "engine/graphics/Frame.h"
#include "engine/graphics/Window.h"
#include "engine/input/Input.h"
#include "engine/sound/SoundOutput.h"
#include "engine/ui/Screen.h"

namespace {

constexpr int mouse = 0;

int NumberOf(const SDL_TouchFingerEvent& finger) { return static_cast<int>(finger.fingerId) + 1; }

Vec2 PlaceOf(const SDL_TouchFingerEvent& finger) {
  int width = 0, height = 0;
  SDL_GetWindowSize(Window::Handle(), &width, &height);
  return Window::ToScreen({finger.x * static_cast<float>(width), finger.y * static_cast<float>(height)});
}

Vec2 PlaceOf(int x, int y) { return Window::ToScreen({static_cast<float>(x), static_cast<float>(y)}); }

const char* NameOf(const SDL_KeyboardEvent& key) {
  return key.keysym.sym == SDLK_AC_BACK ? "Escape" : SDL_GetKeyName(key.keysym.sym);
}

// Drawing keeps a second, hidden window, which doesn't concern the game.
void TakeWindowEvent(const SDL_WindowEvent& event) {
  if (event.windowID != SDL_GetWindowID(Window::Handle())) return;
  Frame::Invalidate();  // it may have been uncovered, or have another size
  switch (event.event) {
    case SDL_WINDOWEVENT_CLOSE: return App::Quit();
    case SDL_WINDOWEVENT_SIZE_CHANGED: return Screen::Set(Window::Size());
    case SDL_WINDOWEVENT_FOCUS_LOST: return App::SetFocused(false);
    case SDL_WINDOWEVENT_FOCUS_GAINED: return App::SetFocused(true);
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN: return App::SetPaused(true);
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_SHOWN: return App::SetPaused(false);
    default: return;
  }
}

void TakeEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT:
    // While she was away the phone has lost all pictures; what is the player's has been saved.
    case SDL_RENDER_DEVICE_RESET: return App::Quit();
    case SDL_APP_LOWMEMORY: return FreeMemory::GiveBack();
    case SDL_WINDOWEVENT: return TakeWindowEvent(event.window);
    case SDL_FINGERDOWN: return Input::FingerDown(NumberOf(event.tfinger), PlaceOf(event.tfinger));
    case SDL_FINGERMOTION: return Input::FingerMove(NumberOf(event.tfinger), PlaceOf(event.tfinger));
    case SDL_FINGERUP: return Input::FingerUp(NumberOf(event.tfinger), PlaceOf(event.tfinger));
    case SDL_MOUSEBUTTONDOWN:
      if (event.button.button == SDL_BUTTON_LEFT)
        Input::FingerDown(mouse, PlaceOf(event.button.x, event.button.y));
      return;
    case SDL_MOUSEMOTION: return Input::FingerMove(mouse, PlaceOf(event.motion.x, event.motion.y));
    case SDL_MOUSEBUTTONUP:
      if (event.button.button == SDL_BUTTON_LEFT)
        Input::FingerUp(mouse, PlaceOf(event.button.x, event.button.y));
      return;
    case SDL_MOUSEWHEEL: return Input::Wheel(event.wheel.preciseY);
    case SDL_KEYDOWN: return Input::KeyDown(NameOf(event.key));
    case SDL_KEYUP: return Input::KeyUp(NameOf(event.key));
    case SDL_TEXTINPUT: return Input::TextTyped(event.text.text);
    case SDL_AUDIODEVICEADDED: return SoundOutput::DeviceHasCome();
    case SDL_AUDIODEVICEREMOVED: return SoundOutput::DeviceHasGone(event.adevice.which);
    default: return;
  }
}

}  // namespace

void WindowEvents::Begin() {
  // A finger is not also a mouse, nor the other way round.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
  // Nothing is typed until a field asks for it.
  SDL_StopTextInput();
  Screen::Set(Window::Size());
  AppSettings::Changed().AddForever([](const std::string& key) {
    if (key == "screen.notch") Screen::Set(Window::Size());
  });
}

void WindowEvents::Take() {
  for (SDL_Event event; SDL_PollEvent(&event);) TakeEvent(event);
}

void WindowEvents::Await() {
  SDL_Event event;
  if (SDL_WaitEvent(&event)) TakeEvent(event);
}
