#pragma once

#include <memory>
#include <string>

#include "engine/services/web/WebServiceTask.h"
#include "game/data/profile/PrayerDef.h"
#include "platform/net/Form.h"

// What the player does with posts. A new one and a gift wait on the device until the service has them.
namespace Game {

// The file of a post's LocalURL; nothing for one that would lie elsewhere, since the player's record also comes from the service.
std::string PathOfOwnFile(const std::string& localUrl);

// Keeps the post among the player's own, with its files, and queues it for the service. Files that can't be written are a fault, and then
// nothing has been kept: the player can try again.
class PushPostTask : public Engine::AbstractTask<bool> {
public:
    static constexpr const char* CREATIONS_DIR = "HUB/Creations/";  // below the player's cache folder, as the next
    static constexpr const char* IMAGES_DIR = "HUB/Creations/Images/";
    static constexpr const char* AUDIO_DIR = "HUB/Creations/Audio/";

    explicit PushPostTask(std::shared_ptr<PrayerDef> prayerDef) : prayerDef(std::move(prayerDef)) {}

protected:
    void RunTask() override;

private:
    void Report() const;
    void WriteFiles();
    void Keep() const;
    Platform::Form Form() const;

    std::shared_ptr<PrayerDef> prayerDef;
    std::string picture, recording;  // as files
};

// Gives firebugs to whoever made the post; a fault when the player has too few, or the service doesn't know the post yet.
class DonateFirebugsToPostTask : public Engine::AbstractTask<Engine::Data> {
public:
    static constexpr int AMOUNT_TO_DONATE = 10;

    explicit DonateFirebugsToPostTask(std::shared_ptr<PrayerDef> donatedPost) : donatedPost(std::move(donatedPost)) {}

protected:
    void RunTask() override;

private:
    std::shared_ptr<PrayerDef> donatedPost;
};

// A gift is kept first, then the wallet: when the game ends between the two, the next start pays. Each is paid once.
void PayForGifts();

// The service will never take this post or gift of who plays. A gift's firebugs come back.
void HandleRefusedCall(const std::shared_ptr<Engine::WebServiceTransaction>& call);

// The service doesn't know yet of a gift that still waits; the player has made it all the same.
void CountWaitingGift(PrayerDef& post);

// Tells the service that there is something wrong with a post. Once is enough; who isn't heard is told so.
class ReportPostTask : public Engine::WebServiceTask<Engine::HttpAnswer> {
public:
    explicit ReportPostTask(std::shared_ptr<PrayerDef> prayerDef);

protected:
    void HandleResult(const Engine::HttpAnswer& response) override;
    void HandleFault(const Engine::HttpAnswer& response) override;

private:
    std::shared_ptr<PrayerDef> post;
};

}  // namespace Game
