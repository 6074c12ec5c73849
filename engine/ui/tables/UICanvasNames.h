/*
 * Holds the paths of the interface's prefabs as constants, with no logic of its own. Most are
 * AssetID values made from a literal; a few are plain strings, for callers that join a path or
 * look up an element by name. Being inline, each is one object for the whole program, however many
 * files include the header. Nothing checks the text when it compiles, so a constant's path and its
 * prefab have to be renamed together.
 */
#pragma once

#include <string>

#include "services/assets/Asset.h"

// Every screen's canvas by name, so that no controller spells a path itself.
namespace Engine::UICanvasNames {

// The folder strings end in a slash, so a bare name can be put straight after: this one and
// "QuizCanvas" give "Prefabs/UI/Canvas/QuizCanvas", the text of that constant below. The ids don't
// use these strings but spell their paths in full, so changing a folder here leaves them as they
// are.
inline const std::string CANVAS_PREFAB_FOLDER = "Prefabs/UI/Canvas/";
// Begins with the same text as CANVAS_PREFAB_FOLDER but is a literal of its own, so if the common
// part moves, both have to be changed.
inline const std::string COMMUNITY_HUB_PREFAB_FOLDER = "Prefabs/UI/Canvas/CommunityHub/";
inline const std::string PLAY_MODULE_CANVAS_PREFAB_FOLDER = "Prefabs/UI/Canvas/PlayModule/";

// Prefabs/UI/Canvas/
inline const AssetID OlvaneTooltipsScreen = "Prefabs/UI/Canvas/OlvaneTooltipsCanvas";
// A namespace-scope object in another file may use these constants in its own initialiser if that
// file includes this header above it: inline variables defined earlier are then initialised first.
inline const AssetID LoadingScreen = "Prefabs/UI/Canvas/LoadingCanvas";
// The path has "Vuv" where the constant has "VUV"; keep the path's own case when editing.
inline const AssetID VUVLoadingScreen = "Prefabs/UI/Canvas/VuvLoadingCanvas";
inline const AssetID TestScreen = "Prefabs/UI/Canvas/TestCanvas";
inline const AssetID ExperienceRewardCanvas = "Prefabs/UI/Canvas/ExperienceRewardCanvas";
inline const AssetID NpcInteraction = "Prefabs/UI/Canvas/NpcInteractionCanvas";
// Not the same prefab as UserSelectCanvas, which lies under Authorization/ further down.
inline const AssetID UserSelectionScreen = "Prefabs/UI/Canvas/UserSelectionScreenCanvas";
inline const AssetID RegistrationScreen = "Prefabs/UI/Canvas/RegistrationScreenCanvas";
inline const AssetID OlvaneHudCanvas = "Prefabs/UI/Canvas/OlvaneHudCanvas";
inline const AssetID NotificationPanel = "Prefabs/UI/Canvas/NotificationPanelCanvas";
inline const AssetID VaZuridIVE = "Prefabs/UI/Canvas/VaZuridIVECanvas";
inline const AssetID VaZuridIVETutorialCanvas = "Prefabs/UI/Canvas/VaZuridIVETutorialCanvas";
// The constant leaves out the "Blue" of the path, and the path has no "Canvas" at its end, so
// neither can be worked out from the other.
inline const AssetID CurrencyBar = "Prefabs/UI/Canvas/BlueCurrencyBar";
inline const AssetID RecordAudioCanvas = "Prefabs/UI/Canvas/RecordAudioCanvas";
inline const AssetID PrayerViewCanvas = "Prefabs/UI/Canvas/PrayerViewCanvas";
inline const AssetID QuizCanvas = "Prefabs/UI/Canvas/QuizCanvas";
inline const AssetID SettingsCanvas = "Prefabs/UI/Canvas/SettingsCanvas";
// Same path as PlayerInventoryCanvas further down: both constants stand for one prefab, so a
// change of path has to be made in both places.
inline const AssetID PlayerInventoryCanvasAssetID = "Prefabs/UI/Canvas/PlayerInventoryCanvas";
inline const AssetID SelfieCanvasAssetID = "Prefabs/UI/Canvas/SelfieCanvas";
inline const AssetID DisplaySelfieCanvasAssetID = "Prefabs/UI/Canvas/DisplaySelfieCanvas";
inline const AssetID FirebugCollectableCanvas = "Prefabs/UI/Canvas/FirebugCollectableCanvas";
inline const AssetID VideoControlCanvas = "Prefabs/UI/Canvas/VideoControlCanvas";
inline const AssetID SyncUserCanvas = "Prefabs/UI/Canvas/SyncUserCanvas";
inline const AssetID DebugMenuCanvas = "Prefabs/UI/Canvas/DebugMenuCanvas";
inline const AssetID GenericPopup = "Prefabs/UI/Canvas/GenericPopupCanvas";
inline const AssetID ContentNavigation = "Prefabs/UI/Canvas/ContentNavigation";
inline const AssetID PrayerPreviewCanvas = "Prefabs/UI/Canvas/PrayerPreviewCanvas";
inline const AssetID PopupNotificationCanvas = "Prefabs/UI/Canvas/PopupNotificationCanvas";
inline const AssetID ReleaseInfoCanvas = "Prefabs/UI/Canvas/ReleaseInfoCanvas";
// StoryResponseFeedCanvas, under Prefabs/UI/HUB/, is another prefab in spite of the similar name.
inline const AssetID StoryResponseStandaloneCanvas = "Prefabs/UI/Canvas/StoryResponseCanvas";
inline const AssetID CameraFeedbackCanvas = "Prefabs/UI/Canvas/CameraFeedbackCanvas";
inline const AssetID QuitPopupCanvas = "Prefabs/UI/Canvas/QuitPopupCanvas";
inline const AssetID ContentSelectorIconsCanvas = "Prefabs/UI/Canvas/ContentSelectorIconsCanvas";
inline const AssetID DimmerCanvas = "Prefabs/UI/Canvas/DimmerCanvas";
inline const AssetID BlockCanvas = "Prefabs/UI/Canvas/BlockCanvas";
inline const AssetID PointyArrowCanvas = "Prefabs/UI/Canvas/PointyArrowCanvas";
inline const AssetID BiblePlayModuleLauncher = "Prefabs/UI/Canvas/BiblePlayModuleLauncher";
inline const AssetID FactualQuizLauncherCanvas = "Prefabs/UI/Canvas/FactualQuizLauncherCanvas";
inline const AssetID ProfileQuizLauncherCanvas = "Prefabs/UI/Canvas/ProfileQuizLauncherCanvas";
inline const AssetID QuestCanvas = "Prefabs/UI/Canvas/QuestCanvas";
inline const AssetID ReplayTutorialCanvas = "Prefabs/UI/Canvas/ReplayTutorialCanvas";
inline const AssetID DezodRewardsCanvas = "Prefabs/UI/Canvas/DezodRewardsCanvas";
inline const AssetID EmptyCanvas = "Prefabs/UI/Canvas/EmptyCanvas";
inline const AssetID OlvaneMapCanvas = "Prefabs/UI/Canvas/OlvaneMapCanvas";
inline const AssetID RewardCacheCanvas = "Prefabs/UI/Canvas/RewardCacheCanvas";
// Has a near namesake in ProfilePicSelectionCanvas; the paths differ, so one can't stand in for
// the other.
inline const AssetID SelectProfilePictureCanvas = "Prefabs/UI/Canvas/SelectProfilePictureCanvas";
// Constant and path part here: the one says Select, the other Create. A search for the prefab's
// name finds this line but not the places that use the constant.
inline const AssetID SelectAvatarCanvas = "Prefabs/UI/Canvas/CreateAvatarCanvas";
inline const AssetID TimelineCanvas = "Prefabs/UI/Canvas/TimelineCanvas";
inline const AssetID VideoSelectorCanvas = "Prefabs/UI/Canvas/VideoSelectorCanvas";
inline const AssetID SearchVideoCanvas = "Prefabs/UI/Canvas/SearchVideoCanvas";
inline const AssetID FilterVideoCanvas = "Prefabs/UI/Canvas/FilterVideoCanvas";
inline const AssetID MainMenuVideoCanvas = "Prefabs/UI/Canvas/MainMenuVideoCanvas";
inline const AssetID FirebugCollectionTutorialCanvas = "Prefabs/UI/Canvas/FirebugCollectionTutorialCanvas";
inline const AssetID QuestTimerCanvas = "Prefabs/UI/Canvas/QuestTimerCanvas";
// The paths of this and the next leave out "Timeline", whereas TimelineCanvas and the timeline
// tutorials keep it in both.
inline const AssetID TimelinePromptsCanvas = "Prefabs/UI/Canvas/PromptCanvas";
inline const AssetID TimelineMissionPromptsCanvas = "Prefabs/UI/Canvas/MissionPromptCanvas";
inline const AssetID DarknessOverlayCanvas = "Prefabs/UI/Canvas/DarknessOverlayCanvas";
inline const AssetID DailyQuestionCanvas = "Prefabs/UI/Canvas/DailyQuestionCanvas";
inline const AssetID CheatMenuAccessorCanvas = "Prefabs/UI/Canvas/CheatMenuAccessorCanvas";
inline const AssetID ProfileCanvas = "Prefabs/UI/Canvas/ProfileCanvas";
inline const AssetID CharacterCustomizationCanvas = "Prefabs/UI/Canvas/CharacterCustomizationCanvas";
inline const AssetID ProfileSummaryCanvas = "Prefabs/UI/Canvas/ProfileSummaryCanvas";
inline const AssetID RankedUpCanvas = "Prefabs/UI/Canvas/RankedUpCanvas";
inline const AssetID HorizontalContentSelectorCanvas = "Prefabs/UI/Canvas/HorizontalContentSelectorCanvas";
inline const AssetID ProfilePicSelectionCanvas = "Prefabs/UI/Canvas/ProfilePicSelectionCanvas";
inline const AssetID NarrativeIntroScreen = "Prefabs/UI/Canvas/NarrativeIntroScreen";
inline const AssetID HudTutorialCanvas = "Prefabs/UI/Canvas/HudTutorialCanvas";
inline const AssetID TimelineTutorialCanvas = "Prefabs/UI/Canvas/TimelineTutorialCanvas";
inline const AssetID TimelinePromptTutorialCanvas = "Prefabs/UI/Canvas/TimelinePromptTutorialCanvas";
inline const AssetID HubResponseTutorialCanvas = "Prefabs/UI/Canvas/HubResponseTutorialCanvas";
inline const AssetID HubFriendsTutorialCanvas = "Prefabs/UI/Canvas/HubFriendsTutorialCanvas";
inline const AssetID HubPrivatePostCreateTutorialCanvas = "Prefabs/UI/Canvas/HubPrivatePostCreateTutorialCanvas";
inline const AssetID HubPublicPostCreateTutorialCanvas = "Prefabs/UI/Canvas/HubPublicPostCreateTutorialCanvas";
// These three end in their number, but a constant can't be reached by a number at run time, so a
// caller that steps through them needs its own list of the three.
inline const AssetID TOTSTutorialCanvas_1 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_1";
inline const AssetID TOTSTutorialCanvas_2 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_2";
inline const AssetID TOTSTutorialCanvas_3 = "Prefabs/UI/Canvas/TOTSTutorialCanvas_3";
inline const AssetID HUBPostCreationTutorialCanvas = "Prefabs/UI/Canvas/HUBPostCreationTutorialCanvas";
inline const AssetID LayerCountWarningCanvas = "Prefabs/UI/Canvas/LayerCountWarningCanvas";
inline const AssetID RecruitFriendCanvas = "Prefabs/UI/Canvas/RecruitFriendCanvas";
inline const AssetID AccountLinkingCanvas = "Prefabs/UI/Canvas/AccountLinkingCanvas";
inline const AssetID RecruitFriendTutorialCanvas = "Prefabs/UI/Canvas/RecruitFriendTutorialCanvas";
inline const AssetID LoginCanvas = "Prefabs/UI/Canvas/LoginCanvas";
inline const AssetID RecoveryCanvas = "Prefabs/UI/Canvas/RecoveryCanvas";
inline const AssetID NewQuestCanvas = "Prefabs/UI/Canvas/NewQuestCanvas";
inline const AssetID UpdateClientCanvas = "Prefabs/UI/Canvas/UpdateClientCanvas";
inline const AssetID ActionMenuCanvas = "Prefabs/UI/Canvas/ActionMenuCanvas";
inline const AssetID AttributeDistributionCanvas = "Prefabs/UI/Canvas/AttributeDistributionCanvas";
inline const AssetID RevivurShopCanvas = "Prefabs/UI/Canvas/RevivurShopCanvas";
inline const AssetID PlayerInventoryCanvas = "Prefabs/UI/Canvas/PlayerInventoryCanvas";
inline const AssetID InventoryChestCanvas = "Prefabs/UI/Canvas/InventoryChestCanvas";
inline const AssetID ContentGiverCanvas = "Prefabs/UI/Canvas/ContentGiverCanvas";
inline const AssetID FadeCanvas = "Prefabs/UI/Canvas/FadeCanvas";
inline const AssetID TrophyRoomCanvas = "Prefabs/UI/Canvas/TrophyRoomCanvas";
// The path has "Unlocked" where the constant has "Unlock"; TalentUnlockCanvas below has "Unlock"
// in both.
inline const AssetID TrophyUnlockCanvas = "Prefabs/UI/Canvas/TrophyUnlockedCanvas";
inline const AssetID TrophyInformationCanvas = "Prefabs/UI/Canvas/TrophyInformationCanvas";
inline const AssetID TalentsRoomCanvas = "Prefabs/UI/Canvas/TalentsRoomCanvas";
inline const AssetID TalentUnlockCanvas = "Prefabs/UI/Canvas/TalentUnlockCanvas";
inline const AssetID TalentInformationCanvas = "Prefabs/UI/Canvas/TalentInformationCanvas";
inline const AssetID AttributeInformationCanvas = "Prefabs/UI/Canvas/AttributeInformationCanvas";
inline const AssetID AttributePointsCanvas = "Prefabs/UI/Canvas/AttributePointsCanvas";
inline const AssetID SelfieRoomCanvas = "Prefabs/UI/Canvas/SelfieRoomCanvas";
inline const AssetID WardrobeRoomCanvas = "Prefabs/UI/Canvas/WardrobeRoomCanvas";
inline const AssetID TheaterCanvas = "Prefabs/UI/Canvas/TheaterCanvas";
// The phases are numbered in the constants but not in all of the paths: 4 to 6 have their number
// there, while 3 and 7 to 10 have a word instead, here "Spire". A path therefore can't be built
// from the number: "TutorialPhase3Canvas" would match nothing in this list, which begins at 3.
inline const AssetID TutorialPhase3 = "Prefabs/UI/Canvas/TutorialPhaseSpireCanvas";
inline const AssetID TutorialPhase4 = "Prefabs/UI/Canvas/TutorialPhase4Canvas";
inline const AssetID TutorialPhase5 = "Prefabs/UI/Canvas/TutorialPhase5Canvas";
inline const AssetID TutorialPhase6 = "Prefabs/UI/Canvas/TutorialPhase6Canvas";
inline const AssetID TutorialPhase7 = "Prefabs/UI/Canvas/TutorialPhaseFirebugCanvas";
inline const AssetID TutorialPhase8 = "Prefabs/UI/Canvas/TutorialPhaseVigilorsCanvas";
inline const AssetID TutorialPhase9 = "Prefabs/UI/Canvas/TutorialPhaseMultipleCanvas";
inline const AssetID TutorialPhase10 = "Prefabs/UI/Canvas/TutorialPhaseOptionsCanvas";
inline const AssetID DisplayMessageCanvas = "Prefabs/UI/Canvas/DisplayMessageCanvas";
inline const AssetID ModalDialogCanvas = "Prefabs/UI/Canvas/ModalDialogCanvas";
inline const AssetID CharacterMessageCanvas = "Prefabs/UI/Canvas/CharacterMessageCanvas";
inline const AssetID PlayerHomeCanvas = "Prefabs/UI/Canvas/PlayerHomeCanvas";
inline const AssetID RoomEnterCanvas = "Prefabs/UI/Canvas/RoomEnterCanvas";
inline const AssetID ParentPageCanvas = "Prefabs/UI/Canvas/ParentPageCanvas";
inline const AssetID DivivTowerSpeechboxSequence = "Prefabs/UI/Canvas/DivivTowerSpeechboxSequence";
inline const AssetID DivivTowerSpeechbox = "Prefabs/UI/Canvas/DivivSpeechbox";

// VUV/UI/
inline const AssetID PlayHud = "VUV/UI/VUVGameHUD";
// This folder doesn't lie under Prefabs/, so CANVAS_PREFAB_FOLDER can't be used to reach its
// prefabs.
inline const AssetID VUVObjectiveCanvas = "VUV/UI/VUVObjectiveCanvas";
inline const AssetID VUVSelectorCanvas = "VUV/UI/VUVSelectorCanvas";
inline const AssetID VUVSelectorModuleCanvas = "VUV/UI/VUVSelectorModuleCanvas";
inline const AssetID VUVPauseCanvas = "VUV/UI/VUVPauseMenuCanvas";
inline const AssetID VUVTutorialPauseCanvas = "VUV/UI/VUVTutorialPauseMenuCanvas";
inline const AssetID VUVCompleteCanvas = "VUV/UI/VUVCompleteCanvas";
// Has no "VUV" in front, in the constant or in the last part of the path, though it lies in the
// same folder as the rest of the group.
inline const AssetID ChapterCompleteCanvas = "VUV/UI/ChapterCompleteCanvas";
inline const AssetID VUVProgressPopupCanvas = "VUV/UI/VuvProgressPopup";

// Prefabs/UI/Canvas/Quiz/
inline const AssetID QuizTypeSelectorCanvas = "Prefabs/UI/Canvas/Quiz/QuizTypeSelectorCanvas";
// Easily confused with QuizSelectedCanvas at the end of this group: "Selector" and "Selected" are
// two prefabs.
inline const AssetID QuizSelectorCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectorCanvas";
inline const AssetID AvailableQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/AvailableQuizInfoPrefab";
inline const AssetID NewQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/NewQuizInfoPrefab";
inline const AssetID UnavailableQuizInfoPrefab = "Prefabs/UI/Canvas/Quiz/UnavailableQuizInfoPrefab";
inline const AssetID QuizPagePrefab = "Prefabs/UI/Canvas/Quiz/QuizPagePrefab";
inline const AssetID QuizSelectedCanvas = "Prefabs/UI/Canvas/Quiz/QuizSelectedCanvas";

// Prefabs/UI/Canvas/Authorization/
inline const AssetID UserSelectCanvas = "Prefabs/UI/Canvas/Authorization/UserSelectCanvas";
inline const AssetID AuthorizationCanvas = "Prefabs/UI/Canvas/Authorization/AuthorizationCanvas";

// Prefabs/UI/Canvas/PlayModule/
inline const AssetID CutsceneCanvas = "Prefabs/UI/Canvas/PlayModule/CutsceneCanvas";

// Prefabs/UI/HUB/
inline const AssetID StoryResponseFeedCanvas = "Prefabs/UI/HUB/StoryResponseBox";

// Dezod/UI/Tutorial/
inline const AssetID DezodTutorialOneCanvas = "Dezod/UI/Tutorial/DezodTutorialOneCanvas";
// As with VUV/UI/, the root isn't Prefabs/. DezodRewardsCanvas isn't in this folder but among the
// canvases above.
inline const AssetID DezodTutorialTwoCanvas = "Dezod/UI/Tutorial/DezodTutorialTwoCanvas";

// Prefabs/UI/Canvas/CommunityHub/
inline const AssetID CommunityFeedCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/CommunityFeedCanvas";
// The "Prefab" ending keeps ids of this group apart from the strings further down:
// CommunityFeedCanvasPrefab is the path of the prefab, CommunityFeedCanvas the name of the
// element. Both are in one namespace, so they can't share a name.
inline const AssetID NewsPostsFeedCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/NewsPostsFeedCanvas";
inline const AssetID FindUserCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/FindUserCanvas";
inline const AssetID LoaderBarPrefab = "Prefabs/UI/Canvas/CommunityHub/LoaderBar";
inline const AssetID MyStoryProfileCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/MyStoryProfileCanvas";
inline const AssetID NewPostCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/NewPostCanvas";
inline const AssetID PrayerCreationToolCanvasPrefab = "Prefabs/UI/Canvas/CommunityHub/PrayerCreationToolCanvas";
inline const AssetID CommunityHubBackButtonCanvas = "Prefabs/UI/Canvas/CommunityHub/CommunityHubBackButtonCanvas";
// A second constant for the path of MyStoryProfileCanvasPrefab. It repeats the literal and doesn't
// refer to the other constant, so a change to one doesn't reach the other.
inline const AssetID CommunityHubProfileCanvas = "Prefabs/UI/Canvas/CommunityHub/MyStoryProfileCanvas";
// Here "Prefab" comes first, and in the path as well, so it belongs to the prefab's own name and
// isn't the ending used above.
inline const AssetID PrefabPrayer = "Prefabs/UI/Canvas/CommunityHub/PrefabPrayer";

// Elements of the community hub's canvas, found by name.
inline const std::string CommunityFeedCanvas = "CommunityFeedCanvas";
// Equal to the last part of MyStoryProfileCanvasPrefab's path. The folder is left out because an
// element is found by its name alone.
inline const std::string MyStoryProfileCanvas = "MyStoryProfileCanvas";
// The constant says Screen, but the element's name is "FindUserCanvas", the same as the last part
// of FindUserCanvasPrefab.
inline const std::string FindUserScreen = "FindUserCanvas";
inline const std::string PrayerCreationToolCanvas = "PrayerCreationToolCanvas";
inline const std::string NewPostCanvas = "NewPostCanvas";

// Paths from which the mini-game's screens make their own ids.
inline const std::string DezodGameCanvas = "Dezod/UI/DezodGameCanvas";
// These stay std::string, so that a caller can add to the text before it makes an id of it.
inline const std::string DezodIntroductionCanvas = "Dezod/UI/DezodIntroductionCanvas";
inline const std::string DezodPauseCanvas = "Dezod/UI/DezodPauseCanvas";
inline const std::string DezodFeedbackCanvas = "Dezod/UI/DezodFeedbackCanvas";
inline const std::string DezodCelebrationCanvas = "Dezod/UI/DezodCelebrationCanvas";
inline const std::string DezodFailCanvas = "Dezod/UI/DezodFailCanvas";

}  // namespace Engine::UICanvasNames
