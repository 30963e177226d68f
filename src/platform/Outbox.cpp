#include "platform/Outbox.h"

#include "base/Jobs.h"
#include "base/Text.h"
#include "platform/Files.h"

namespace Outbox {
namespace {

constexpr size_t mostLines = 1'000;
constexpr std::string_view fileName = "outbox.jsonl";
constexpr std::string_view olderFileName = "outbox-older.jsonl";
constexpr size_t largestFile = 4'000'000;

std::deque<std::string> lines;
std::string unwritten;

// Once a frame, all of the frame's lines together.
void WriteDown() {
  std::string text = std::exchange(unwritten, {});
  if (Files::Outside().path().empty()) return;
  Jobs::RunInOrder([text = std::move(text), folder = Files::Outside()] {
    if (folder.SizeOf(fileName) > largestFile) folder.Rename(fileName, olderFileName);
    folder.Append(fileName, text);
  });
}

}  // namespace

void Send(std::string_view kind, Json::Members details) {
  details.insert(details.begin(), {"sent", kind});
  lines.push_back(Json(std::move(details)).Write());
  if (lines.size() > mostLines) lines.pop_front();
  if (unwritten.empty()) Jobs::OnMainThread(WriteDown);
  unwritten.append(lines.back()).push_back('\n');
}

const std::deque<std::string>& Lines() { return lines; }
void Clear() { lines.clear(); }

std::vector<Json> Everything() {
  Jobs::FinishOrdered();
  std::vector<Json> reports;
  for (const std::string& line : Split(Files::Outside().Read(fileName).value_or("") + unwritten, "\n")) {
    if (!line.empty()) reports.push_back(Json::Parse(line));
  }
  return reports;
}

}  // namespace Outbox
