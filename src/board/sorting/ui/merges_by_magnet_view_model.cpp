#include "board/sorting/ui/merges_by_magnet_view_model.h"

#include "board/sorting/sort_type.h"
#include "engine/scene/define_component.h"
#include "save/config/i_config_manager.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::MergesByMagnetViewModel)

namespace game {

engine::Task<bool> MergesByMagnetViewModel::RequestConfirmation(SortType sortType, std::string_view entityId) {
    Answer(false);
    OfferIcon = IconPathOf(*_configManager, GetCurrencyIdBySortType(sortType));
    TargetIcon = IconPathOf(*_configManager, entityId);
    return _confirmation.emplace().Task();
}

void MergesByMagnetViewModel::OnConfirmButtonClicked() {
    if (IsClosing) return;
    Answer(true);
    Close();
}

void MergesByMagnetViewModel::Answer(bool isConfirmed) {
    if (auto confirmation = std::exchange(_confirmation, std::nullopt)) confirmation->TrySet(isConfirmed);
}

}  // namespace game
