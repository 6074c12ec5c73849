/*
 * Handles the buttons over a film and draws them as ASS text. Update passes each touch to Handle,
 * which seeks, pauses or reports that the film shall end, and then notes the time of the touch.
 * Drawing writes the close button, and for the full set the pause button and the bar, as long as
 * Shown allows it. Both sides take their places from the same rectangles, on a sheet as large as
 * the whole window.
 */
#include "platform/video/FilmControls.h"

#include <algorithm>
#include <cstdio>
#include <initializer_list>

#include "platform/input/Input.h"
#include "platform/video/Film.h"

namespace Platform {
namespace {

constexpr std::chrono::seconds SHOWN_FOR{3};  // after the last touch

const Color STONE = {0.79f, 0.72f, 0.63f}, STONE_EDGE = {0.62f, 0.55f, 0.46f}, LEAF = {0.44f, 0.71f, 0.36f},
            LEAF_EDGE = {0.29f, 0.53f, 0.25f}, GOLD = {1, 0.77f, 0.24f}, PARCHMENT = {1, 0.96f, 0.87f, 0.45f}, WHITE = {1, 1, 1};

// Writes shapes as ASS drawings: y runs down there, and colours are blue, green, red.
class Sketch {
public:
    explicit Sketch(float height) : height(height) {}

    void Box(const Rect& place, float radius, const Color& colour) {
        const float left = place.Min.x, low = place.Min.y, right = place.Max.x, high = place.Max.y;
        // Each handle lies this far from the corner: 14.4 for a radius of 32, which comes close to
        // a quarter circle.
        const float bend = radius * 0.45f;  // where the curve's handles lie
        Begin(colour);
        Point("m", {left + radius, high});
        Point("l", {right - radius, high});
        Curve({right - bend, high}, {right, high - bend}, {right, high - radius});
        Point("l", {right, low + radius});
        Curve({right, low + bend}, {right - bend, low}, {right - radius, low});
        Point("l", {left + radius, low});
        Curve({left + bend, low}, {left, low + bend}, {left, low + radius});
        Point("l", {left, high - radius});
        Curve({left, high - bend}, {left + bend, high}, {left + radius, high});
    }
    void Shape(std::initializer_list<Vector2> points, const Color& colour) {
        Begin(colour);
        for (const Vector2& point : points) Point(&point == points.begin() ? "m" : "l", point);
    }
    // A thing to press: a thick lower edge, a white sign.
    void Button(const Rect& place, const Color& colour, const Color& edge) {
        // The edge is drawn first and the face over it, 14 higher, so a strip of 14 stays visible
        // below. Signs sit 7 above the centre to be in the middle of the face.
        Box({place.Min, {place.Max.x, place.Max.y - 14}}, 32, edge);
        Box({{place.Min.x, place.Min.y + 14}, place.Max}, 32, colour);
    }

    std::string Text;

private:
    void Begin(const Color& colour) {
        char start[96];
        // Each shape is a line of its own, placed at the origin so that its points count from the
        // sheet's corner. Alpha runs the other way in ASS, with 0 for solid: an alpha of 0.45
        // becomes 140, so 8C.
        std::snprintf(start, sizeof start, "%s{\\an7\\pos(0,0)\\bord0\\shad0\\1c&H%02X%02X%02X&\\1a&H%02X&\\p1}", Text.empty() ? "" : "\n",
                      int(colour.B * 255), int(colour.G * 255), int(colour.R * 255), int((1 - colour.A) * 255));
        Text += start;
    }
    void Point(const char* how, Vector2 point) {
        char text[48];
        std::snprintf(text, sizeof text, "%s %d %d ", how, int(point.x), int(height - point.y));
        Text += text;
    }
    void Curve(Vector2 first, Vector2 second, Vector2 end) {
        // One "b" takes three points, so the other two come without a letter.
        Point("b", first);
        Point("", second);
        Point("", end);
    }

    float height;
};

}  // namespace

bool FilmControls::Shown(const Film& film) const {
    // The comparison relies on the order of VideoControls. A length of 0 keeps the buttons up
    // until the film has told its length.
    return kind <= VideoControls::Minimal &&
           (Clock::now() - lastTouch < SHOWN_FOR || film.Paused() || film.Waiting() || film.Length() == 0);
}

bool FilmControls::Update(Film& film, const Window& window) {
    sheet = window.WholeSize();
    const Input& input = Input::Get();
    // Touches are measured in the screen area, which lies centred in the sheet. If the sheet is
    // 2000 wide and the screen 1800, 100 is added.
    const Vector2 border = (sheet - window.ScreenSize()) * 0.5f;
    bool end = false;
    // This comes before lastTouch is renewed, so that Handle still sees whether the buttons were
    // hidden when the touch began.
    for (const Touch& touch : input.Touches()) end |= Handle(film, touch, touch.Position + border);
    const bool moved = std::exchange(lastPointer, input.PointerPosition()) != lastPointer;
    if (moved || !input.Touches().empty()) lastTouch = Clock::now();
    return end;
}

bool FilmControls::Handle(Film& film, const Touch& touch, Vector2 point) {
    // Set only at the start, so a touch that merely wakes the buttons does nothing else until it
    // is lifted, even though they are shown by then.
    if (touch.State == Touch::Phase::Began) ignored = !Shown(film);
    if (kind == VideoControls::CancelOnInput) return touch.State == Touch::Phase::Ended;
    if (kind == VideoControls::None || ignored) return false;
    // On a bar from 100 to 900, a touch at 300 in a film of 60 seconds leads to 15. A resting
    // finger is left out, or it would seek to the same place each frame.
    if (kind == VideoControls::Full && Bar().Contains(point) && touch.State != Touch::Phase::Stationary)
        film.SetPosition(film.Length() * (point.x - Bar().Min.x) / Bar().Size().x);
    if (touch.State != Touch::Phase::Ended) return false;
    if (kind == VideoControls::Full && PauseButton().Contains(point)) film.SetPaused(!film.Paused());
    return CloseButton().Contains(point);
}

std::string FilmControls::Drawing(const Film& film) const {
    if (!Shown(film)) return "";
    Sketch sketch(sheet.y);
    sketch.Button(CloseButton(), STONE, STONE_EDGE);
    const Vector2 cross = CloseButton().Centre() + Vector2(0, 7);
    for (const float side : {-1.0f, 1.0f}) {
        // The two directions stand at right angles, so each stroke is a slanted rectangle; side
        // mirrors the second.
        const Vector2 along = Vector2(side, 1) * 24.0f, across = Vector2(1, -side) * 6.0f;
        sketch.Shape({cross - along - across, cross - along + across, cross + along + across, cross + along - across}, WHITE);
    }
    if (kind == VideoControls::Minimal) return sketch.Text;

    sketch.Button(PauseButton(), LEAF, LEAF_EDGE);
    const Vector2 sign = PauseButton().Centre() + Vector2(0, 7);
    if (film.Paused())
        sketch.Shape({sign + Vector2(-18, 28), sign + Vector2(30, 0), sign + Vector2(-18, -28)}, WHITE);
    else
        for (const float side : {-15.0f, 15.0f}) sketch.Box({sign + Vector2(side - 8, -26), sign + Vector2(side + 8, 26)}, 5, WHITE);

    // The bar is drawn 12 thinner above and below than the area that takes touches.
    const Rect bar = {Bar().Min + Vector2(0, 12), Bar().Max - Vector2(0, 12)};
    const float done = film.Length() > 0 ? std::clamp(static_cast<float>(film.Position() / film.Length()), 0.0f, 1.0f) : 0;
    const float reached = bar.Min.x + done * bar.Size().x;
    sketch.Box(bar, 12, PARCHMENT);
    // At least 24 wide, twice the radius, or the round corners would cross at the film's start.
    sketch.Box({bar.Min, {std::max(reached, bar.Min.x + 24), bar.Max.y}}, 12, GOLD);
    sketch.Box({{reached - 22, bar.Centre().y - 22}, {reached + 22, bar.Centre().y + 22}}, 22, WHITE);
    return sketch.Text;
}

}  // namespace Platform
