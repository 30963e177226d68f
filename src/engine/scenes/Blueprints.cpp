/*
 * Keeps the styles, templates and finished blueprints in one shelf and drafts a blueprint when it
 * is first asked for. Reading a file also notes when it was saved. FollowFiles compares these
 * times now and then, drops the styles and templates that were saved, and drafts the blueprints
 * anew that used such a file. A new draft replaces the old one after the live nodes have been
 * brought from one to the other.
 */
#include "engine/scenes/Blueprints.h"

#include <filesystem>
#include <map>
#include <set>

#include "base/Clock.h"
#include "base/Log.h"
#include "engine/Resources.h"
#include "engine/scenes/Drafting.h"
#include "engine/scenes/LiveNodes.h"

namespace fs = std::filesystem;

namespace {

struct Shelf {
  // Empty until the styles are first asked for, and again after their file was saved. If there is
  // no such file, it holds empty styles, so nobody looks for it again.
  std::optional<SceneStyles> styles;
  std::string stylesFile;
  std::map<std::string, std::shared_ptr<const SceneFile>, std::less<>> templates;  // by name
  std::map<std::string, std::shared_ptr<const Blueprint>, std::less<>>
      blueprints;                                     // by path, "scenes/Settings"
  std::map<std::string, fs::file_time_type> savedAt;  // all files that were read
};

Shelf& Now() {
  static Shelf shelf;
  return shelf;
}

// Cuts at the first slash, so "templates/ui/Button" gives "ui/Button", with the folder still in
// it.
std::string_view NameOf(std::string_view path) { return path.substr(path.find('/') + 1); }

std::shared_ptr<const SceneFile> Read(const std::string& file, Mistakes& mistakes) {
  if (file.empty()) return nullptr;
  std::error_code error;
  // The time is taken before the file is read. If it is saved in between, the noted time is too
  // old, and the next look finds the change.
  Now().savedAt[file] = fs::last_write_time(file, error);
  return SceneFile::Read(file, mistakes);
}

const SceneStyles& Styles(Mistakes& mistakes) {
  Shelf& now = Now();
  if (!now.styles) {
    now.stylesFile = Resources::File("styles", {".xml"});
    const std::shared_ptr<const SceneFile> file = Read(now.stylesFile, mistakes);
    now.styles = file ? SceneStyles(*file, mistakes) : SceneStyles();
  }
  return *now.styles;
}

std::shared_ptr<const SceneFile> TemplateFile(std::string_view name, Mistakes& mistakes) {
  const auto found = Now().templates.find(name);
  // May be null: a broken file is remembered as well, so it isn't read and reported again for each
  // element that uses it.
  if (found != Now().templates.end()) return found->second;
  const std::string file = Resources::TemplateFile(name);
  if (file.empty()) return nullptr;  // it may still be written
  return Now().templates[std::string(name)] = Read(file, mistakes);
}

std::shared_ptr<const Blueprint> DraftAnew(std::string_view path, Mistakes& mistakes) {
  const bool isScene = path.starts_with("scenes/");
  // The file of the blueprint itself is read directly, past the shelf of templates, so a new draft
  // sees what is on the disk.
  const std::shared_ptr<const SceneFile> file =
      Read(isScene ? Resources::File(path, {".xml"}) : Resources::TemplateFile(NameOf(path)), mistakes);
  if (!file) return nullptr;
  std::set<std::string, std::less<>> components;  // names that have no file: asked for again and again
  const auto findTemplate = [&](std::string_view name) -> std::shared_ptr<const SceneFile> {
    // An element's name may mean a template or a component, so this is asked for plain components
    // too. The set spares them the search for a file, and lasts for this draft alone.
    if (components.contains(name)) return nullptr;
    auto found = TemplateFile(name, mistakes);
    if (!found) components.emplace(name);
    return found;
  };
  return Draft(*file, NameOf(path), {Styles(mistakes), findTemplate}, mistakes);
}

std::shared_ptr<const Blueprint> Of(std::string path) {
  const auto found = Now().blueprints.find(path);
  if (found != Now().blueprints.end()) return found->second;
  Mistakes mistakes;
  std::shared_ptr<const Blueprint> blueprint = DraftAnew(path, mistakes);
  // A failure isn't kept, so the next call tries again. It also means that no entry on the shelf
  // is null, which FollowFiles relies on.
  if (blueprint) Now().blueprints[std::move(path)] = blueprint;
  return blueprint;
}

}  // namespace

std::shared_ptr<const Blueprint> Blueprints::OfScene(std::string_view name) {
  return Of("scenes/" + std::string(name));
}
std::shared_ptr<const Blueprint> Blueprints::OfTemplate(std::string_view name) {
  return Of("templates/" + std::string(name));
}

// Whoever still holds a blueprint keeps it, as the pointers are shared.
void Blueprints::Forget() { Now() = {}; }

namespace {

// A saved file with mistakes changes nothing: the last good version stays.
void Renew(const std::string& path, std::shared_ptr<const Blueprint>& blueprint) {
  Mistakes mistakes;
  const std::shared_ptr<const Blueprint> now = DraftAnew(path, mistakes);
  // Drafting doesn't try whether plain values can be read. That is done here, before any live node
  // is touched.
  if (now) now->CheckValues(mistakes);
  if (!now || mistakes.count() > 0) return LogWarning("the last good version of " + path + " stays");
  // Needs both versions, so it has to come before the assignment, which may destroy the old one.
  LiveNodes::Update(*blueprint, *now, mistakes);
  blueprint = now;
}

std::vector<std::string> FilesSaved() {
  std::vector<std::string> saved;
  for (auto& [file, time] : Now().savedAt) {
    std::error_code error;
    const fs::file_time_type latest = fs::last_write_time(file, error);
    // Stores the new time and compares the old one with it, so each save is told once. A file that
    // can't be asked at the moment keeps its old time, and shows up when it is back.
    if (!error && std::exchange(time, latest) != latest) saved.push_back(file);
  }
  return saved;
}

}  // namespace

void Blueprints::FollowFiles() {
  constexpr double lookEvery = 0.25;
  static double nextLook = 0;
  if (!LiveNodes::AreFollowed() || Clock::RealTime() < nextLook) return;
  nextLook = Clock::RealTime() + lookEvery;

  // The names are copies, because drafting writes into the table of times again.
  const std::vector<std::string> saved = FilesSaved();
  if (saved.empty()) return;
  Resources::LookForNewTemplates();
  const auto isSaved = [&](const std::string& file) {
    return std::find(saved.begin(), saved.end(), file) != saved.end();
  };
  // Styles and templates go first. Otherwise the drafts below would be made from what was read
  // before the save.
  if (isSaved(Now().stylesFile)) Now().styles.reset();
  // Broken templates are dropped after any save, as there is no path left to compare.
  std::erase_if(Now().templates,
                [&](const auto& each) { return !each.second || isSaved(each.second->path()); });
  // Renew replaces the value of an entry but adds none, so the loop may go on over the map.
  for (auto& [path, blueprint] : Now().blueprints) {
    if (std::any_of(blueprint->files.begin(), blueprint->files.end(), isSaved)) Renew(path, blueprint);
  }
}
