#include "features/buildings/characters/control/order_control_setting.h"

#include <string>
#include <vector>

#include "engine/strings/strings.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"

namespace game {

using namespace engine;

std::optional<OrderControlSetting> OrderControlSetting::Read(const IConfigManager& configs, std::string_view id) {
    const auto* config = configs.Get<MetaConfig>(id);
    if (!config) return std::nullopt;
    std::vector<std::string> pieces = Split(config->Value, ';');
    pieces.resize(2);
    return OrderControlSetting{Lowered(Trimmed(pieces[0])) == "true", ParseNumber<float>(pieces[1]).value_or(0)};
}

}  // namespace game
