#pragma once

#include "engine/services/config/Properties.h"
#include "engine/services/web/WebSession.h"
#include "service/CommunityService.h"
#include "support/Folders.h"
#include "support/PlayedGame.h"
#include "support/WebServer.h"

// The real game, and a web service that only this test talks to.
class CommunityGame : public PlayedGame {
protected:
    void Start() {
        PlayedGame::Start();
        OpenService("service");
    }
    ~CommunityGame() override { Engine::WebSession::Get().Close(); }

    // From now on the service that keeps its things in this folder.
    void OpenService(const std::string& name) {
        server.reset();
        community = std::make_unique<CommunityService>(TestsFolder() + "/../assets", folder / name);
        server = std::make_unique<WebServer>();
        community->AddTo(server->Routes());
        Engine::Properties::Get().WebServiceUrl = server->Address();
        Engine::WebSession::Get().Close();
    }

    // How a task ended: "result", "fault" or "abort", and with what.
    struct Outcome {
        std::string Kind;
        Engine::Data Data;
    };
    Outcome Run(const Engine::TaskPointer& task) {
        Outcome outcome;
        task->Execute([&] { outcome.Kind = "result"; },
                      [&](const Engine::Data& data) {
                          outcome = {"fault", data};
                      },
                      [&](const Engine::Data& data) {
                          outcome = {"abort", data};
                      });
        EXPECT_TRUE(Wait([&] { return !outcome.Kind.empty(); })) << "a task without an end";
        return outcome;
    }
    // Frames as fast as they go, for answers that come within the machine.
    template <class Condition>
    bool Wait(Condition met) {
        const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(20);
        while (!met() && std::chrono::steady_clock::now() < end) {
            std::this_thread::sleep_for(std::chrono::microseconds(100));
            Frames(1, 0.001);
        }
        return met();
    }

    std::unique_ptr<CommunityService> community;
    std::unique_ptr<WebServer> server;
};
