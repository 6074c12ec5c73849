#include "platform/render/Shaders.h"

#include <array>

namespace Platform::Shaders {
namespace {

constexpr const char* HEAD = R"(#version 300 es
precision highp float;
precision highp int;

layout(std140) uniform View {
    mat4 uViewProjection;
    vec4 uEye;        // w = 1: a place; w = 0: the way to a viewer who looks straight
    vec4 uDepth;      // a point's distance in front of the camera is its product with this
    vec4 uLightFrom;  // the way to the lamp
    vec4 uLight, uAmbient;
    vec4 uFogColor;
    vec4 uFog;        // density; where it begins, and how much a unit adds from there on
};
)";

constexpr const char* VERTEX = R"(
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec2 aUV;
layout(location = 3) in vec4 aTint;

uniform mat4 uWorld;
uniform mat3 uNormals;
uniform vec4 uTint;
uniform vec4 uPlacing;  // of the picture: scale, offset
uniform mat4 uClips[2];

out vec2 vPlainUV;
out vec4 vTint;
out vec3 vNormal, vPlace;
#ifndef PLAIN
out vec2 vUV;
#endif
#ifdef CLIPPED
out vec4 vClip;
#endif

#ifdef SKINNED
layout(location = 4) in uvec4 aBones;
layout(location = 5) in vec4 aWeights;
layout(std140) uniform Bones { vec4 uBones[768]; };  // three rows each

mat4 Bone() {
    mat4 rows = mat4(0.0);
    for (int i = 0; i < 4; ++i) {
        int first = int(aBones[i]) * 3;
        rows += aWeights[i] * mat4(uBones[first], uBones[first + 1], uBones[first + 2], vec4(0.0, 0.0, 0.0, 1.0));
    }
    return transpose(rows);
}
#endif

#ifdef OUTLINE
uniform float _OutlineWidth;
#endif

#ifdef DRESSED
// Chosen colours that glare come closer to the others.
vec3 Softened(vec3 color) {
    float strength = max(max(color.r, color.g), color.b) - min(min(color.r, color.g), color.b);
    float glare = clamp((strength - 0.76) / 0.24, 0.0, 1.0);
    return mix(vec3(dot(color, vec3(0.30, 0.59, 0.11))), color, 1.0 - 0.4 * glare) * (1.0 - 0.06 * glare);
}
#endif

void main() {
#ifdef DRESSED
    // The vertices' alpha tells how much of the chosen colour they take: a belt keeps its own.
    vTint = vec4(aTint.rgb * mix(vec3(1.0), Softened(uTint.rgb), aTint.a), uTint.a);
#else
    vTint = aTint * uTint;
#endif
    vPlainUV = aUV;
#ifndef PLAIN
    vUV = aUV * uPlacing.xy + uPlacing.zw;
#endif
#if defined(CLIPPED) && defined(SKY)
    vClip = vec4(0.5);
#endif
#ifdef SKY
    // A curtain behind everything; uWorld leads back from the screen.
    gl_Position = vec4(aPosition.xy * 2.0, 0.99999, 1.0);
    vec4 place = uWorld * gl_Position;
    vPlace = place.xyz / place.w;
    vNormal = vec3(0.0);
#else
    vec4 position = vec4(aPosition, 1.0);
    vec3 normal = aNormal;
#ifdef SKINNED
    mat4 bone = Bone();
    position = bone * position;
    normal = mat3(bone) * normal;
#endif
    vec4 place = uWorld * position;
    vNormal = uNormals * normal;
#ifdef OUTLINE
    if (dot(vNormal, vNormal) > 0.0) place.xyz += normalize(vNormal) * _OutlineWidth;
#endif
    vPlace = place.xyz;
#ifdef CLIPPED
    vClip = vec4((uClips[0] * place).xy, (uClips[1] * place).xy);
#endif
    gl_Position = uViewProjection * place;
#endif
}
)";

constexpr const char* FRAGMENT = R"(
in vec2 vPlainUV;
in vec4 vTint;
in vec3 vNormal, vPlace;
#ifndef PLAIN
in vec2 vUV;
#endif
#ifdef CLIPPED
in vec4 vClip;
#endif

uniform sampler2D uPicture;  // white when there is none
uniform bool uHasPicture;
uniform float uDistanceRange;  // of letters, see Texture::DistanceRange
uniform vec4 _OutlineColor;

out vec4 oColor;

vec4 Picture() {
#ifdef PLAIN
    return vec4(1.0);
#else
    vec4 texel = texture(uPicture, vUV);
#ifdef LETTERS
    float texelsPerPixel = length(vec2(dFdx(vUV.x), dFdy(vUV.x))) * float(textureSize(uPicture, 0).x);
    texel = vec4(clamp((texel.a - 0.5) * uDistanceRange / max(texelsPerPixel, 1e-4) + 0.5, 0.0, 1.0));
#endif
    return texel;
#endif
}

vec4 Premultiplied(vec4 color) { return vec4(color.rgb * color.a, color.a); }
vec4 Tinted() { return Picture() * Premultiplied(vTint); }

vec3 ToEye() { return uEye.xyz - vPlace * uEye.w; }

// One bright and one softly darker side.
vec3 Shaded(vec3 color) {
    vec3 normal = normalize(vNormal);
    if (dot(normal, ToEye()) < 0.0) normal = -normal;
    float lit = smoothstep(-0.45, 0.6, dot(normal, uLightFrom.xyz));
    vec3 shade = min(uAmbient.rgb * 1.5, uLight.rgb);
    return color * mix(shade, uLight.rgb, lit);
}

// A glow round the edge of a body.
vec4 Rimmed(vec4 color) {
#ifdef EDGED
    float edge = 1.0 - abs(dot(normalize(vNormal), normalize(ToEye())));
    color.rgb = mix(color.rgb, _OutlineColor.rgb * color.a, _OutlineColor.a * smoothstep(0.3, 0.8, edge));
#endif
    return color;
}

vec4 Fogged(vec4 color) {
#ifdef FOG
    float far = max(dot(uDepth, vec4(vPlace, 1.0)), 0.0);
#if FOG == 1
    float fog = clamp((far - uFog.y) * uFog.z, 0.0, 1.0);
#else
    float thick = far * uFog.x, fog = 1.0 - exp(FOG == 2 ? -thick : -thick * thick);
#endif
    color.rgb = mix(color.rgb, uFogColor.rgb * color.a, fog * uFogColor.a);
#endif
    return color;
}

// Solid things have holes, but no half-open edges.
vec4 CutOut(vec4 color) {
    if (vTint.a < 0.999) return color;
#ifdef PLAIN
    return vec4(vTint.rgb, 1.0);
#else
    if (color.a < 0.5) discard;
    return vec4(color.rgb / color.a, 1.0);
#endif
}
)";

constexpr const char* LIT = R"(
vec4 Surface() {
    vec4 color = CutOut(Tinted());
    return Fogged(Rimmed(vec4(Shaded(color.rgb), color.a)));
})";

// Only particles glow: without alpha in the result their light is added.
constexpr const char* FLAT = R"(
uniform float _Glow;
vec4 Surface() {
    vec4 color = Tinted();
    return vec4(color.rgb, color.a * (1.0 - _Glow));
})";

// The rest of the fragment shader, by kind: vec4 Surface().
constexpr std::array<const char*, static_cast<std::size_t>(Material::Kind::Count)> SURFACES = {
    // Lit
    LIT,
    // Unlit
    R"(
vec4 Surface() { return Fogged(Rimmed(CutOut(Tinted()))); })",
    // Sprite
    R"(
vec4 Surface() {
    vec4 color = Tinted();
#ifdef EDGED
    vec2 reach = 4.0 / vec2(textureSize(uPicture, 0));
    float around = 0.0;
    for (int i = 0; i < 12; ++i) {
        float angle = float(i) * 0.5236;
        around = max(around, texture(uPicture, vUV + reach * vec2(cos(angle), sin(angle))).a);
    }
    color += Premultiplied(_OutlineColor) * around * vTint.a * (1.0 - color.a);
#endif
    return color;
})",
    // Water
    R"(
uniform sampler2D _Illum;
uniform vec2 _IllumOffset;
vec4 Surface() {
    vec4 color = CutOut(Tinted());
    vec4 shimmer = texture(_Illum, vPlainUV + _IllumOffset);
    return Fogged(vec4(Shaded(color.rgb) + shimmer.rgb * 0.5 * color.a, color.a));
})",
    // Character
    LIT,
    // LanternMask: darkness with a soft round opening; the texture's alpha gives another shape.
    R"(
uniform float _Metallic;
vec4 Surface() {
    float shut = uHasPicture ? Picture().a : smoothstep(0.35, 1.0, length(vPlainUV - 0.5) * 2.0);
    return Premultiplied(vec4(vTint.rgb, vTint.a * max(shut, _Metallic)));
})",
    // Layer: the tint's alpha is its strength.
    R"(
vec4 Surface() {
    if (!uHasPicture) discard;
    vec4 color = Picture();
    return vec4(mix(color.rgb, vTint.rgb * color.a, vTint.a), color.a);
})",
    // Paint: see GlDevice, which does not blend it.
    FLAT,
    // UI
    FLAT,
    // Bar: warns when it runs low.
    R"(
uniform float _Progress;
uniform vec4 _LowColor;
vec4 Surface() { return Picture() * Premultiplied(vec4(mix(_LowColor.rgb, vTint.rgb, smoothstep(0.15, 0.5, _Progress)), vTint.a)); })",
    // Text
    FLAT,
    // Particle
    FLAT,
    // Outline: the far side of a slightly larger body.
    R"(
vec4 Surface() { return Premultiplied(vec4(_OutlineColor.rgb, _OutlineColor.a * vTint.a)); })",
    // Sky
    R"(
uniform vec4 _Top, _Horizon, _Ground, _Sun;
uniform float _SunAcross, _SunHeight, _Stars;

float Random(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

vec4 Surface() {
    // Degrees to the right and up. Who looks straight sees a painted backdrop.
    vec3 way = normalize(vPlace - uEye.xyz);
    vec2 at = uEye.w > 0.0 ? degrees(vec2(atan(way.x, way.z), asin(way.y))) : (vPlainUV - vec2(0.5, 0.3)) * vec2(90.0, 50.0);
    vec3 color = at.y < 0.0 ? mix(_Ground.rgb, _Horizon.rgb, smoothstep(-12.0, 0.0, at.y)) : mix(_Horizon.rgb, _Top.rgb, smoothstep(0.0, 1.0, pow(at.y / 60.0, 0.7)));

    vec2 cell = floor(at / 2.5), star = fract(at / 2.5) - 0.25 - 0.5 * vec2(Random(cell), Random(cell + 7.0));
    float bright = step(0.6, Random(cell + 3.0)) * smoothstep(3.0, 25.0, at.y) * _Stars;
    color = mix(color, vec3(1.0), bright * (0.4 + 0.6 * Random(cell + 5.0)) * (1.0 - smoothstep(0.025, 0.05, length(star))));

    vec2 place = vec2(_SunAcross, _SunHeight), turn = radians(place);
    vec3 toSun = vec3(sin(turn.x) * cos(turn.y), sin(turn.y), cos(turn.x) * cos(turn.y));
    // Measured on the picture, where it stays round in every corner.
    float ahead = dot(toSun, uDepth.xyz);
    float sun = uEye.w == 0.0 ? length(at - place) : ahead <= 0.0 ? 360.0 : degrees(length(way / dot(way, uDepth.xyz) - toSun / ahead));
    color = mix(color, _Sun.rgb, _Sun.a * (0.35 * (1.0 - smoothstep(7.95, 8.05, sun)) + 0.65 * (1.0 - smoothstep(4.2, 4.3, sun))));
    return vec4(color, 1.0);
})",
};

constexpr const char* MAIN = R"(
void main() {
    vec4 color = Surface();
#ifdef CLIPPED
    if (any(lessThan(vClip, vec4(0.0))) || any(greaterThan(vClip, vec4(1.0)))) discard;
#endif
    oColor = color;
}
)";

struct Default {
    std::string_view Name;
    Color Value;
};
constexpr Default DEFAULTS[] = {
    {"_OutlineColor", {0, 0, 0, 0}},
    {"_OutlineWidth", {0.05f}},
    {"_Metallic", {0}},
    {"_Progress", {1}},
    {"_LowColor", {0.94f, 0.44f, 0.35f}},
    {"_Glow", {0}},
    {"_Top", {0.55f, 0.82f, 0.91f}},
    {"_Horizon", {0.84f, 0.93f, 0.95f}},
    {"_Ground", {0.78f, 0.89f, 0.90f}},
    {"_Sun", {1, 0.95f, 0.76f}},
    {"_SunAcross", {22}},
    {"_SunHeight", {22}},
    {"_Stars", {0}},
};

}  // namespace

static std::string Head(const Needs& needs) {
    return std::string(HEAD) + (needs.Plain ? "#define PLAIN\n" : "") + (needs.Letters ? "#define LETTERS\n" : "") +
           (needs.Clipped ? "#define CLIPPED\n" : "") + (needs.Edged ? "#define EDGED\n" : "") +
           (needs.Fog ? "#define FOG " + std::to_string(needs.Fog) + "\n" : "");
}

std::string Vertex(Material::Kind kind, const Needs& needs) {
    std::string text = Head(needs);
    if (needs.Skinned) text += "#define SKINNED\n";
    if (kind == Material::Kind::Character && needs.Skinned) text += "#define DRESSED\n";
    if (kind == Material::Kind::Outline) text += "#define OUTLINE\n";
    if (kind == Material::Kind::Sky) text += "#define SKY\n";
    return text + VERTEX;
}

std::string Fragment(Material::Kind kind, const Needs& needs) {
    return Head(needs) + FRAGMENT + SURFACES[static_cast<std::size_t>(kind)] + MAIN;
}

Color DefaultValue(std::string_view name) {
    for (const Default& value : DEFAULTS)
        if (value.Name == name) return value.Value;
    return {0, 0, 0, 0};
}

}  // namespace Platform::Shaders
