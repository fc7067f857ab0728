/*
 * Tests which live-op badge ChooseLiveOpsBadge picks for an entity, without starting a game. The
 * fixture is itself the source of indications: it returns its own optional fields, which a test
 * fills, empties or changes between calls. Look passes the fixture, a map level and the one entity
 * to the function and reduces the answer to its visual type, or to nothing.
 */
#include <gtest/gtest.h>

#include "liveops/framework/i_live_ops_indications.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/hosts/view_ui_helper.h"

using namespace game;

namespace {

using Listener = BattlePassIndication::Listener;

struct LiveOpsBadgeTest : testing::Test, ILiveOpsIndications {
    std::optional<MainLiveOpIndication> Main;
    std::optional<BattlePassIndication> Bound, Any;
    GameEntityConfig Config;
    // The order of these members matters: the entity is built from Config, and Price refers into a
    // component of the entity. Each must come after what it uses.
    std::shared_ptr<GameEntity> Entity = std::make_shared<GameEntity>(EntityType::ResourceSource, Config);
    RewardEntries& Price = Entity->Components.Add<ResourceSourceComponent>().RequiredResources;

    std::optional<MainLiveOpIndication> MainLiveOp() const override { return Main; }
    std::optional<BattlePassIndication> BattlePassOfMainLiveOp() const override { return Bound; }
    std::optional<BattlePassIndication> AnyBattlePass() const override { return Any; }

    // The type is always BattlePass, so a test tells passes apart by the look, which comes back as
    // the badge's VisualType.
    static BattlePassIndication Pass(LiveOpsType look, std::vector<Listener> listeners) {
        return {LiveOpsType::BattlePass, look, true, std::move(listeners), {}};
    }
    std::optional<LiveOpsType> Look(MapLevelType level = MapLevelType::Main) const {
        auto badge = ChooseLiveOpsBadge(*this, level, *Entity);
        return badge ? std::optional(badge->VisualType) : std::nullopt;
    }
};

TEST_F(LiveOpsBadgeTest, TheMainLiveOpComesFirstThenItsPassThenAnyOther) {
    // A price in energy makes the entity count for EnergySpent, which both passes below listen to.
    Price = {{"MainEnergy", 2}};
    Main = {LiveOpsType::PelkoShow, true, {MapLevelType::Main}, false};
    Bound = Pass(LiveOpsType::Lottery, {Listener::EnergySpent});
    Any = Pass(LiveOpsType::Islands, {Listener::Other, Listener::EnergySpent});
    EXPECT_EQ(Look(), LiveOpsType::PelkoShow);
    // The main live op lists only the Main level, so on another level its pass takes over.
    EXPECT_EQ(Look(MapLevelType::Zoo), LiveOpsType::Lottery);
    Main->IsAtLastStep = true;
    EXPECT_EQ(Look(), LiveOpsType::Lottery);
    // Rules out the bound pass for this entity though its listener fits, which leaves the third
    // source. There one fitting listener out of two is enough.
    Bound->IsEntityListenable = [](std::string_view) { return false; };
    EXPECT_EQ(Look(), LiveOpsType::Islands);
    Any->IsRunning = false;
    EXPECT_EQ(Look(), std::nullopt);
}

TEST_F(LiveOpsBadgeTest, OnlyTheShowCountsAnEnergyPriceOfNothing) {
    // An entry with the amount 0 is still an entry: PelkoShow marks the entity for it, while
    // Lottery in the same role doesn't.
    Price = {{"MainEnergy", 0}};
    Main = {LiveOpsType::PelkoShow, true, {MapLevelType::Main}, false};
    EXPECT_EQ(Look(), LiveOpsType::PelkoShow);
    Main->Type = LiveOpsType::Lottery;
    EXPECT_EQ(Look(), std::nullopt);
}

TEST_F(LiveOpsBadgeTest, EachListenerMarksItsOwnEntities) {
    struct Case {
        Listener Kind;
        EntityType Type;
        bool IsActive, Merges, IsMarked;
    };
    using enum EntityType;
    // An inactive Stub waits for activation, an inactive House doesn't count. Merging needs both
    // an active entity and a next one in the chain. The last case has no mark because Price is
    // empty here: being a ResourceSource alone isn't enough for EnergySpent.
    for (const Case& c : {Case{Listener::CollectionOpened, ChoiceCollection, true, false, true},
                          Case{Listener::CollectionOpened, Collectable, true, true, false},
                          Case{Listener::EntitiesActivation, Stub, false, false, true},
                          Case{Listener::EntitiesActivation, House, false, false, false},
                          Case{Listener::EntitiesMerge, Collectable, true, true, true},
                          Case{Listener::EntitiesMerge, Collectable, true, false, false},
                          Case{Listener::EntitiesMerge, Stub, false, true, false},
                          Case{Listener::EnergySpent, ResourceSource, true, true, false}}) {
        Any = Pass(LiveOpsType::Lottery, {c.Kind});
        Entity->Type = c.Type;
        Entity->IsActive = c.IsActive;
        // The entity sees this change because it refers to the fixture's Config, so one entity
        // serves for all the cases.
        Config.MergedID = c.Merges ? "next" : "";
        EXPECT_EQ(Look().has_value(), c.IsMarked) << static_cast<int>(c.Kind) << " " << static_cast<int>(c.Type);
    }
}

}  // namespace
