#pragma once

#include <filesystem>
#include <set>
#include <string>

class GameRun;

// Draws the same moment as on several devices and in both languages, for contact sheets. Each window of a run is drawn
// once.
class Looks {
public:
    // The folder gets a subfolder for each device and language.
    explicit Looks(std::filesystem::path folder) : _folder(std::move(folder)) {}

    void Draw(GameRun& run, const std::string& name);

private:
    const std::filesystem::path _folder;
    std::set<std::string> _drawnWindows;
};
