/*
 * Three small scene components: a live picture, a swinging motion and a canvas's buttons. The
 * picture needs no copying, since the camera draws into the very texture that the image shows.
 */
#include "demo/LiveView.h"

#include <glm/gtc/constants.hpp>

#include "scene/Loop.h"
#include "scene/RegisterComponent.h"

REGISTER_COMPONENT(LiveView)
REGISTER_COMPONENT(Sway)
REGISTER_COMPONENT(DemoCanvas)

void LiveView::OnCreated() {
    const auto texture = std::make_shared<Platform::RenderTexture>(width, height);
    source->Target = texture;
    Owner().Get<Platform::RawImage>()->Texture = texture;
}

void Sway::OnCreated() {
    // The place at the start stays the middle of the swing. OnFrame adds to it afresh, so errors
    // don't pile up.
    position = Owner().Transform.LocalPosition();
    euler = Owner().Transform.LocalEuler();
}

void Sway::OnFrame() {
    // With 3 seconds and no shift, the sine is 1 after 0.75 seconds.
    const float swing = std::sin((static_cast<float>(Platform::Time::Now()) / seconds + shift) * glm::two_pi<float>());
    Owner().Transform.SetLocalPosition(position + way * swing);
    Owner().Transform.SetLocalEuler(euler + turn * swing);
}

void DemoCanvas::OnCreated() {
    for (const char* place : {"The lake", "The market", "The hill", "The old well", "The harbour"})
        entry->Instantiate(list.Get()).Find("Label")->Get<Platform::Text>()->text = place;
}

void DemoCanvas::ShowDialog() { dialog->SetActive(true); }
void DemoCanvas::HideDialog() { dialog->SetActive(false); }
void DemoCanvas::CountUp() { counter->text = std::to_string(++count); }
