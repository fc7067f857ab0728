#pragma once

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

// These commands only take finished goods off a house's shelf: the caller has handed them over.
namespace game {

class GameState;
class IAddedResourcesUIManager;
class ManufacturingHelperService;

struct ManufacturingCollectCompletedGoodsCommand {
    EntityPtr House;
    int Index = 0;
    RECORD(ManufacturingCollectCompletedGoodsCommand, House, Index)
};

class ManufacturingCollectCompletedGoodsCommandHandler final
    : public ICommandHandler<ManufacturingCollectCompletedGoodsCommand> {
public:
    explicit ManufacturingCollectCompletedGoodsCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(ManufacturingCollectCompletedGoodsCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

// Shows over the house the progress that these goods have earned.
struct ManufacturingCollectAllCompletedGoodsCommand {
    EntityPtr House;
    RewardEntries Goods;
    RECORD(ManufacturingCollectAllCompletedGoodsCommand, House, Goods)
};

class ManufacturingCollectAllCompletedGoodsCommandHandler final
    : public ICommandHandler<ManufacturingCollectAllCompletedGoodsCommand> {
public:
    ManufacturingCollectAllCompletedGoodsCommandHandler(GameState& state, ManufacturingHelperService& catalogue,
                                                        engine::Lazy<IAddedResourcesUIManager> bubbles)
        : _state(state), _catalogue(catalogue), _bubbles(bubbles) {}

    engine::Task<> Process(ManufacturingCollectAllCompletedGoodsCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    ManufacturingHelperService& _catalogue;
    engine::Lazy<IAddedResourcesUIManager> _bubbles;
};

}  // namespace game
