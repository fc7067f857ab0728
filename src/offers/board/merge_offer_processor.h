#pragma once

#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "offers/board/entity_offer_processor.h"

namespace game {

class EntityChainService;
class EntityOfferService;
class EntityOffersDataProvider;
class GameEntity;
class IConfigManager;
class IEventRouter;
class MapLevelDataProvider;
struct MergeOfferParametersConfig;

enum class MergeOfferResult { None, Ok, FailSameCategory, FailMissingCategory, FailLowProbability };
ENUM_NAMES(MergeOfferResult, None, Ok, FailSameCategory, FailMissingCategory, FailLowProbability)

// After a big merge or an activation, it may offer one more of what was made. The chance grows each time that no offer
// comes.
class MergeOfferProcessor final : public EntityOfferProcessor {
public:
    static constexpr int kNoCategory = -1;

    MergeOfferProcessor(IConfigManager& configs, IEventRouter& events, EntityOffersDataProvider& section,
                        MapLevelDataProvider& mapLevel, EntityChainService& chains);

    void LoadConfigs() override;
    void Initialize(EntityOfferService& service) override;

private:
    void TryOffer(const GameEntity& entity);
    MergeOfferResult Roll(const GameEntity& entity);
    int CategoryOf(const GameEntity& entity) const;
    const MergeOfferParametersConfig& ChooseParameters() const;
    void LogChance(const std::string& text) const;

    EntityOffersDataProvider& _section;
    const MapLevelDataProvider& _mapLevel;
    const EntityChainService& _chains;
    std::vector<const MergeOfferParametersConfig*> _parameters;
    const MergeOfferParametersConfig* _currentParameters = nullptr;
    int _currentCategory = 0;
};

}  // namespace game
