#include "platform/render/GlDevice.h"

#include <algorithm>
#include <bit>
#include <cstring>
#include <stdexcept>

#include "platform/render/ClosedBody.h"
#include "platform/render/Shaders.h"
#include "platform/render/StoredMesh.h"

namespace Platform {
namespace {

constexpr GLuint VIEW_BLOCK = 0, BONE_BLOCK = 1;
constexpr std::size_t MOST_BONES = 256;
constexpr GLint SAMPLES = 4;

// As the shaders' View.
struct ViewBlock {
    Matrix4 ViewProjection;
    Vector4 Eye, Depth, LightFrom, Light, Ambient, FogColor, Fog;
};

Vector4 ToVector(const Color& color) {
    return {color.R, color.G, color.B, color.A};
}

bool IsSoftware() {
    const std::string_view name = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    return name.find("llvmpipe") != name.npos || name.find("softpipe") != name.npos || name.find("SwiftShader") != name.npos;
}

GLuint Compile(GLenum stage, const std::string& text) {
    const GLuint shader = glCreateShader(stage);
    const char* source = text.c_str();
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (good) return shader;
    char log[1024] = "";
    glGetShaderInfoLog(shader, sizeof log, nullptr, log);
    throw std::runtime_error(std::string("a shader does not compile: ") + log);
}

// What a vertex follows, as the graphics card gets it.
struct CardSkin {
    std::array<std::uint8_t, 4> Bones, Weights;

    // The weights stay 1 together.
    static CardSkin Pack(const BoneWeights& skin) {
        CardSkin packed;
        int missing = 255;
        for (int k = 0; k < 4; ++k) {
            packed.Bones[k] = skin.Bones[k];
            packed.Weights[k] = static_cast<std::uint8_t>(skin.Weights[k] * 255 + 0.5f);
            missing -= packed.Weights[k];
        }
        auto& strongest = *std::max_element(packed.Weights.begin(), packed.Weights.end());
        strongest = static_cast<std::uint8_t>(strongest + missing);
        return packed;
    }
};

void DescribeVertices() {
    const auto field = [](GLuint place, GLint count, GLenum type, bool normalised, std::size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, type, normalised, sizeof(CardVertex), reinterpret_cast<const void*>(offset));
    };
    field(0, 3, GL_FLOAT, false, offsetof(CardVertex, Position));
    field(1, 3, GL_BYTE, true, offsetof(CardVertex, Normal));
    field(2, 2, GL_FLOAT, false, offsetof(CardVertex, UV));
    field(3, 4, GL_UNSIGNED_BYTE, true, offsetof(CardVertex, Tint));
}

template <class T>
void Fill(GLenum target, const std::vector<T>& data, GLenum usage) {
    glBufferData(target, static_cast<GLsizeiptr>(data.size() * sizeof(T)), data.data(), usage);
}

bool IsInFog(Material::Kind shader) {
    return Material::IsSolid(shader) && shader != Material::Kind::Sky;
}

// A glow or a line round it. An outline is nothing else, and has one program.
bool HasEdge(const DrawList::State& look) {
    if (!look.Values || look.Shader == Material::Kind::Outline) return false;
    const auto color = look.Values->Colors.find("_OutlineColor");
    return color != look.Values->Colors.end() && color->second.A > 0;
}

// Colours go to the card multiplied with their alpha: only so they mix rightly between pixels.
void Premultiply(const std::uint8_t* from, std::size_t pixels, std::uint8_t* to) {
    for (std::size_t i = 0; i < pixels; ++i, from += 4, to += 4) {
        const unsigned alpha = from[3];
        for (int part = 0; part < 3; ++part) to[part] = static_cast<std::uint8_t>((from[part] * alpha + 127) / 255);
        to[3] = static_cast<std::uint8_t>(alpha);
    }
}

// Every pixel becomes the mean of `factor` (across and up) of them, in place; the sizes are those before.
void Shrink(std::vector<std::uint8_t>& bytes, int width, int height, glm::ivec2 factor) {
    const int count = factor.x * factor.y;
    std::size_t to = 0;
    for (int y = 0; y + factor.y <= height; y += factor.y)
        for (int x = 0; x + factor.x <= width; x += factor.x)
            for (int part = 0; part < 4; ++part) {
                int sum = 0;
                for (int row = y; row < y + factor.y; ++row)
                    for (int column = x; column < x + factor.x; ++column) sum += bytes[(std::size_t(row) * width + column) * 4 + part];
                bytes[to++] = static_cast<std::uint8_t>((sum + count / 2) / count);
            }
}

void TakeBack(std::vector<std::uint8_t>& bytes) {
    for (std::size_t i = 0; i < bytes.size(); i += 4) {
        const unsigned alpha = bytes[i + 3];
        if (alpha == 0 || alpha == 255) continue;
        for (int part = 0; part < 3; ++part)
            bytes[i + part] = static_cast<std::uint8_t>(std::min((bytes[i + part] * 255u + alpha / 2) / alpha, 255u));
    }
}

}  // namespace

GlDevice::GlDevice(bool live) : trash(std::make_shared<GlTrash>()), hurried(live && IsSoftware()) {
    merged.Array = Make(GlKind::Array);
    merged.Vertices = Make(GlKind::Buffer);
    merged.Indices = Make(GlKind::Buffer);
    glBindVertexArray(merged.Array);
    glBindBuffer(GL_ARRAY_BUFFER, merged.Vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, merged.Indices);
    DescribeVertices();

    viewBlock = Make(GlKind::Buffer);
    glBindBufferBase(GL_UNIFORM_BUFFER, VIEW_BLOCK, viewBlock);
    boneBlock = Make(GlKind::Buffer);
    glBindBufferBase(GL_UNIFORM_BUFFER, BONE_BLOCK, boneBlock);
    glBufferData(GL_UNIFORM_BUFFER, MOST_BONES * 3 * sizeof(Vector4), nullptr, GL_STREAM_DRAW);

    glGenSamplers(6, samplers[0]);
    for (int repeats = 0; repeats < 2; ++repeats)
        for (int kind = 0; kind < 3; ++kind) {
            const GLuint sampler = samplers[repeats][kind];
            for (const GLenum axis : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
                glSamplerParameteri(sampler, axis, repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE);
            constexpr GLint SMALLER[] = {GL_NEAREST, GL_LINEAR, GL_LINEAR_MIPMAP_LINEAR};
            glSamplerParameteri(sampler, GL_TEXTURE_MIN_FILTER, SMALLER[kind]);
            glSamplerParameteri(sampler, GL_TEXTURE_MAG_FILTER, kind ? GL_LINEAR : GL_NEAREST);
        }
    white = std::make_shared<Texture>(Pixels{1, 1, {255, 255, 255, 255}});
    nothing = std::make_shared<Texture>(1, 1);

    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &longestSide);
    glGetIntegerv(GL_MAX_SAMPLES, &samples);
    samples = hurried ? 0 : std::min(samples, SAMPLES);
    glFrontFace(GL_CW);
    glDepthFunc(GL_LEQUAL);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
}

GlDevice::~GlDevice() {
    glDeleteSamplers(6, samplers[0]);
    for (const auto& [text, program] : programs) glDeleteProgram(program.Name);
    trash->Empty();
    trash->Close();
}

// --- Programs ---

GlDevice::Program& GlDevice::ProgramFor(Material::Kind kind, const Shaders::Needs& needs) {
    Program*& known = programOf[{kind, needs}];
    if (known) return *known;
    const std::string vertex = Shaders::Vertex(kind, needs), fragment = Shaders::Fragment(kind, needs);
    Program& program = programs[vertex + fragment];
    if (!program.Name) program = Link(vertex, fragment);
    return *(known = &program);
}

GlDevice::Program GlDevice::Link(const std::string& vertex, const std::string& fragment) {
    Program program;
    program.Name = glCreateProgram();
    const GLuint shaders[] = {Compile(GL_VERTEX_SHADER, vertex), Compile(GL_FRAGMENT_SHADER, fragment)};
    for (const GLuint shader : shaders) glAttachShader(program.Name, shader);
    glLinkProgram(program.Name);
    for (const GLuint shader : shaders) {  // only a detached one is really gone
        glDetachShader(program.Name, shader);
        glDeleteShader(shader);
    }
    glReleaseShaderCompiler();  // its tables take 6 MB, and few more programs come
    GLint good = 0, count = 0;
    glGetProgramiv(program.Name, GL_LINK_STATUS, &good);
    if (!good) throw std::runtime_error("a shader does not link");

    const auto place = [&](const char* name) { return glGetUniformLocation(program.Name, name); };
    program.World = place("uWorld");
    program.Normals = place("uNormals");
    program.Tint = place("uTint");
    program.Placing = place("uPlacing");
    program.Clips = place("uClips");
    program.HasPicture = place("uHasPicture");
    program.DistanceRange = place("uDistanceRange");
    glUniformBlockBinding(program.Name, glGetUniformBlockIndex(program.Name, "View"), VIEW_BLOCK);
    if (const GLuint bones = glGetUniformBlockIndex(program.Name, "Bones"); bones != GL_INVALID_INDEX)
        glUniformBlockBinding(program.Name, bones, BONE_BLOCK);

    glGetProgramiv(program.Name, GL_ACTIVE_UNIFORMS, &count);
    for (GLint i = 0; i < count; ++i) {
        char name[64];
        GLint size;
        GLenum type;
        glGetActiveUniform(program.Name, static_cast<GLuint>(i), sizeof name, nullptr, &size, &type, name);
        if (name[0] == '_') program.Values.push_back({name, place(name), type});
    }
    return program;
}

void GlDevice::SetValues(const Program& program, const Material* material) {
    static const Material NONE;
    if (!material) material = &NONE;
    const auto find = [](const auto& values, const std::string& name, auto fallback) {
        const auto found = values.find(name);
        return found == values.end() ? fallback : found->second;
    };
    int unit = 1;
    for (const Program::Value& value : program.Values) switch (value.Type) {
            case GL_FLOAT: glUniform1f(value.Location, find(material->Floats, value.Name, Shaders::DefaultValue(value.Name).R)); break;
            case GL_FLOAT_VEC4: {
                const Color color = find(material->Colors, value.Name, Shaders::DefaultValue(value.Name));
                glUniform4f(value.Location, color.R, color.G, color.B, color.A);
                break;
            }
            case GL_FLOAT_VEC2: {  // "_IllumOffset" moves "_Illum"
                const Vector2 offset = find(material->Offsets, value.Name.substr(0, value.Name.size() - 6), Vector2(0));
                glUniform2f(value.Location, offset.x, offset.y);
                break;
            }
            case GL_SAMPLER_2D: {
                const auto texture = find(material->Textures, value.Name, nothing);
                Bind(unit, texture ? texture.get() : nothing.get(), true);
                glUniform1i(value.Location, unit++);
                break;
            }
            default: break;
        }
}

// --- What the card holds ---

template <class T>
T* GlDevice::Known(const CardCopy& copy) const {
    return copy.Data && copy.Data->Context == trash.get() ? static_cast<T*>(copy.Data.get()) : nullptr;
}

const CardTexture& GlDevice::Upload(const Texture& texture) {
    if (const auto* target = dynamic_cast<const RenderTexture*>(&texture)) {
        CardTarget& card = Target(*target);
        Resolve(card, texture.Width(), texture.Height());
        return card;
    }
    auto* card = Known<CardTexture>(texture.card);
    if (card && texture.card.Version == texture.version) return *card;

    int from = texture.changedFrom, to = texture.changedTo;
    const glm::ivec2 size(texture.width, texture.height);
    // On a screen of half the height, every other pixel of a shipped picture would never be seen.
    const bool halved = hurried && texture.Source && texture.Smooth && std::min(size.x, size.y) >= 64;
    const glm::ivec2 shrinking = glm::max((size + longestSide - 1) / longestSide, glm::ivec2(halved ? 2 : 1));  // 1: it fits
    const bool shrinks = shrinking != glm::ivec2(1);
    const bool isNew = !card || shrinks;
    if (isNew) {
        auto made = std::make_shared<CardTexture>();
        made->Context = trash.get();
        made->Texture = Make(GlKind::Texture);
        texture.card.Data = made;
        card = made.get();
        from = 0;
        to = texture.height;
    }
    const Pixels& pixels = texture.Held();
    const bool letters = pixels.Parts == 1;
    const std::uint8_t* bytes = pixels.Bytes.data() + pixels.Row() * from;
    if (!letters) {
        scratch.resize(std::max(scratch.size(), pixels.Row() * (to - from)));
        Premultiply(bytes, std::size_t(texture.width) * (to - from), scratch.data());
        if (shrinks) Shrink(scratch, size.x, size.y, shrinking);
        bytes = scratch.data();
    }
    glBindTexture(GL_TEXTURE_2D, card->Texture);
    const glm::ivec2 fitting = size / shrinking;
    card->Mipmaps = texture.Mipmaps && texture.Smooth;
    if (isNew) {  // with room for the smaller copies from the start: else drivers keep both
        const int levels = card->Mipmaps ? std::bit_width(static_cast<unsigned>(std::max(fitting.x, fitting.y))) : 1;
        glTexStorage2D(GL_TEXTURE_2D, levels, letters ? GL_R8 : GL_RGBA8, fitting.x, fitting.y);
        if (letters) glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_A, GL_RED);
    }
    if (to > from)
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, from, fitting.x, shrinks ? fitting.y : to - from, letters ? GL_RED : GL_RGBA, GL_UNSIGNED_BYTE,
                        bytes);
    constexpr std::size_t KEPT = 1 << 20;  // for what changes often
    if (scratch.size() > KEPT) scratch = std::vector<std::uint8_t>();
    if (card->Mipmaps) glGenerateMipmap(GL_TEXTURE_2D);
    texture.card.Version = texture.version;
    texture.changedFrom = texture.changedTo = 0;
    LetGo(texture);
    return *card;
}

void GlDevice::LetGo(const Texture& texture) {
    if (texture.Source) texture.pixels.Bytes = std::vector<std::uint8_t>();  // frees them; {} would keep the room
}

const CardMesh& GlDevice::Upload(const Mesh& mesh) {
    auto* card = Known<CardMesh>(mesh.card);
    if (card && mesh.card.Version == mesh.version) return *card;
    const bool changes = card;
    const auto* const stored = dynamic_cast<const StoredMesh*>(&mesh);
    const Mesh read = stored ? stored->Read(true) : Mesh();
    const Mesh& lists = stored ? read : mesh;
    if (!card) {
        auto made = std::make_shared<CardMesh>();
        made->Context = trash.get();
        made->Array = Make(GlKind::Array);
        made->Vertices = Make(GlKind::Buffer);
        made->Indices = Make(GlKind::Buffer);
        if (!lists.Skin.empty()) made->Skin = Make(GlKind::Buffer);
        mesh.card.Data = made;
        card = made.get();
    }
    card->Closed = !changes && mesh.Parts.size() < 2 && IsClosedBody(lists);
    std::vector<CardVertex> vertices;
    vertices.reserve(lists.Vertices.size());
    for (const Vertex& vertex : lists.Vertices)
        vertices.push_back(CardVertex::Pack(vertex.Position, vertex.Normal, vertex.UV, vertex.Tint));
    glBindVertexArray(card->Array);
    glBindBuffer(GL_ARRAY_BUFFER, card->Vertices);
    Fill(GL_ARRAY_BUFFER, vertices, GL_DYNAMIC_DRAW);
    DescribeVertices();
    if (card->Skin) {
        glBindBuffer(GL_ARRAY_BUFFER, card->Skin);
        std::vector<CardSkin> skin;
        skin.reserve(lists.Skin.size());
        for (const BoneWeights& bones : lists.Skin) skin.push_back(CardSkin::Pack(bones));
        Fill(GL_ARRAY_BUFFER, skin, GL_STATIC_DRAW);
        glEnableVertexAttribArray(4);
        glVertexAttribIPointer(4, 4, GL_UNSIGNED_BYTE, sizeof(CardSkin), reinterpret_cast<const void*>(offsetof(CardSkin, Bones)));
        glEnableVertexAttribArray(5);
        glVertexAttribPointer(5, 4, GL_UNSIGNED_BYTE, true, sizeof(CardSkin), reinterpret_cast<const void*>(offsetof(CardSkin, Weights)));
    }
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, card->Indices);
    Fill(GL_ELEMENT_ARRAY_BUFFER, lists.Indices, GL_DYNAMIC_DRAW);
    mesh.card.Version = mesh.version;
    return *card;
}

void GlDevice::Bind(int unit, const Texture* texture, bool repeats) {
    const CardTexture& card = Upload(*texture);
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, card.Texture);
    glBindSampler(unit, samplers[repeats][!texture->Smooth ? 0 : card.Mipmaps ? 2 : 1]);
}

// --- Targets ---

CardTarget& GlDevice::Target(const RenderTexture& texture) {
    if (auto* known = Known<CardTarget>(texture.card)) return *known;
    auto made = std::make_shared<CardTarget>();
    texture.card.Data = made;
    made->Context = trash.get();
    const int width = texture.Width(), height = texture.Height();
    made->Texture = Make(GlKind::Texture);
    glBindTexture(GL_TEXTURE_2D, made->Texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    made->Frame = Make(GlKind::Frame);
    glBindFramebuffer(GL_FRAMEBUFFER, made->Frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, made->Texture, 0);
    const auto attach = [&](GlName& buffer, GLenum format, GLenum place) {
        buffer = Make(GlKind::RenderBuffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    };
    if (texture.HasDepth() && samples) {
        made->Samples = Make(GlKind::Frame);
        glBindFramebuffer(GL_FRAMEBUFFER, made->Samples);
        attach(made->SampleColor, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    }
    if (texture.HasDepth()) attach(made->Depth, GL_DEPTH_COMPONENT24, GL_DEPTH_ATTACHMENT);
    if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
        throw std::runtime_error("the graphics card can't draw into a texture of this size");
    Clear(texture, &texture.cleared);
    return *made;
}

void GlDevice::Resolve(CardTarget& target, int width, int height) {
    if (!std::exchange(target.Stale, false)) return;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target.Samples);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target.Frame);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

void GlDevice::Clear(const RenderTexture& texture, const Color* color) {
    CardTarget& target = Target(texture);
    glBindFramebuffer(GL_FRAMEBUFFER, target.DrawFrame());
    target.Stale = target.Samples;
    glDepthMask(true);
    if (color) glClearColor(color->R * color->A, color->G * color->A, color->B * color->A, color->A);
    glClear(GL_DEPTH_BUFFER_BIT | (color ? GL_COLOR_BUFFER_BIT : 0));
}

void GlDevice::Finish() {
    glFinish();
    waiting = 0;
}

Pixels GlDevice::Read(const RenderTexture& texture) {
    CardTarget& target = Target(texture);
    Resolve(target, texture.Width(), texture.Height());
    Pixels pixels{texture.Width(), texture.Height(), std::vector<std::uint8_t>(std::size_t{4} * texture.Width() * texture.Height())};
    glBindFramebuffer(GL_FRAMEBUFFER, target.Frame);
    glReadPixels(0, 0, pixels.Width, pixels.Height, GL_RGBA, GL_UNSIGNED_BYTE, pixels.Bytes.data());
    TakeBack(pixels.Bytes);
    return pixels;
}

void GlDevice::Show(const RenderTexture& picture, int windowWidth, int windowHeight) {
    CardTarget& source = Target(picture);
    Resolve(source, picture.Width(), picture.Height());
    const float scale = std::min(static_cast<float>(windowWidth) / static_cast<float>(picture.Width()),
                                 static_cast<float>(windowHeight) / static_cast<float>(picture.Height()));
    const int width = static_cast<int>(static_cast<float>(picture.Width()) * scale + 0.5f),
              height = static_cast<int>(static_cast<float>(picture.Height()) * scale + 0.5f);
    const int left = (windowWidth - width) / 2, bottom = (windowHeight - height) / 2;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, source.Frame);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glBlitFramebuffer(0, 0, picture.Width(), picture.Height(), left, bottom, left + width, bottom + height, GL_COLOR_BUFFER_BIT, GL_LINEAR);
    waiting = 0;  // the window gets all of it
}

// --- Drawing ---

void GlDevice::SetView(const View& view) {
    const RenderSettings& settings = *view.Settings;
    const bool perspective = view.Projection[3][3] == 0;
    const Vector4 depth(view.World[0][2], view.World[1][2], view.World[2][2], view.World[3][2]);
    const ViewBlock block{
        view.Projection * view.World,
        perspective ? Vector4(Vector3(glm::inverse(view.World)[3]), 1) : Vector4(-Vector3(depth), 0),
        depth,
        Vector4(glm::normalize(settings.LightFrom), 0),
        ToVector(settings.Light),
        ToVector(settings.AmbientLight),
        ToVector(settings.FogColor),
        {settings.FogDensity, settings.FogStart, 1 / std::max(settings.FogEnd - settings.FogStart, 1e-4f), 0},
    };
    glBindBuffer(GL_UNIFORM_BUFFER, viewBlock);
    glBufferData(GL_UNIFORM_BUFFER, sizeof block, &block, GL_STREAM_DRAW);
}

void GlDevice::SetBones(const std::vector<Matrix4>& bones) {
    std::array<Vector4, MOST_BONES * 3> rows;
    const std::size_t count = std::min(bones.size(), MOST_BONES);
    for (std::size_t i = 0; i < count; ++i) {
        const Matrix4 turned = glm::transpose(bones[i]);
        std::copy_n(&turned[0], 3, &rows[i * 3]);
    }
    glBindBuffer(GL_UNIFORM_BUFFER, boneBlock);
    glBufferSubData(GL_UNIFORM_BUFFER, 0, static_cast<GLsizeiptr>(count * 3 * sizeof(Vector4)), rows.data());
}

// Each clip's area becomes the square from 0 to 1.
void GlDevice::SetClips(const Program& program, const std::array<const Clip*, 2>& clips) {
    Matrix4 matrices[2];
    for (int i = 0; i < 2; ++i) {
        Matrix4 area(0);
        area[3] = {0.5f, 0.5f, 0, 1};
        if (clips[i]) {
            const Vector2 size = glm::max(clips[i]->Area.Size(), Vector2(1e-6f));
            area = Matrix4(1);
            area[0][0] = 1 / size.x;
            area[1][1] = 1 / size.y;
            area[3] = {-clips[i]->Area.Min / size, 0, 1};
            area = area * clips[i]->WorldToMask;
        }
        matrices[i] = area;
    }
    glUniformMatrix4fv(program.Clips, 2, false, &matrices[0][0][0]);
}

void GlDevice::Draw(const DrawList& list, const View& view, const RenderTexture& texture) {
    trash->Empty();
    // Pictures first: making one ready may draw into a frame of its own.
    for (const DrawList::Batch& batch : list.Batches) {
        if (batch.Look.Picture) Upload(*batch.Look.Picture);
        if (batch.Look.Values)
            for (const auto& [name, texture] : batch.Look.Values->Textures)
                if (texture) Upload(*texture);
    }
    CardTarget& target = Target(texture);
    glBindFramebuffer(GL_FRAMEBUFFER, target.DrawFrame());
    target.Stale = target.Samples;
    glViewport(0, 0, texture.Width(), texture.Height());
    glEnable(GL_DEPTH_TEST);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    SetView(view);

    glBindVertexArray(merged.Array);
    glBindBuffer(GL_ARRAY_BUFFER, merged.Vertices);
    Fill(GL_ARRAY_BUFFER, list.Vertices, GL_STREAM_DRAW);
    Fill(GL_ELEMENT_ARRAY_BUFFER, list.Indices, GL_STREAM_DRAW);
    for (const DrawList::Batch& batch : list.Batches) DrawBatch(batch, view);
    glBindVertexArray(0);
}

void GlDevice::DrawBatch(const DrawList::Batch& batch, const View& view) {
    const DrawList::State& look = batch.Look;
    const bool clipped = look.Clips[0] || look.Clips[1], flat = look.Shader == Material::Kind::UI;
    const bool plain = (flat || Material::IsSolid(look.Shader)) && !look.Picture && !clipped;
    const RenderSettings& settings = *view.Settings;
    const Program& program =
        ProgramFor(look.Shader, {
                                    .Skinned = batch.Alone && batch.Alone->Bones,
                                    .Plain = plain,
                                    .Letters = look.Picture && look.Picture->DistanceRange > 0,
                                    .Clipped = clipped,
                                    .Edged = HasEdge(look),
                                    .Fog = settings.Fog && IsInFog(look.Shader) ? static_cast<int>(settings.FogMode) + 1 : 0,
                                });
    glUseProgram(program.Name);
    SetValues(program, look.Values);
    SetClips(program, look.Clips);
    Bind(0, look.Picture ? look.Picture : white.get(), look.Repeats);
    glUniform1i(program.HasPicture, look.Picture != nullptr);
    glUniform1f(program.DistanceRange, look.Picture ? look.Picture->DistanceRange : 0);

    Matrix4 world(1);
    glm::mat3 normals(1);
    Color tint;
    Vector4 placing(1, 1, 0, 0);
    bool closed = false;
    if (const DrawItem* item = batch.Alone) {
        world = look.Shader == Material::Kind::Sky ? glm::inverse(view.Projection * view.World) : item->World;
        normals = NormalMatrix(world);
        tint = item->FullColor();
        placing = {item->Look->TextureScale, glm::fract(item->Look->TextureOffset)};
        if (item->Bones) SetBones(*item->Bones);
        const CardMesh& card = Upload(*item->Geometry);
        closed = card.Closed && plain && !look.Transparent;  // a picture may have holes
        glBindVertexArray(card.Array);
    } else {
        glBindVertexArray(merged.Array);
    }
    glUniformMatrix4fv(program.World, 1, false, &world[0][0]);
    glUniformMatrix3fv(program.Normals, 1, false, &normals[0][0]);
    glUniform4f(program.Tint, tint.R, tint.G, tint.B, tint.A);
    glUniform4fv(program.Placing, 1, &placing[0]);

    const auto draw = [&] {
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.Count), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(std::size_t{batch.First} * 4));
    };
    if (look.Transparent && Material::IsSolid(look.Shader)) {
        // A body that fades shows only its front, not what is inside of it.
        glColorMask(false, false, false, false);
        glDepthMask(true);
        draw();
        glColorMask(true, true, true, true);
    }
    glDepthMask(!look.Transparent && look.Shader != Material::Kind::Sky);
    (look.Transparent && look.Shader != Material::Kind::Paint ? glEnable : glDisable)(GL_BLEND);
    const bool onlyFarSide = look.Shader == Material::Kind::Outline;  // of the hull
    if (onlyFarSide || closed) {
        glEnable(GL_CULL_FACE);
        const bool mirrored = glm::determinant(glm::mat3(world)) < 0;  // then it is wound the other way
        glCullFace(onlyFarSide == mirrored ? GL_BACK : GL_FRONT);
    }
    draw();
    glDisable(GL_CULL_FACE);
    // Without a card all triangles are kept until they are drawn: half a kilobyte each. So a crowd is drawn in several goes.
    constexpr std::uint32_t MOST = 12000;
    if (hurried && (waiting += batch.Count / 3) > MOST) Finish();
}

}  // namespace Platform
