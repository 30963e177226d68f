#include "home/screens/LookPicture.h"

#include "base/Jobs.h"
#include "core/GameManager.h"
#include "core/helpers/SpriteXT.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"

namespace {

const ComponentType<LookPicture> type;

struct Developed {
  SpritePointer picture;  // null: the file is broken
  bool lacksBackground = false;
};

Request<Developed> DevelopLater(const ProfileFile& look, bool smallCopy) {
  struct Work {
    PictureLevels levels;
    Vec2 size;
    bool lacksBackground = false;
  };
  const Request<Developed> request;
  const auto work = std::make_shared<Work>();
  const auto read = [=] {
    Pixels picture = look.Read();
    if (picture.bytes.empty()) return;
    work->lacksBackground = ProfileFile::LacksBackground(picture);
    if (smallCopy && !work->lacksBackground) picture = ProfileFile::Halved(picture);
    work->size = {static_cast<float>(picture.width), static_cast<float>(picture.height)};
    work->levels = PictureLevels::Of(std::move(picture));
  };
  Jobs::Run(read, [=] {
    if (work->levels.width() == 0) return request.Finish({});
    const auto texture = std::make_shared<Texture>(work->size);
    texture->Fill(std::move(work->levels));
    request.Finish({SpriteXT::CreateSprite(texture), work->lacksBackground});
  });
  return request;
}

}  // namespace

void LookPicture::Load(const ProfileFile& look) {
  loading_.Stop();
  isWanted_ = true;
  loading_ = Start(Develop(look));
}

Routine LookPicture::Develop(ProfileFile look) {
  const Request<Developed> developing = DevelopLater(look, keepsSmallCopy);
  co_await developing;
  const Developed developed = developing.answer();
  if (developed.picture) co_await SpriteXT::Arrive(developed.picture);
  if (!m_looksImage->picture) {
    m_looksImage->color.a = 0;
    Fade(*m_looksImage, 1, 0.2f);
  }
  lacksBackground_ = developed.lacksBackground;
  Show(developed.picture, lacksBackground_ ? m_defaultBG->picture : nullptr);
  if (!lacksBackground_) co_return;

  // Nobody waits for it: it may have to be fetched.
  Zelq::GameManager::Instance().GetBGSprite(
      look.gameMode, look.LevelId(),
      [self = Ref(*this), picture = std::weak_ptr(developed.picture)](SpritePointer background) {
        if (self && !picture.expired() && self->m_looksImage->picture == picture.lock())
          self->Show(picture.lock(), std::move(background));
      });
}

void LookPicture::ShowTheSameAs(const LookPicture& other) {
  Show(other.m_looksImage->picture, other.m_defaultBG->picture);
}

void LookPicture::Clear() {
  loading_.Stop();
  isWanted_ = lacksBackground_ = false;
  Show(nullptr, nullptr);
}

void LookPicture::Show(SpritePointer picture, SpritePointer background) {
  for (const auto& [image, sprite] : {std::pair{m_looksImage, picture}, {m_defaultBG, background}}) {
    if (!image) continue;
    image->SetPicture(sprite);
    image->SetEnabled(sprite != nullptr);
  }
}
