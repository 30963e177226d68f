#pragma once

#include <functional>

#include "core/data/GameTypes.h"
#include "engine/References.h"
#include "ui/currency/Burst.h"

// Ten coins, diamonds or tickets burst out of one place and fly in arcs to another, one after the other. It
// only shows what has happened: whoever starts it has settled the money before. Real time, so that it keeps
// its pace in slow motion.
class CurrencyFlight : public Component {
 public:
  static constexpr int spawnRateMax = 10;

  Maybe<Node> m_startPoint, m_endPoint;
  FIELDS(m_startPoint, m_endPoint)

  // Whoever chains several flights looks at these.
  bool IsStarted = false, IsFinisehd = false;

  // Takes what is in the air off the screen; nobody is called back.
  virtual void Cut();

 protected:
  // A node to copy for each icon of that kind.
  virtual Node* TemplateFor(MyGame::CurrencyType type) const = 0;

  struct Flight {
    MyGame::CurrencyType type = MyGame::CurrencyType::Coin;
    bool lights = true;             // light and a splash where they start
    bool flashes = true;            // headers flash when the last one has left
    std::function<void()> arrived;  // for each icon
    std::function<void()> ended;
  };
  // Points that aren't given stay as they were last.
  void Launch(Flight flight, Node* start, Node* end);

  void OnStart() override { burst_.MakeLight(node()); }

  // Seconds over which an icon fades; also the pace at which they leave.
  virtual float FadeSeconds() const = 0;

 private:
  struct Pace {
    float burst, wait, flight;  // seconds: out, until it flies on, to the end
  };
  Pace PaceHere() const;
  Routine Fly(Flight flight, Vec3 from, Vec3 to);
  void LaunchIcon(const Flight& flight, Vec3 from, Vec3 to, bool visible);
  void PlaySplash();

  Burst burst_;
};
