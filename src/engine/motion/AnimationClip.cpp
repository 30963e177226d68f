#include "engine/motion/AnimationClip.h"

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <map>
#include <optional>

#include "base/Log.h"
#include "engine/Resources.h"
#include "engine/scenes/Blueprint.h"
#include "engine/scenes/LiveNodes.h"

namespace fs = std::filesystem;

namespace {

using NodePart = AnimationClip::NodePart;
using Track = AnimationClip::Track;
using ClipPointer = std::shared_ptr<const AnimationClip>;

// What changes gradually consists of so many floats; 0: it doesn't.
size_t FloatsIn(const ValueType& type) {
  if (&type == &TypeOf(Tag<float>{})) return 1;
  if (&type == &TypeOf(Tag<Vec2>{})) return 2;
  if (&type == &TypeOf(Tag<Vec3>{})) return 3;
  return &type == &TypeOf(Tag<Color>{}) ? 4 : 0;
}

const ValueType& TypeOfPart(NodePart part) {
  switch (part) {
    case NodePart::Shift:
    case NodePart::Size: return TypeOf(Tag<Vec2>{});
    case NodePart::Scale: return TypeOf(Tag<Vec3>{});
    case NodePart::Angle: return TypeOf(Tag<float>{});
    default: return TypeOf(Tag<bool>{});
  }
}

std::string_view TakeWord(std::string_view& text) {
  const size_t end = std::min(text.find(' '), text.size());
  const std::string_view word = text.substr(0, end);
  text.remove_prefix(std::min(text.find_first_not_of(' ', end), text.size()));
  return word;
}

// One number stands for all parts of a point.
bool ParseValue(const ValueType& type, std::string_view text, void* value) {
  float all = 0;
  const size_t floats = FloatsIn(type);
  if ((floats == 2 || floats == 3) && TypeOf(Tag<float>{}).Parse(&all, text))
    return std::fill_n(static_cast<float*>(value), floats, all), true;
  return type.Parse(value, text);
}

// "0.3 1.1" or "0.3 1.1 OutBack"
std::optional<AnimationClip::Key> ParseKey(const ValueType& type, std::string_view text) {
  AnimationClip::Key key{0, Ease::InOutSine, type.Make()};
  if (!key.value || !TypeOf(Tag<float>{}).Parse(&key.time, TakeWord(text))) return std::nullopt;
  const size_t last = text.rfind(' ');
  if (FloatsIn(type) && last != text.npos && std::isalpha(static_cast<unsigned char>(text[last + 1])) &&
      TypeOf(Tag<Ease>{}).Parse(&key.ease, text.substr(last + 1)))
    text = text.substr(0, last);
  if (!ParseValue(type, text, key.value.get())) return std::nullopt;
  return key;
}

class ClipReader {
 public:
  ClipReader(const SceneFile& file, Mistakes& mistakes) : file_(file), mistakes_(mistakes) {}

  ClipPointer Read(pugi::xml_node element) {
    clip_->name = element.attribute("name").value();
    clip_->repeats = element.attribute("repeats").as_bool();
    for (const pugi::xml_node child : element.children()) {
      if (child.name() == std::string_view("Call"))
        ReadCall(child);
      else
        ReadTracks(child);
    }
    if (const auto seconds = element.attribute("seconds")) clip_->seconds = seconds.as_float();
    std::ranges::stable_sort(clip_->calls, {}, &AnimationClip::Call::at);
    return clip_;
  }

 private:
  void ReadCall(pugi::xml_node element) {
    const float at = element.attribute("at").as_float();
    clip_->calls.push_back({at, element.attribute("to").value(), file_.PlaceOf(element)});
    clip_->seconds = std::max(clip_->seconds, at);
  }

  void ReadTracks(pugi::xml_node element) {
    const std::string_view name = element.name();
    const ComponentKind* kind = ComponentKind::Find(name);
    if (!kind && name != "Node")
      return mistakes_.Add(file_.PlaceOf(element),
                           "nothing is called " + Quoted(name) + Suggestion(name, ComponentKind::Names()));
    for (const pugi::xml_attribute attribute : element.attributes()) {
      if (attribute.name() == std::string_view("of")) continue;
      Track track{element.attribute("of").value(), kind, attribute.name(), NodePart::None, nullptr, {},
                  file_.PlaceOf(attribute)};
      if (FindType(track)) ReadKeys(std::move(track), attribute.value());
    }
  }

  bool FindType(Track& track) {
    std::vector<std::string_view> known;
    if (!track.kind) {
      int64_t part = 0;
      known = EnumNames::Of<NodePart>().all();
      if (EnumNames::Of<NodePart>().Find(track.field, part)) {
        track.part = static_cast<NodePart>(part);
        track.type = &TypeOfPart(track.part);
      }
    } else {
      for (const FieldTable* table : FieldTablesOf(*track.kind)) {
        for (const Field& field : table->fields) known.push_back(field.name);
        const Field* field = track.type ? nullptr : table->Find(track.field);
        if (field && !field->IsOperation()) track.type = field->type;
      }
    }
    if (!track.type)
      mistakes_.Add(track.place, (track.kind ? track.kind->name : "a node") + " has no " +
                                     Quoted(track.field) + Suggestion(track.field, known));
    return track.type;
  }

  void ReadKeys(Track track, std::string_view text) {
    while (!text.empty()) {
      const std::string_view written = detail::NextInList(text);
      std::optional<AnimationClip::Key> key = ParseKey(*track.type, written);
      if (!key || (!track.keys.empty() && key->time < track.keys.back().time))
        return mistakes_.Add(track.place, Quoted(written) + " is no moment and value, or comes too late");
      track.keys.push_back(std::move(*key));
    }
    if (track.keys.empty()) return;
    clip_->seconds = std::max(clip_->seconds, track.keys.back().time);
    clip_->tracks.push_back(std::move(track));
  }

  const SceneFile& file_;
  Mistakes& mistakes_;
  std::shared_ptr<AnimationClip> clip_ = std::make_shared<AnimationClip>();
};

struct ClipFile {
  std::string path;
  fs::file_time_type savedAt;
  std::vector<ClipPointer> clips;
};

// A saved file with mistakes changes nothing: the last good version stays.
void ReadClips(ClipFile& known) {
  Mistakes mistakes;
  const std::shared_ptr<const SceneFile> file = SceneFile::Read(known.path, mistakes);
  if (!file) return;
  std::vector<ClipPointer> clips;
  for (const pugi::xml_node element : file->root().children("Clip"))
    clips.push_back(ClipReader(*file, mistakes).Read(element));
  if (known.clips.empty() || mistakes.count() == 0) known.clips = std::move(clips);
}

// Who changes a clip while the game runs sees it when it plays the next time.
const std::vector<ClipPointer>& ClipsIn(std::string_view name) {
  static std::map<std::string, ClipFile, std::less<>> files;
  auto found = files.find(name);
  const bool isNew = found == files.end();
  if (isNew) found = files.emplace(name, ClipFile{Resources::File(name, {".xml"}), {}, {}}).first;
  ClipFile& file = found->second;
  if (!isNew && !LiveNodes::AreFollowed()) return file.clips;
  std::error_code error;
  const fs::file_time_type savedAt = fs::last_write_time(file.path, error);
  if (isNew || savedAt != file.savedAt) ReadClips(file);
  file.savedAt = savedAt;
  return file.clips;
}

}  // namespace

ClipPointer AnimationClip::Find(std::string_view file, std::string_view name) {
  const std::vector<ClipPointer>& clips = ClipsIn(file);
  const auto found = std::ranges::find(clips, name, &AnimationClip::name);
  if (found != clips.end()) return *found;
  LogError("there is no clip " + Quoted(name) + " in " + Quoted(file));
  return nullptr;
}

const AnimationClip::Key* AnimationClip::Track::ValueAt(float time, void* value) const {
  const auto next =
      std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.time; });
  const Key& from = next == keys.begin() ? *next : *(next - 1);
  const size_t floats = next == keys.begin() || next == keys.end() ? 0 : FloatsIn(*type);
  if (floats == 0) return type->Copy(value, from.value.get()), &from;
  const float share = Curve(next->ease, (time - from.time) / (next->time - from.time));
  const auto *a = static_cast<const float*>(from.value.get()),
             *b = static_cast<const float*>(next->value.get());
  for (size_t i = 0; i < floats; ++i) static_cast<float*>(value)[i] = Lerp(a[i], b[i], share);
  return nullptr;
}
