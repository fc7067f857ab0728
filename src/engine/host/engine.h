#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

#include "engine/math/vector.h"

namespace engine {

class Container;
class FrameLoop;
class SceneLoader;

enum class Display {
    None,    // nothing is drawn and no graphics driver is needed, but views, layout and animations work
    Hidden,  // drawn without a window, for pictures
    Window,
};

struct EngineOptions {
    std::filesystem::path DataFolder;
    // For the device's id, which must survive the loss of the data folder. Empty keeps it in the data folder.
    std::filesystem::path StateFolder = {};
    // Searched before the build's content. For tests with their own content.
    std::vector<std::filesystem::path> ExtraContent = {};
    Display Output = Display::None;
    Vector2Int ScreenSize{540, 960};
    // The window may have another size with the same proportions, to fit the display.
    bool FitsDisplay = false;
    bool HasSound = false;
    std::string Locale = "en_US";
    // The window's icon in the desktop's lists.
    std::string Icon = {};
};

// One run of the platform layer. Creates its parts in order and destroys them in reverse order. Only one can exist at a
// time.
class Engine {
public:
    explicit Engine(const EngineOptions& options);
    ~Engine();
    static Engine& Current();

    FrameLoop& Loop();
    // The container for the whole run. It has the engine's own services: DataFolder, Preferences, Device, SceneLoader
    // and the device services.
    Container& Project();
    SceneLoader& Loader();

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

}  // namespace engine
