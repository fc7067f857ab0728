#include "engine/host/engine.h"

#include "engine/animation/playing.h"
#include "engine/audio/audio.h"
#include "engine/device/device.h"
#include "engine/device/device_services.h"
#include "engine/files/data_folder.h"
#include "engine/files/preferences.h"
#include "engine/graphics/graphics.h"
#include "engine/host/scene_loader.h"
#include "engine/input/input.h"
#include "engine/input/window_events.h"
#include "engine/loop/frame_loop.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/tasks/wait.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"

namespace engine {
namespace {

Engine* currentEngine = nullptr;

std::vector<std::filesystem::path> ContentFolders(const EngineOptions& options) {
    std::vector<std::filesystem::path> folders = options.ExtraContent;
    for (const auto& folder : Resources::FoldersOfBuild()) folders.push_back(folder);
    return folders;
}

}  // namespace

// The parts in their order of construction. Within one phase of a frame, they also run in this order.
struct Engine::Parts {
    const EngineOptions Options;
    const std::filesystem::path Built = Resources::FoldersOfBuild().front();

    Resources Content{ContentFolders(Options)};
    DataFolder Data{Options.DataFolder};
    Preferences Choices{Data};
    Device Machine{Data, Options.Locale, Options.StateFolder};
    FrameLoop Loop{};
    Audio Sound{Built / "sounds"};
    Graphics Picture{Built / "art", Options};
    Playback Animations{};
    Input Controls{};
    std::optional<WindowEvents> Notices{};
    Ui Interface{};
    Pointers Fingers{Controls, Interface};

    Scenes World{};
    Container Project{};
    SceneLoader Loader{Project};
};

Engine::Engine(const EngineOptions& options) : _parts(new Parts{options}) {
    currentEngine = this;
    // The sound device is opened after the window, since the two must not start at the same time.
    _parts->Picture.WindowOpened.Add([&parts = *_parts](Window& window) {
        parts.Notices.emplace(window, parts.Controls, parts.Machine);
        if (parts.Options.HasSound) parts.Sound.OpenDevice();
    });
    _parts->Machine.PauseChanged.Add([&sound = _parts->Sound](bool isPaused) { sound.SetResting(isPaused); });
    Project().BindInstance(_parts->Data);
    Project().BindInstance(_parts->Choices);
    Project().BindInstance(_parts->Machine);
    Project().BindInstance(_parts->Loader);
    BindDeviceServices(Project(), options.Output == Display::Window);
}

Engine::~Engine() {
    Guarded("quitting", [this] { _parts->Machine.Quitting(); });
    // Waiting tasks and scene objects must end while the services that they use still exist.
    Loop().Waits().CancelAll();
    _parts->World.DestroyAll();
    Loop().Waits().CancelAll();
    _parts.reset();
    currentEngine = nullptr;
}

Engine& Engine::Current() {
    if (!currentEngine) throw std::logic_error("no engine is running");
    return *currentEngine;
}

FrameLoop& Engine::Loop() { return _parts->Loop; }
Container& Engine::Project() { return _parts->Project; }
SceneLoader& Engine::Loader() { return _parts->Loader; }

}  // namespace engine
