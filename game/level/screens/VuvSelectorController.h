#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/VUVData.h"
#include "game/level/screens/StoryItems.h"

namespace Game {

class GameManager;
class VUVSelectorCanvasController;
class VUVSelectorModuleCanvasController;

// Lets the player choose a story, then one of its chapters. Activated with a story, it opens that one's chapters at once.
class VuvSelectorController : public Engine::AbstractController {
public:
    static constexpr Engine::NamedEvent CLOSE_BUBBLE_EVENT{"Close"};
    static constexpr const char* XP_LOCALISATION_ID = "interface.xp.abbreviation";

    VuvSelectorController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    const std::vector<const VUVDefinition*> Bpms;  // all stories but the tutorial's
    const VUVData& VuvData;                        // of who plays

    static bool IsMissionCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState);
    static bool IsOrbsCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState);
    static bool IsObjectivesCompleted(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState);
    // The first chapter always; any other once the one before it has been completed.
    static bool IsUnlocked(const VUVChapterDefinition* previousChapter, int chapterIndex, const VUVState* currentState);
    static void SetStars(const VUVChapterDefinition& chapter, const VUVChapterState* chapterState, IStarsView& starsView);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    GameManager& Game() const;
    void SetupModules();  // the first story that isn't played to its end comes to the middle
    bool IsPlayed(const VUVDefinition& story) const;
    VuvModuleItemElements& SetupModule(const VUVDefinition& definition);
    void SetupChapterItem(const VUVChapterDefinition& chapter, const VUVChapterDefinition* previousChapter, int chapterIndex);
    const VUVChapterState* StateOf(const VUVChapterDefinition& chapter) const;
    std::shared_ptr<Platform::Sprite> GetIcon(const std::string& objectiveId) const;

    void HandlePageSnapped(const VUVDefinition& definition);
    void HandleVuvModuleClick(const VUVDefinition& definition);
    void HandleVuvChapterBackButtonClick();
    void HandleVuvChapterCloseButtonClick();
    void HandleMoveToVuv(const VUVChapterDefinition& chapter);

    Platform::Ref<VUVSelectorCanvasController> vuvSelectorCanvasController;
    Platform::Ref<VUVSelectorModuleCanvasController> vuvSelectorModuleCanvasController;
};

}  // namespace Game
