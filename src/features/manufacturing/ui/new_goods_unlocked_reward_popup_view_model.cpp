/*
 * Fills the popup with one recipe and switches on the one character that presents it.
 */
#include "features/manufacturing/ui/new_goods_unlocked_reward_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "features/manufacturing/ui/new_goods_item_view_model.h"
#include "save/config/entities/item_configs.h"

DEFINE_COMPONENT(game::NewGoodsUnlockedRewardPopupViewModel)

namespace game {

void NewGoodsUnlockedRewardPopupViewModel::Init(const std::string& characterId, const GoodsConfig& goods) {
    Name = goods.Name;
    Icon = goods.IconPath;
    _item->Icon = goods.IconPath;
    _item->IsGoods = true;
    // The item belongs to the window and isn't a fresh copy, so both flags are written.
    _item->IsProduct = false;
    _item->PlayShowAnim();

    // The fallback reads the first entry, so _characters must not be empty.
    const std::string shown = _characters.Find(characterId) ? characterId : _characters.begin()->first;
    for (const auto& [id, character] : _characters) character->SetActive(id == shown);
}

}  // namespace game
