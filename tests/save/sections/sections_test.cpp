/*
 * Checks that the sections of a save come back complete and that bad section text doesn't damage
 * what is held. For the round trip, samples are generated from the reflected description of each
 * record, so a new member is covered without a change here. The sample functions call each other,
 * from record to member to value, until they reach plain values. The other tests handle single
 * providers and check replaced records, named classes and the records of the map levels.
 */
#include <gtest/gtest.h>

#include "engine/json/record_json.h"
#include "engine/strings/format.h"
#include "save/game_state/game_state_loader.h"
#include "save/save_installer.h"
#include "save/sections/air_ship_data.h"
#include "save/sections/animals_feed_data.h"
#include "save/sections/avatars_data.h"
#include "save/sections/aviary_track_data.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/character_production_data.h"
#include "save/sections/cheats_data.h"
#include "save/sections/decorating_data.h"
#include "save/sections/entity_offers_data.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/floating_data.h"
#include "save/sections/global_worker_data.h"
#include "save/sections/harbor_data.h"
#include "save/sections/items_book_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obsolete_data.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "save/sections/offers_data.h"
#include "save/sections/player_data.h"
#include "save/sections/quests_data.h"
#include "save/sections/rate_us_data.h"
#include "save/sections/records_data.h"
#include "save/sections/settings_data.h"
#include "save/sections/shop_data.h"
#include "save/sections/sound_options.h"
#include "save/sections/tutorial_data.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "save/sections/zoo_inventory_data.h"
#include "save/store/save_text.h"
#include "simulation/rewards/reward_object.h"
#include "support/recorded_log.h"
#include "support/save_store_rig.h"
#include "support/temporary_folder.h"

using namespace engine;
using namespace game;

namespace {

// Declared early because records and values call each other.
Json SampleOf(const ValueType& type, const RecordTable* named);

// The record may come with members already in it, which SampleList uses to place the type name
// before the others.
Json SampleOf(const RecordType& type, const RecordTable* named, Json record = Json::Object()) {
    for (const Member& member : type.Members) record[member.Name] = SampleOf(member.Type(), named);
    return record;
}

// A list with a record of every class that it may contain.
Json SampleList(const ValueType& element, const RecordTable* named) {
    // The first element is of the declared class and has no type name. Only lists of pointers can
    // hold derived classes, and without a table of names these couldn't be read back.
    Json::List list(1, SampleOf(element, named));
    if (element.Kind != ValueKind::Pointer || !named) return list;
    const RecordType& declared = static_cast<const PointerType&>(element).Declared();
    for (const RecordType* type : RecordType::AllDerivedFrom(declared)) {
        // The declared class is already in the list as its first element.
        if (type == &declared) continue;
        list.push_back(SampleOf(*type, named, Json::Object{{"$type", Format("{0}, Game", type->FullName)}}));
    }
    return list;
}

// JSON in which no member has its default value.
Json SampleOf(const ValueType& type, const RecordTable* named) {
    // The value has to suit any member of its kind: the text contains quotes, a backslash, a line
    // break and a letter beyond ASCII to test the escaping. The map key "2" can be read as text
    // and as a number. An unknown kind throws, so that it can't go untested.
    switch (type.Kind) {
        case ValueKind::Bool: return true;
        case ValueKind::Integer:
        case ValueKind::Enum: return 2;
        case ValueKind::Float: return 0.1;
        case ValueKind::Text: return "a \"quoted\" \\ text, \u00e4\n";
        case ValueKind::Written: return "2024-05-17T08:30:00.25Z";
        case ValueKind::Json: return Json::Parse(R"({"Any":[1,2.5,null]})");
        case ValueKind::Record: return SampleOf(static_cast<const RecordValueType&>(type).Type(), named);
        case ValueKind::Pointer: return SampleOf(static_cast<const PointerType&>(type).Declared(), named);
        case ValueKind::Optional: return SampleOf(static_cast<const OptionalType&>(type).Element(), named);
        case ValueKind::List: return SampleList(static_cast<const ListType&>(type).Element(), named);
        case ValueKind::Map: return Json::Object{{"2", SampleOf(static_cast<const MapType&>(type).Value(), named)}};
        default: throw std::logic_error("there is no sample of this kind of value");
    }
}

template <class Provider>
std::string SampleSection() {
    using Record = std::remove_reference_t<decltype(*Provider().Data)>;
    // Stays null for records that don't declare NamedTypes; their pointer lists then get a single
    // element.
    const RecordTable* named = nullptr;
    if constexpr (requires { Record::NamedTypes(); }) named = &Record::NamedTypes();
    return SampleOf(RecordOf<Record>::Get(), named).ToText();
}

// Pairs the key of each provider with its sample by expanding the pack.
template <class... Providers>
SaveSections SampleSections() {
    return {{std::string(Providers::kKey), SampleSection<Providers>()}...};
}

// The levels can be saved only by a running game.
void InstallWithoutLevels(SaveStoreRig& rig) {
    InstallSaveSections(rig.Services);
    rig.Services.Resolve<IDataSaver>().RemoveProvider(rig.Services.Resolve<GameStateLoader>());
}

}  // namespace

// The samples go into one rig, through a file into a second, and out again. Since the second rig
// shares only the folder with the first, a member that is lost in reading or in writing changes
// the final text, which must equal the sample exactly.
TEST(SaveSections, EveryMemberOfEverySectionComesBack) {
    SaveSections samples =
        SampleSections<PlayerDataProvider, BonusEnergyDataProvider, QuestsDataProvider, CharacterProductionDataProvider,
                       ItemsBookDataProvider, GlobalWorkerDataProvider, AnimalsFeedDataProvider,
                       AviaryTrackDataProvider, HarborDataProvider, ShopDataProvider, TutorialDataProvider,
                       SettingsDataProvider, SoundOptionsProvider, ZooInventoryDataProvider, LiveOpsDataProvider,
                       OffersDataProvider, EntityOffersDataProvider, CheatsDataProvider, AirShipDataProvider,
                       TwistedParkDataProvider, TwistedParkDailyRewardsDataProvider, ObstructedEntitiesDataProvider,
                       RateUsDataProvider, DecoratingDataProvider, RecordDataProvider, AvatarsDataProvider,
                       ExpeditionsDataProvider, ObsoleteDataProvider, FloatingDataProvider>();
    // These two sections are filled in by hand, as they are a list of levels and a plain map and
    // not one record behind a provider's Data.
    samples["MapLevel"] = SampleList(DescriptionOf<MapLevelData>(), nullptr).ToText();
    samples["WALLET"] = R"({"Soft":120,"Hard":5})";
    TemporaryFolder folder;
    SaveStoreRig first(folder.Path());
    InstallWithoutLevels(first);
    for (ISaveDataProvider& provider : first.Services.ResolveAll<ISaveDataProvider>()) {
        // Providers without a sample keep their initial state and aren't compared at the end.
        if (const std::string* sample = samples.Find(provider.Key())) provider.SetData(*sample);
    }
    first.Save();

    SaveStoreRig second(folder.Path());
    InstallWithoutLevels(second);
    second.Load();
    // Saves again so that the file checked below is written from what the second rig has read, not
    // by the first.
    second.Save();
    SaveSections saved = ReadSaveText(second.Folder.Read(second.kSaveFile).value());
    for (const auto& [key, sample] : samples) EXPECT_EQ(saved.At(key), sample) << key;
}

// A load never writes into the existing record: whoever still holds it sees SoftSpent 5, while the
// new one begins at 0. Broken JSON throws before anything is replaced, so HardSpent stays 1. A
// null section leaves no record, and using it then throws.
TEST(SaveSections, ALoadMakesANewRecordOrNone) {
    PlayerDataProvider player;
    EXPECT_EQ(player.GetData(), "null");
    EXPECT_THROW((void)player.Data->IsPayer, std::logic_error);
    player.SetData(R"({"SoftSpent":5})");
    SectionRecord<PlayerData> before = player.Data;
    player.SetData(R"({"HardSpent":1})");
    EXPECT_EQ(before->SoftSpent, 5);
    EXPECT_EQ(player.Data->SoftSpent, 0);
    EXPECT_THROW(player.SetData(R"({"HardSpent":2,)"), DataError);
    EXPECT_EQ(player.Data->HardSpent, 1);
    player.SetData("null");
    EXPECT_FALSE(player.Data);
}

// The type name in the text decides which class is created, so names outside the section's own
// table must be refused. A null element is refused too.
TEST(SaveSections, OnlyTheSectionsOwnClassesMayBeNamed) {
    LiveOpsDataProvider liveOps;
    liveOps.SetData(R"({"LiveOpsesData":[{"$type":"Model.LiveOps.MiniLiveOpsData, Game"}]})");
    // The cast to a reference throws if another class has been created.
    const auto& mini = dynamic_cast<MiniLiveOpsData&>(*liveOps.Data->LiveOpsesData.at(0));
    // The text doesn't mention this member, so it keeps its default of -1.
    EXPECT_EQ(mini.CurrentLevelIndex, -1);
    EXPECT_EQ(mini.ToText(), "NULL Model.LiveOps.MiniLiveOpsData");
    for (const char* event :
         {R"({"$type":"Model.Offers.ChainOfferData, Game"})", R"({"$type":"Unknown, Game"})", "null"}) {
        // Doubled braces stand for single ones in the format, and only {0} is replaced.
        EXPECT_THROW(liveOps.SetData(Format(R"({{"LiveOpsesData":[{0}]}})", event)), DataError) << event;
    }
}

TEST(MapLevelSection, KeepsOneRecordALevel) {
    RecordedLog log;
    PlayerDataProvider player;
    player.Data.GetOrCreate().MapLevelId = "ZooLevel";
    MapLevelDataProvider levels(player);
    // Creates a record with default values for a level that has none, although the player is in
    // another level.
    levels.SetLevel("MainLevel");
    const std::string saved = levels.GetData();
    EXPECT_EQ(saved, R"([{"LevelId":"MainLevel","Level":1,"Experience":0,"RewardObjectsToCreate":[]}])");

    // Null keeps the records, and the two bad lists throw without changing them, as the comparison
    // with the first text shows.
    levels.SetData("null");
    EXPECT_THROW(levels.SetData(R"([{"LevelId":"a"},{"LevelId":"a"}])"), DataError);
    EXPECT_THROW(levels.SetData("[{}]"), DataError);
    EXPECT_EQ(levels.GetData(), saved);

    // Takes the level from the player. In contrast to SetLevel, it creates no record for the
    // missing ZooLevel but logs an error and leaves Data empty.
    levels.InitLevel();
    EXPECT_FALSE(levels.Data);
    EXPECT_EQ(levels.GetLevelData("ZooLevel"), nullptr);
    EXPECT_EQ(log.Take(), "error: Missing map level data for level 'ZooLevel'\n");

    RewardObject gift;
    gift.StoredPosition = {3, 4};
    // The gift is added while the level has no record yet, and it must still be there once
    // SetLevel opens the level. Its stored position (3, 4) gives the Y of 4.
    levels.AddRewardObjectToCreate("ZooLevel", gift);
    levels.SetLevel("ZooLevel");
    EXPECT_EQ(levels.Data->RewardObjectsToCreate.at(0).Y, 4);
}
