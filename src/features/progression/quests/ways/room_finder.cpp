#include "features/progression/quests/ways/room_finder.h"

#include <algorithm>

#include "board/entities/entity_lists.h"
#include "board/merging/merge_service.h"
#include "features/buildings/houses/house_rank.h"
#include "features/progression/quests/ways/piece_to_drag.h"
#include "features/progression/quests/ways/target_gate.h"
#include "features/progression/quests/ways/way_finder.h"
#include "features/progression/quests/ways/work_finder.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "map/areas/area.h"
#include "map/areas/unlock_schemes.h"
#include "map/i_entity_map.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

QuestLead RoomFinder::Find() const {
    QuestLead soonest;
    auto offerTap = [&](EntityFilter fits) {
        for (const EntityPtr& thing : _ways->Reachable(fits)) _gate.Prefer(soonest, thing);
    };
    // A tap collects fruit and goods, and nothing can be merged on the cells where they lie.
    offerTap([](const GameEntity& thing) {
        return thing.Type == EntityType::AutoCollectable || thing.Type == EntityType::Goods;
    });
    _gate.Prefer(soonest, _ways->ToMerge(kSmallestMerge, [](const GameEntityConfig&) { return true; }));
    _gate.Prefer(soonest, ToHouse());
    // A tap on an obsolete thing leaves a coin on its cell. It still comes before the collectables below: nothing else
    // ever clears it away, and collectables come again.
    offerTap([this](const GameEntity& thing) { return thing.IsActive && _obsolete->IsEntityObsolete(thing); });
    const bool isWork = !soonest || soonest.Steps > 1;
    offerTap([](const GameEntity& thing) { return thing.IsActive && thing.Type == EntityType::Collectable; });
    if (isWork && HasPartsForNothing()) _gate.Suggest(soonest, QuestHelp::Broom);
    _gate.Suggest(soonest, ToLand());
    return soonest;
}

bool RoomFinder::IsLackingFor(const QuestLead& lead) const {
    if (_map.GetEmptyCellCount() > 0 || lead.Wait > 0 || lead.DropCell) return false;
    if (!lead.Entity()) return lead.Gift() != nullptr;
    const GameEntity& thing = *lead.Entity();
    if (const auto* house = thing.Find<ManufacturingComponent>()) return !house->CompletedGoods.empty();
    const auto* timer = thing.Find<IUpdatableEntity>();
    return IsCollection(thing.Type) || (thing.IsActive && timer && timer->IsFinished);
}

bool RoomFinder::HasPartsForNothing() const {
    return std::ranges::any_of(_state.Entities, [this](const EntityPtr& house) {
        return house->Type == EntityType::House && IsAtTopRank(house->Get<HouseComponent>()) &&
               FirstWhere(_state, [&house](const GameEntity& thing) { return IsPartOf(*house, thing); });
    });
}

QuestLead RoomFinder::ToLand() const {
    auto canPay = [this](const RewardEntry& price) {
        return (price.ResourceID == Constants::kWandsId || price.ResourceID == Constants::kSoftCurrencyId) &&
               _wallet.HasEnough(price.ResourceID, price.Amount);
    };
    return _ways->ToOpen([canPay](const Area& area) {
        const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(area.Config);
        return area.IsRevealed() && priced && std::ranges::all_of(PriceOf(*priced), canPay);
    });
}

QuestLead RoomFinder::ToHouse() const {
    QuestLead soonest;
    for (const EntityPtr& house : _state.Entities) {
        if (house->Type != EntityType::House || !house->IsAvailable()) continue;
        for (const EntityPtr& part :
             _ways->Reachable([&house](const GameEntity& thing) { return IsSparePartFor(*house, thing); })) {
            _gate.Prefer(soonest,
                         part->IsActive ? DragTo(part, house->Position(), _map) : _work->With(part).PlusSteps(1));
        }
    }
    return soonest;
}

}  // namespace game
