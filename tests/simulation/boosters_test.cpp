/*
 * Uses boosters in a running game and checks what they change and when they are used up. Instant
 * boosters go by id straight to IBoosterService. Those lying on the board go by position to
 * IEntityBoosterService, which opens a confirm window; the effect and the loss of the booster wait
 * for the confirm click. Errors gather in Game.Errors, and the tests that expect some take them
 * out with std::exchange.
 */
#include "economy/energy/i_energy_service.h"
#include "engine/scene/scenes.h"
#include "simulation/boosters/i_booster_service.h"
#include "simulation/boosters/i_entity_booster_service.h"
#include "simulation/boosters/ui/booster_confirm_view_model.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/settings/visual_system_settings.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

class Boosters : public EntityGameTest {
protected:
    // Both values matter. Time left does not make a field a target by itself: a later test clears
    // IsActive with 300 seconds still to go, and the booster is kept.
    EntityPtr GrowingField(float secondsLeft) {
        EntityPtr field = Put("field");
        field->Get<IUpdatableEntity>().SetTime(secondsLeft);
        field->Get<IUpdatableEntity>().IsActive = true;
        return field;
    }
    static float TimeLeft(const EntityPtr& entity) { return entity->Get<IUpdatableEntity>().TimeLeft; }
    // The wait gives the window time to appear in the scene. The result is dereferenced without a
    // check, so call this only after a UseBooster that opens a window.
    BoosterConfirmViewModel& OpenedWindow() {
        Game.Wait(1);
        return *engine::Ref(engine::Scenes::Current().FindComponent<BoosterConfirmViewModel>());
    }
};

TEST_F(Boosters, AnInstantOneEndsTheFirstOfTheLongestWaits) {
    EntityPtr brief = GrowingField(120), first = GrowingField(300), second = GrowingField(300);
    Get<IBoosterService>().UseInstantBooster("hurry_now");
    EXPECT_EQ(TimeLeft(brief), 120);
    // 300 is the longest wait and two fields share it. The one created first wins the tie, and the
    // other keeps its 300 seconds.
    EXPECT_EQ(TimeLeft(first), 0);
    EXPECT_EQ(TimeLeft(second), 300);
    EXPECT_EQ(EventsOf(Game, "booster").size(), 1u);
}

TEST_F(Boosters, AnInstantOneIsRefusedOnTheWrongMapOrWithoutATarget) {
    Get<IBoosterService>().UseInstantBooster("hurry_in_zoo");
    Get<IBoosterService>().UseInstantBooster("hurry_now");
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              (std::vector<std::string>{"Can't use hurry_in_zoo on Main map", "No available targets!"}));
    EXPECT_TRUE(EventsOf(Game, "booster").empty());
}

TEST_F(Boosters, AGeneralOneIsUsedUpOnlyByTheConfirmButton) {
    EntityPtr booster = Put("free_hour");
    Get<IEntityBoosterService>().UseBooster(booster->Position());
    OpenedWindow().CancelButtonClick();
    Game.Wait(1);
    EXPECT_TRUE(IsInLevel(booster));
    EXPECT_FALSE(Get<IEnergyService>().IsFreeEnergy());

    Get<IEntityBoosterService>().UseBooster(booster->Position());
    OpenedWindow().ConfirmButtonClick();
    EXPECT_FALSE(IsInLevel(booster));
    EXPECT_TRUE(Get<IEnergyService>().IsFreeEnergy());
}

TEST_F(Boosters, ATargetOneIsKeptWhenItsTargetFinishesWhileTheWindowAsks) {
    EntityPtr booster = Put("hurry"), field = GrowingField(300);
    Get<IEntityBoosterService>().UseBooster(booster->Position(), field->Position());
    BoosterConfirmViewModel& window = OpenedWindow();
    // The target was valid when the window opened and stops being so before the click, so the
    // confirm step has to look at it again.
    field->Get<IUpdatableEntity>().IsActive = false;
    window.ConfirmButtonClick();
    Game.Wait(1);
    EXPECT_TRUE(IsInLevel(booster));

    field->Get<IUpdatableEntity>().IsActive = true;
    Get<IEntityBoosterService>().UseBooster(booster->Position(), field->Position());
    OpenedWindow().ConfirmButtonClick();
    EXPECT_FALSE(IsInLevel(booster));
    EXPECT_EQ(TimeLeft(field), 0);
}

TEST_F(Boosters, OneWhoseEffectFailsIsUsedUpAllTheSame) {
    EntityPtr booster = Put("hurry"), field = GrowingField(300);
    field->View = State().Entities.front()->View;
    // The field now has a view to play the effect on but no template to play, which gives the one
    // error counted below.
    Get<VisualSystemSettings>().Effects.ProductSourceBoosterEffectTemplate = {};
    Get<IEntityBoosterService>().UseBooster(booster->Position(), field->Position());
    OpenedWindow().ConfirmButtonClick();
    EXPECT_FALSE(IsInLevel(booster));
    EXPECT_EQ(std::exchange(Game.Errors, {}).size(), 1u);
}

}  // namespace
}  // namespace game
