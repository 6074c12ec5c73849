/*
 * Builds elements on a screen and sends touches to them. The constructor makes one canvas, which
 * becomes the parent of each picture or button that names none. All touches go through Feed, which
 * hands one to the input and runs one frame.
 */
#pragma once

#include "platform/input/Input.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputReceiver.h"
#include "support/TinyWorld.h"

// A tiny world with a screen of 1920 to 1080 that takes touches.
class ScreenWorld : public TinyWorld {
protected:
    ScreenWorld() {
        Runtime();
        screen = &MakeCanvas("Screen").Owner();
    }

    Platform::Canvas& MakeCanvas(const std::string& name, Platform::Object* parent = nullptr) {
        auto& canvas = Platform::Object::Make(name, parent).Add<Platform::Canvas>();
        // Each canvas gets a receiver of its own, also one made below a parent.
        canvas.Owner().Add<Platform::InputReceiver>();
        return canvas;
    }
    // A plain picture with its lower left corner at `place`.
    Platform::Object& MakePicture(const std::string& name, Platform::Vector2 place, Platform::Vector2 size,
                                  Platform::Object* parent = nullptr) {
        Platform::Object& object = Platform::Object::MakeElement(name, parent ? parent : screen);
        // Both anchors sit in the parent's lower left corner, so the offsets are plain corners:
        // place (100, 50) with size (200, 80) reaches from there to (300, 130).
        object.Rect()->SetAnchors({0, 0}, {0, 0});
        object.Rect()->SetOffsets(place, place + size);
        object.Add<Platform::Image>();
        return object;
    }
    Platform::Button& MakeButton(const std::string& name, Platform::Vector2 place, Platform::Vector2 size,
                                 Platform::Object* parent = nullptr) {
        // The button shares its object with the image that MakePicture adds.
        return MakePicture(name, place, size, parent).Add<Platform::Button>();
    }

    // A finger's news; they count from the next frame on, which this runs.
    void Press(Platform::Vector2 point, int finger = 0) { Feed(Platform::Touch::Phase::Began, point, finger); }
    void Move(Platform::Vector2 point, int finger = 0) { Feed(Platform::Touch::Phase::Moved, point, finger); }
    void Release(Platform::Vector2 point, int finger = 0) { Feed(Platform::Touch::Phase::Ended, point, finger); }
    void Feed(Platform::Touch::Phase phase, Platform::Vector2 point, int finger) {
        Platform::Input::Get().FeedTouch(finger, phase, point);
        // One frame for each piece of news, so that a beginning and an end never fall into the
        // same one; two fingers also report in separate frames.
        Frames(1);
    }
    // Takes two frames, with finger 0.
    void Tap(Platform::Vector2 point) {
        Press(point);
        Release(point);
    }

    // Set in the constructor; elements without a parent depend on it.
    Platform::Object* screen;
};
