#pragma once

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

struct ExpeditionConfig;
struct LiveOpsIslandContext;

// Merges in the working chains bring the first items of the main chain.
class LiveOpsIslandMergeListener {
public:
    LiveOpsIslandMergeListener(const ExpeditionConfig& expedition, LiveOpsIslandContext& game)
        : _expedition(expedition), _game(game) {}

    void Init();
    void Release() { _subscriptions.Dispose(); }

private:
    bool CompletesTheTreasure(const Entities& created) const;
    bool IsOfWorkingChain(const Entities& created) const;
    engine::Task<> DropFinds(Entities created);

    const ExpeditionConfig& _expedition;
    LiveOpsIslandContext& _game;
    DisposableCollection _subscriptions;
};

}  // namespace game
