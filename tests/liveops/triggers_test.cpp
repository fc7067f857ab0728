/*
 * Checks the triggers that launch and stop offers. BuildOffer turns the test's one offer into
 * triggers and hands them to the processor; events or direct calls then set them off, and the
 * rig's offer service writes down what it was told. Passes skips the processor and asks a single
 * new trigger for its answer. So the first tests cover how conditions are joined, when they are
 * heard and what they remember, and the last one how each kind reads its parameter.
 */
#include "engine/strings/format.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/catalogue/player_events.h"
#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/live_ops_rig.h"
#include "save/config/world/map_configs.h"
#include "save/sections/offers_data.h"
#include "save/sections/tutorial_data.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/components/building_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "support/entity_kinds.h"

namespace game {
namespace {

using namespace engine;
using Texts = std::vector<std::string>;

class TriggersTest : public LiveOpsRig {
protected:
    void SetUp() override {
        // The kinds are written as a JSON array, while Load expects the bare entries, so the outer
        // brackets are cut off.
        std::string_view kinds = kMoreEntityKinds;
        Load(std::string(kinds.substr(1, kinds.size() - 2)));
        ClearBoard(Game);
        Offer.Id = "deal";
        Offer.IslandIds = {MapLevelType::Main};
    }

    void BuildOffer(Texts ids, Texts parameters, Texts operators = {}) {
        Offer.ActivationTriggers = std::move(ids);
        Offer.ActivationTriggersParams = std::move(parameters);
        Offer.ActivationTriggersLogicOperators = std::move(operators);
        const ActivateableConfig* configs[] = {&Offer};
        // Without the release the triggers of an earlier call would stay and launch the offer a
        // second time.
        Get<TriggersProcessor>().Release();
        Get<TriggersProcessor>().AddTriggers(Get<TriggersBuilderService>().Build(ActivateableType::Offer, configs));
    }
    std::string TakeCalls() { return std::exchange(Offers.Calls, ""); }
    bool Passes(std::string_view id, std::string_view parameter) {
        return Get<TriggersBuilderService>().TryGetTriggerById("deal", id, parameter)->IsTriggerPassed(id);
    }
    // Places entities two cells apart in columns of three: (4, 4), (4, 6), (4, 8), then (6, 4). It
    // relies on braces being evaluated from left to right, so that the counter grows only after
    // its first use.
    GameEntity& Put(std::string_view id) { return *PutEntity(Game, {4 + _used / 3 * 2, 4 + _used++ % 3 * 2}, id); }
    template <class Event>
    void Raise(auto... payload) {
        Get<IEventRouter>().Trigger<Event>(payload...);
    }

    ActivateableConfig Offer;

private:
    int _used = 0;
};

TEST_F(TriggersTest, OperatorsApplyFromLeftToRightAndAMissingOneIsAnd) {
    // The level a player must have reached: 0 is always passed here and 99 is not.
    const std::string yes = "0", no = "99";
    struct Case {
        Texts Answers, Operators;
        bool Passes;
    };
    // The first row tells the rule: (yes or no) and no is false, whereas "and" before "or" would
    // make it true. It has one operator for three conditions, so the second is the "and" that is
    // filled in.
    for (const Case& tried : {Case{{yes, no, no}, {"or"}, false},
                              {{no, yes, yes}, {"or"}, true},
                              {{yes, no, no}, {"or", "and"}, false},
                              {{no, no, yes}, {"and", "or"}, true},
                              {{yes, yes}, {}, true}}) {
        BuildOffer({"PlayerLevel", "PlayerLevel", "PlayerLevel"}, tried.Answers, tried.Operators);
        Get<TriggersProcessor>().ProcessTriggers("PlayerLevel");
        EXPECT_EQ(!TakeCalls().empty(), tried.Passes) << Join(tried.Answers, " ") << Join(tried.Operators, " ");
    }
    // The unknown kind is left out, and the last condition, joined by an unknown operator, does
    // not hold the offer back although it fails. Each leaves an error.
    BuildOffer({"Date", "Luck", "PlayerLevel"}, {"", "", no}, {"xor"});
    Get<TriggersProcessor>().ProcessTriggers("Date");
    EXPECT_EQ(TakeCalls(), "launch deal;");
    EXPECT_EQ(TakeErrors(), "Class Luck not found in project.\nWrong logic operator xor at deal");
}

TEST_F(TriggersTest, AGatedKindPassesOnlyAtItsOwnEventAndAReleasedOneNever) {
    SetCurrency(Game, "MainEnergy", 3);
    BuildOffer({"LowEnergy", "PlayerLevel"}, {"5", "1"});
    // Built twice on purpose: if the first set were still heard, the launch at the end would be
    // told twice.
    BuildOffer({"LowEnergy", "PlayerLevel"}, {"5", "1"});
    // The energy is already low enough, but neither a new level nor another currency is the event
    // for which LowEnergy waits. At 6 the event is right and the amount too high; 5 itself passes.
    Raise<PlayerLevelChangedEvent>(2);
    SetCurrency(Game, "Soft", 1);
    SetCurrency(Game, "MainEnergy", 6);
    EXPECT_EQ(TakeCalls(), "");
    SetCurrency(Game, "MainEnergy", 5);
    EXPECT_EQ(TakeCalls(), "launch deal;");
}

TEST_F(TriggersTest, DeactivationWinsForGoodButOnlyOnItsOwnMaps) {
    Offer.DeactivationTriggers = {"PurchaseShopClosed"};
    Offer.DeactivationTriggersParams = {""};
    BuildOffer({"EnergyShopClosed"}, {""});
    Travel("rig_zoo");
    // The offer belongs to the main island, so at the zoo both events go unheard. Otherwise this
    // one would stop the offer for good and the launch at home would not come.
    Raise<PurchaseShopClosedEvent>();
    Raise<EnergyShopClosedEvent>();
    Travel("MainLevel");
    Raise<EnergyShopClosedEvent>();
    EXPECT_EQ(TakeCalls(), "launch deal;");
    // The offer has to be among the active ones before it can be stopped. From then on the event
    // that launched it only repeats the stop.
    Get<OffersDataProvider>().Data->ActiveOffers.emplace_back(new BaseOfferData)->ID = "deal";
    Raise<PurchaseShopClosedEvent>();
    Raise<EnergyShopClosedEvent>();
    EXPECT_EQ(TakeCalls(), "deactivate deal;deactivate deal;");
}

TEST_F(TriggersTest, WithoutTriggersAnOfferPassesOnlyWhileItIsBound) {
    BuildOffer({}, {});
    // The end of another offer leaves the bond alone, while its own end undoes it.
    for (auto [isBound, calls] : {std::pair(true, "launch deal;"), {false, ""}}) {
        Raise<BindedActivatableTriggeredEvent>("deal");
        Raise<OfferEndedEvent>(isBound ? "other" : "deal");
        Get<TriggersProcessor>().ProcessTriggers("BindedLiveOps");
        EXPECT_EQ(TakeCalls(), calls);
    }
}

TEST_F(TriggersTest, ALatchedKindKeepsPassingAndACountHearsOnlyItsOwnEntity) {
    BuildOffer({"Day"}, {"2,4"});
    // "2,4" means the days from 2 to 4. Day 5 lies outside, but the trigger passed on day 4 and
    // keeps its answer.
    for (auto [day, calls] : {std::pair(1, ""), {4, "launch deal;"}, {5, "launch deal;"}}) {
        Get<AnalyticsDataProvider>().Data->PlayDay = day;
        Get<TriggersProcessor>().ProcessTriggers("Day");
        EXPECT_EQ(TakeCalls(), calls) << day;
    }
    // Only the loss of "berry_1" leads to a count, so two destroyed entities bring one launch.
    BuildOffer({"EntityCountLess"}, {"berry_1,2"});
    Raise<EntityDestroyedEvent>("berry_2");
    Raise<EntityDestroyedEvent>("berry_1");
    EXPECT_EQ(TakeCalls(), "launch deal;");
}

TEST_F(TriggersTest, EachKindReadsItsParameterAndTheGame) {
    Get<AnalyticsDataProvider>().Data->PlayDay = 4;
    Get<AnalyticsDataProvider>().Data->LaunchesToday = 2;
    Get<TutorialDataProvider>().Data.GetOrCreate().FinishedTutorials = {"T1"};
    Get<OffersDataProvider>().Data->PurchasedOffers = {"b"};
    auto pass = std::make_shared<BattlePassData>();
    pass->CurrentLevel = 2;
    Section.Data->LiveOpsesData.push_back(pass);
    auto& house = Put("house").Get<HouseComponent>();
    house.ElementCount = 2;
    house.IsBuiltRewardReceived = true;
    auto& aviary = Put("aviary").Get<AviaryComponent>();
    aviary.EntityCount = 3;
    aviary.IsUnlocked = true;
    Put("stub");
    // The level is read from the entity rather than written down, so the case still fits when the
    // shipped value changes.
    std::string uses = ToText(Put("stump_old_1").Get<ResourceSourceComponent>().MaxLevel);
    std::map<int, std::string> areas;
    for (const auto* area : Get<IConfigManager>().Get<LevelAreaConfig>()) {
        if (area->LevelId == "MainLevel") areas[area->Index] = area->Id;
    }

    struct Case {
        std::string Id, Passing, Failing;
    };
    // The pairs lie close to the border of each kind. The clock stands between 12:00 and 13:00,
    // "3" means from day 3 on while "1,3" ends before day 4, and one stub is less than 2 and more
    // than 0. Most texts may hold spaces, but in "a, b" the space becomes part of the id. An
    // unreadable start time sets no limit, and "maybe" counts as false, which suits a player who
    // has not paid.
    const Case cases[] = {
        {"Date", "12:00 01.01.2026", "13:00 01.01.2026"},
        {"StartTime", "nonsense", "00:00 02.01.2026"},
        {"PlayerLevel", " 1 ", "2"},
        {"Day", "3", "1,3"},
        {"EntrancePerDay", "2", "1"},
        {"ItemReceiving", "berry_1", "berry_7"},
        {"TutorialStep", "T1", "T2"},
        {"BattlePassLevelPassed", "3", "4"},
        {"AreaUnlocked", areas[1], areas[2]},
        {"HouseUnlock", "house", "aviary"},
        {"HousePartBuilt", "house, 2", "house,3"},
        {"AviaryOpening", "aviary", "house"},
        {"AviarySettle", "aviary,3", "aviary,2"},
        {"WasPurchased", "a,b", "a, b"},
        {"IsPayer", "maybe", "TRUE"},
        {"EntityCountLess", "stub,2", "stub,1"},
        {"EntityCountMore", "stub,0", "stub,1"},
        {"InactiveObjectsCount", "1,3", "0"},
        {"InactiveEntityWithLevelAppear", "0,1", "1,1"},
        {"HasObjectsWithMaxLevel", uses + ",1", uses + ",2,5"},
    };
    for (const Case& tried : cases) {
        EXPECT_TRUE(Passes(tried.Id, tried.Passing)) << tried.Id;
        EXPECT_FALSE(Passes(tried.Id, tried.Failing)) << tried.Id;
    }
    // These answer no as long as the board gives them no reason, also with an empty parameter.
    for (const char* id : {"ZooLevel", "WorkerShortage", "SpaceLack", "HasCompletedSourceGenerator"})
        EXPECT_FALSE(Passes(id, "")) << id;
    auto& generator = Put("well_wish_1").Get<SourceGeneratorComponent>();
    // Levels count from zero, so the last one is MaxLevel - 1.
    generator.CurrentLevel = generator.MaxLevel - 1;
    EXPECT_TRUE(Passes("HasCompletedSourceGenerator", ""));
    EXPECT_FALSE(Passes("HasObjectsWithMaxLevel", uses));
    // One message for the whole test: neither "nonsense" nor "maybe" is reported as an error.
    EXPECT_EQ(TakeErrors(), "Incorrect number of parameters");
}

}  // namespace

}  // namespace game
