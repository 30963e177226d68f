#include "gallery/GalleryScreen.h"

#include <cmath>

#include "base/Format.h"
#include "engine/Resources.h"
#include "engine/graphics/Frame.h"
#include "engine/input/Input.h"
#include "engine/ui/GraphicTweens.h"
#include "platform/Device.h"
#include "platform/Pictures.h"

namespace {
const ComponentType<GalleryScreen> type;

// In the order of the languages in the list.
constexpr const char* greetings[] = {"Hello!",   "Hallo!",     "Bonjour !",  "¡Hola!", "Ciao!",
                                     "Merhaba!", "こんにちは", "안녕하세요", "مرحبا!", "नमस्ते!"};
}  // namespace

void GalleryScreen::ShowPage(int number) {
  for (size_t i = 0; i < pages.size(); ++i) pages[i]->SetActive(static_cast<int>(i) == number);
  Node& page = *pages[static_cast<size_t>(number)];
  auto& group = page.GetOrAdd<CanvasGroup>();
  group.alpha = 0;
  Fade(group, 1, 0.2f);
}

void GalleryScreen::Say(const std::string& message) {
  shownToast_.Stop();
  shownToast_ = Start(Toast(message));
}

Routine GalleryScreen::Toast(std::string message) {
  Node& panel = toast->node();
  toastText->SetText(message);
  speaker->PlayOnce("sounds/ButtonTap");
  panel.SetActive(true);
  panel.SetScale(0.8f);
  toast->alpha = 0;
  Fade(*toast, 1, 0.15f);
  co_await Scale(panel, 1, 0.3f, Ease::OutBack);
  co_await Seconds(1.4);
  co_await Fade(*toast, 0, 0.25f);
  panel.SetActive(false);
}

void GalleryScreen::Share() {
  const auto offer = [](const Request<std::string>& png) {
    if (png.done()) Device::Share("My look of the day", png.answer());
  };
  Pictures::EncodePngLater(Frame::Capture(), Pictures::PngKind::Opaque).Then(*this, offer);
}

void GalleryScreen::SetSound(bool on) {
  if (on)
    speaker->Play();
  else
    speaker->FadeOut(0.5f);
}

void GalleryScreen::Visit(const std::string& place) {
  formerWall->SetPicture(wall->picture);
  formerWall->color.a = 1;
  Fade(*formerWall, 0, 0.6f);
  wall->SetPicture(Resources::Sprite("backgrounds/" + place));
}

void GalleryScreen::Greet(const std::string& name) {
  if (!name.empty()) Say("Hello, " + name + "!");
}

void GalleryScreen::GreetInLanguage(int number) { Say(greetings[static_cast<size_t>(number)]); }

void GalleryScreen::ShowSliderValue(float value) {
  sliderValue->SetText(std::to_string(std::lround(value)) + "%");
}

void GalleryScreen::FillBar() {
  progress->SetValue(0);
  Slide(*progress, 1, 1.2f, Ease::InOutQuad);
}

void GalleryScreen::AddCoins() {
  const int before = coinCount_;
  coinCount_ += 500;
  const auto show = [this](float value) { coins->SetText(Format("{0:#,#}", static_cast<int>(value))); };
  Number(*this, static_cast<float>(before), static_cast<float>(coinCount_), 0.8f, show, Ease::OutQuad);
  PunchScale(coins->node(), {0.2f, 0.2f, 0}, 0.4f, 4, 0.5f);
}

void GalleryScreen::OpenDialog() {
  dialog->node().SetActive(true);
  dialog->alpha = 0;
  Fade(*dialog, 1, 0.2f);
  Node& window = *dialog->node().Find("window");
  window.SetScale(0.7f);
  Scale(window, 1, 0.35f, Ease::OutBack);
}

void GalleryScreen::OnFrame() {
  if (Input::KeyWentDown("Escape") && dialog->node().active()) CloseDialog();
}

void GalleryScreen::CloseDialog() { Start(LeaveDialog()); }

Routine GalleryScreen::LeaveDialog() {
  Scale(*dialog->node().Find("window"), 0.8f, 0.18f, Ease::InQuad);
  co_await Fade(*dialog, 0, 0.18f);
  dialog->node().SetActive(false);
}
