#pragma once

#include <string>
#include <vector>

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/i_live_ops_indications.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class BattlePassProcessor;
class EntityChainService;
class IEventRouter;
struct BattlePassCommonConfig;
struct EntityChain;

// The numbers of a config's row of CostsPerLevel: "1,2,4". Throws for a row that is missing or unreadable.
std::vector<int> ParseCostsPerLevel(const BattlePassCommonConfig& config, int row);

// Turns one kind of action into the points of a pass. Its place among the pass's listeners chooses its row of costs.
class BattlePassProgressListener {
public:
    BattlePassProgressListener(int selfIndex, IEventRouter& events) : _selfIndex(selfIndex), _events(events) {}
    virtual ~BattlePassProgressListener() = default;

    // From here on it counts.
    void Init(BattlePassProcessor& processor);
    void Dispose() { _subscriptions.Dispose(); }
    // Which entities bear the pass's badge because of this listener.
    virtual BattlePassIndication::Listener Kind() const { return BattlePassIndication::Listener::Other; }

protected:
    virtual void Subscribe(IEventRouter& events) = 0;
    // Levels beyond the list cost as much as the last one.
    int GetCostByLevel(int level) const;

    BattlePassProcessor* _processor = nullptr;
    DisposableCollection _subscriptions;

private:
    int _selfIndex;
    IEventRouter& _events;
    std::vector<int> _costsPerLevel;
};

// Pays for entities by their place in their merge chain.
class BattlePassChainProgressListener : public BattlePassProgressListener {
public:
    BattlePassChainProgressListener(int selfIndex, IEventRouter& events, EntityChainService& chains)
        : BattlePassProgressListener(selfIndex, events), _chains(chains) {}

    // Whether the entity's chain counts for the pass. True for an entity without a chain.
    bool IsEntityListenable(std::string_view entityId) const;
    int GetProgress(const Entities& entities) const;

protected:
    // The points fly from the first entity. Gives how many points counted.
    int AddProgress(const Entities& entities) const;
    bool IsOfSuitableChain(std::string_view entityId) const;

private:
    bool IsSuitable(const EntityChain& chain) const;
    int PointsOf(std::string_view entityId) const;
    int GetSpecificCost(std::string_view entityId) const;

    const EntityChainService& _chains;
};

}  // namespace game
