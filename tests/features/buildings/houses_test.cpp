#include <set>

#include "board/chains/entity_chain_service.h"
#include "controllers/i_entity_controller.h"
#include "economy/rewards/reward_processor.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/object.h"
#include "engine/strings/strings.h"
#include "features/buildings/houses/collection_service.h"
#include "features/buildings/houses/house_service.h"
#include "features/buildings/houses/views/house_part_visual.h"
#include "features/buildings/houses/views/house_view_visual.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/components/building_components.h"
#include "simulation/components/timer_components.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/visual_of.h"
#include "support/production_fixture.h"
#include "ui/entity/popups/entities_popups_manager.h"

using namespace engine;
using namespace game;

namespace {

class Houses : public ProductionTest {
protected:
    static constexpr Cell kBeside{4, 4};

    Houses() : ProductionTest(3) {}

    HouseComponent& House() { return At(kHere)->Get<HouseComponent>(); }
    void PutAwake(std::string_view id, Cell cell = kBeside) {
        Put(id, cell)->IsActive = true;
        Game.Frames(1);
    }
    void Bring(std::string_view id) {
        PutAwake(id);
        Drop(kBeside, kHere);
    }
    void PutSite(const std::string& house = "house_bakery", const std::string& part = "house_bakery_3") {
        Put(house);
        for (int i = 0; i < 4; ++i) Bring(part);
    }
    void Build() {
        PutSite();
        Run(Actions().ActivateEntity(kHere.X, kHere.Y));
        Skip(21);
    }
    void Explore(std::initializer_list<const char*> ids) {
        for (const char* id : ids) Get<EntityChainService>().AddExploredEntity(id);
    }
    // The result of a placeholder when that entity pays.
    std::string Resolved(const std::string& placeholder, std::string_view payer = "berry_1") {
        RewardUnitConfig unit;
        unit.TotalCounts = unit.TotalWeights = unit.ItemWeights = {1};
        unit.Items = {placeholder};
        const RewardUnitConfig* units[] = {&unit};
        RewardEntries drawn = Get<RewardProcessor>().CalculateRewards(units, Put(payer).get());
        RemoveEntity(Game, kHere);
        return drawn.empty() ? "" : drawn[0].ResourceID;
    }
    // "F" filled, "P" prepared, "." empty, " " not shown.
    std::string Slots() {
        std::string slots;
        for (const auto& slot : VisualOf<HouseViewVisual>(*At(kHere))->Parts) {
            slots += slot->MainObject->Owner().IsActive()        ? 'F'
                     : slot->PreparedObject->IsActive()          ? 'P'
                     : slot->DefaultPlatform->Owner().IsActive() ? '.'
                                                                 : ' ';
        }
        return slots;
    }
};

TEST_F(Houses, FourPartsMakeASiteThatWaitsForAWorkerAndTakesNoFifth) {
    PutSite();
    EXPECT_TRUE(House().IsBuilt);
    EXPECT_FALSE(At(kHere)->IsActive || TimerAt(kHere).IsActive);
    PutAwake("house_bakery_3");
    Run(Actions().AddPartToHouse(kBeside.X, kBeside.Y));
    EXPECT_EQ(Count("house_bakery_3"), 1);
    RestartAfter(3600);
    EXPECT_EQ(House().ElementCount, 4);
    EXPECT_FALSE(At(kHere)->IsActive);
}

TEST_F(Houses, SlotsShowWhatIsReadyFlyingAndPlaced) {
    Put("house_bakery");
    Game.Wait(0.5f);
    EXPECT_EQ(Slots(), "    ");
    PutAwake("house_bakery_3", {4, 6});
    PutAwake("house_bakery_3", {4, 8});
    Bring("house_bakery_3");
    Game.Wait(1.5f);
    EXPECT_EQ(Slots(), "FPP.");
    Drop({4, 6}, kHere);
    Drop({4, 8}, kHere);
    EXPECT_EQ(Slots(), "FPP.");
    RestartAfter(0);
    Game.Wait(1);
    EXPECT_EQ(Slots(), "FFF.");
}

TEST_F(Houses, AHouseThatIsFinishedWhileAwayPaysOnce) {
    PutSite();
    Run(Actions().ActivateEntity(kHere.X, kHere.Y));
    RestartAfter(7 * 86400);
    Run(Actions().CollectBuiltHouseRewards(kHere.X, kHere.Y));
    Game.Wait(2.5f);
    EXPECT_TRUE(Player.Sees("HouseBuilt/Panel"));
    EXPECT_EQ(State().SpawnedRewards.size(), 1u);
    RestartAfter(60);
    EXPECT_TRUE(At(kHere)->IsActive);
    EXPECT_EQ(Held("Soft"), 60);
    EXPECT_EQ(State().WorkerGroup->FreeWorkerCount(), 3);
}

TEST_F(Houses, TheBeaverBuildsTheDairyOverARestartAndComesBackWithTheRest) {
    PutSite("house_dairy", "house_dairy_4");
    Put("SuperWorker", kBeside);
    Game.Frames(1);
    Drop(kBeside, kHere);
    Game.Wait(1);
    EXPECT_TRUE(Player.Sees("SuperWorkerTimer"));
    SetCurrency(Game, "Wands", 1);  // a save in the middle of the job
    RestartAfter(3600);
    Game.Wait(6);
    EXPECT_TRUE(At(kHere)->IsActive);
    EXPECT_EQ(Held("Soft"), 200);
    ASSERT_EQ(Count("SuperWorker"), 1);
    EntityPtr beaver = *std::ranges::find(State().Entities, "SuperWorker", &GameEntity::Id);
    EXPECT_NEAR(beaver->Get<SuperWorkerComponent>().TimeLeft, 1500, 2);
}

TEST_F(Houses, RatingOverflowsIntoRanksUpToTheLast) {
    Build();
    int events = 0;
    DisposableCollection heard;
    Get<IEventRouter>().Get<HouseUpgradedEvent>().Subscribe([&events] { ++events; }).AddTo(heard);
    Bring("house_bakery_2");
    EXPECT_EQ(std::tuple(House().Rank, House().RankProgress, events), std::tuple(0, 3, 1));
    EXPECT_TRUE(Player.Sees("HouseRating"));
    Game.Wait(3);
    EXPECT_FALSE(Player.Sees("HouseRating"));

    House().RankProgress = 36 + 72 - 6;
    Bring("house_bakery_3");
    EXPECT_EQ(std::tuple(House().Rank, House().RankProgress, events), std::tuple(2, 3, 4));
    EXPECT_EQ(EventsOf(Game, "upgrade").size(), 2u);

    House().RankProgress = 143;
    Bring("house_bakery_1");
    PutAwake("house_bakery_1");
    Run(Actions().UpgradeHouse(kBeside.X, kBeside.Y, kHere.X, kHere.Y));
    RestartAfter(0);
    EXPECT_EQ(House().Rank, 3);
    EXPECT_EQ(Count("house_bakery_1"), 1);
}

TEST_F(Houses, AHouseThatStandsTakesASparePartAtATapOnlyAndNoneAtItsTopRank) {
    Build();
    auto tap = [this] {
        PutAwake("house_bakery_3");
        Get<EntitiesPopupsManager>().ShowEntityPopup(*At(kBeside)->View);
        return Count("house_bakery_3");
    };
    PutAwake("house_bakery_3");
    Run(Actions().AddPartToHouse(kBeside.X, kBeside.Y));
    EXPECT_EQ(Count("house_bakery_3"), 1);
    EXPECT_EQ(House().RankProgress, 0);
    EXPECT_EQ(tap(), 0);
    EXPECT_EQ(House().RankProgress, 9);
    House().Rank = House().MaxRank - 1;
    EXPECT_EQ(tap(), 1);
}

TEST_F(Houses, TheCurrentHouseIsTheFirstThatIsBegunAndNotFinished) {
    auto& houses = Get<HouseService>();
    auto standing = [&] { return houses.GetCurrentHouse()->Config->Id + " " + houses.GetPreviousHouse()->Config->Id; };
    EXPECT_EQ(standing(), "BakeryChain BakeryChain");
    Explore({"house_bakery", "house_weaver_1"});
    EXPECT_EQ(standing(), "BakeryChain BakeryChain");
    Explore({"house_dairy_1"});
    EXPECT_EQ(standing(), "DairyChain BakeryChain");
    Explore({"house_dairy"});
    EXPECT_EQ(standing(), "WeaverChain DairyChain");
    EXPECT_EQ(houses.GetBuiltHouses(), (std::vector<std::string>{"house_bakery", "house_dairy"}));
    EXPECT_EQ(houses.GetHouseIndex("WeaverChain"), 2);
}

// The first part of his house shows that his land is open. He may be mended before the player has seen all his pieces,
// since a gift may hold the last one.
TEST_F(Houses, ANeighboursPiecesComeOnceHisLandIsOpen) {
    const std::pair<const char*, const char*> steps[] = {{"berry_2", ""},
                                                         {"house_bakery_1", "char_bruno_2"},
                                                         {"char_bruno", ""},
                                                         {"char_minna_1", ""},  // from a stall that sold it too early
                                                         {"house_dairy_1", "char_minna_2"}};
    for (const auto& [explored, piece] : steps) {
        Explore({explored});
        EXPECT_EQ(Resolved("CharacterPart_2"), piece) << explored;
    }
}

TEST_F(Houses, PlaceholdersFindTheShippedItems) {
    Explore({"house_bakery", "house_dairy_1", "char_bruno_1", "char_bruno_2", "char_bruno"});
    const std::array<const char*, 3> cases[] = {
        {"HousePart_2", "berry_1", "house_dairy_2"},
        {"HousePart_1", "heap_timber_1_2", ""},
        {"HouseSelfPart_2", "heap_timber_1_2", "house_dairy_2"},
        {"HouseSelfPart_1", "heap_clay_1_3", "house_bakery_1"},
        {"HouseSelfPart_1", "crate_reed_2", "house_weaver_1"},
        {"GeneratorSelfPart_1", "mine_scrap", "heap_scrap_1_1"},
        {"ChestSelf_1", "heap_reed_1_2", "crate_reed_1"},
        {"CurrentHouseChest_2", "berry_1", "crate_timber_2"},
        {"PreviousHouseChest_1", "berry_1", "crate_clay_1"},
        {"CharacterPart_2", "berry_1", "char_minna_2"},
        {"IngredientSelf", "farm_egg_3", "Egg"},
        {"IngredientSelfPart_2", "farm_ore_3", "farm_ore_2"},
    };
    for (auto [placeholder, payer, item] : cases)
        EXPECT_EQ(Resolved(placeholder, payer), item) << placeholder << " of " << payer;

    auto drawn = [this](const char* placeholder) {
        std::set<std::string> ids;
        for (int i = 0; i < 60; ++i) ids.insert(Resolved(placeholder, "cart_seed"));
        return Join(std::vector(ids.begin(), ids.end()), " ");
    };
    EXPECT_EQ(drawn("IngredientChainPart_1_2"), "farm_apple_1 farm_corn_1");
    EXPECT_EQ(drawn("HouseExistingPart_1"), "house_bakery_1 house_dairy_1");
    Get<MapLevelDataProvider>().Data->Level = 12;
    EXPECT_EQ(drawn("IngredientProduct"), "Apple Corn Egg Milk");
    EXPECT_EQ(drawn("IngredientGoodsPart_2"), "farm_flax_2");
}

}  // namespace
