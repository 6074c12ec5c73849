#pragma once

#include "render/Camera.h"
#include "scene/ComponentType.h"
#include "scene/SceneFile.h"
#include "screen/RawImage.h"
#include "screen/Text.h"

// Shows on a screen what a camera sees.
class LiveView : public Platform::Component {
public:
    Platform::Ref<Platform::Camera> source;
    int width = 640, height = 400;

    void OnCreated() override;
    COMPONENT(LiveView, Platform::Component, source, width, height)
};

// Moves its object in a gentle way, so that the picture lives.
class Sway : public Platform::Component {
public:
    Platform::Vector3 way = {0, 0.3f, 0};
    Platform::Vector3 turn = {0, 0, 0};  // degrees to both sides
    float seconds = 3, shift = 0;        // of a whole swing, and where it begins

    void OnCreated() override;
    void OnFrame() override;
    COMPONENT(Sway, Platform::Component, way, turn, seconds, shift)

private:
    Platform::Vector3 position = {0, 0, 0}, euler = {0, 0, 0};
};

// What the demonstration's buttons do.
class DemoCanvas : public Platform::Component {
public:
    Platform::Ref<Platform::Object> dialog;
    Platform::Ref<Platform::Text> counter;
    Platform::Ref<Platform::Object> list;
    std::shared_ptr<Platform::Template> entry;  // of the list

    void OnCreated() override;
    void ShowDialog();
    void HideDialog();
    void CountUp();
    COMPONENT(DemoCanvas, Platform::Component, dialog, counter, list, entry, ShowDialog, HideDialog, CountUp)

private:
    int count = 0;
};
