#pragma once

#include <memory>

#include "debug/menu/cheat_activator.h"
#include "debug/menu/cheat_references.h"
#include "engine/container/lifecycle.h"

namespace game {

class CheatScreenView;
class CheatViewBuilder;
class Cheats;
class ExtendedCheatService;

// Adds the debug menu and the overlays to the game's scene, and removes them at its end.
class DebugMenu final : public engine::IDisposable {
public:
    DebugMenu(engine::Container& container, ExtendedCheatService& service, Cheats& cheats);
    ~DebugMenu() override;

    void Create();
    void Dispose() override;

private:
    engine::Container& _container;
    ExtendedCheatService& _service;
    Cheats& _cheats;

    CheatGroups _registered;
    std::unique_ptr<CheatViewBuilder> _viewBuilder;
    TimedHoldCheatActivator _activator;
    engine::Ref<CheatScreenView> _screen;
};

}  // namespace game
