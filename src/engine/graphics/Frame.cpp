#include "engine/graphics/Frame.h"

#include <ctime>
#include <fstream>
#include <optional>
#include <utility>

#include <GLES3/gl3.h>

#include "base/Log.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Thinning.h"
#include "engine/graphics/Window.h"

namespace {

// This frame, the one before it, and what was last drawn of one.
Painter painter, former, lean;
Thinning thinning;
// What the graphics memory was when that was drawn; none: the window doesn't show it any more.
std::optional<int64_t> drawnWith;
void (*drawOverlays)(Painter&) = nullptr;
Frame::Counters counters;

double CpuMilliseconds() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// Cameras that share a texture draw into it together.
void DrawTextures() {
  const std::vector<Camera*>& cameras = Camera::All();
  for (size_t i = 0; i < cameras.size(); ++i) {
    const TexturePointer& target = cameras[i]->target;
    const auto same = [&](const Camera* camera) { return camera->target == target; };
    if (!target || std::any_of(cameras.begin(), cameras.begin() + static_cast<std::ptrdiff_t>(i), same))
      continue;
    painter.BeginPass(target, target->size(), {0, 0, 0, 0});
    for (const Camera* camera : cameras) {
      if (same(camera)) camera->Draw(painter);
    }
  }
}

}  // namespace

void Frame::SetOverlays(void (*draw)(Painter&)) { drawOverlays = draw; }

void Frame::TakeDown(TextureMemory::Budget budget) {
  const double start = CpuMilliseconds();
  TextureMemory::BeginFrame(budget);
  std::swap(painter, former);
  painter.Begin();
  DrawTextures();
  painter.BeginPass(nullptr, Window::Size(), {0, 0, 0, 1});
  for (const Camera* camera : Camera::All()) {
    if (!camera->target) camera->Draw(painter);
  }
  if (drawOverlays) drawOverlays(painter);
  counters.takeDownMilliseconds = CpuMilliseconds() - start;
}

bool Frame::Send() {
  const double start = CpuMilliseconds();
  TextureMemory::Upload();
  const bool isNew = drawnWith != TextureMemory::Changes() || !painter.Equals(former);
  drawnWith = TextureMemory::Changes();
  if (isNew) thinning.Thin(painter, lean);
  counters.uploadMilliseconds = CpuMilliseconds() - start;
  if (isNew) {
    Renderer::Send(lean);
    ++counters.framesDrawn;
    counters.drawCalls = Renderer::DrawCalls();
  }
  TextureMemory::Discard();
  counters.textureMegabytes = static_cast<double>(TextureMemory::Bytes()) / (1 << 20);
  return isNew;
}

void Frame::Invalidate() { drawnWith.reset(); }

Pixels Frame::Capture(int x, int y, int width, int height) {
  Invalidate();
  TakeDown();
  Send();
  Invalidate();  // it was not presented
  return Renderer::Read(nullptr, x, y, width, height);
}

Pixels Frame::Capture() {
  const Vec2 size = Window::Size();
  return Capture(0, 0, static_cast<int>(size.x), static_cast<int>(size.y));
}

bool Frame::Save(const std::string& path) {
  std::ofstream file(path, std::ios::binary);
  file << Pictures::EncodePng(Capture(), Pictures::PngKind::Opaque);
  if (!file.flush()) LogError("the picture " + path + " can't be written");
  return file.good();
}

void Frame::Present() {
  Window::Present();
  // A driver that falls behind would otherwise gather dozens of frames, and the player's touches be seen
  // late.
  static GLsync former = nullptr;
  const GLsync latest = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
  constexpr GLuint64 oneSecond = 1'000'000'000;
  if (former) {
    glClientWaitSync(former, GL_SYNC_FLUSH_COMMANDS_BIT, oneSecond);
    glDeleteSync(former);
  }
  former = latest;
}

const Frame::Counters& Frame::Last() { return counters; }
float Frame::Overdraw() { return lean.Overdraw(); }
