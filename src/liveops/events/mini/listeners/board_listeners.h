#pragma once

#include <optional>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IConfigManager;
struct EntityChainConfig;

// Counts each five merged items.
class MergeMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    MergeMiniLiveOpsProgressListener(IEventRouter& events, GameState& state)
        : MiniLiveOpsProgressListener(events), _state(state) {}

private:
    void Subscribe(IEventRouter& events) override;
    int OnMerge() const;

    const GameState& _state;
};

// Counts each ingredient that is collected.
class IngredientsCollectingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Counts each collected coin and each merge of coins. ExtraData says how many points each step of their chain is worth.
class MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener(IEventRouter& events, IConfigManager& configs);

private:
    void Subscribe(IEventRouter& events) override;
    // Empty unless it is a collectable of the coins' chain.
    std::optional<size_t> StepOf(const GameEntity& entity) const;
    int Count(const GameEntity& entity) const;

    const EntityChainConfig* _softChain = nullptr;
};

}  // namespace game
