#include "ui/currency/CurrencyFlight.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/sound/SoundManager.h"

namespace {

const ComponentType<CurrencyFlight> type;

constexpr float burstDistance = 110;  // in units of the canvas
constexpr float splashDelay = 0.2f;

// From the burst in a bow to the end, leaving in the direction in which it was thrown.
std::vector<Vec3> Arc(Vec3 from, Vec3 burst, Vec3 to) {
  return BezierPoints(burst, burst + (burst - from) * 1.2f, to + (burst - from) * 0.4f, to, 8);
}

}  // namespace

void CurrencyFlight::Launch(Flight flight, Node* start, Node* end) {
  IsStarted = true;
  IsFinisehd = false;
  if (start) m_startPoint = start;
  if (end) m_endPoint = end;
  const Vec3 from = m_startPoint->position(), to = m_endPoint->position();
  if (flight.lights) burst_.ShowLight(from);
  Start(Fly(std::move(flight), from, to));
}

void CurrencyFlight::Cut() {
  StopRoutines();
  CancelCalls();
  Tweens::StopOf(*this);
  burst_.HideIcons();
  IsStarted = false;
}

CurrencyFlight::Pace CurrencyFlight::PaceHere() const {
  const Canvas* canvas = node().GetAbove<Canvas>();
  while (canvas && canvas->Outer()) canvas = canvas->Outer();
  const bool isOverlay = canvas && canvas->mode == CanvasMode::Overlay;
  return isOverlay ? Pace{1 / 8.f, 2 / 8.f, 1 / 6.f} : Pace{1 / 6.f, 2 / 6.f, 1 / 4.f};
}

Routine CurrencyFlight::Fly(Flight flight, Vec3 from, Vec3 to) {
  if (flight.lights) After(splashDelay, &CurrencyFlight::PlaySplash);
  for (int i = 0; i < spawnRateMax; ++i) {
    co_await RealSeconds(FadeSeconds() / (spawnRateMax * 2.5f));
    // Large jewels would hide each other: only every second one is seen.
    LaunchIcon(flight, from, to, flight.type == MyGame::CurrencyType::Coin || i % 2 == 1);
  }
  const float seconds = PaceHere().wait + FadeSeconds();
  if (flight.flashes) HeaderCoinHandler::PlayBlastAnim(flight.type, 0.6f * seconds, seconds / 3);
  co_await RealSeconds(seconds);

  burst_.HideIcons();
  IsStarted = false;
  IsFinisehd = true;
  if (flight.ended) flight.ended();
}

void CurrencyFlight::PlaySplash() {
  if (SoundManager::instance) SoundManager::instance->PlayCoinSplash();
}

void CurrencyFlight::LaunchIcon(const Flight& flight, Vec3 from, Vec3 to, bool visible) {
  const Pace pace = PaceHere();
  Image& icon = burst_.TakeIcon(*TemplateFor(flight.type), node(), from);
  Node& place = icon.node();
  if (!visible) icon.color.a = 0;

  const float reach = burstDistance * (flight.type == MyGame::CurrencyType::Coin ? 1.2f : 1);
  const Vec3 burst = burst_.NextPoint(node(), from, spawnRateMax, reach);
  const auto arrived = [each = flight.arrived] {
    if (each) each();
  };
  Sequence path(*this);
  path.Append(MoveWorld(place, burst, pace.burst, Ease::OutQuad)).Join(Scale(place, 1, pace.burst));
  path.Insert(pace.wait,
              MoveWorldAlong(place, Arc(from, burst, to), pace.flight, Ease::InOutSine).OnEnd(arrived));
  path.Insert(pace.wait, Scale(place, 0.75f, pace.flight));
  if (visible) path.Insert(pace.wait, Fade(icon, 0, FadeSeconds(), Ease::InQuad));
  path.InRealTime();
}
