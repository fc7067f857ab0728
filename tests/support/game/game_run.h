#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

#include "engine/container/container.h"
#include "engine/host/engine.h"
#include "engine/log/log.h"
#include "engine/time/world_clock.h"
#include "startup/network/server_option.h"
#include "support/game/registered.h"

namespace game {
class Application;
}

struct GameRunOptions {
    std::filesystem::path DataFolder;
    std::vector<std::filesystem::path> ExtraContent = {};
    engine::Display Output = engine::Display::None;
    engine::Vector2Int ScreenSize{540, 960};
    engine::DateTime Now = engine::DateTime::FromDate(2026, 1, 1, 12);
    uint64_t Seed = 1;
    std::string Locale = "en_US";
    bool HasTutorials = false;  // scenarios have them by default
    bool HasQuests = false;     // likewise
    bool HasEvents = true;      // live ops and offers
    bool AsksConsent = false;   // otherwise the question is answered before it is shown
    bool HasStore = false;      // has a store, like a phone
    game::ServerOption Server = {};
    bool HasDebugMenu = true;
    // Otherwise the recorded analytics events have only their own parameters.
    bool KeepsGlobalParameters = false;
    bool ChecksPositions = false;  // with the debug menu: see PositionDebugSystem
    bool ChecksSaves = false;      // see SaveAudit
    bool ChecksPrices = false;     // see PriceAudit
    bool ChecksTurns = false;      // see TurnAudit
};

class GameRun;
class PriceAudit;
class SaveAudit;
class TurnAudit;

struct LaunchHook {
    std::string_view Name;
    void (*Run)(GameRun& run);
};

// Defines a function that runs at each start before the first frame, when only the services of the whole run exist.
// Features use it to follow the options: AT_LAUNCH("tutorials") { if (!run.Options().HasTutorials) …; }
#define AT_LAUNCH(name) REGISTER_FUNCTION(LaunchHook, void, (GameRun & run), name)

// Runs the real game, frame by frame, with a fixed clock and random seed. Throws std::runtime_error when something goes
// wrong.
class GameRun {
public:
    static constexpr float kFrame = 1.0f / 60;

    // Starts the game up to the loading screen, without running a frame.
    explicit GameRun(GameRunOptions options);
    ~GameRun();

    // Runs until the game can be played, or asks for consent.
    void Load();
    void Quit();
    // Quits and starts again on the same data folder, up to the loading screen.
    void Relaunch();
    void Restart() {
        Relaunch();
        Load();
    }
    void Frames(int count);
    void Wait(float seconds);
    float FrameOfWaits = kFrame;

    // A service of the game scene, or of the whole run.
    template <class T>
    T& Get() const {
        return Services().Resolve<T>();
    }
    engine::Container& Services() const;
    const GameRunOptions& Options() const { return _options; }

    engine::SetClock Clock;
    // Everything that was logged in all starts; and the errors.
    std::vector<std::string> Log;
    std::vector<std::string> Errors;
    // Also searches the analytics events of this start, each as its name and its parameters in JSON.
    bool HasLogged(std::string_view text) const;

private:
    const GameRunOptions _options;
    engine::LogHook _hook;
    std::unique_ptr<game::Application> _application;
    std::unique_ptr<SaveAudit> _audit;
    std::unique_ptr<PriceAudit> _prices;
    std::unique_ptr<TurnAudit> _turns;
};
