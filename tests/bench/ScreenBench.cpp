// What screens cost: a long list laid out anew, a copied template, the triangles of a frame. The yardsticks do the bare work on plain
// structures.
#include <benchmark/benchmark.h>

#include <filesystem>

#include "platform/app/Runtime.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/HitTest.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Text.h"
#include "support/Folders.h"

using namespace Platform;

namespace {

// MakeButton() makes two objects, the button and its label. The tests that count objects therefore
// build half as many buttons: 150 x 2 = 300, besides the root they hang on.
constexpr int BUTTONS = 300;

RuntimeSettings Nothing() {
    return {{std::filesystem::path(TestsFolder() + "/../assets")}, std::filesystem::temp_directory_path()};
}

Object& MakeCanvas() {
    Object& canvas = Object::Make("Canvas");
    canvas.Add<Canvas>();
    canvas.Add<InputReceiver>();
    return canvas;
}

// The height of 110 is also that of the plain rectangles below; change both together, or the two
// layouts no longer do the same sum.
Object& MakeButton(Object& parent, int number) {
    Object& button = Object::MakeElement("Button", &parent);
    button.Add<Image>();
    button.Add<Button>();
    button.Add<LayoutElement>().preferredHeight = 110;
    Object& label = Object::MakeElement("Label", &button);
    label.Add<Text>().text = "Button " + std::to_string(number);
    return button;
}

void LayOut300ButtonsAnew(benchmark::State& state) {
    Runtime runtime(Nothing());
    auto& column = Object::MakeElement("Column", &MakeCanvas()).Add<VerticalGroup>();
    for (int i = 0; i < BUTTONS; ++i) MakeButton(column.Owner(), i);
    // Taken once, after the last button is added. It is the bottom one, so its place depends on
    // the height and spacing of all those above it.
    const RectTransform& last = *column.Owner().Children().back()->Rect();
    for (auto _ : state) {
        // Every round needs a real change, or there might be nothing to lay out. Whatever the
        // spacing was at first, it is 10 or 20 from the first round on and then alternates.
        column.spacing = column.spacing == 10 ? 20 : 10;
        LayoutRule::ArrangeAll();
        benchmark::DoNotOptimize(last.WorldRect());
    }
}

// 300 rectangles placed one below the other.
void LayOut300PlainRectangles(benchmark::State& state) {
    struct Plain {
        Vector2 Wanted{100, 110};
        Rect Place;
    };
    std::vector<Plain> plain(BUTTONS);
    float spacing = 10;
    for (auto _ : state) {
        // The same alternation as in the column: 30 - 10 = 20, then 30 - 20 = 10.
        spacing = 30 - spacing;
        float y = 0;
        for (Plain& one : plain) {
            // The y axis points up, so the list grows into the negative. With a spacing of 20 the
            // first rectangle reaches from 0 down to -110, and the second begins at -130.
            one.Place = {{0, y - one.Wanted.y}, {one.Wanted.x, y}};
            y -= one.Wanted.y + spacing;
        }
        benchmark::DoNotOptimize(plain.data());
        // Together with the line above, this makes the compiler really write the rectangles,
        // though nobody reads them.
        benchmark::ClobberMemory();
    }
}

void CloneATemplateOf300Objects(benchmark::State& state) {
    Runtime runtime(Nothing());
    Object& source = Object::MakeElement("Screen");
    for (int i = 0; i < BUTTONS / 2; ++i) MakeButton(source, i);
    // Here the source itself is switched off. In the next test only its holder is, and the
    // source's own switch stays as it was made.
    source.SetActive(false);
    for (auto _ : state) {
        Object& copy = source.Clone();
        // The clock stands still while the copy is taken away, so Clone() alone is measured.
        state.PauseTiming();
        copy.Destroy();
        Scenes::Get().Remove();
        state.ResumeTiming();
    }
}

void CloneAndShowATemplateOf300Objects(benchmark::State& state) {
    Runtime runtime(Nothing());
    Object& holder = Object::Make("Holder");
    holder.SetActive(false);
    Object& source = Object::MakeElement("Screen", &holder);
    for (int i = 0; i < BUTTONS / 2; ++i) MakeButton(source, i);
    for (auto _ : state) {
        Object& copy = source.Clone();
        state.PauseTiming();
        copy.Destroy();
        Scenes::Get().Remove();
        state.ResumeTiming();
    }
}

// The same number of allocations and bytes, without any meaning.
void CopyPlainStructures(benchmark::State& state) {
    struct Plain {
        std::vector<std::unique_ptr<char[]>> Parts;
    };
    // Four blocks for each of the 300 copies, 1,200 in all. The sizes are those of the objects
    // themselves, without the strings and lists they may hold.
    constexpr std::size_t SIZES[] = {sizeof(Object), sizeof(RectTransform), sizeof(Image), sizeof(Button)};
    for (auto _ : state) {
        std::vector<Plain> copies(BUTTONS);
        for (Plain& copy : copies)
            for (const std::size_t size : SIZES) {
                // The list of parts isn't reserved, so its growth is in the time as well.
                copy.Parts.push_back(std::make_unique<char[]>(size));
                benchmark::DoNotOptimize(copy.Parts.back().get());
            }
        state.PauseTiming();
        // The blocks are freed off the clock, as the clones are above. Only the emptied outer
        // array is left to be freed once the clock runs again.
        copies.clear();
        state.ResumeTiming();
    }
}

void DrawListOf300Elements(benchmark::State& state) {
    Runtime runtime(Nothing());
    Object& canvas = MakeCanvas();
    for (int i = 0; i < BUTTONS / 2; ++i) MakeButton(canvas, i);
    std::vector<DrawItem> items;
    for (auto _ : state) {
        // Clearing keeps the capacity, so the growth of the list isn't paid for anew in each
        // round.
        items.clear();
        Canvas::DrawOverlays(items);
        benchmark::DoNotOptimize(items.data());
    }
}

void FindTheElementUnderAFinger(benchmark::State& state) {
    Runtime runtime(Nothing());
    Object& canvas = MakeCanvas();
    // No layout group is added, so nothing in this test spreads the buttons out before the search.
    for (int i = 0; i < BUTTONS / 2; ++i) MakeButton(canvas, i);
    for (auto _ : state) benchmark::DoNotOptimize(TopElementAt({5, 5}));
}

}  // namespace

BENCHMARK(LayOut300ButtonsAnew)->Unit(benchmark::kMicrosecond);
BENCHMARK(LayOut300PlainRectangles)->Unit(benchmark::kMicrosecond);
BENCHMARK(CloneATemplateOf300Objects)->Unit(benchmark::kMicrosecond);
BENCHMARK(CloneAndShowATemplateOf300Objects)->Unit(benchmark::kMicrosecond);
BENCHMARK(CopyPlainStructures)->Unit(benchmark::kMicrosecond);
BENCHMARK(DrawListOf300Elements)->Unit(benchmark::kMicrosecond);
BENCHMARK(FindTheElementUnderAFinger)->Unit(benchmark::kMicrosecond);
