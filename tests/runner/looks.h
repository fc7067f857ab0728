#pragma once

#include <filesystem>
#include <set>
#include <string>

class GameRun;

// Draws a moment as it is seen on several devices and in both languages, for contact sheets. Each window of a run is
// drawn once.
class Looks {
public:
    // Each look has its folder in there.
    explicit Looks(std::filesystem::path folder) : _folder(std::move(folder)) {}

    void Draw(GameRun& run, const std::string& name);

private:
    const std::filesystem::path _folder;
    std::set<std::string> _drawnWindows;
};
