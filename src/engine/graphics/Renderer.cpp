/*
 * Replays a finished Painter through OpenGL ES. Send uploads textures and all vertices, then for
 * each pass lets BeginPass bind and clear the target before a fresh Brush draws the batches. A
 * Brush skips settings that stay the same, so nothing else may change them between its batches.
 * The driver's objects are made on first use and kept in the global device. Colours are
 * premultiplied in clearing, blending and shading alike.
 */
#include "engine/graphics/Renderer.h"

#include <algorithm>
#include <cstddef>
#include <cstring>
#include <string>

#include <GLES3/gl3.h>

#include "base/Log.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/graphics/Window.h"

namespace {

// place.z goes out as w, so the driver divides x and y by it and interpolates texel in
// perspective. The third part of texel is the layer in the texture array.
constexpr const char* vertexShader = R"(#version 300 es
layout(location = 0) in vec3 place;
layout(location = 1) in vec3 texel;
layout(location = 2) in vec4 color;
out vec3 at;
out vec4 tint;
void main() {
  gl_Position = vec4(place.xy, 0.0, place.z);
  at = texel;
  tint = color;
})";

constexpr const char* fragmentStart = R"(#version 300 es
precision mediump float;
precision mediump sampler2DArray;
uniform sampler2DArray picture;
in highp vec3 at;
in vec4 tint;
out vec4 color;
// Of the two nearest sizes of the picture, rather the sharper one.
vec4 Look() { return texture(picture, at, -0.3); }
)";
constexpr const char* plainShader = "void main() { color = Look() * tint; }";
// Discarded pixels leave the stencil alone, so a mask has the shape of its picture where alpha is
// at least one half, not that of its quad.
constexpr const char* maskShader = R"(void main() {
  color = Look() * tint;
  if (color.a < 0.5) discard;
})";
// Look() is premultiplied, so light is divided by alpha first, with a floor against division by
// zero, and the dyed colour is multiplied by alpha again. Light runs through the four ramp colours
// in three sections, whose start and steepness come from DyeHair. With blend at 1 nothing is dyed.
constexpr const char* hairShader = R"(
uniform vec3 ramp[4];
uniform vec3 start, steepness;
uniform float blend;
void main() {
  vec4 own = Look();
  float light = dot(own.rgb, vec3(0.299, 0.587, 0.114)) / max(own.a, 0.004);
  vec3 step = clamp((light - start) * steepness, 0.0, 1.0);
  vec3 dyed = mix(mix(mix(ramp[0], ramp[1], step.x), ramp[2], step.y), ramp[3], step.z) * own.a;
  // Pale colours aren't hair: a ribbon, the head on which it is shown.
  float least = min(own.r, min(own.g, own.b)), most = max(own.r, max(own.g, own.b));
  float colored = (most - least) / max(own.a, 0.004);
  float kept = max(blend, smoothstep(0.69, 0.75, light) * smoothstep(0.03, 0.06, colored));
  color = vec4(mix(dyed, own.rgb, kept), own.a) * tint;
})";

GLuint Compile(GLenum kind, std::initializer_list<const char*> text) {
  const GLuint shader = glCreateShader(kind);
  glShaderSource(shader, static_cast<GLsizei>(text.size()), text.begin(), nullptr);
  glCompileShader(shader);
  GLint compiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
  if (compiled) return shader;
  char why[1024];
  glGetShaderInfoLog(shader, sizeof why, nullptr, why);
  LogError(std::string("a shader does not compile: ") + why);
  return shader;
}

// Made when it is first used: what a screen doesn't need costs it nothing.
class Program {
 public:
  // Asks nothing of the driver yet, so the global device can be built before there is a context.
  // Only the pointer is kept; the text must outlive the program.
  explicit Program(const char* fragmentShader) : fragmentShader_(fragmentShader) {}
  GLuint Use() {
    if (!handle_) {
      handle_ = glCreateProgram();
      glAttachShader(handle_, Compile(GL_VERTEX_SHADER, {vertexShader}));
      glAttachShader(handle_, Compile(GL_FRAGMENT_SHADER, {fragmentStart, fragmentShader_}));
      glLinkProgram(handle_);
    }
    glUseProgram(handle_);
    return handle_;
  }
  GLint Place(const char* uniform) { return glGetUniformLocation(handle_, uniform); }

 private:
  const char* fragmentShader_;
  GLuint handle_ = 0;
};

// A handle of 0 is not made yet. quads tells how many quads the index buffer has room for; it and
// stencilSize only grow.
struct Device {
  Program plain{plainShader}, mask{maskShader}, hair{hairShader};
  GLuint array = 0, vertices = 0, corners = 0, frame = 0, stencil = 0;
  size_t quads = 0;
  Vec2 stencilSize;
  int drawCalls = 0;
};
Device device;

// Needs the hair program in use, as glUniform acts on the current one. Positions 0.2 and 0.5 give
// start 0.2 and steepness 3.33, so light 0.35 falls half way between their colours. A section
// without length gets steepness 0 instead of a division by zero, and its end colour is left out:
// with 0, 0.5, 0.5, 1 the ramp goes from the second colour straight to the fourth.
void DyeHair(const Material& material) {
  float ramp[12], start[3], steepness[3];
  for (size_t i = 0; i < 4; ++i) std::memcpy(ramp + 3 * i, &material.colors[i], 3 * sizeof(float));
  float last = material.positions[0];
  for (size_t i = 0; i < 3; ++i) {
    const float next = material.positions[i + 1];
    start[i] = last;
    steepness[i] = next > last ? 1 / (next - last) : 0;
    last = std::max(last, next);
  }
  glUniform3fv(device.hair.Place("ramp"), 4, ramp);
  glUniform3fv(device.hair.Place("start"), 1, start);
  glUniform3fv(device.hair.Place("steepness"), 1, steepness);
  glUniform1f(device.hair.Place("blend"), material.blend);
}

// Two triangles for each four corners.
void PrepareCorners(size_t quads) {
  // The indices don't depend on what is drawn, so they are rewritten only when there are too few:
  // 300 quads make room for 1024, 1500 for 3000.
  if (quads <= device.quads) return;
  device.quads = std::max<size_t>(1024, quads * 2);
  std::vector<uint32_t> corners;
  corners.reserve(device.quads * 6);
  for (uint32_t i = 0; i < device.quads * 4; i += 4)
    corners.insert(corners.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size() * sizeof(uint32_t)),
               corners.data(), GL_STATIC_DRAW);
}

void AttachTarget(GLuint texture) {
  if (!device.frame) glGenFramebuffers(1, &device.frame);
  glBindFramebuffer(GL_FRAMEBUFFER, device.frame);
  glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, texture, 0, 0);
}

// Attaches to the framebuffer that AttachTarget has bound, so it comes second. One buffer serves
// all targets, each side growing by itself: 512 by 256, then 256 by 512, makes 512 by 512.
void AttachStencil(Vec2 size) {
  if (!device.stencil) glGenRenderbuffers(1, &device.stencil);
  if (size.x > device.stencilSize.x || size.y > device.stencilSize.y) {
    device.stencilSize = {std::max(size.x, device.stencilSize.x), std::max(size.y, device.stencilSize.y)};
    glBindRenderbuffer(GL_RENDERBUFFER, device.stencil);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_STENCIL_INDEX8, static_cast<GLsizei>(device.stencilSize.x),
                          static_cast<GLsizei>(device.stencilSize.y));
  }
  glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, device.stencil);
}

void Clear(Color color, bool masksToo) {
  // Clearing doesn't blend, so the colour is multiplied here: white at alpha 0.5 is stored as 0.5
  // in all four channels.
  glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
  glClear(GL_COLOR_BUFFER_BIT | (masksToo ? GL_STENCIL_BUFFER_BIT : 0u));
}

}  // namespace

// Sets the driver's state for one batch after the other, and only what changes.
class Brush {
 public:
  using Batch = Painter::Batch;
  using Step = Painter::MaskStep;

  static void Prepare(const std::vector<Painter::Vertex>& vertices) {
    using Vertex = Painter::Vertex;
    if (!device.array) {
      glGenVertexArrays(1, &device.array);
      glGenBuffers(1, &device.vertices);
      glGenBuffers(1, &device.corners);
    }
    glBindVertexArray(device.array);
    glBindBuffer(GL_ARRAY_BUFFER, device.vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, device.corners);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size() * sizeof(Vertex)), vertices.data(),
                 GL_STREAM_DRAW);
    const auto field = [](GLuint index, GLint parts, GLenum type, size_t offset) {
      glVertexAttribPointer(index, parts, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                            reinterpret_cast<void*>(offset));
      glEnableVertexAttribArray(index);
    };
    field(0, 3, GL_FLOAT, offsetof(Vertex, x));
    field(1, 3, GL_FLOAT, offsetof(Vertex, u));
    field(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, color));
    PrepareCorners(vertices.size() / 4);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  }

  void Draw(const Batch& batch, const std::vector<Material>& materials) {
    if (texture_ != batch.texture) glBindTexture(GL_TEXTURE_2D_ARRAY, batch.texture->handle);
    const bool masking = batch.masking.step != Step::Show;
    // One number for the whole look: maskLook for masks, otherwise below zero the plain shader,
    // and from zero on an index into materials for the hair shader. A change of material thus also
    // sends new uniforms.
    const int look = masking ? maskLook : batch.material;
    if (look != look_) {
      (masking ? device.mask : look < 0 ? device.plain : device.hair).Use();
      if (look >= 0) DyeHair(materials[static_cast<size_t>(look)]);
    }
    // For the first batch masking_ and blends_ hold mere defaults, while the driver may still have
    // what the last pass left, so started_ forces both settings.
    if (!started_ || batch.masking != masking_) SetMasking(batch.masking);
    if (!started_ || batch.blends != blends_) (batch.blends ? glEnable : glDisable)(GL_BLEND);
    blends_ = batch.blends;
    texture_ = batch.texture;
    look_ = look;
    masking_ = batch.masking;
    started_ = true;
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.quads * 6), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(batch.firstQuad * 6 * sizeof(uint32_t)));
    ++device.drawCalls;
  }

 private:
  static constexpr int maskLook = -2, noLook = -3;
  // The masks that sprites heed have a bit of their own; the others are counted.
  static constexpr GLuint spriteBit = 0x80, depthBits = 0x7f;

  static void SetMasking(const Painter::Masking& masking) {
    const bool marking = masking.step != Step::Show;
    const bool inside = masking.interaction == MaskInteraction::VisibleInsideMask;
    const GLuint heeded =
        (masking.depth ? depthBits : 0) | (masking.interaction != MaskInteraction::None ? spriteBit : 0);
    glColorMask(!marking, !marking, !marking, !marking);
    if (!marking && !heeded) return glDisable(GL_STENCIL_TEST);
    glEnable(GL_STENCIL_TEST);
    // Shown pixels must not change the stencil; Mark sets its own operation after this.
    glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    const GLint depth = masking.depth;
    switch (masking.step) {
      // All heeded bits must match: at depth 2, inside a sprite mask the stencil must hold 0x82,
      // outside one 0x02.
      case Step::Show: return glStencilFunc(GL_EQUAL, depth | (inside ? GLint{spriteBit} : 0), heeded);
      // Counts up only where the outer masks already hold: at depth 1, pixels at 1 become 2 and
      // the rest stay. Unmark takes 2 back to 1, so it needs the same shape and depth.
      case Step::Mark: return Mark(GL_INCR, depthBits, GL_EQUAL, depth);
      case Step::Unmark: return Mark(GL_DECR, depthBits, GL_EQUAL, depth + 1);
      // GL_REPLACE writes the reference value, the bit or 0, and the write mask spares the counts.
      case Step::MarkForSprites: return Mark(GL_REPLACE, spriteBit, GL_ALWAYS, spriteBit);
      case Step::UnmarkForSprites: return Mark(GL_REPLACE, spriteBit, GL_ALWAYS, 0);
    }
  }
  static void Mark(GLenum operation, GLuint bits, GLenum test, GLint value) {
    glStencilFunc(test, value, bits);
    glStencilOp(GL_KEEP, GL_KEEP, operation);
    glStencilMask(bits);
  }

  const DriverTexture* texture_ = nullptr;
  int look_ = noLook;
  Painter::Masking masking_;
  bool started_ = false, blends_ = true;
};

void Renderer::Send(const Painter& painter) {
  device.drawCalls = 0;
  TextureMemory::Upload();
  Brush::Prepare(painter.vertices_);
  for (size_t i = 0; i < painter.passes_.size(); ++i) {
    BeginPass(painter.passes_[i]);
    Brush brush;
    for (const Painter::Batch& batch : painter.BatchesOf(i)) brush.Draw(batch, painter.materials_);
  }
  TextureMemory::Discard();
}

void Renderer::BeginPass(const Painter::Pass& pass) {
  Rect area{0, 0, pass.size.x, pass.size.y};
  // glClear heeds both masks, and the last pass may have ended while marking, with colours off and
  // some stencil bits locked.
  glColorMask(true, true, true, true);
  glStencilMask(0xff);
  if (pass.target) {
    TextureMemory::MakeTarget(*pass.target);
    AttachTarget(pass.target->home_->handle);
    if (pass.masked) AttachStencil(pass.size);
  } else {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    area = Window::Area();
    // Runs with the scissor off, so that the black reaches the bars. The viewport doesn't limit
    // glClear, so the background below needs the scissor, which is switched off again for the next
    // pass.
    if (Window::HasBars()) Clear({0, 0, 0, 1}, false);
  }
  const GLint x = static_cast<GLint>(area.x), y = static_cast<GLint>(area.y);
  const GLsizei width = static_cast<GLsizei>(area.width), height = static_cast<GLsizei>(area.height);
  glViewport(x, y, width, height);
  glScissor(x, y, width, height);
  glEnable(GL_SCISSOR_TEST);
  Clear(pass.background, pass.masked);
  glDisable(GL_SCISSOR_TEST);
}

int Renderer::DrawCalls() { return device.drawCalls; }

Pixels Renderer::Read(const Texture* target, int x, int y, int width, int height) {
  if (target)
    AttachTarget(target->home_->handle);
  else
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
  const Vec2 corner = target ? Vec2{} : Vec2{Window::Area().x, Window::Area().y};
  const size_t row = static_cast<size_t>(width) * 4;
  std::vector<uint8_t> upwards(row * static_cast<size_t>(height));
  glPixelStorei(GL_PACK_ALIGNMENT, 1);
  glReadPixels(x + static_cast<GLint>(corner.x), y + static_cast<GLint>(corner.y), width, height, GL_RGBA,
               GL_UNSIGNED_BYTE, upwards.data());
  Pixels pixels{width, height, std::vector<uint8_t>(upwards.size())};
  // The driver gives the lowest row first, Pixels starts at the top: of three rows, row 0 is
  // copied from row 2.
  for (size_t i = 0; i < static_cast<size_t>(height); ++i)
    std::memcpy(pixels.bytes.data() + i * row, upwards.data() + upwards.size() - (i + 1) * row, row);
  return pixels;
}
