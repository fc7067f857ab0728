/*
 * Turns entities into points for a pass. Init binds a listener to its processor, reads its row of
 * costs and then subscribes. From then on a chain listener prices each entity by its level in the
 * merge chain, or by the config's list of specific ids if it has no chain, and hands the sum to
 * the processor.
 */
#include "features/progression/battle_pass/listeners/battle_pass_progress_listener.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain_service.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

// The row must not be negative, as only the upper end is checked. One unreadable entry rejects the
// whole row.
std::vector<int> ParseCostsPerLevel(const BattlePassCommonConfig& config, int row) {
    if (row >= std::ssize(config.CostsPerLevel))
        throw std::out_of_range(Format("{0} needs a row of CostsPerLevel for each of its listeners", config.Id));
    std::vector<int> costs;
    for (const std::string& text : Split(config.CostsPerLevel[row], ',')) {
        std::optional<int> cost = ParseNumber<int>(text);
        if (!cost) throw std::invalid_argument(Format("'{0}' in CostsPerLevel of {1} is no number", text, config.Id));
        costs.push_back(*cost);
    }
    return costs;
}

void BattlePassProgressListener::Init(BattlePassProcessor& processor) {
    _processor = &processor;
    _costsPerLevel = ParseCostsPerLevel(processor.Config(), _selfIndex);
    // Comes last because the event handlers use the processor and the costs. If the row can't be
    // parsed, the exception leaves the listener unsubscribed.
    Subscribe(_events);
}

// With costs 1,2,4, level 0 costs 1 and level 5 costs 4. A negative level or an empty list gives
// 0.
int BattlePassProgressListener::GetCostByLevel(int level) const {
    if (level < 0 || _costsPerLevel.empty()) return 0;
    return level < std::ssize(_costsPerLevel) ? _costsPerLevel[level] : _costsPerLevel.back();
}

bool BattlePassChainProgressListener::IsEntityListenable(std::string_view entityId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(entityId);
    return !chain || IsSuitable(*chain);
}

int BattlePassChainProgressListener::GetProgress(const Entities& entities) const {
    int points = 0;
    for (const EntityPtr& entity : entities) points += PointsOf(entity->Id());
    return points;
}

// The early return protects front(), which must not be called on an empty list.
int BattlePassChainProgressListener::AddProgress(const Entities& entities) const {
    if (entities.empty()) return 0;
    return _processor->AddProgress(GetProgress(entities), entities.front(), entities.front()->Id());
}

// Differs from IsEntityListenable only for an entity without a chain, which is refused here.
bool BattlePassChainProgressListener::IsOfSuitableChain(std::string_view entityId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(entityId);
    return chain && IsSuitable(*chain);
}

bool BattlePassChainProgressListener::IsSuitable(const EntityChain& chain) const {
    const std::vector<std::string>& targets = _processor->Config().TargetChainIds;
    // A pass without target chains accepts any chain.
    return targets.empty() || std::ranges::count(targets, chain.Config->Id) > 0;
}

// An entity of an unsuitable chain is worth 0. One without a chain still earns points, whatever
// the target chains are.
int BattlePassChainProgressListener::PointsOf(std::string_view entityId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(entityId);
    if (!chain) return GetSpecificCost(entityId);
    return IsSuitable(*chain) ? GetCostByLevel(chain->LevelOf(entityId)) : 0;
}

// With SpecificIds a,b and SpecificCosts 5, a gives 5 and b gives 0 because its cost is missing.
// An id that isn't listed gives the first cost of the listener's row.
int BattlePassChainProgressListener::GetSpecificCost(std::string_view entityId) const {
    const BattlePassCommonConfig& config = _processor->Config();
    auto listed = std::ranges::find(config.SpecificIds, entityId);
    if (listed == config.SpecificIds.end()) return GetCostByLevel(0);
    size_t index = listed - config.SpecificIds.begin();
    return index < config.SpecificCosts.size() ? config.SpecificCosts[index] : 0;
}

}  // namespace game
