#pragma once

#include "engine/collections/ordered_map.h"
#include "engine/container/injected.h"
#include "liveops/framework/triggers/composite_trigger.h"

namespace game {

class ILiveOpsesService;
class IOffersService;
class MapLevelService;
class OffersDataProvider;

// Finds the composites that have a trigger with a certain tag, checks them, and activates or deactivates their live ops
// and offers.
class TriggersProcessor {
public:
    TriggersProcessor(engine::Lazy<IOffersService> offers, engine::Lazy<ILiveOpsesService> liveOpses,
                      MapLevelService& mapLevels, OffersDataProvider& offersSection)
        : _offers(offers), _liveOpses(liveOpses), _mapLevels(mapLevels), _offersSection(offersSection) {}

    void AddTriggers(CompositeTriggers composites);
    void Release();
    void ProcessTriggers(std::string_view tag);
    // Null when there is none.
    const CompositeTrigger* GetActivateableTrigger(std::string_view id) const;

private:
    void Activate(const CompositeTrigger& composite);
    void Deactivate(const CompositeTrigger& composite);

    engine::Lazy<IOffersService> _offers;
    engine::Lazy<ILiveOpsesService> _liveOpses;
    const MapLevelService& _mapLevels;
    OffersDataProvider& _offersSection;

    CompositeTriggers _composites;
    engine::OrderedMap<std::string, std::vector<CompositeTrigger*>> _byTag;
};

}  // namespace game
