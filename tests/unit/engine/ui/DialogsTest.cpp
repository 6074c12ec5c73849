// The shared dialogs with their real canvases, answered by taps.
#include "engine/ui/dialogs/DisplayMessageController.h"
#include "engine/ui/dialogs/FadeCanvasController.h"
#include "engine/ui/dialogs/GenericPopupController.h"
#include "engine/ui/dialogs/LayerCountWarningController.h"
#include "engine/ui/dialogs/ModalDialogController.h"
#include "platform/screen/Hands.h"
#include "support/TinyGame.h"

using namespace Engine;
namespace Hands = Platform::Hands;

namespace {

// Opens dialogs as controllers of a quiet state and answers them by tapping named buttons. Frames
// run after each opening and tap, so that their effects are there when the test looks.
class Dialogs : public TinyGame {
protected:
    Dialogs() {
        Localisation& texts = Localisation::Get();
        texts.Clear();
        for (const char* id : {"top", "bottom", "yes", "no", "interface.HUB.LAYER_COUNT_WARNING", "interface.GENERIC.OK"})
            texts.AddLocalisedData(Language::Welsh, id, id == std::string("top") ? "Give <n> firebugs, <n>?" : id, "Main");
        state = &Start<QuietState>();
    }
    // The texts live in a shared object and would otherwise remain for the next test.
    ~Dialogs() override { Localisation::Get().Clear(); }

    template <class T>
    T& Open(Data initData = {}, Data activationData = {}) {
        T& dialog = state->CreateController<T>();
        dialog.GetInitialiseAndActivateTasks(std::move(initData), std::move(activationData))->Execute();
        Frames(3);
        EXPECT_TRUE(dialog.IsActive);
        return dialog;
    }
    void Tap(const char* name) {
        Hands::Tap(name);
        Frames(3);
    }
    static LocalisationLookupQuery Text(const char* id) { return LocalisationLookupQuery(id); }

    AbstractGameState* state;
};

}  // namespace

TEST_F(Dialogs, AQuestionIsAnsweredOnceAndCanBeAskedAgain) {
    auto& dialog =
        Open<ModalDialogController>(std::make_shared<ModalDialogController::Args>(Text("top"), Text("bottom"), Text("yes"), Text("no")));
    int confirmed = 0, cancelled = 0;
    dialog.OnConfirmButtonClicked += [&] { ++confirmed; };
    dialog.OnCancelButtonClicked += [&] { ++cancelled; };
    dialog.ReplaceToken("<n>", "100");
    // Both places of the token must be filled, not just the first.
    EXPECT_NE(Hands::FindText("Give 100 firebugs, 100?"), nullptr);
    Tap("confirmButton");
    EXPECT_EQ(Hands::Find("ModalDialogCanvas"), nullptr);
    // The same controller is opened again with its listeners still attached. One tap on each
    // button must therefore leave both counters at exactly 1.
    dialog.Activate();
    Frames(2);
    Tap("cancelButton");
    EXPECT_EQ(confirmed, 1);
    EXPECT_EQ(cancelled, 1);
    EXPECT_EQ(manager->GlobalEntities->CanvasParent->Children().size(), 0u) << "nothing stays behind";
}

TEST_F(Dialogs, AListenerMayDestroyTheDialogItself) {
    auto& dialog =
        Open<DisplayMessageController>(std::make_shared<DisplayMessageController::Args>(Text("top"), Text("bottom"), Text("yes")));
    // The dialog is destroyed while it is still calling its listeners, so it must not touch itself
    // afterwards.
    dialog.OnClose += [&] { dialog.Destroy(); };
    Tap("closeButton");
    EXPECT_EQ(state->Children().size(), 0u);
}

TEST_F(Dialogs, APopupFitsItsTextAndRunsTheChosenAction) {
    int chosen = 0;
    const auto args = [&](const std::string& text) {
        return std::make_shared<GenericPopupInitArgs>(
            "Title", text, std::vector<GenericPopupInitArgs::Option>{{"One", {}, [&] { chosen = 1; }}, {"Two", {}, [&] { chosen = 2; }}});
    };
    auto& popup = Open<GenericPopupController>(args("Short."));
    // Measured while the short popup is open, since the tap on an option closes it.
    const float narrow = Hands::Describe(*Hands::Find("Panel")).Place.Size().x;
    Tap("Two");
    EXPECT_EQ(chosen, 2);
    EXPECT_EQ(Hands::Find("Panel"), nullptr);
    popup.Destroy();
    std::string story;
    // Sixty times 33 characters make 1980, far more than the narrow panel is meant for.
    for (int i = 0; i < 60; ++i) story += "A long story about a small boat. ";
    Open<GenericPopupController>(args(story));
    EXPECT_GT(Hands::Describe(*Hands::Find("Panel")).Place.Size().x, narrow + 300);
    const auto one = Hands::Describe(*Hands::Find("One")).Place, two = Hands::Describe(*Hands::Find("Two")).Place;
    // The options stand side by side in the order given, without overlapping.
    EXPECT_LT(one.Max.x, two.Min.x);
}

TEST_F(Dialogs, AWarningClosesAndComesBack) {
    auto& warning = Open<LayerCountWarningController>();
    Tap("CloseButton");
    EXPECT_FALSE(warning.IsActive);
    warning.Activate();
    Frames(1);
    Tap("CloseButton");
    EXPECT_FALSE(warning.IsActive);
}

TEST_F(Dialogs, FadesCoverAndUncover) {
    auto& fade = Open<FadeCanvasController>({}, std::make_shared<FadeCanvasControllerArgs>(0.5f));
    int done = 0;
    // The second fade starts from within the end of the first, and its end destroys the
    // controller, so both callbacks run inside the object they change.
    fade.FadeIn(Platform::Bind(&fade, [&] {
        ++done;
        fade.FadeOut(Platform::Bind(&fade, [&] {
            ++done;
            fade.Destroy();
        }));
    }));
    // Half a second is thirty frames at sixty a second, so the fade is unfinished after 28 and
    // done after 32. The 34 frames below leave room for the second one.
    Frames(28);
    EXPECT_EQ(done, 0);
    Frames(4);
    EXPECT_EQ(done, 1);
    Frames(34);
    EXPECT_EQ(done, 2);
    EXPECT_EQ(Hands::Find("FadeCanvas"), nullptr);
    Open<WhiteCanvasController>();
    Frames(200);
    // Nothing here destroys the white canvas, so it has to remove itself within the 200 frames.
    EXPECT_EQ(state->Children().size(), 0u);
}
