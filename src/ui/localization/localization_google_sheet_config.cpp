/*
 * Looks up the import settings of one environment by its name.
 */
#include "ui/localization/localization_google_sheet_config.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::LocalizationGoogleSheetConfig::ConfigEnvironment)
DEFINE_RECORD(game::LocalizationGoogleSheetConfig)

namespace game {

auto LocalizationGoogleSheetConfig::GetEnvironment(std::string_view id) const -> const ConfigEnvironment* {
    // The first of several equal names wins. The result points into Envs, so it mustn't outlive a
    // change of that list.
    auto found = std::ranges::find(Envs, id, &ConfigEnvironment::Name);
    return found == Envs.end() ? nullptr : &*found;
}

}  // namespace game
