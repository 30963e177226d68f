/*
 * Renders one part at a time with FluidSynth, straight into memory. Play makes a fresh synth,
 * gives its channels the wanted preset, turns the strokes into a time-ordered list of events, and
 * alternates between rendering up to the next event and applying it. The channels differ only in
 * tuning: notes from a weak spot go to a channel tuned higher, with their key lowered by as much.
 * The soundfont is loaded once and handed from synth to synth, so ComeInFresh must run before
 * TakeUp.
 */
#include "sound/Orchestra.h"

#include <algorithm>
#include <stdexcept>

namespace sound {
namespace {

constexpr const char* soundfontFile = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
constexpr int expression = 11;
constexpr double shortestSwell = 0.5;  // seconds

struct Drum {
  std::string_view name;
  // Must not be 0, which Events takes to mean that strokes keep their own pitch.
  int key;
};

constexpr Drum drums[] = {
    {"Kick", 36},       {"Side Stick", 37},     {"Snare", 38},         {"Clap", 39},
    {"Closed Hat", 42}, {"Low Tom", 45},        {"Open Hat", 46},      {"Mid Tom", 47},
    {"Crash", 49},      {"High Tom", 50},       {"Ride", 51},          {"Tambourine", 54},
    {"Splash", 55},     {"High Bongo", 60},     {"Low Bongo", 61},     {"Mute Conga", 62},
    {"High Conga", 63}, {"Low Conga", 64},      {"Cabasa", 69},        {"Maracas", 70},
    {"Claves", 75},     {"High Woodblock", 76}, {"Low Woodblock", 77}, {"Triangle", 81},
    {"Shaker", 82},     {"Sleigh Bells", 83},   {"Bell Tree", 84},     {"Castanets", 85}};

// Where a recording of the soundfont is sharp or weak, the one below it is played so many semitones up.
struct WeakSpot {
  std::string_view preset;
  int lowest, highest;
  // Also the channel that plays the note, so it must stay below the synth's channel count, 16 by
  // default.
  int up;
};

constexpr WeakSpot weakSpots[] = {
    {"Timpani", 43, 48, 6}, {"Timpani", 49, 54, 12}, {"Vibraphone", 64, 66, 3}, {"Vibraphone", 79, 85, 7}};

// Timpani at 45 gives 6: key 39 is struck on channel 6, which sounds six semitones higher, at 45
// again.
int SemitonesUp(std::string_view preset, int pitch) {
  const auto isMeant = [&](const WeakSpot& spot) {
    return spot.preset == preset && pitch >= spot.lowest && pitch <= spot.highest;
  };
  const auto found = std::ranges::find_if(weakSpots, isMeant);
  return found == std::end(weakSpots) ? 0 : found->up;
}

struct Event {
  size_t time = 0;
  // The order matters, as Events sorts by it within the same time: Off comes first, so that the
  // end of one note doesn't cut a repeat of its pitch, and Express comes before On, so that a note
  // starts at its level.
  enum Kind { Off, Express, On } kind = Off;
  int pitch = 0;
  int value = 0;
};

// A long note starts a little back, blooms, and gives way to the next.
void AddSwell(std::vector<Event>& events, const Stroke& stroke, double swell) {
  constexpr int steps = 24;
  // Expression holds for the channel until changed, so a short note sets a plain level rather than
  // keep what the last swell left.
  if (stroke.length < shortestSwell) return events.push_back({Samples(stroke.start), Event::Express, 0, 115});
  for (int i = 0; i <= steps; ++i) {
    const double place = double(i) / steps;
    // The power moves the peak forward, to about 37% of the note. With a swell of 20 the value
    // goes from 101 up to 126 and back to 101.
    const double bloom = std::sin(std::pow(place, 0.7) * M_PI);
    events.push_back({Samples(stroke.start + stroke.length * place), Event::Express, 0,
                      static_cast<int>(127 * (1 - swell / 100 * (1 - bloom)))});
  }
}

std::vector<Event> Events(const std::vector<Stroke>& strokes, int key, double swell) {
  std::vector<Event> events;
  for (const auto& stroke : strokes) {
    const int pitch = key ? key : stroke.pitch;
    events.push_back({Samples(stroke.start), Event::On, pitch, stroke.velocity});
    events.push_back({Samples(stroke.start + stroke.length), Event::Off, pitch, 0});
    if (swell > 0) AddSwell(events, stroke, swell);
  }
  std::ranges::stable_sort(
      events, [](auto& a, auto& b) { return std::pair(a.time, a.kind) < std::pair(b.time, b.kind); });
  return events;
}

}  // namespace

Orchestra::Orchestra()
    : settings(new_fluid_settings(), delete_fluid_settings), synth(nullptr, delete_fluid_synth) {
  fluid_set_log_function(FLUID_WARN, nullptr, nullptr);
  fluid_settings_setnum(settings.get(), "synth.sample-rate", sampleRate);
  fluid_settings_setnum(settings.get(), "synth.gain", 0.5);
  fluid_settings_setint(settings.get(), "synth.reverb.active", 0);
  fluid_settings_setint(settings.get(), "synth.chorus.active", 0);
  synth.reset(new_fluid_synth(settings.get()));
  soundfont = fluid_synth_sfload(synth.get(), soundfontFile, 1);
  if (soundfont == FLUID_FAILED) throw std::runtime_error("no soundfont: install fluid-soundfont-gm");
}

void Orchestra::ComeInFresh() {
  Synth fresh(new_fluid_synth(settings.get()), delete_fluid_synth);
  fluid_sfont_t* font = fluid_synth_get_sfont_by_id(synth.get(), soundfont);
  // The font is taken out first, because deleting a synth also frees the fonts it still holds. The
  // new synth gives it an ID of its own.
  fluid_synth_remove_sfont(synth.get(), font);
  soundfont = fluid_synth_add_sfont(fresh.get(), font);
  synth = std::move(fresh);
}

void Orchestra::TakeUp(const std::string& name) {
  fluid_sfont_t* font = fluid_synth_get_sfont_by_id(synth.get(), soundfont);
  fluid_sfont_iteration_start(font);
  while (fluid_preset_t* preset = fluid_sfont_iteration_next(font)) {
    if (name != fluid_preset_get_name(preset)) continue;
    // A channel sounds as many semitones higher as its number tells.
    for (int channel = 0; channel < fluid_synth_count_midi_channels(synth.get()); ++channel) {
      fluid_synth_program_select(synth.get(), channel, soundfont, fluid_preset_get_banknum(preset),
                                 fluid_preset_get_num(preset));
      fluid_synth_set_gen(synth.get(), channel, GEN_COARSETUNE, float(channel));
    }
    return;
  }
  throw std::runtime_error("no instrument " + name);
}

Audio Orchestra::Play(const std::string& instrument, const std::vector<Stroke>& strokes, double swell,
                      double seconds) {
  const size_t slash = instrument.find('/');
  // "Brush/Snare" is key 38 of the preset "Brush", and "Snare" the same key of "Standard". If the
  // last piece is no drum, the whole name is a preset.
  const auto drum =
      std::ranges::find(drums, instrument.substr(slash == std::string::npos ? 0 : slash + 1), &Drum::name);
  const bool isDrum = drum != std::end(drums);
  ComeInFresh();
  TakeUp(!isDrum ? instrument : slash == std::string::npos ? "Standard" : instrument.substr(0, slash));

  Audio audio(Samples(seconds));
  size_t now = 0;
  const auto playUntil = [&](size_t time) {
    // Events past the end are still applied but render nothing more, and those at the same time
    // share one position.
    time = std::min(time, audio.Length());
    if (time <= now) return;
    fluid_synth_write_float(synth.get(), static_cast<int>(time - now), audio.channels[0].data(), int(now), 1,
                            audio.channels[1].data(), int(now), 1);
    now = time;
  };
  for (const Event& event : Events(strokes, isDrum ? drum->key : 0, swell)) {
    playUntil(event.time);
    const int up = SemitonesUp(instrument, event.pitch);
    switch (event.kind) {
      case Event::On: fluid_synth_noteon(synth.get(), up, event.pitch - up, event.value); break;
      case Event::Off: fluid_synth_noteoff(synth.get(), up, event.pitch - up); break;
      case Event::Express: fluid_synth_cc(synth.get(), 0, expression, event.value); break;
    }
  }
  // What still rings after the last event fills the rest.
  playUntil(audio.Length());
  return audio;
}

}  // namespace sound
