/*
 * Declares the component that links the buttons to the dialog, the counter and the list. Its three
 * actions are named in COMPONENT beside the fields.
 */
#pragma once

#include "platform/scene/ComponentType.h"
#include "platform/scene/Object.h"
#include "platform/scene/SceneFile.h"
#include "platform/screen/Text.h"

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
    // Calls of CountUp() so far. The counter's text is first written at the first call, with 1.
    int count = 0;
};
