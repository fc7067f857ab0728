#pragma once

#include <optional>

#include "liveops/events/mini/listeners/mini_live_ops_progress_listener.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
class IConfigManager;
struct EntityChainConfig;

// Each five items of a merge.
class MergeMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    MergeMiniLiveOpsProgressListener(IEventRouter& events, GameState& state)
        : MiniLiveOpsProgressListener(events), _state(state) {}

private:
    void Subscribe(IEventRouter& events) override;
    int OnMerge() const;

    const GameState& _state;
};

// Each ingredient that is gathered.
class IngredientsCollectingMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    using MiniLiveOpsProgressListener::MiniLiveOpsProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Each coin that is collected, and each merge of coins; ExtraData weighs the steps of their chain.
class MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener final : public MiniLiveOpsProgressListener {
public:
    MergeAndClaimSoftCurrencyMiniLiveOpsProgressListener(IEventRouter& events, IConfigManager& configs);

private:
    void Subscribe(IEventRouter& events) override;
    // None for anything but a collectable of the coins' chain.
    std::optional<size_t> StepOf(const GameEntity& entity) const;
    int Count(const GameEntity& entity) const;

    const EntityChainConfig* _softChain = nullptr;
};

}  // namespace game
