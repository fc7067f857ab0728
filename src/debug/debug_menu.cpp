/*
 * Builds the debug menu in the game's scene and takes it down again. Create copies the templates,
 * registers the cheats and gives the resulting groups to the screen, which is then published
 * through Cheats. Dispose withdraws that pointer, removes the screen and unregisters the cheats,
 * and it copes with a menu that was never created.
 */
#include "debug/debug_menu.h"

#include "debug/menu/cheat_service.h"
#include "debug/menu/ui/cheat_screen_view.h"
#include "debug/menu/ui/cheat_view_builder.h"
#include "debug/menu/ui/cheats_root_view.h"
#include "debug/tools/meters.h"
#include "engine/scene/scenes.h"
#include "startup/scene_names.h"

namespace game {

using namespace engine;

DebugMenu::DebugMenu(Container& container, ExtendedCheatService& service, Cheats& cheats)
    : _container(container), _service(service), _cheats(cheats) {}

// Defined here because the unique_ptr member needs the complete CheatViewBuilder to delete it.
DebugMenu::~DebugMenu() = default;

void DebugMenu::Create() {
    CopyOptions inGame{.Injector = &_container, .Into = Scenes::Current().Find(kGameScene)};
    TemplateRef("Debug/Overlays")->Copy(inGame);
    if (!Scenes::Current().FindComponent<FPSMeter>(true)) TemplateRef("Debug/Meters")->Copy(inGame);

    _registered = _service.SetInjectionBinder(_container).RegisterCheats(kGameScene);
    _viewBuilder = std::make_unique<CheatViewBuilder>();

    auto& root = TemplateRef("Debug/Menu")->CopyAs<CheatsRootView>(inGame);
    _screen = root.Root().GetBelow<CheatScreenView>(true);
    _screen->Initialize(&_activator, *_viewBuilder, _service.ShowOnStart());
    _screen->DisplayCheats(_registered);
    root.Initialize(*_screen, &_activator);
    _cheats.CheatPanel = _screen.Get();
}

void DebugMenu::Dispose() {
    // Cleared first, so nobody reaches the panel through Cheats while it is being destroyed.
    _cheats.CheatPanel = nullptr;
    if (_screen) {
        _screen->HideCheats(_registered);
        _screen->Owner().Parent()->Destroy();
    }
    _service.UnregisterCheats(kGameScene);
}

}  // namespace game
