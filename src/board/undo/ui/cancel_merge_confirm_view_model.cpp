/*
 * Fills the confirmation window with the icons and counts of both sides of a merge, and passes the
 * player's consent on to the merge service. The window keeps no undo state of its own: it asks the
 * service on every update and closes once the answer is no.
 */
#include "board/undo/ui/cancel_merge_confirm_view_model.h"

#include "board/merging/i_merge_service.h"
#include "engine/scene/define_component.h"
#include "save/config/i_config_manager.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::CancelMergeConfirmViewModel)

namespace game {

void CancelMergeConfirmViewModel::Construct(IConfigManager& configManager, IMergeService& mergeService) {
    _configManager = &configManager;
    _mergeService = &mergeService;
}

void CancelMergeConfirmViewModel::SetData(std::string_view baseEntityID, std::string_view mergedEntityID,
                                          int baseEntityCount, int mergedEntityCount) {
    BaseEntitySprite = IconPathOf(*_configManager, baseEntityID);
    MergedEntitySprite = IconPathOf(*_configManager, mergedEntityID);
    BaseEntityCount = baseEntityCount;
    MergedEntityCount = mergedEntityCount;
    // These are plain members that can't announce a change themselves, so one call does it when
    // all four are set.
    OnPropertyChanged("BaseEntitySprite", "MergedEntitySprite", "BaseEntityCount", "MergedEntityCount");
}

void CancelMergeConfirmViewModel::Confirm() {
    _mergeService->CancelMerge();
    Close();
}

void CancelMergeConfirmViewModel::OnUpdate() {
    if (!_mergeService->CanCancelMerge()) Close();
}

}  // namespace game
