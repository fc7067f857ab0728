/*
 * Defines the records of the visual settings and the lookups in their lists. The lookups scan a
 * list from the front and take the first match, so a later duplicate has no effect. They differ in
 * how they treat a key without an entry: a null pointer, the first entry, or an empty optional.
 */
#include "simulation/settings/visual_system_settings.h"

#include "engine/records/define.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/config/world/player_configs.h"

DEFINE_RECORD(game::VisualSystemSettings::FlyToPositionSpawnMethodSettings)
DEFINE_RECORD(game::VisualSystemSettings::EntityMaterialSettings)
DEFINE_RECORD(game::VisualSystemSettings::AreaUnlockedSettings)
DEFINE_RECORD(game::VisualSystemSettings::EnergyPanelSettings)
DEFINE_RECORD(game::VisualSystemSettings::EnergyGeneratorSettings)
DEFINE_RECORD(game::VisualSystemSettings::EnergyEntityBubbleSettings)
DEFINE_RECORD(game::VisualSystemSettings::AviaryAnimalRaritySettings)
DEFINE_RECORD(game::VisualSystemSettings::AnimalSettings)
DEFINE_RECORD(game::VisualSystemSettings::HighlightSettings)
DEFINE_RECORD(game::VisualSystemSettings::EffectTemplates)
DEFINE_RECORD(game::VisualSystemSettings::ContentItemIconData)
DEFINE_RECORD(game::VisualSystemSettings::CurrencyStackData)
DEFINE_RECORD(game::VisualSystemSettings::LiveOpsWindowColorsSettings)
DEFINE_RECORD(game::VisualSystemSettings::DecorationUISettings)
DEFINE_RECORD(game::VisualSystemSettings)

namespace game {

auto VisualSystemSettings::GetAviaryAnimalRaritySettings(AnimalRarity rarity) const
    -> const AviaryAnimalRaritySettings* {
    // The result points into the vector, so it is valid only as long as the list isn't changed or
    // loaded again.
    auto found = std::ranges::find(AviaryAnimalRarities, rarity, &AviaryAnimalRaritySettings::Rarity);
    return found != AviaryAnimalRarities.end() ? &*found : nullptr;
}

auto VisualSystemSettings::GetDecorationUISettings(DecorationTag tag) const -> const DecorationUISettings& {
    auto found = std::ranges::find(DecorationUI, tag, &DecorationUISettings::Tag);
    // at(0) makes an empty list throw std::out_of_range; [0] would be undefined behaviour there.
    return found != DecorationUI.end() ? *found : DecorationUI.at(0);
}

std::optional<std::string> VisualSystemSettings::TryGetStackIconPath(std::string_view id) const {
    auto found = std::ranges::find(CurrencyStacks, id, &CurrencyStackData::Id);
    // An entry with an empty Icon counts as no entry, so a caller that gets a value never has an
    // empty path.
    if (found == CurrencyStacks.end() || found->Icon.empty()) return std::nullopt;
    return found->Icon;
}

}  // namespace game
