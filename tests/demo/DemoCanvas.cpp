/*
 * Fills the list with one entry for each place at the start, and then answers the buttons by
 * switching the dialog on or off and counting up.
 */
#include "demo/DemoCanvas.h"

#include "platform/scene/RegisterComponent.h"

REGISTER_COMPONENT(DemoCanvas)

void DemoCanvas::OnCreated() {
    // Each entry needs a child "Label" with a Text on it.
    for (const char* place : {"The lake", "The market", "The hill", "The old well", "The harbour"})
        entry->Instantiate(list.Get()).Find("Label")->Get<Platform::Text>()->text = place;
}

void DemoCanvas::ShowDialog() {
    dialog->SetActive(true);
}
void DemoCanvas::HideDialog() {
    dialog->SetActive(false);
}
void DemoCanvas::CountUp() {
    counter->text = std::to_string(++count);
}
