#include "offers/board/merge_offer_processor.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "board/merging/merge.h"
#include "engine/log/log.h"
#include "engine/random/random.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "offers/board/entity_offer_service.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/entity_offers_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

MergeOfferProcessor::MergeOfferProcessor(IConfigManager& configs, IEventRouter& events,
                                         EntityOffersDataProvider& section, MapLevelDataProvider& mapLevel,
                                         EntityChainService& chains)
    : EntityOfferProcessor(OfferTriggerType::Merge, configs), _section(section), _mapLevel(mapLevel), _chains(chains) {
    events.Get<MergeEvent>()
        .Subscribe([this](const Merge& merge) {
            // The chance grows with every merge that brings no offer. Undoing the merge takes that back, or the player
            // could raise it by repeating one merge.
            merge.UntilUndone([this](const Entities& created) -> Merge::TakeBack {
                const float chance = _section.Data->CurrentProbability;
                if (created.size() >= 2) TryOffer(*created.front());
                if (_section.Data->CurrentProbability <= chance) return nullptr;
                return [this, chance] { _section.Data->CurrentProbability = chance; };
            });
        })
        .AddTo(_subscriptions);
    events.Get<EntityActivatedEvent>()
        .Subscribe([this](const EntityPtr& entity) { TryOffer(*entity); })
        .AddTo(_subscriptions);
}

void MergeOfferProcessor::LoadConfigs() {
    _parameters = _configs.Get<MergeOfferParametersConfig>();
    if (_parameters.empty()) LogError("Not found MergeOfferParametersConfig configs");
    EntityOfferProcessor::LoadConfigs();
}

void MergeOfferProcessor::Initialize(EntityOfferService& service) {
    EntityOfferProcessor::Initialize(service);
    if (_parameters.empty()) return;
    _currentParameters = &ChooseParameters();
    if (!_currentParameters->PeristentCategory) _section.Data->MergeCategory = kNoCategory;
    if (!_currentParameters->PersistentTriggerProbability)
        _section.Data->CurrentProbability = _currentParameters->BaseTriggerProbability;
    LogChance("Merge init");
}

void MergeOfferProcessor::TryOffer(const GameEntity& entity) {
    const EntityOfferConfig* offer = AvailableOfferOf(entity.Id());
    if (!offer || _parameters.empty()) return;
    MergeOfferResult result = Roll(entity);
    LogChance(Format("Offer {0} creation result: {1}", offer->Id, result));
    EntityOffersData& saved = *_section.Data;
    if (result == MergeOfferResult::Ok) {
        _service->RequestOfferCreation(entity.Position(), *offer);
        saved.MergeCategory = _currentCategory;
        saved.CurrentProbability = _currentParameters->BaseTriggerProbability;
        LogChance("Clearing probability after successful offer");
    } else if (result == MergeOfferResult::FailLowProbability) {
        saved.CurrentProbability += _currentParameters->AdditionalTriggerProbability;
        EntityOfferService::Log(
            Format("Increasing probability after failed offer. Probability: {0}", saved.CurrentProbability));
    }
}

MergeOfferResult MergeOfferProcessor::Roll(const GameEntity& entity) {
    using Flags = EntityOfferOverrideFlags;
    _currentParameters = &ChooseParameters();
    _currentCategory = CategoryOf(entity);
    if (_currentCategory < 0 && !_service->HasOverrideFlag(Flags::IgnoreMissingCategory))
        return MergeOfferResult::FailMissingCategory;
    if (_currentCategory == _section.Data->MergeCategory && !_currentParameters->AllowSameCategory &&
        !_service->HasOverrideFlag(Flags::IgnoreSameCategory))
        return MergeOfferResult::FailSameCategory;
    bool isLucky = _section.Data->CurrentProbability > Random::Shared().Between(0.0f, 1.0f);
    return isLucky || _service->HasOverrideFlag(Flags::IgnoreProbability) ? MergeOfferResult::Ok
                                                                          : MergeOfferResult::FailLowProbability;
}

// These numbers are saved.
int MergeOfferProcessor::CategoryOf(const GameEntity& entity) const {
    const EntityChain* chain = _chains.GetChainOfEntity(entity.Id());
    if (!chain) return kNoCategory;
    switch (chain->Type) {
        case EntityType::House: return 1;
        case EntityType::Character: return 2;
        case EntityType::ProductResourceSource: return 3;
        case EntityType::UniversalMerge: return kNoCategory;
        default: return 0;
    }
}

const MergeOfferParametersConfig& MergeOfferProcessor::ChooseParameters() const {
    using Band = MergeOfferParametersConfig;
    int level = _mapLevel.Data->Level;
    for (const Band* band : _parameters) {
        if (level >= band->MinPlayerLevel && level <= band->MaxPlayerLevel) return *band;
    }
    const Band* lowest = std::ranges::min(_parameters, {}, &Band::MinPlayerLevel);
    bool isBelow = level < lowest->MinPlayerLevel;
    const Band* nearest = isBelow ? lowest : std::ranges::max(_parameters, {}, &Band::MaxPlayerLevel);
    LogError(Format("Not found config {0} for player level {1}. Using {2} with level {3}", "MergeOfferParametersConfig",
                    level, nearest->Id, isBelow ? nearest->MinPlayerLevel : nearest->MaxPlayerLevel));
    return *nearest;
}

void MergeOfferProcessor::LogChance(const std::string& text) const {
    EntityOfferService::Log(Format("{0}. Probability: {1}. Category current/stored: {2}/{3}", text,
                                   _section.Data->CurrentProbability, _currentCategory, _section.Data->MergeCategory));
}

}  // namespace game
