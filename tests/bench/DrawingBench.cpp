// What drawing costs the processor, apart from the pixels.
#include <benchmark/benchmark.h>

#include "platform/app/Runtime.h"
#include "platform/render/Camera.h"
#include "platform/render/DrawList.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Object.h"

using namespace Platform;

namespace {

// A row of items: pictures with nine parts and texts of 20 letters in turn, as on a screen of labelled buttons.
struct Screen {
    explicit Screen(int count) : meshes(count), items(count) {
        const Mesh quad = *Mesh::Quad({10, 10});
        for (int i = 0; i < count; ++i) {
            for (int part = 0; part < (i % 2 ? 20 : 9); ++part) {
                const auto first = static_cast<std::uint32_t>(meshes[i].Vertices.size());
                meshes[i].Vertices.insert(meshes[i].Vertices.end(), quad.Vertices.begin(), quad.Vertices.end());
                for (const std::uint32_t index : quad.Indices) meshes[i].Indices.push_back(first + index);
            }
            DrawItem& item = items[i];
            item.Geometry = &meshes[i];
            item.Look = &look;
            item.Picture = i % 2 ? &letters : &icons;
            item.World[3] = {100 * (i / 2 % 15), 50 * (i / 30), 0, 1};
            pointers.push_back(&item);
        }
    }
    Material look{Material::Kind::UI};
    Texture letters{1, 1}, icons{1, 1};
    std::vector<Mesh> meshes;
    std::vector<DrawItem> items;
    std::vector<const DrawItem*> pointers;
};

void DrawListOfAScreen(benchmark::State& state) {
    const Screen screen(300);
    DrawList list;
    for (auto _ : state) list.Build(screen.pointers, true);
    state.counters["batches"] = static_cast<double>(list.Batches.size());
}
BENCHMARK(DrawListOfAScreen)->Unit(benchmark::kMicrosecond);

// The yardstick: the same vertices moved and copied in one bare loop.
void BareVerticesOfAScreen(benchmark::State& state) {
    const Screen screen(300);
    std::vector<CardVertex> vertices;
    for (auto _ : state) {
        vertices.clear();
        for (const DrawItem& item : screen.items)
            for (const Vertex& vertex : item.Geometry->Vertices)
                vertices.push_back({Vector3(item.World * Vector4(vertex.Position, 1)), {}, vertex.UV, {255, 255, 255, 255}});
        benchmark::DoNotOptimize(vertices.data());
    }
}
BENCHMARK(BareVerticesOfAScreen)->Unit(benchmark::kMicrosecond);

// A whole frame with boxes that all move, drawn into a picture so small that only the work for each object counts.
void FrameOfObjects(benchmark::State& state) {
    RuntimeSettings settings;
    settings.Display = Display::OffScreen;
    settings.Window.Size = {16, 9};
    Runtime runtime(settings);
    auto& camera = Object::Make("camera").Add<Camera>();
    camera.Owner().Transform.SetLocalPosition({0, 0, -120});
    const auto box = Mesh::Box();
    std::vector<Object*> objects;
    for (int i = 0; i < state.range(0); ++i) {
        Object& object = Object::Make("box");
        object.Add<MeshRenderer>().Geometry = box;
        objects.push_back(&object);
    }
    float turn = 0;
    for (auto _ : state) {
        turn += 0.01f;
        for (std::size_t i = 0; i < objects.size(); ++i)
            objects[i]->Transform.SetLocalPosition(
                {static_cast<float>(i % 100) - 50, static_cast<float>(i / 100) - 25 + std::sin(turn), 0});
        runtime.Frame();
    }
}
BENCHMARK(FrameOfObjects)->Arg(0)->Arg(5000)->Unit(benchmark::kMillisecond);

}  // namespace
