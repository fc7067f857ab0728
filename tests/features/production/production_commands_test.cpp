/*
 * Runs producer commands directly on entities put on the board and checks the components they
 * change. A test sets the components to the moment at which the command would come, such as a
 * finished timer or an empty generator, and executes it. The checks follow at once, without frames
 * in between, so they see the command's own effect and not that of a later update.
 */
#include "economy/energy_generators/reset_energy_generator_command.h"
#include "features/buildings/characters/commands/assign_product_to_character_command.h"
#include "features/buildings/characters/commands/reset_character_production_command.h"
#include "features/production/commands/force_stop_temporary_generators_command.h"
#include "features/production/commands/set_production_cooldown_command.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "support/entity_game_fixture.h"
#include "support/game/board_stage.h"

// Tests commands for producers that the first island doesn't have.
namespace game {
namespace {

class ProductionCommands : public EntityGameTest {
protected:
    // Drops the command's result and writes no save, so a test has to judge by the entity's state.
    template <class Command>
    void Execute(Command command) {
        Get<ICommandsProcessor>().ExecuteWithoutSave(std::move(command)).Forget();
    }
};

TEST_F(ProductionCommands, AnOrderWindsACharacterUpAndItsEndBeginsTheRest) {
    // The added records have to be loaded before the baker is put down, since he is created from
    // one of them.
    Get<ConfigManager>().Load(ShippedConfigWith(R"([
        {"$type": "CharacterConfig", "Id": "baker"},
        {"$type": "FixedCollectionConfig", "Id": "basket", "ResourceIDs": ["Soft_1"], "ResourceValues": [2]},
        {"$type": "ProductConfig", "Id": "bread", "ProductionTime": 45, "ProductID": "basket"}])"));
    EntityPtr baker = Put("baker");
    auto& character = baker->Get<CharacterComponent>();
    auto& timer = baker->Get<IUpdatableEntity>();
    Execute(AssignProductToCharacterCommand{baker, "bread", 2});
    // The timer takes the time of one bread, 45 seconds. The count of 2 is stored beside it and
    // doesn't lengthen it.
    EXPECT_EQ(timer.TimeLeft, 45);
    EXPECT_EQ(character.ProductCount, 2);

    character.Product = "bread";
    // Ends the order by hand instead of letting 45 seconds pass.
    timer.IsFinished = true;
    Execute(ResetCharacterProductionCommand{baker});
    EXPECT_EQ(character.Product, "");
    // The rest counts as production too: both flags are set, and the timer is unfinished so that
    // it can run for the rest.
    EXPECT_TRUE(character.IsOnCooldown && character.IsProducing);
    EXPECT_FALSE(timer.IsFinished);
    // the order that the character came with, and the end of this one
    EXPECT_EQ(EventsOf(Game, "order_action").size(), 2u);
}

TEST_F(ProductionCommands, AnEnergyGeneratorIsRefilledAndRunsAgain) {
    EntityPtr dynamo = Put("dynamo");
    auto& generator = dynamo->Get<EnergyGeneratorComponent>();
    auto& timer = dynamo->Get<IUpdatableEntity>();
    // Generator and timer have to look used up together: no energy, no time left, finished and
    // waiting for the reset. The command must undo all of it.
    generator.CurrentEnergy = timer.TimeLeft = 0;
    generator.WaitingForReset = timer.IsFinished = true;
    Execute(ResetEnergyGeneratorCommand{dynamo});
    EXPECT_TRUE(generator.IsFilled() && timer.IsActive);
    EXPECT_FALSE(generator.WaitingForReset || timer.IsFinished);
    EXPECT_EQ(timer.TimeLeft, 99);
}

TEST_F(ProductionCommands, NoCooldownFollowsTheLastLevel) {
    EntityPtr stall = Put("stall");
    Execute(SetProductionCooldownCommand{stall});
    // With no level to follow, the stall stays ready at level 0 instead of starting a cooldown.
    EXPECT_EQ(stall->Get<IProducingComponent>().State, ProducingState::Ready);
    EXPECT_EQ(stall->Get<IProducingComponent>().CurrentLevel, 0);
}

TEST_F(ProductionCommands, OnlyTheParkSourcesOfOneAreaAreStopped) {
    EntityPtr source = Put("field"), other = Put("field");
    // Both entities come from the same record, so the type set here is what tells them apart for
    // the command.
    source->Type = EntityType::TwistedParkSource;
    // The source isn't in area 2, so its 20 seconds stay.
    Execute(ForceStopTemporaryGeneratorsCommand{2});
    EXPECT_EQ(source->Get<IUpdatableEntity>().TimeLeft, 20);
    Execute(ForceStopTemporaryGeneratorsCommand{1});
    // The time left is cut to 0.1 seconds and not to 0, so the timer still has a last stretch to
    // run.
    EXPECT_EQ(source->Get<IUpdatableEntity>().TimeLeft, 0.1f);
    EXPECT_EQ(other->Get<IUpdatableEntity>().TimeLeft, 20);
}

}  // namespace
}  // namespace game
