/*
 * Ties C++ names to asset paths, with no logic of its own. The constants of type Engine::AssetID
 * are ready to use as ids; those of type std::string are folders, names of elements, or paths from
 * which an id has still to be made. The compiler does not check any path, so when a prefab is
 * moved or renamed, its constant has to be changed here by hand. Being inline, each constant is
 * one object for the whole program, built at start-up; a static object elsewhere can rely on it
 * only if this header is included above that object.
 */
#pragma once

#include <string>

#include "engine/services/assets/Asset.h"

// Every screen's canvas by name, so that no controller spells a path itself.
namespace Game::UICanvasNames {

// The ids below write out their whole path and do not use these folder strings, so a new value
// here moves none of them: the ids of that folder have to be edited as well. The closing slash
// belongs to the value, so that a file name can be appended directly.
inline const std::string CANVAS_PREFAB_FOLDER = "Prefabs/UI/Canvas/";
// Has to stay equal to the start of the ids in the CommunityHub group further down, which repeat
// this folder in full.
inline const std::string COMMUNITY_HUB_PREFAB_FOLDER = "Prefabs/UI/Canvas/CommunityHub/";
// Of the ids in this header, only CutsceneCanvas lies in this folder.
inline const std::string PLAY_MODULE_CANVAS_PREFAB_FOLDER = "Prefabs/UI/Canvas/PlayModule/";

// Prefabs/UI/Canvas/
inline const Engine::AssetID OlvaneTooltipsScreen = "Prefabs/UI/Canvas/OlvaneTooltipsCanvas";
// Constant and file name follow no fixed rule: this one ends in Screen and its file in Canvas.
// Neither can be derived from the other, so look the path up here.
inline const Engine::AssetID LoadingScreen = "Prefabs/UI/Canvas/LoadingCanvas";
// The path has Vuv where the constant has VUV. Keep the spelling of the file, because a path that
// differs in case is a different string.
inline const Engine::AssetID VUVLoadingScreen = "Prefabs/UI/Canvas/VuvLoadingCanvas";
inline const Engine::AssetID TestScreen = "Prefabs/UI/Canvas/TestCanvas";
inline const Engine::AssetID ExperienceRewardCanvas = "Prefabs/UI/Canvas/ExperienceRewardCanvas";
inline const Engine::AssetID NpcInteraction = "Prefabs/UI/Canvas/NpcInteractionCanvas";
// A different prefab from UserSelectCanvas in the Authorization group, although the names are
// close.
inline const Engine::AssetID UserSelectionScreen = "Prefabs/UI/Canvas/UserSelectionScreenCanvas";
inline const Engine::AssetID RegistrationScreen = "Prefabs/UI/Canvas/RegistrationScreenCanvas";
inline const Engine::AssetID OlvaneHudCanvas = "Prefabs/UI/Canvas/OlvaneHudCanvas";
inline const Engine::AssetID NotificationPanel = "Prefabs/UI/Canvas/NotificationPanelCanvas";
inline const Engine::AssetID VaZuridIVE = "Prefabs/UI/Canvas/VaZuridIVECanvas";
inline const Engine::AssetID VaZuridIVETutorialCanvas = "Prefabs/UI/Canvas/VaZuridIVETutorialCanvas";
// The file is BlueCurrencyBar; the colour is missing from the constant, so a search for the
// constant's name alone does not lead to the file.
inline const Engine::AssetID CurrencyBar = "Prefabs/UI/Canvas/BlueCurrencyBar";
inline const Engine::AssetID RecordAudioCanvas = "Prefabs/UI/Canvas/RecordAudioCanvas";
inline const Engine::AssetID PrayerViewCanvas = "Prefabs/UI/Canvas/PrayerViewCanvas";
inline const Engine::AssetID QuizCanvas = "Prefabs/UI/Canvas/QuizCanvas";
inline const Engine::AssetID SettingsCanvas = "Prefabs/UI/Canvas/SettingsCanvas";
// Has the same path as PlayerInventoryCanvas further down, so both names lead to one prefab. A new
// path has to be entered in both places, or the callers of one name would go on using the old
// prefab.
inline const Engine::AssetID PlayerInventoryCanvasAssetID = "Prefabs/UI/Canvas/PlayerInventoryCanvas";
inline const Engine::AssetID SelfieCanvasAssetID = "Prefabs/UI/Canvas/SelfieCanvas";
inline const Engine::AssetID DisplaySelfieCanvasAssetID = "Prefabs/UI/Canvas/DisplaySelfieCanvas";
inline const Engine::AssetID FirebugCollectableCanvas = "Prefabs/UI/Canvas/FirebugCollectableCanvas";
inline const Engine::AssetID SyncUserCanvas = "Prefabs/UI/Canvas/SyncUserCanvas";
inline const Engine::AssetID DebugMenuCanvas = "Prefabs/UI/Canvas/DebugMenuCanvas";
// The file name does not end in Canvas, and neither do those of BiblePlayModuleLauncher and
// NarrativeIntroScreen. Adding the suffix out of habit would give a path that is not in this list.
inline const Engine::AssetID ContentNavigation = "Prefabs/UI/Canvas/ContentNavigation";
// Not to be confused with PrayerViewCanvas above: the two names differ by three letters but stand
// for two prefabs.
inline const Engine::AssetID PrayerPreviewCanvas = "Prefabs/UI/Canvas/PrayerPreviewCanvas";
inline const Engine::AssetID PopupNotificationCanvas = "Prefabs/UI/Canvas/PopupNotificationCanvas";
inline const Engine::AssetID ReleaseInfoCanvas = "Prefabs/UI/Canvas/ReleaseInfoCanvas";
inline const Engine::AssetID CameraFeedbackCanvas = "Prefabs/UI/Canvas/CameraFeedbackCanvas";
inline const Engine::AssetID QuitPopupCanvas = "Prefabs/UI/Canvas/QuitPopupCanvas";
inline const Engine::AssetID ContentSelectorIconsCanvas = "Prefabs/UI/Canvas/ContentSelectorIconsCanvas";
inline const Engine::AssetID DimmerCanvas = "Prefabs/UI/Canvas/DimmerCanvas";
inline const Engine::AssetID BlockCanvas = "Prefabs/UI/Canvas/BlockCanvas";
inline const Engine::AssetID PointyArrowCanvas = "Prefabs/UI/Canvas/PointyArrowCanvas";
inline const Engine::AssetID BiblePlayModuleLauncher = "Prefabs/UI/Canvas/BiblePlayModuleLauncher";
inline const Engine::AssetID FactualQuizLauncherCanvas = "Prefabs/UI/Canvas/FactualQuizLauncherCanvas";
inline const Engine::AssetID ProfileQuizLauncherCanvas = "Prefabs/UI/Canvas/ProfileQuizLauncherCanvas";
inline const Engine::AssetID QuestCanvas = "Prefabs/UI/Canvas/QuestCanvas";
inline const Engine::AssetID ReplayTutorialCanvas = "Prefabs/UI/Canvas/ReplayTutorialCanvas";
inline const Engine::AssetID DezodRewardsCanvas = "Prefabs/UI/Canvas/DezodRewardsCanvas";
inline const Engine::AssetID EmptyCanvas = "Prefabs/UI/Canvas/EmptyCanvas";
inline const Engine::AssetID OlvaneMapCanvas = "Prefabs/UI/Canvas/OlvaneMapCanvas";
inline const Engine::AssetID RewardCacheCanvas = "Prefabs/UI/Canvas/RewardCacheCanvas";
inline const Engine::AssetID SelectProfilePictureCanvas = "Prefabs/UI/Canvas/SelectProfilePictureCanvas";
// Leads to CreateAvatarCanvas: the constant speaks of selecting, the file of creating.
inline const Engine::AssetID SelectAvatarCanvas = "Prefabs/UI/Canvas/CreateAvatarCanvas";
inline const Engine::AssetID TimelineCanvas = "Prefabs/UI/Canvas/TimelineCanvas";
inline const Engine::AssetID VideoSelectorCanvas = "Prefabs/UI/Canvas/VideoSelectorCanvas";
inline const Engine::AssetID SearchVideoCanvas = "Prefabs/UI/Canvas/SearchVideoCanvas";
inline const Engine::AssetID FilterVideoCanvas = "Prefabs/UI/Canvas/FilterVideoCanvas";
inline const Engine::AssetID MainMenuVideoCanvas = "Prefabs/UI/Canvas/MainMenuVideoCanvas";
inline const Engine::AssetID FirebugCollectionTutorialCanvas = "Prefabs/UI/Canvas/FirebugCollectionTutorialCanvas";
inline const Engine::AssetID QuestTimerCanvas = "Prefabs/UI/Canvas/QuestTimerCanvas";
// Only the constant has the word Timeline, here and in the mission prompts below; the files are
// PromptCanvas and MissionPromptCanvas. TimelinePromptTutorialCanvas, by contrast, has it in both.
inline const Engine::AssetID TimelinePromptsCanvas = "Prefabs/UI/Canvas/PromptCanvas";
inline const Engine::AssetID TimelineMissionPromptsCanvas = "Prefabs/UI/Canvas/MissionPromptCanvas";
inline const Engine::AssetID DarknessOverlayCanvas = "Prefabs/UI/Canvas/DarknessOverlayCanvas";
inline const Engine::AssetID DistrictVisitCanvas = "Prefabs/UI/Canvas/DistrictVisitCanvas";
inline const Engine::AssetID DailyQuestionCanvas = "Prefabs/UI/Canvas/DailyQuestionCanvas";
inline const Engine::AssetID CheatMenuAccessorCanvas = "Prefabs/UI/Canvas/CheatMenuAccessorCanvas";
inline const Engine::AssetID CharacterCustomizationCanvas = "Prefabs/UI/Canvas/CharacterCustomizationCanvas";
inline const Engine::AssetID ProfileSummaryCanvas = "Prefabs/UI/Canvas/ProfileSummaryCanvas";
inline const Engine::AssetID RankedUpCanvas = "Prefabs/UI/Canvas/RankedUpCanvas";
inline const Engine::AssetID HorizontalContentSelectorCanvas = "Prefabs/UI/Canvas/HorizontalContentSelectorCanvas";
// A separate prefab from SelectProfilePictureCanvas above, so the two constants cannot replace
// each other.
inline const Engine::AssetID ProfilePicSelectionCanvas = "Prefabs/UI/Canvas/ProfilePicSelectionCanvas";
inline const Engine::AssetID NarrativeIntroScreen = "Prefabs/UI/Canvas/NarrativeIntroScreen";
inline const Engine::AssetID HudTutorialCanvas = "Prefabs/UI/Canvas/HudTutorialCanvas";
inline const Engine::AssetID TimelineTutorialCanvas = "Prefabs/UI/Canvas/TimelineTutorialCanvas";
inline const Engine::AssetID TimelinePromptTutorialCanvas = "Prefabs/UI/Canvas/TimelinePromptTutorialCanvas";
// The number is part of the file name, and each of the three is a prefab of its own. A further one
// needs both a file and a constant, since nothing here counts them.
inline const Engine::AssetID TOTSTutorialCanvas_1 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_1";
inline const Engine::AssetID TOTSTutorialCanvas_2 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_2";
inline const Engine::AssetID TOTSTutorialCanvas_3 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_3";
inline const Engine::AssetID HUBPostCreationTutorialCanvas = "Prefabs/UI/Canvas/HUBPostCreationTutorialCanvas";
inline const Engine::AssetID RecruitFriendCanvas = "Prefabs/UI/Canvas/RecruitFriendCanvas";
inline const Engine::AssetID AccountLinkingCanvas = "Prefabs/UI/Canvas/AccountLinkingCanvas";
inline const Engine::AssetID RecruitFriendTutorialCanvas = "Prefabs/UI/Canvas/RecruitFriendTutorialCanvas";
inline const Engine::AssetID LoginCanvas = "Prefabs/UI/Canvas/LoginCanvas";
inline const Engine::AssetID RecoveryCanvas = "Prefabs/UI/Canvas/RecoveryCanvas";
inline const Engine::AssetID NewQuestCanvas = "Prefabs/UI/Canvas/NewQuestCanvas";
// ActionMenuCanvasController.cpp defines a constant with this name and path for itself, so a new
// path has to be entered there too.
inline const Engine::AssetID ActionMenuCanvas = "Prefabs/UI/Canvas/ActionMenuCanvas";
inline const Engine::AssetID AttributeDistributionCanvas = "Prefabs/UI/Canvas/AttributeDistributionCanvas";
inline const Engine::AssetID RevivurShopCanvas = "Prefabs/UI/Canvas/RevivurShopCanvas";
// Equal in value to PlayerInventoryCanvasAssetID, so comparing ids cannot tell which of the two
// names a caller used.
inline const Engine::AssetID PlayerInventoryCanvas = "Prefabs/UI/Canvas/PlayerInventoryCanvas";
inline const Engine::AssetID InventoryChestCanvas = "Prefabs/UI/Canvas/InventoryChestCanvas";
inline const Engine::AssetID ContentGiverCanvas = "Prefabs/UI/Canvas/ContentGiverCanvas";
inline const Engine::AssetID TrophyRoomCanvas = "Prefabs/UI/Canvas/TrophyRoomCanvas";
// The file says Unlocked and the constant Unlock, whereas TalentUnlockCanvas below has Unlock in
// both.
inline const Engine::AssetID TrophyUnlockCanvas = "Prefabs/UI/Canvas/TrophyUnlockedCanvas";
inline const Engine::AssetID TrophyInformationCanvas = "Prefabs/UI/Canvas/TrophyInformationCanvas";
inline const Engine::AssetID TalentsRoomCanvas = "Prefabs/UI/Canvas/TalentsRoomCanvas";
inline const Engine::AssetID TalentUnlockCanvas = "Prefabs/UI/Canvas/TalentUnlockCanvas";
inline const Engine::AssetID TalentInformationCanvas = "Prefabs/UI/Canvas/TalentInformationCanvas";
inline const Engine::AssetID AttributeInformationCanvas = "Prefabs/UI/Canvas/AttributeInformationCanvas";
inline const Engine::AssetID AttributePointsCanvas = "Prefabs/UI/Canvas/AttributePointsCanvas";
inline const Engine::AssetID SelfieRoomCanvas = "Prefabs/UI/Canvas/SelfieRoomCanvas";
inline const Engine::AssetID WardrobeRoomCanvas = "Prefabs/UI/Canvas/WardrobeRoomCanvas";
inline const Engine::AssetID TheaterCanvas = "Prefabs/UI/Canvas/TheaterCanvas";
// A path cannot be built from the number of a phase. Phases 4 to 6 have it in their file names,
// but 3 is Spire, 7 is Firebug, 8 is Vigilors, 9 is Multiple and 10 is Options. Go through the
// constant instead.
inline const Engine::AssetID TutorialPhase3 = "Prefabs/UI/Canvas/TutorialPhaseSpireCanvas";
inline const Engine::AssetID TutorialPhase4 = "Prefabs/UI/Canvas/TutorialPhase4Canvas";
inline const Engine::AssetID TutorialPhase5 = "Prefabs/UI/Canvas/TutorialPhase5Canvas";
inline const Engine::AssetID TutorialPhase6 = "Prefabs/UI/Canvas/TutorialPhase6Canvas";
inline const Engine::AssetID TutorialPhase7 = "Prefabs/UI/Canvas/TutorialPhaseFirebugCanvas";
inline const Engine::AssetID TutorialPhase8 = "Prefabs/UI/Canvas/TutorialPhaseVigilorsCanvas";
inline const Engine::AssetID TutorialPhase9 = "Prefabs/UI/Canvas/TutorialPhaseMultipleCanvas";
inline const Engine::AssetID TutorialPhase10 = "Prefabs/UI/Canvas/TutorialPhaseOptionsCanvas";
inline const Engine::AssetID PlayerHomeCanvas = "Prefabs/UI/Canvas/PlayerHomeCanvas";
inline const Engine::AssetID RoomEnterCanvas = "Prefabs/UI/Canvas/RoomEnterCanvas";
inline const Engine::AssetID ParentPageCanvas = "Prefabs/UI/Canvas/ParentPageCanvas";
inline const Engine::AssetID DivivTowerSpeechboxSequence = "Prefabs/UI/Canvas/DivivTowerSpeechboxSequence";
// The file name leaves out Tower, which the sequence above keeps, so the two paths do not share a
// common stem.
inline const Engine::AssetID DivivTowerSpeechbox = "Prefabs/UI/Canvas/DivivSpeechbox";

// VUV/UI/
inline const Engine::AssetID PlayHud = "VUV/UI/VUVGameHUD";
// This group lies under VUV/UI/ and not under Prefabs/, so putting CANVAS_PREFAB_FOLDER before one
// of its file names does not give its path.
inline const Engine::AssetID VUVObjectiveCanvas = "VUV/UI/VUVObjectiveCanvas";
inline const Engine::AssetID VUVSelectorCanvas = "VUV/UI/VUVSelectorCanvas";
inline const Engine::AssetID VUVSelectorModuleCanvas = "VUV/UI/VUVSelectorModuleCanvas";
// The file has PauseMenu where the constant has only Pause, and the tutorial's pause canvas below
// does the same.
inline const Engine::AssetID VUVPauseCanvas = "VUV/UI/VUVPauseMenuCanvas";
inline const Engine::AssetID VUVTutorialPauseCanvas = "VUV/UI/VUVTutorialPauseMenuCanvas";
inline const Engine::AssetID VUVCompleteCanvas = "VUV/UI/VUVCompleteCanvas";
// Lies in the VUV folder although neither the constant nor the file name says so.
inline const Engine::AssetID ChapterCompleteCanvas = "VUV/UI/ChapterCompleteCanvas";
// Differs from its neighbours twice: the file is written Vuv instead of VUV, and it does not end
// in Canvas.
inline const Engine::AssetID VUVProgressPopupCanvas = "VUV/UI/VuvProgressPopup";

// Prefabs/UI/Canvas/Quiz/
inline const Engine::AssetID QuizTypeSelectorCanvas = "Prefabs/UI/Canvas/Quiz/QuizTypeSelectorCanvas";
inline const Engine::AssetID QuizSelectorCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectorCanvas";
// Here and in the next three, Prefab is part of the file name too. In the CommunityHub group the
// same suffix is on the constant only, so it must not be carried over into those paths.
inline const Engine::AssetID AvailableQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/AvailableQuizInfoPrefab";
inline const Engine::AssetID NewQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/NewQuizInfoPrefab";
inline const Engine::AssetID UnavailableQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/UnavailableQuizInfoPrefab";
inline const Engine::AssetID QuizPagePrefab = "Prefabs/UI/Canvas/Quiz/QuizPagePrefab";
inline const Engine::AssetID QuizSelectedCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectedCanvas";

// Prefabs/UI/Canvas/Authorization/
inline const Engine::AssetID UserSelectCanvas = "Prefabs/UI/Canvas/Authorization/UserSelectCanvas";
inline const Engine::AssetID AuthorizationCanvas = "Prefabs/UI/Canvas/Authorization/AuthorizationCanvas";

// Prefabs/UI/Canvas/PlayModule/
inline const Engine::AssetID CutsceneCanvas = "Prefabs/UI/Canvas/PlayModule/CutsceneCanvas";

// Prefabs/UI/HUB/
inline const Engine::AssetID StoryResponseFeedCanvas = "Prefabs/UI/HUB/StoryResponseBox";

// Dezod/UI/Tutorial/
inline const Engine::AssetID DezodTutorialOneCanvas = "Dezod/UI/Tutorial/DezodTutorialOneCanvas";
// Both tutorial canvases are ready-made ids, unlike the other Dezod paths at the end of this
// header, which are plain strings.
inline const Engine::AssetID DezodTutorialTwoCanvas = "Dezod/UI/Tutorial/DezodTutorialTwoCanvas";

// Prefabs/UI/Canvas/CommunityHub/
inline const Engine::AssetID CommunityFeedCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/CommunityFeedCanvas";
inline const Engine::AssetID FindUserCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/FindUserCanvas";
// Has no counterpart among the element names below, while the other five prefabs of this folder
// have one.
inline const Engine::AssetID LoaderBarPrefab = "Prefabs/UI/Canvas/CommunityHub/LoaderBar";
// The suffix Prefab keeps this id apart from the string MyStoryProfileCanvas below: both are in
// one namespace and could not share a name.
inline const Engine::AssetID MyStoryProfileCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/MyStoryProfileCanvas";
inline const Engine::AssetID NewPostCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/NewPostCanvas";
inline const Engine::AssetID PrayerCreationToolCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/PrayerCreationToolCanvas";
// A second name for the path of MyStoryProfileCanvasPrefab; the two have to be changed together if
// they are to go on meaning one prefab.
inline const Engine::AssetID CommunityHubProfileCanvas = "Prefabs/UI/Canvas/CommunityHub/MyStoryProfileCanvas";

// Elements of the community hub's canvas, found by name.
inline const std::string CommunityFeedCanvas = "CommunityFeedCanvas";
// Equals the last part of the path in MyStoryProfileCanvasPrefab, but it names an element inside a
// canvas and is not a path to load from.
inline const std::string MyStoryProfileCanvas = "MyStoryProfileCanvas";
// The value is FindUserCanvas although the constant says Screen; a search by name needs the value
// exactly as it is written here.
inline const std::string FindUserScreen = "FindUserCanvas";
inline const std::string PrayerCreationToolCanvas = "PrayerCreationToolCanvas";
inline const std::string NewPostCanvas = "NewPostCanvas";

// Paths from which the mini-game's screens make their own ids.
inline const std::string DezodGameCanvas = "Dezod/UI/DezodGameCanvas";
// These paths lie directly in Dezod/UI/, one level above the tutorial canvases. As their type is
// std::string, they can still be extended or joined before an Engine::AssetID is made from them.
inline const std::string DezodIntroductionCanvas = "Dezod/UI/DezodIntroductionCanvas";
inline const std::string DezodPauseCanvas = "Dezod/UI/DezodPauseCanvas";
inline const std::string DezodFeedbackCanvas = "Dezod/UI/DezodFeedbackCanvas";
inline const std::string DezodCelebrationCanvas = "Dezod/UI/DezodCelebrationCanvas";
inline const std::string DezodFailCanvas = "Dezod/UI/DezodFailCanvas";

}  // namespace Game::UICanvasNames
