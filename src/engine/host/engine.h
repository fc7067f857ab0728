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
    None,    // nothing is drawn, and no graphics driver is needed; views, layout and animations still work
    Hidden,  // drawn without a window, for pictures
    Window,
};

struct EngineOptions {
    std::filesystem::path DataFolder;
    // For what must outlive the loss of the data folder: the device's id. Empty keeps it in the data folder.
    std::filesystem::path StateFolder = {};
    // Searched before the content of the build: for tests with content of their own.
    std::vector<std::filesystem::path> ExtraContent = {};
    Display Output = Display::None;
    Vector2Int ScreenSize{540, 960};
    // The window may be larger or smaller than that, of the same shape, so that it suits the display.
    bool FitsDisplay = false;
    bool HasSound = false;
    std::string Locale = "en_US";
    // The picture that stands for the window in the desktop's lists.
    std::string Icon = {};
};

// One run of the platform layer: makes its parts in order, and ends them in the opposite one. One exists at a time.
class Engine {
public:
    explicit Engine(const EngineOptions& options);
    ~Engine();
    static Engine& Current();

    FrameLoop& Loop();
    // The container that lives for the whole run. The engine's own services are bound in it: DataFolder, Preferences,
    // Device, SceneLoader and the device services.
    Container& Project();
    SceneLoader& Loader();

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

}  // namespace engine
