#pragma once

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnimalsFeedDataProvider;
class IEventProvider;
class IWallet;
struct CommandContext;

// One food becomes one step towards the reward.
struct FeedAnimalCommand {
    EntityPtr Animal;

    RECORD(FeedAnimalCommand, Animal)
};

class FeedAnimalCommandHandler final : public ICommandHandler<FeedAnimalCommand> {
public:
    FeedAnimalCommandHandler(AnimalsFeedDataProvider& feed, IWallet& wallet, IEventProvider& events)
        : _feed(feed), _wallet(wallet), _events(events) {}

    engine::Task<> Process(FeedAnimalCommand& command, const CommandContext&) override;

private:
    AnimalsFeedDataProvider& _feed;
    IWallet& _wallet;
    IEventProvider& _events;
};

struct RecordFeedRewardCommand {
    int RewardPrice = 0;  // in feedings

    RECORD(RecordFeedRewardCommand, RewardPrice)
};

class RecordFeedRewardCommandHandler final : public ICommandHandler<RecordFeedRewardCommand> {
public:
    RecordFeedRewardCommandHandler(AnimalsFeedDataProvider& feed, IEventProvider& events)
        : _feed(feed), _events(events) {}

    engine::Task<> Process(RecordFeedRewardCommand& command, const CommandContext&) override;

private:
    AnimalsFeedDataProvider& _feed;
    IEventProvider& _events;
};

}  // namespace game
