/*
 * Forwards setup and teardown to the initializer that the HUD's view model hands out.
 */
#include "startup/init_services/features/ui_initializer.h"

#include "ui/hud/game_ui_view_model.h"

using namespace engine;

namespace game {

Task<> UIInitializer::Init() {
    _hud.UIInitializer().Initialize();
    co_return;
}

Task<> UIInitializer::Release() {
    _hud.UIInitializer().Release();
    co_return;
}

}  // namespace game
