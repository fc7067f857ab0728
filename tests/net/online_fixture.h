/*
 * Runs a game against a development server inside a googletest fixture, one frame at a time. A
 * test starts Server with the faults it wants, lets frames pass until some condition holds, and
 * then looks at the screen, the calls received or the saves on both disks. Waiting goes through
 * RunUntil, so an answer that never comes fails the test instead of hanging it.
 */
#pragma once

#include <gtest/gtest.h>

#include <thread>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "net/channel/flow_grpc_client.h"
#include "net/channel/grpc_settings.h"
#include "net/dev_server.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_keys.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/i_player_data_download_service.h"
#include "startup/network/i_player_profile_service.h"
#include "support/game/board_stage.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"

// The real game with the address of a real server. Neither is started yet; settings may be changed before the first
// frame.
class OnlineTest : public testing::Test {
protected:
    template <class T>
    T& Get() {
        return Game.Get<T>();
    }
    template <class Facade>
    Facade& Service() {
        return Get<game::FlowGrpcClient>().GetService<Facade>();
    }

    // Runs frames while the server takes its real time.
    void RunUntil(const std::function<bool()>& isDone) {
        auto limit = std::chrono::steady_clock::now() + std::chrono::seconds(30);
        while (!isDone()) {
            if (std::chrono::steady_clock::now() > limit) {
                throw std::runtime_error("waited in vain:\n" + engine::Join(Game.Errors, "\n"));
            }
            Game.Frames(1);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    template <class T>
    engine::Task<T> Ended(engine::Task<T> task) {
        // The lambda refers to the parameter itself, which stays alive until RunUntil returns and
        // is handed back only then.
        RunUntil([&task] { return task.IsFinished(); });
        return task;
    }

    // Makes a change that is saved: a coin on a free cell.
    void Play(engine::Vector2Int cell) {
        PutEntity(Game, cell, "Soft_4");
        Game.Frames(2);
    }
    bool HasPlayed(engine::Vector2Int cell) { return EntityIdAt(Game, cell) == "Soft_4"; }
    game::PlayerProfileSaveResponse Upload() {
        // Set again before each upload, because a test may have relaunched the game since the last
        // one.
        Get<game::DataDownloadSettings>().SaveCooldown = 0;
        return Ended(Get<game::IPlayerProfileService>().SavePlayerProfile()).Result();
    }

    std::string PlayerId() { return Get<game::IPlayerRemoteProfileProvider>().PlayerID(); }
    std::filesystem::path StoredFile(std::string_view key) const {
        return Data.Path() / game::FileDataStorage::FileNameOf(key);
    }
    // A file that can't be read gives "none", so a test can expect a missing save by plain
    // comparison.
    std::string LocalSave() const { return engine::ReadFile(StoredFile(game::kLocalSaveDataKey)).value_or("none"); }
    std::string ServerSave() const { return engine::ReadFile(Server.ProfileFile("save.json")).value_or("none"); }
    void LoseTheSave() {
        // Quitting comes first, so that no later frame writes the files again.
        Game.Quit();
        for (auto key : {game::kLocalSaveDataKey, game::kProfileVersionDataKey}) engine::DeleteFile(StoredFile(key));
    }

    static constexpr engine::Vector2Int kHere{7, 5};
    static constexpr engine::Vector2Int kThere{7, 6};

    // The order matters: Game's initializer reads Server, Data and Content, and Player refers to
    // Game. Destruction runs backwards, so the game ends before its folders and its server go.
    DevServer Server;
    TemporaryFolder Data;
    TemporaryFolder Content;
    GameRun Game{{.DataFolder = Data.Path(), .ExtraContent = {Content.Path()}, .Server = {Server.Address()}}};
    ScriptedPlayer Player{Game};
};
