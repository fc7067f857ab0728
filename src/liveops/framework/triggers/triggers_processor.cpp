#include "liveops/framework/triggers/triggers_processor.h"

#include <algorithm>

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offers_service.h"
#include "save/sections/offers_data.h"

namespace game {

void TriggersProcessor::AddTriggers(CompositeTriggers composites) {
    for (auto& added : composites) {
        CompositeTrigger& composite = *_composites.emplace_back(std::move(added));
        for (std::string_view tag : composite.AffectedTags()) _byTag[tag].push_back(&composite);
        composite.Initialize();
    }
}

void TriggersProcessor::Release() {
    for (const auto& composite : _composites) composite->Release();
    _byTag.Clear();
    _composites.clear();
}

void TriggersProcessor::ProcessTriggers(std::string_view tag) {
    const std::vector<CompositeTrigger*>* composites = _byTag.Find(tag);
    if (!composites) return;
    MapLevelType level = _mapLevels.GetLevelType();
    for (CompositeTrigger* composite : *composites) {
        if (composite->ProcessTriggers(tag, level)) Activate(*composite);
        if (composite->IsDeactivated()) Deactivate(*composite);
    }
}

const CompositeTrigger* TriggersProcessor::GetActivateableTrigger(std::string_view id) const {
    auto found = std::ranges::find(_composites, id, &CompositeTrigger::ActivateableID);
    return found == _composites.end() ? nullptr : found->get();
}

void TriggersProcessor::Activate(const CompositeTrigger& composite) {
    if (composite.Type == ActivateableType::Offer) return _offers->Launch(composite.ActivateableID());
    _liveOpses->Activate(composite.ActivateableID());
}

void TriggersProcessor::Deactivate(const CompositeTrigger& composite) {
    const std::string& id = composite.ActivateableID();
    if (composite.Type == ActivateableType::LiveOps) return _liveOpses->MarkDeactivated(id);
    if (std::ranges::count(_offersSection.Data->ActiveOffers, id, &BaseOfferData::ID) > 0) _offers->MarkDeactivated(id);
}

}  // namespace game
