#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "engine/time/date_time.h"
#include "support/game/game_run.h"

// Records every state of the game's data folder while it exists, even half written files. A killed process may leave
// any of these states behind.
class DiskWatch {
public:
    using Files = std::map<std::filesystem::path, std::string>;

    struct Moment {
        Files Disk;
        engine::DateTime Time;
        size_t Save;  // its index in `States`
    };

    explicit DiskWatch(GameRun& run);
    ~DiskWatch();
    DiskWatch(const DiskWatch&) = delete;

    const std::vector<Moment>& Moments() const { return _moments; }
    // The player's state at each save; null when the game was just starting.
    const std::vector<engine::Json>& States() const { return _states; }

    void Stop();

    static bool IsOn();
    // Called after each call that may have changed a file.
    static void Note();

private:
    void Look();

    GameRun& _run;
    std::vector<Moment> _moments;
    std::vector<engine::Json> _states;
    bool _isLooking = false;
};

DiskWatch::Files FilesOf(const std::filesystem::path& folder);
// Replaces the content of the folder by these files.
void PutFiles(const std::filesystem::path& folder, const DiskWatch::Files& files);
