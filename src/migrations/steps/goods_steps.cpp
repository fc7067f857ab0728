/*
 * Removes goods that no longer exist from the places where the main level and the harbor refer to
 * them. RemoveRetiredGoods goes through the board, the houses on it, the waiting rewards and the
 * ships' cargo, and IsRetiredGood decides for each id. The list is spelled out here, so it stays
 * fixed for this version.
 */
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

bool IsRetiredGood(const Json& id) {
    static constexpr std::string_view kGoods[] = {
        "goods_fish_shop_fish",      "goods_fish_shop_crab",         "goods_fish_shop_mussel",
        "goods_fish_shop_pearl",     "goods_cafe_icecream",          "goods_cafe_double_icecream",
        "goods_cafe_apple_icecream", "goods_farm_fried_fish",        "goods_farm_farm_products",
        "goods_candy_shop_corn",     "goods_candy_shop_pumpkin_pie", "goods_candy_shop_milkshake",
        "goods_candy_shop_apple"};
    return IsOneOf(id, kGoods);
}

// Throws when the parameter is missing, which ends the loading of the save instead of dropping the
// step.
Json& RequireParameter(Json& house, std::string_view key) {
    if (Json* value = FindParameter(house, key)) return *value;
    throw DataError(house.At("Id").AsText(), Format("the parameter \"{0}\" is missing", key));
}

void RemoveGoodsFromHouse(Json& house) {
    // The good in progress is a single value and becomes null, while the other parameters are
    // lists that lose entries.
    if (Json& inProgress = RequireParameter(house, "GoodsInProgress"); IsRetiredGood(inProgress)) inProgress = nullptr;
    // NewGoods may be absent, so its pointer can be null; the first two must exist, though their
    // value may be null.
    for (Json* goods : {&RequireParameter(house, "QueuedGoods"), &RequireParameter(house, "CompletedGoods"),
                        FindParameter(house, "NewGoods")}) {
        if (goods && !goods->IsNull()) std::erase_if(goods->AsList(), IsRetiredGood);
    }
}

void RemoveGoodsFromBoard(Json::List& entities) {
    constexpr std::string_view kHouses[] = {"HouseNessie", "HouseBigfoot", "HouseFrogman", "HouseGnomes"};
    // Goods that lie on the board are entities themselves and go first, so the loop looks at the
    // remaining ones.
    std::erase_if(entities, [](const Json& entity) { return IsRetiredGood(MemberOrNull(entity, "Id")); });
    for (Json& entity : entities) {
        // Inactive houses are passed over, so their parameters aren't required either.
        if (HasId(entity, kHouses) && MemberOrNull(entity, "IsActive") == true) RemoveGoodsFromHouse(entity);
    }
}

// An object with a retired good and coins keeps the coins. One with nothing but retired goods is
// removed, as is one whose rewards were empty before.
void RemoveGoodsFromRewardObjects(Json::List& objects, Json* analytics) {
    auto isEmpty = [](const Json& object) { return object.At("Rewards").AsList().empty(); };
    for (Json& object : objects) {
        std::erase_if(object.At("Rewards").AsList(),
                      [](const Json& entry) { return IsRetiredGood(MemberOrNull(entry, "ResourceID")); });
        // The analytics use the object's index as a text key, so the object with index 12 loses
        // the entry "12". This must come before the objects are erased, because the index is read
        // from them.
        if (isEmpty(object) && analytics)
            analytics->At("RewardSources").AsObject().Remove(ToText(ToInt(object.At("Index"))));
    }
    std::erase_if(objects, isEmpty);
}

void ReplaceGoodsInCargo(Json& harbor) {
    for (Json& ship : harbor.At("HarborShips").AsList()) {
        for (Json& slot : ship.At("Cargo").AsList()) {
            // The slot gets another product instead of being removed, so the ship keeps its number
            // of slots.
            if (IsRetiredGood(MemberOrNull(slot, "ProductID"))) slot["ProductID"] = "goods_sewing_workshop_winter_hat";
        }
    }
}

}  // namespace

bool RemoveRetiredGoods(OldSave& save) {
    if (!save.Find("GameStates")) {
        LogError("Missing 'GameStates' data");
        return false;
    }
    // May be null: the loss is logged, and the rewards are cleaned without touching the analytics.
    Json* analytics = save.Section("analytics_data");
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    RemoveGoodsFromBoard(level->At("Entities").AsList());
    RemoveGoodsFromRewardObjects(level->At("RewardObjects").AsList(), analytics);
    Json* harbor = save.Find("Harbor");
    if (!harbor) {
        // Returning false here also drops the changes to the board and the rewards made above.
        LogError("Missing 'Harbor' data");
        return false;
    }
    ReplaceGoodsInCargo(*harbor);
    return true;
}

}  // namespace game::migration
