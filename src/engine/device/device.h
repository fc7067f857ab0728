#pragma once

#include <filesystem>
#include <string>
#include <string_view>

#include "engine/events/event.h"

namespace engine {

class DataFolder;

enum class ScreenOrientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight };

// Pixels at the edges of the screen that a notch or a system bar covers.
struct ScreenInsets {
    float Left = 0;
    float Bottom = 0;
    float Right = 0;
    float Top = 0;
};

// The device and the application on it. One exists at a time.
class Device {
public:
    enum class Wish { Run, Quit, Restart };

    // `locale` as the system writes it: "de_DE.UTF-8".
    Device(DataFolder& folder, std::string_view locale, std::filesystem::path stateFolder = {});
    ~Device();
    Device(const Device&) = delete;
    Device& operator=(const Device&) = delete;
    static Device& Current();
    // From the environment of the process.
    static std::string SystemLocale();

    static constexpr std::string_view kApplicationVersion = "0.1.0";
    static constexpr std::string_view kApplicationIdentifier = "games.mergeislands.client";
    static constexpr std::string_view kCompanyName = "Merge Islands Team";
    static constexpr std::string_view kProductName = "Merge Islands";
    // Linux stands for Android where the store is concerned.
    static constexpr bool kHasAndroidStore = true;

    // The game is played upright, and a desktop's window has no notch.
    ScreenOrientation Orientation = ScreenOrientation::Portrait;
    ScreenInsets UnsafeEdges;
    float DotsPerInch = 160;

    // 32 hexadecimal digits, created on the first request. Kept in the state folder or, without one, in the data
    // folder. The id gives access to the backup on the server, so only its user may read the file.
    const std::string& Id();
    // "de-DE", or "de" where the system names no region.
    const std::string& Culture() const { return _culture; }
    // In English: "German"; "Unknown" for one that the game has never heard of.
    std::string_view Language() const;
    // Whether Language() can give this name.
    static bool IsLanguage(std::string_view name);

    // Both take effect at the end of the running frame.
    void Quit() { _wish = Wish::Quit; }
    void Restart() { _wish = Wish::Restart; }
    Wish CurrentWish() const { return _wish; }

    // Raised at the start of a frame: true when the game goes to the background, false when it comes back.
    Event<bool> PauseChanged;
    // Raised once, while everything still exists.
    Event<> Quitting;

private:
    DataFolder& _folder;
    const std::filesystem::path _stateFolder;
    std::string _id;
    std::string _culture;
    Wish _wish = Wish::Run;
};

}  // namespace engine
