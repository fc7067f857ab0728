#include <gtest/gtest.h>

#include "engine/container/container.h"
#include "engine/json/json.h"
#include "engine/records/data_error.h"
#include "engine/strings/strings.h"
#include "engine/time/world_clock.h"
#include "framework/loggers/logger_installer.h"
#include "migrations/map_rebuild/area_layouts.h"
#include "migrations/map_rebuild/map_rebuild.h"
#include "migrations/migrations_installer.h"
#include "save/store/i_migration_strategy.h"
#include "save/store/save_text.h"
#include "support/recorded_log.h"

using namespace engine;
using namespace game;

// Saves are written here unpacked, with ' for ", and with <Main …> or <Zoo …> for the state of that level.
namespace {

Json ParseLoose(std::string text) {
    text = Replaced(text, "<Main ", "{'ID':'MainLevel',");
    text = Replaced(text, "<Zoo ", "{'ID':'ZooLevel',");
    return Json::Parse(Replaced(Replaced(text, ">", "}"), "'", "\""));
}

// Whether all expected members are there. Lists must have the same length.
bool Fits(const Json& actual, const Json& expected) {
    if (expected.IsList() && actual.IsList()) return std::ranges::equal(actual.AsList(), expected.AsList(), Fits);
    if (!expected.IsObject() || !actual.IsObject()) return actual == expected;
    return std::ranges::all_of(expected.AsObject(), [&](const auto& member) {
        const Json* value = actual.Find(member.first);
        return member.second == "absent" ? !value : value && Fits(*value, member.second);
    });
}

class MigrationStepTest : public testing::Test {
protected:
    MigrationStepTest() {
        InstallLoggers(Services, LogLevel::Error);
        InstallMigrations(Services);
    }

    Json Run(int from, const std::string& save) {
        SaveSections sections;
        Json unpacked = ParseLoose(save);
        for (const auto& [key, section] : unpacked.AsObject()) sections[key] = section.ToText();
        std::string migrated = Services.ResolveAll<IMigrationStrategy>()[from].Migrate(WriteSaveText(sections));
        Json result = Json::Object();
        for (const auto& [key, section] : ReadSaveText(migrated)) result[key] = Json::Parse(section);
        return result;
    }
    void Expect(int from, const std::string& before, const std::string& after) {
        Json result = Run(from, before);
        EXPECT_TRUE(Fits(result, ParseLoose(after))) << "step " << from << " gave " << result.ToText();
    }
    void ExpectUnchanged(int from, const std::string& save, const std::string& log) {
        Log.Take();
        EXPECT_EQ(Run(from, save).ToText(), ParseLoose(save).ToText()) << "step " << from;
        EXPECT_EQ(Log.Take(), log.empty() ? "" : "error: " + log + "\n") << "step " << from;
    }

    RecordedLog Log;
    SetClock Clock{DateTime::FromDate(2024, 5, 17, 0, 0, 0, DateTimeKind::Utc)};
    Container Services;
};

}  // namespace

TEST_F(MigrationStepTest, NoStepFailsOnASaveWithoutItsSections) {
    for (int from = 0; from < 50; ++from) {
        EXPECT_EQ(Run(from, "{}").ToText(), "{}") << from;
        std::string save =
            R"({'Player':null,'GameStates':null,'Offers':null,'LiveOps':null,'Quests':null,'MainEnergyBonus':null})";
        EXPECT_EQ(Run(from, save), ParseLoose(save)) << from;
    }
}

TEST_F(MigrationStepTest, WhatIsMissingIsLoggedAndChangesNothing) {
    ExpectUnchanged(0, "{'Player':{'SoftSpent':5}}", "[Migrations]: Missing 'Level' data");
    ExpectUnchanged(3, "{'GameStates':[]}", "[Migrations]: Missing main 'GameState' data");
    ExpectUnchanged(3, "{'GameStates':[<Main 'Entities':[]>]}", "[Migrations]: Missing 'ItemsBook' data");
    ExpectUnchanged(3, "{'GameStates':[<Main 'Entities':[{'Id':'Harbor'}]>]}", "");
    ExpectUnchanged(19, "{'GameStates':[<Main 'Areas':[]>]}", "[Migrations]: Missing 'ZooLevel' data");
    ExpectUnchanged(40, "{'GameStates':[],'analytics_data':{}}", "[Migrations]: Missing 'MainLevel' data");
    ExpectUnchanged(
        40, "{'GameStates':[<Main 'Entities':[{'Id':'goods_cafe_icecream'}],'RewardObjects':[]>],'analytics_data':{}}",
        "Missing 'Harbor' data");
}

TEST_F(MigrationStepTest, MalformedDataFailsTheStep) {
    EXPECT_THROW(Run(0, "{'Player':{'Level':7}}"), DataError);
    EXPECT_THROW(Run(1, "{'GameStates':{}}"), DataError);
    EXPECT_THROW(Run(1, "{'GameStates':[{'ID':'MainLevel'}]}"), DataError);
    EXPECT_THROW(Run(4, "{'Quests':{'ProgressData':{'ActiveQuests':[null]}}}"), DataError);
}

TEST_F(MigrationStepTest, PlayerSteps) {
    Expect(0, "{'Player':{'Level':7,'Experience':120,'SoftSpent':5}}",
           R"({'Player':{'Level':'absent','Experience':'absent','SoftSpent':5},
               'MapLevel':[{'LevelId':'MainLevel','Level':7,'Experience':120,'RewardObjectsToCreate':[]}]})");
    Expect(29, "{'Player':{'MoneySpent':0.5,'IsPayer':false}}", "{'Player':{'IsPayer':true}}");
    ExpectUnchanged(29, "{'Player':{'MoneySpent':0,'IsPayer':false}}", "");
    Expect(38, "{'MainEnergyBonus':{'DailyFreeData':{'IsTaken':true}}}",
           R"({'MainEnergyBonus':{'AdData':{'EnergyAdDatas':[]},
               'DailyFreeData':{'DailyEnergyDatas':[{'MapLevelType':'Main','IsTaken':true,'FinishTime':null}]}}})");
    ExpectUnchanged(38, "{'MainEnergyBonus':{'LotteryData':{'LotteryDatas':[]}}}", "");
}

TEST_F(MigrationStepTest, AreasAreAddedInOrderAndOnlyOnce) {
    Expect(15, "{'GameStates':[<Zoo 'Areas':[]>]}",
           "{'GameStates':[{'Areas':[{'Index':107,'IsRevealed':false,'IsUnlocked':false},{'Index':9}]}]}");
    Expect(1, "{'GameStates':[<Main 'Areas':[{'Index':102,'IsUnlocked':true}]>]}",
           "{'GameStates':[{'Areas':[{'Index':102,'IsUnlocked':true},{'Index':101}]}]}");
}

TEST_F(MigrationStepTest, TheTwistedParkOpensAtLevelTen) {
    for (int level : {9, 10}) {
        Json save = Run(12,
                        "{'GameStates':[<Main "
                        "'Areas':[],'Entities':[],'EntityIndex':4>],'MapLevel':[{'LevelId':'MainLevel','Level':" +
                            std::to_string(level) + "}]}");
        const Json& state = save.At("GameStates").AsList()[0];
        const Json::List& areas = state.At("Areas").AsList();
        ASSERT_EQ(areas.size(), 18u);
        EXPECT_EQ(areas[3].At("IsRevealed").AsBool(), level == 10);
        EXPECT_FALSE(areas[4].At("IsRevealed").AsBool());
        EXPECT_TRUE(Fits(
            state,
            ParseLoose(level == 10
                           ? "{'EntityIndex':5,'Entities':[{'Id':'twisted_generator_bird','Index':4,'X':11,'Y':17}]}"
                           : "{'EntityIndex':4,'Entities':[]}")));
    }
}

TEST_F(MigrationStepTest, MainIslandEntities) {
    Expect(
        2, R"({'GameStates':[<Main 'Entities':[{'Id':'boy_character','Parameters':[]},
                 {'Id':'girl_character','Parameters':[{'Key':'ProductCount','Value':0}]}]>]})",
        R"({'GameStates':[{'Entities':[{'Parameters':[{'Key':'ProductCount','Value':1}]},{'Parameters':[{'Value':0}]}]}]})");
    Expect(3, R"({'GameStates':[<Main 'Entities':[],'EntityIndex':6>],
                 'ItemsBook':{'ExploredEntities':[{'Id':'HouseGirl','IsExplored':false}]}})",
           R"({'GameStates':[{'EntityIndex':7,'Entities':[
               {'Id':'Harbor','Index':6,'X':31,'Y':11,'Parameters':[{'Key':'IsOpened','Value':false}]}]}]})");
    Expect(
        5,
        R"({'GameStates':[<Main 'Entities':[{'Id':'HouseBoy','IsActive':true,'Parameters':[{'Key':'Rank','Value':2}]},
                 {'Id':'HouseGirl','IsActive':false,'Parameters':[{'Key':'Rank','Value':2}]}]>]})",
        R"({'GameStates':[{'Entities':[{'Parameters':[{},{'Key':'ProductionSlotCount','Value':3}]},{'Parameters':[{}]}]}]})");
    auto factory = [](const std::string& timeLeft) {
        return R"({'GameStates':[<Main 'Entities':[{'Id':'boy_generator_factory','Parameters':[{'Key':'IsActive','Value':true},
                  {'Key':'IsFinished','Value':false},{'Key':'TimeLeft','Value':)" +
               timeLeft + "}]}]>]}";
    };
    Expect(31, factory("0"), "{'GameStates':[{'Entities':[{'Parameters':[{'Value':false},{'Value':true},{}]}]}]}");
    ExpectUnchanged(31, factory("30"), "");
    Expect(42, "{'GameStates':[<Main 'ObsoleteEntities':[{'Index':3}]>],'Obsolete':null}",
           "{'Obsolete':{'ObsoleteEntities':[{'LevelId':'MainLevel','Index':3,'Rewards':[]}]}}");
}

TEST_F(MigrationStepTest, WorkersAndUpdatables) {
    std::string running = "'Parameters':[{'Key':'IsActive','Value':true},{'Key':'IsFinished','Value':false}]}";
    std::string sources = "'Updatables':[],'Entities':[{'Id':'AppleSource','X':1,'Y':2," + running +
                          ",{'Id':'CornSource','X':3,'Y':4," + running +
                          ",{'Id':'EggSource','X':5,'Y':6,'Parameters':[]}]";
    Expect(10, "{'GameStates':[<Main 'Workers':[{'X':1,'Y':2}]," + sources + ">]}",
           "{'GameStates':[{'Updatables':[{'X':3,'Y':4}]}]}");
    ExpectUnchanged(10, "{'GameStates':[<Main 'Workers':[]," + sources + ">]}",
                    "[Migrations]: MainLevel workers already migrated. Ignore if loading 0.11 or newer save");

    std::string main = R"(<Main 'Workers':[{'X':0,'Y':5},{'X':2,'Y':3}],'Updatables':[{'X':0,'Y':5}],
        'Entities':[{'X':0,'Y':5,'Index':7},{'X':2,'Y':3,'Index':8},{'X':2,'Y':3,'Index':9}]>)";
    Expect(11, "{'GameStates':[" + main + "]}",
           "{'GameStates':[{'Workers':[{'EntityIndex':-1},{'EntityIndex':8,'X':'absent'}],'Updatables':[{'EntityIndex':"
           "7}]}]}");
    ExpectUnchanged(11, "{'GameStates':[" + main + ",<Zoo 'Workers':[],'Updatables':[{'X':1,'Y':2}],'Entities':[]>]}",
                    "[Migration] Not found entity with position 2:1 for workers");
}

TEST_F(MigrationStepTest, WhatThePlayerHasYetToSeeIsGathered) {
    Expect(
        48,
        R"({'Quests':{'ProgressData':{'UntoldQuestIDs':['q_01_merge','q_reef_goal'],'UnheardQuestIDs':['q_reef_goal']}},
               'Expeditions':{'VisualData':[{'ID':'expedition_cloud','UntoldFinds':['rainbow_2'],'UnheardFinds':[]}]}})",
        R"({'News':{'Untold':[{'Kind':0,'Id':'q_01_merge','LevelId':'MainLevel','IsPrizeSeen':false},
                                 {'Kind':0,'Id':'q_reef_goal','LevelId':'ArchivesLevel','IsPrizeSeen':true},
                                 {'Kind':1,'Id':'rainbow_2','LevelId':'StableLevel','IsPrizeSeen':false}]}})");
    ExpectUnchanged(48, "{'Quests':{'ProgressData':null},'Expeditions':{'Expeditions':[]}}", "");
    ExpectUnchanged(48, "{'Quests':{},'Expeditions':{'VisualData':null}}", "");
}

TEST_F(MigrationStepTest, TheEndsOfEventsThatNobodyHasHeardOfAreTold) {
    auto event = [](const std::string& type, const std::string& members) {
        return "{'$type':'Model.LiveOps." + type + "Data, Game'," + members + "}";
    };
    Expect(49,
           "{'News':{'Untold':[{'Kind':4,'Id':'7','LevelId':'MainLevel'}]},'LiveOps':{'LiveOpsesData':[" +
               event("Lottery", "'ID':'event_sand','Status':5,'Untold':5") + "," +
               event("Island", "'ID':'island_reef','Status':4,'Untold':5") + "," +
               event("Island", "'ID':'island_cloud','Status':5,'Untold':5") + "," +
               event("PelkoShow", "'ID':'event_tour','Status':3,'Untold':3") + "]}}",
           "{'News':{'Untold':[{'Kind':4,'Id':'7'},{'Kind':16,'Id':'event_sand','LevelId':'MainLevel'}]},"
           "'LiveOps':{'LiveOpsesData':[{'Untold':0},{'Untold':0},{'Untold':5},{'Untold':3}]}}");
}

TEST_F(MigrationStepTest, QuestsAreRenamedOnce) {
    Expect(4, R"({'Quests':{'DailyData':{'ActiveQuests':[{'ID':'PQ_GetBoyCharacter'}]},'ProgressData':{
                 'ActiveQuests':[{'ID':'PQ_GetBoyCharacter'}],'FinishedQuestIDs':['PQ_ExtraBoyQuest1','PQ_ExtraBoyQuest1']}}})",
           R"({'Quests':{'DailyData':{'ActiveQuests':[{'ID':'PQ_GetBoyCharacter'}]},'ProgressData':{
               'ActiveQuests':[{'ID':'PQ_GetBoy'}],'FinishedQuestIDs':['PQ_ExtraBoyCharacterQuest1','PQ_ExtraBoyQuest1']}}})");
    Expect(43,
           "{'Quests':{'ProgressData':{'ActiveQuests':[],'FinishedQuestIDs':['PQ_ClearFog14-15','PQ_ClearFog13-14']}}}",
           "{'Quests':{'ProgressData':{'FinishedQuestIDs':['PQ_ClearFog13-14','PQ_ClearFog11-12']}}}");
}

TEST_F(MigrationStepTest, UnlockedPaidAreasGetTheirAirShips) {
    std::string both =
        "{'GameStates':[<Main 'Areas':[{'Index':101,'IsUnlocked':true},{'Index':102,'IsUnlocked':true}]>],";
    Expect(9, both + "'Tutorial':{}}",
           R"({'Tutorial':{'FinishedTutorials':['TO16']},
               'AirShip':{'AirShips':[{'AreaId':'LevelArea_IAP_1','State':2,'TimeLeft':1.0},{'AreaId':'LevelArea_IAP_2'}]}})");
    Expect(9,
           both +
               "'Tutorial':{'TutorialEntries':[{'TutorialID':'TO16'}]},'AirShip':{'AirShips':[{'AreaId':'LevelArea_IAP_"
               "2'}]}}",
           "{'Tutorial':{'FinishedTutorials':[]},'AirShip':{'AirShips':[{},{'AreaId':'LevelArea_IAP_1'}]}}");
    Expect(14, both + "'AirShip':{'AirShips':[{'Id':'a','AreaId':'LevelArea_IAP_2','LevelId':null},{'Id':'b'}]}}",
           "{'AirShip':{'AirShips':[{'Id':'first_transport','LevelId':'MainLevel'},{'Id':'b'}]}}");
}

TEST_F(MigrationStepTest, OfferTablesBecomeOneList) {
    Expect(16, R"({'Offers':{
        'ChainOffersData':{'a':{'Status':0},'b':{'Status':1,'Progress':2},'c':{'Status':1}},
        'PiggyBankOffersData':{'pig':{'Status':3,'Progress':9}},'DoubleOffersData':{'two':{'Status':3}},
        'LaunchedContinuousOffers':['wands_offer_1','double_offer_1','pig'],
        'CachedForLaunch':['wands_offer_1','wands_offer_2','other'],
        'CooldownData':[{'OfferId':'wands_offer_2','CooldownExpirationDate':'2023-01-09T00:00:00Z'},
                        {'OfferId':'cool','CooldownExpirationDate':'2023-01-09T00:00:00Z'}],
        'ExpirationDates':{'b':'2023-02-05T10:00:00Z'},'LaunchedOffersData':{'b':4},'PurchasedOffers':['old']}})",
           R"({'Offers':{'ActiveOffers':[
        {'$type':'Model.Offers.ChainOfferData, Game','ID':'chain_offer','Status':4,'GroupTag':'Chain','LaunchesCount':4,
         'FirstLaunchTime':'2023-02-02T10:00:00Z','Progress':2,'RewardIndex':null},
        {'ID':'pig','Status':9,'Progress':9,'ExpirationDate':'2024-05-17T00:00:00Z','LaunchesCount':0},
        {'ID':'two','Status':5},
        {'$type':'Model.Offers.BaseOfferData, Game','ID':'wands_offer_1','Status':4,'LaunchesCount':1},
        {'$type':'Model.Offers.DoubleOfferData, Game','ID':'double_offer_1','BoughtIndexes':[]},
        {'ID':'other','Status':1,'LaunchesCount':0},
        {'ID':'cool','Status':6,'FirstLaunchTime':'2023-01-06T00:00:00Z'}],
        'CompletedOffers':['wands_offer_2','wands_offer_2'],'PurchasedOffers':['old']}})");
    ExpectUnchanged(16, "{'Offers':{'ActiveOffers':[],'CachedForLaunch':['a']}}", "");
    Expect(20, R"({'Offers':{'CompletedOffers':[],'PurchasedOffers':[],'ActiveOffers':[
        {'ID':'piggi_bank_base_energy','Status':4,'Progress':7},
        {'$type':'Model.Offers.DoubleOfferData, Game','ID':'double_offer_2','BoughtIndexes':['1']}]}})",
           R"({'Offers':{'ActiveOffers':[{'$type':'Model.Offers.PiggyBankOfferData, Game','Status':4,'Progress':0},
               {'BoughtIndexes':['1']}]}})");
}

TEST_F(MigrationStepTest, LiveOpsBecomeOneList) {
    Expect(17, R"({'LiveOps':{'ParkHealing':{'CurrentProgress':3},'BattlePass':{'Any':[
        {'ID':'merge','Status':1},{'Status':2},{'ID':'bp_open_1','Status':3,'Bought':true,'ExpirationTime':'2023-03-10T12:00:00Z'},{'ID':'merge','Status':2}]}}})",
           R"({'LiveOps':{'CompletedLiveOpses':[],'LiveOpsesData':[
        {'ID':'park_healing','Status':1,'CurrentProgress':3,'PreviousProgress':0,'ClaimedRewardsIndices':[]},
        {'ID':'battle_pass_open','GroupTag':'BattlePass_open','Status':3,'LaunchesCount':1,'Bought':true,
         'ExpirationTime':'2023-03-10T12:00:00Z'}]}})");
    Expect(21, R"({'WALLET':{'Lottery_Tickets':9},'LiveOps':{'CompletedLiveOpses':[],'LiveOpsesData':[
        {'$type':'Model.LiveOps.LotteryData, Game','CurrentProgress':5},{'ID':'other'}]}})",
           R"({'WALLET':{'Lottery_Tickets':1},'LiveOps':{'LiveOpsesData':[
        {'CurrentProgress':5,'InstructionShowed':true},{'InstructionShowed':'absent'}]}})");
}

TEST_F(MigrationStepTest, ZooAndStableEntities) {
    Expect(22, R"({'GameStates':[<Zoo 'Entities':[{'Id':'animal11_8'},
                  {'Id':'a','Parameters':[{'Key':'Rewards','Value':'animal11_1:1,Soft:5'}]}]>]})",
           "{'GameStates':[{'Entities':[{'Parameters':[{'Value':'Soft:5'}]}]}]}");
    Expect(27,
           "{'GameStates':[<Zoo "
           "'Entities':[{'Id':'zoo_prize_chest_2','Parameters':[{'Key':'Rewards','Value':'zoo_prize_chest_25:1'}]}]>]}",
           "{'GameStates':[{'Entities':[{'Id':'aviary_chest','Parameters':[{'Value':'aviary_chest5:1'}]}]}]}");
    Expect(36, R"({'analytics_data':{'RewardSources':{}},'GameStates':[<Main 'RewardObjects':[],'RewardObjectIndex':4>,
        <Zoo 'Entities':[{'Id':'free_energy_1'},{'Id':'tree'},{'Id':'free_energy_1'},{'Id':'booster_chest_2'}]>]})",
           R"({'analytics_data':{'RewardSources':{'4':{'Action':'Migration35'}}},'GameStates':[
        {'RewardObjectIndex':5,'RewardObjects':[{'Index':4,'ViewType':1,'Rewards':[
            {'ResourceID':'booster_chest_2','Amount':1},{'ResourceID':'free_energy_1','Amount':2}]}]},
        {'Entities':[{'Id':'tree'}]}]})");
    Expect(
        41,
        R"({'GameStates':[<Zoo 'Entities':[{'Id':'Aviary16','Parameters':[{'Key':'A'}]},{'Id':'Aviary2','Parameters':[]},
        {'Id':'Aviary17','Parameters':[{'Key':'A'}]},{'Id':'Aviary1','Parameters':[{'Key':'AvailableUsesCount','Value':0}]}]>]})",
        R"({'GameStates':[{'Entities':[{'Parameters':[{},{'Key':'AvailableUsesCount','Value':-1}]},{'Parameters':[]},
        {'Parameters':[{}]},{'Parameters':[{'Value':-1}]}]}]})");
    Expect(45,
           "{'GameStates':[{'ID':'StableLevel','Entities':[{'Id':'island_1_totem_2','Parameters':[{'Key':'Level','"
           "Value':5},{'Key':'Level','Value':6}]}]}]}",
           "{'GameStates':[{'Entities':[{'Parameters':[{'Value':4},{'Value':6}]}]}]}");
}

TEST_F(MigrationStepTest, RetiredGoodsLeaveWithOrWithoutAnalytics) {
    std::string save = R"({'Harbor':{'HarborShips':[{'Cargo':[{'ProductID':'goods_fish_shop_crab'}]}]},
        'GameStates':[<Main 'Entities':[{'Id':'goods_cafe_icecream'},{'Id':'HouseNessie','IsActive':true,'Parameters':[
            {'Key':'GoodsInProgress','Value':'goods_fish_shop_fish'},{'Key':'QueuedGoods','Value':['goods_fish_shop_fish','a']},
            {'Key':'CompletedGoods','Value':null}]}],
        'RewardObjects':[{'Index':1,'Rewards':[{'ResourceID':'goods_cafe_icecream'}]},
                         {'Index':2,'Rewards':[{'ResourceID':'goods_cafe_icecream'},{'ResourceID':'Soft'}]}]>])";
    std::string after = R"({'Harbor':{'HarborShips':[{'Cargo':[{'ProductID':'goods_sewing_workshop_winter_hat'}]}]},
        'GameStates':[{'Entities':[{'Parameters':[{'Value':null},{'Value':['a']},{}]}],
                       'RewardObjects':[{'Index':2,'Rewards':[{'ResourceID':'Soft'}]}]}])";
    Expect(40, save + "}", after + "}");
    Expect(40, save + ",'analytics_data':{'RewardSources':{'1':{},'2':{}}}}",
           after + ",'analytics_data':{'RewardSources':{'1':'absent','2':{}}}}");
}

TEST_F(MigrationStepTest, AReshapedAreaIsClearedOnceAndOnlyWhileLocked) {
    auto save = [](const std::string& isUnlocked, const std::string& listed) {
        return "{'GameStates':[<Main 'Entities':[{'X':20,'Y':38},{'X':19,'Y':38}],'AreasToMigrate':[" + listed +
               "],'Areas':[{'Index':16,'IsRevealed':true,'IsUnlocked':" + isUnlocked + "}]>]}";
    };
    Expect(32, save("false", ""), "{'GameStates':[{'Entities':[{'X':19}],'AreasToMigrate':[16]}]}");
    ExpectUnchanged(32, save("true", ""), "");
    ExpectUnchanged(32, save("false", "16"),
                    "[Migration] AreasToMigrate already contains area 16. Ignore if multiple migrations running");
}

TEST_F(MigrationStepTest, TheReworkGivesBuildingsAndHidesAreas) {
    Expect(
        39,
        R"({'ItemsBook':{'ExploredEntities':[{'Id':'bigfoot_character','IsExplored':true}]},'GameStates':[<Main 'Areas':[
            {'Index':7,'IsRevealed':true,'IsUnlocked':true},{'Index':8,'IsRevealed':false,'IsUnlocked':false},
            {'Index':9,'IsRevealed':true,'IsUnlocked':false},{'Index':11,'IsRevealed':true,'IsUnlocked':false}],
        'Entities':[{'Id':'product_generator_factory','Index':3,'X':1,'Y':1}],
        'Workers':[{'EntityIndex':3},{'EntityIndex':-1}],'Updatables':[{'EntityIndex':3}]>]})",
        R"({'GameStates':[{'Entities':[],'Workers':[{'EntityIndex':-1}],'Updatables':[],'AreasToMigrate':[11],
        'EntitiesToSpawn':[{'ID':'boy_generator_factory','RequireUnique':true,'X':0,'Y':0}],
        'Areas':[{'IsUnlocked':true},{},{'IsRevealed':false},{'IsRevealed':true}]}]})");
    Expect(
        47,
        R"({'ItemsBook':{'ExploredEntities':[]},'GameStates':[<Main 'Areas':[{'Index':19,'IsRevealed':true,'IsUnlocked':true},
        {'Index':20,'IsRevealed':true,'IsUnlocked':false},{'Index':99,'IsRevealed':false,'IsUnlocked':false}]>]})",
        R"({'GameStates':[{'EntitiesToSpawn':[{'ID':'leprechaun_generator_factory','X':14,'Y':44}],
        'Areas':[{'IsRevealed':true},{'IsRevealed':false},{}]}]})");
}

TEST(MapRebuild, TheStricterFormsAlsoTakeWhatIsListedOrUnlocked) {
    using namespace migration;
    engine::Json level =
        engine::Json::Parse(R"({"Entities": [{"X": 0, "Y": 0}, {"X": 0, "Y": 1}], "AreasToMigrate": [7],
        "Areas": [{"Index": 7, "IsRevealed": true, "IsUnlocked": false}, {"Index": 8, "IsRevealed": true, "IsUnlocked": true}]})");
    BaseMapReworkMigrationStrategy::MigrateAreas(level, AreaLayout({0, 0}, "7 8"));
    EXPECT_EQ(level.At("Entities").ToText() + level.At("AreasToMigrate").ToText(), R"([{"X":0,"Y":1}][7,7])");

    const RevealCharacter characters[] = {{"stranger", {8, 9}}};
    LockAreas(level, engine::Json::Parse(R"({"ExploredEntities": []})"), characters, true);
    EXPECT_EQ(level.At("Areas").AsList()[1].ToText(), R"({"Index":8,"IsRevealed":false,"IsUnlocked":false})");
}

TEST(AreaLayouts, ThePicturesHoldAllCells) {
    auto countCells = [](const migration::AreaLayout& layout) {
        size_t count = 0;
        for (int area = 7; area <= 20; ++area) count += layout.CellsOf(area) ? layout.CellsOf(area)->size() : 0;
        return count;
    };
    EXPECT_EQ(countCells(migration::FirstReworkLayout()), 172u);
    EXPECT_EQ(countCells(migration::SecondReworkLayout()), 198u);
    EXPECT_EQ(countCells(migration::ThirdReworkLayout()), 193u);
    EXPECT_EQ(migration::SecondReworkLayout().CellsOf(15)->front(), (Vector2Int{26, 39}));
    EXPECT_EQ(migration::ThirdReworkLayout().CellsOf(14)->back(), (Vector2Int{30, 40}));
}
