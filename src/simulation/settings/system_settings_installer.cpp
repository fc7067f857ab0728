/*
 * Binds both settings structs in the container. The record of GameUISettings is defined here too,
 * while that of VisualSystemSettings is defined beside its methods.
 */
#include "simulation/settings/system_settings_installer.h"

#include "engine/host/bind.h"
#include "engine/math/vector_text.h"
#include "engine/records/define.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/settings/visual_system_settings.h"

DEFINE_RECORD(game::GameUISettings)

namespace game {

using namespace engine;

void InstallSystemSettings(Container& container) {
    BindSettings<VisualSystemSettings>(container);
    BindSettings<GameUISettings>(container);
}

}  // namespace game
