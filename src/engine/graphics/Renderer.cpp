#include "engine/graphics/Renderer.h"

#include <algorithm>
#include <string>

#include <GLES3/gl3.h>

#include "base/Log.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/Window.h"

namespace {

constexpr const char* vertexShader = R"(#version 300 es
layout(location = 0) in vec3 place;
layout(location = 1) in vec2 texel;
layout(location = 2) in vec4 color;
out vec2 at;
out vec4 tint;
void main() {
  gl_Position = vec4(place.xy, 0.0, place.z);
  at = texel;
  tint = color;
})";
constexpr const char* fragmentShader = R"(#version 300 es
precision mediump float;
uniform sampler2D picture;
in vec2 at;
in vec4 tint;
out vec4 color;
void main() { color = texture(picture, at) * tint; })";

struct Device {
  GLuint program = 0, vertices = 0, corners = 0, array = 0, white = 0;
  size_t quads = 0;
  std::vector<GLuint> released;
};
Device device;

GLuint Compile(GLenum kind, const char* text) {
  const GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint compiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
  if (!compiled) {
    char why[1024];
    glGetShaderInfoLog(shader, sizeof why, nullptr, why);
    LogError(std::string("a shader does not compile: ") + why);
  }
  return shader;
}

GLuint MakeTexture(int width, int height, const void* pixels) {
  GLuint texture = 0;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D, texture);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
  return texture;
}

void Prepare() {
  if (device.program) return;
  device.program = glCreateProgram();
  glAttachShader(device.program, Compile(GL_VERTEX_SHADER, vertexShader));
  glAttachShader(device.program, Compile(GL_FRAGMENT_SHADER, fragmentShader));
  glLinkProgram(device.program);
  glGenVertexArrays(1, &device.array);
  glGenBuffers(1, &device.vertices);
  glGenBuffers(1, &device.corners);
  glBindVertexArray(device.array);
  glBindBuffer(GL_ARRAY_BUFFER, device.vertices);
  constexpr GLsizei stride = 24;
  glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, stride, nullptr);
  glVertexAttribPointer(1, 2, GL_FLOAT, GL_FALSE, stride, reinterpret_cast<void*>(12));
  glVertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, reinterpret_cast<void*>(20));
  for (GLuint i = 0; i < 3; ++i) glEnableVertexAttribArray(i);
  glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, device.corners);
  const uint32_t pixel = 0xffffffff;
  device.white = MakeTexture(1, 1, &pixel);
}

// Two triangles for each four corners.
void PrepareCorners(size_t quads) {
  if (quads <= device.quads) return;
  device.quads = std::max<size_t>(1024, quads * 2);
  std::vector<uint32_t> corners;
  for (uint32_t i = 0; i < device.quads * 4; i += 4)
    corners.insert(corners.end(), {i, i + 1, i + 2, i, i + 2, i + 3});
  glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size() * sizeof(uint32_t)),
               corners.data(), GL_STATIC_DRAW);
}

}  // namespace

void Renderer::Upload(Texture& texture) {
  if (texture.handle_) return;
  texture.handle_ =
      MakeTexture(texture.waiting_.width, texture.waiting_.height, texture.waiting_.bytes.data());
  texture.waiting_ = {};
}

void Renderer::Release(unsigned texture) {
  if (texture) device.released.push_back(texture);
}

void Renderer::Send(const Painter& painter, Color background) {
  Prepare();
  glDeleteTextures(static_cast<GLsizei>(device.released.size()), device.released.data());
  device.released.clear();
  for (const Painter::Batch& batch : painter.batches_) {
    if (batch.texture) Upload(*batch.texture);
  }

  const Vec2 size = Window::Size();
  glViewport(0, 0, static_cast<GLsizei>(size.x), static_cast<GLsizei>(size.y));
  glClearColor(background.r, background.g, background.b, background.a);
  glClear(GL_COLOR_BUFFER_BIT);
  glUseProgram(device.program);
  glEnable(GL_BLEND);
  glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
  PrepareCorners(painter.vertices_.size() / 4);
  glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(painter.vertices_.size() * sizeof(Painter::Vertex)),
               painter.vertices_.data(), GL_STREAM_DRAW);
  for (const Painter::Batch& batch : painter.batches_) {
    glBindTexture(GL_TEXTURE_2D, batch.texture ? batch.texture->handle_ : device.white);
    glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.vertexCount / 4 * 6), GL_UNSIGNED_INT,
                   reinterpret_cast<void*>(batch.firstVertex / 4 * 6 * sizeof(uint32_t)));
  }
}

Pixels Renderer::Read(int x, int y, int width, int height) {
  Pixels pixels{width, height, {}};
  const size_t row = static_cast<size_t>(width) * 4;
  std::vector<uint8_t> upwards(row * static_cast<size_t>(height));
  glPixelStorei(GL_PACK_ALIGNMENT, 1);
  glReadPixels(x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, upwards.data());
  pixels.bytes.reserve(upwards.size());
  for (size_t i = static_cast<size_t>(height); i-- > 0;) {
    const auto from = upwards.begin() + static_cast<std::ptrdiff_t>(i * row);
    pixels.bytes.insert(pixels.bytes.end(), from, from + static_cast<std::ptrdiff_t>(row));
  }
  return pixels;
}
