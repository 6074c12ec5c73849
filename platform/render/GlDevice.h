#pragma once

#include <array>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "platform/render/DrawList.h"
#include "platform/render/GlObjects.h"
#include "platform/render/RenderSettings.h"
#include "platform/render/Shaders.h"

namespace Platform {

// Carries out draw lists with OpenGL ES 3.0. Needs a current context from its making to its end.
class GlDevice {
public:
    explicit GlDevice(bool live);
    ~GlDevice();

    // Somebody plays, and the processor has to draw by itself.
    bool IsHurried() const { return hurried; }

    struct View {
        Matrix4 World, Projection;
        const RenderSettings* Settings;
    };
    void Draw(const DrawList& list, const View& view, const RenderTexture& target);
    void Clear(const RenderTexture& target, const Color* color);
    // Waits until all is drawn. Frames that no window shows would pile up in the driver.
    void Finish();
    Pixels Read(const RenderTexture& target);
    // Frees the pixels of a picture that can read them again.
    static void LetGo(const Texture& texture);
    // Puts the picture on the window, as large as it fits, with black borders.
    void Show(const RenderTexture& picture, int windowWidth, int windowHeight);

private:
    struct Program {
        GLuint Name = 0;
        GLint World, Normals, Tint, Placing, Clips, HasPicture, DistanceRange;
        struct Value {
            std::string Name;
            GLint Location;
            GLenum Type;
        };
        std::vector<Value> Values;  // the material's named ones
    };
    Program& ProgramFor(Material::Kind kind, const Shaders::Needs& needs);
    static Program Link(const std::string& vertex, const std::string& fragment);
    void SetValues(const Program& program, const Material* material);

    template <class T>
    T* Known(const CardCopy& copy) const;
    const CardTexture& Upload(const Texture& texture);
    const CardMesh& Upload(const Mesh& mesh);
    CardTarget& Target(const RenderTexture& texture);
    void Resolve(CardTarget& target, int width, int height);
    void Bind(int unit, const Texture* texture, bool repeats);
    GlName Make(GlKind kind) const { return GlName(trash, kind); }

    void SetView(const View& view);
    void SetBones(const std::vector<Matrix4>& bones);
    void SetClips(const Program& program, const std::array<const Clip*, 2>& clips);
    void DrawBatch(const DrawList::Batch& batch, const View& view);

    std::shared_ptr<GlTrash> trash;
    std::uint32_t waiting = 0;                // triangles that aren't drawn yet
    std::map<std::string, Program> programs;  // by their text: some kinds share one
    std::map<std::pair<Material::Kind, Shaders::Needs>, Program*> programOf;
    CardMesh merged;  // this draw list's vertices
    GlName viewBlock, boneBlock;
    GLuint samplers[2][3];  // repeating; sharp, smooth, with mipmaps
    std::shared_ptr<Texture> white, nothing;
    bool hurried = false;
    GLint samples = 0;
    GLint longestSide = 0;  // that a picture may have on the card
    std::vector<std::uint8_t> scratch;
};

}  // namespace Platform
