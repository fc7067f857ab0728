/*
 * Checks how configuration records survive serializing and loading, and how they are then found by
 * id and by class. The fixture fills a manager with three records before each of its tests, which
 * then query it or load over it. Results are compared as strings of ids and as log text. The last
 * test needs no manager: it holds the serializer's class table against the derived classes that
 * the record system knows.
 */
#include "save/config/config_manager.h"

#include <gtest/gtest.h>

#include <set>

#include "engine/records/damage.h"
#include "engine/records/data_error.h"
#include "framework/loggers/named_simple_logger.h"
#include "save/config/config_class.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/map_configs.h"
#include "support/config_records.h"
#include "support/recorded_log.h"

namespace {

using namespace engine;
using namespace game;

class ConfigManagerTest : public testing::Test {
protected:
    // The house sets SizeX alone, which leaves its SizeY at 0 for the footprint test. The log is
    // emptied at the end so that a test sees only its own lines.
    ConfigManagerTest() {
        auto house = MakeConfig<HouseConfig>("house");
        house->Goods = {"bread", "jam"};
        house->SizeX = 2;
        Load({house, MakeConfig<ResourceConfig>("Soft"), MakeConfig<ToolConfig>("axe")});
        Log.Take();
    }

    void Load(const ConfigRecords& records) { Configs.Load(ConfigSerializer::Serialize(records), "config"); }

    template <class T>
    std::string IdsOf() {
        std::string ids;
        for (const T* record : Configs.Get<T>()) ids += record->Id + " ";
        return ids;
    }

    RecordedLog Log;
    NamedSimpleLogger Logger{"ConfigManager", LogLevel::All, LogLevel::All};
    // Takes Logger by name, so it must stay declared after it.
    ConfigManager Configs{Logger};
};

// Soft is no GameEntityConfig and so shows up only from BaseGameConfig upwards. A class without
// records gives an empty list and no warning.
TEST_F(ConfigManagerTest, ListsARecordUnderEveryClassOfItsChain) {
    EXPECT_EQ(IdsOf<HouseConfig>(), "house ");
    EXPECT_EQ(IdsOf<GameEntityConfig>(), "house axe ");
    EXPECT_EQ(IdsOf<BaseGameConfig>(), "house Soft axe ");
    EXPECT_EQ(IdsOf<EntityWithId>(), "house Soft axe ");
    EXPECT_EQ(IdsOf<StubConfig>(), "");
    EXPECT_EQ(Log.Take(), "");
}

// Both failures return null and differ only in the warning. Asking by a base class works, and
// ToText still names the actual class.
TEST_F(ConfigManagerTest, WarnsOfAnUnknownIdAndOfAWrongClass) {
    EXPECT_EQ(Configs.Get<HouseConfig>("hut"), nullptr);
    EXPECT_EQ(Configs.Get<HouseConfig>("Soft"), nullptr);
    EXPECT_EQ(Log.Take(),
              "warning: [ConfigManager]: entity(id=hut) not found\n"
              "warning: [ConfigManager]: entity(id=Soft) is ResourceConfig but requested as HouseConfig\n");
    EXPECT_EQ(Configs.Get<CollectableConfig>("axe")->ToText(), "axe Model.Configs.ToolConfig");
}

// The axe is 0 by 0 and becomes 1 by 1; the house is 2 by 0 and keeps its zero.
TEST_F(ConfigManagerTest, OnlyAFootprintOfZeroByZeroBecomesOneByOne) {
    EXPECT_EQ(Configs.Get<ToolConfig>("axe")->SizeY, 1);
    EXPECT_EQ(Configs.Get<HouseConfig>("house")->SizeY, 0);
}

// The bad inputs are an id shared by two classes, an empty id, a null record, a class that is only
// a base, and text that is no blob. Load also serializes, so the exception may come from either
// step.
TEST_F(ConfigManagerTest, AFailedLoadKeepsTheOldRecords) {
    EXPECT_THROW(Load({MakeConfig<StubConfig>("twin"), MakeConfig<ResourceConfig>("twin")}), DataError);
    EXPECT_THROW(Load({MakeConfig<StubConfig>("")}), DataError);
    EXPECT_THROW(Load({nullptr}), DataError);
    EXPECT_THROW(Load({MakeConfig<GameEntityConfig>("only a base")}), DataError);
    EXPECT_THROW(Configs.Load("no blob", "config"), DataError);
    EXPECT_EQ(IdsOf<EntityWithId>(), "house Soft axe ");
    EXPECT_EQ(Configs.GetAll().Size(), 3u);
}

TEST_F(ConfigManagerTest, RecordsOfAnEarlierLoadStayGood) {
    auto stub = MakeConfig<StubConfig>("stub");
    // Owns nothing, so once the record has been moved away it shows whether the manager still
    // keeps it alive after the next load.
    std::weak_ptr<StubConfig> alive = stub;
    Configs.Load({std::move(stub)});
    Load({MakeConfig<ResourceConfig>("Hard")});
    EXPECT_FALSE(alive.expired());
    EXPECT_EQ(IdsOf<EntityWithId>(), "Hard ");
    EXPECT_EQ(Configs.Get("stub"), nullptr);
}

TEST_F(ConfigManagerTest, AnAbsentListStaysApartFromAnEmptyOne) {
    auto area = MakeConfig<ResourcesLevelAreaConfig>("area");
    // Makes the list present but empty, while UnlockResourcesIds is never set.
    area->AreaRevealTypes.emplace();
    Load({area});
    EXPECT_TRUE(Configs.Get<ResourcesLevelAreaConfig>("area")->AreaRevealTypes);
    EXPECT_FALSE(Configs.Get<ResourcesLevelAreaConfig>("area")->UnlockResourcesIds);
}

TEST_F(ConfigManagerTest, ADamagedBlobIsTakenWholeOrNotAtAll) {
    const std::string blob =
        ConfigSerializer::Serialize({MakeConfig<HouseConfig>("a"), MakeConfig<MapLevelConfig>("b")});
    // The fixed seed repeats the same damage in each run.
    std::mt19937 random(5);
    for (int round = 0; round < 3000; ++round) {
        // Taken anew each round, because a damaged blob may still load and replace the records.
        // Comparing pointers proves that the old objects themselves have stayed.
        std::vector<const EntityWithId*> before = Configs.Get<EntityWithId>();
        try {
            Configs.Load(Damage(blob, random), "config");
        } catch (const DataError&) {
            ASSERT_EQ(Configs.Get<EntityWithId>(), before);
        }
    }
}

TEST(ConfigSerializer, TakesEveryConfigClassThatIsNotOnlyABase) {
    const RecordType& root = RecordOf<EntityWithId>::Get();
    ConfigRecords records;
    std::set<std::string_view> leftOut;
    for (const RecordType* type : RecordType::AllDerivedFrom(root)) {
        if (ConfigSerializer::Classes().Find(type->FullName)) {
            records.emplace_back(static_cast<EntityWithId*>(type->Cast(type->New(), root)));
        } else {
            leftOut.insert(type->Name);
        }
    }
    // A new config class that is missing from the serializer's table ends up in this set and fails
    // the test.
    EXPECT_EQ(leftOut, (std::set<std::string_view>{"ActivateableConfig", "BaseCollectionConfig", "BaseGameConfig",
                                                   "EntityWithId", "GameEntityConfig"}));
    ConfigRecords read = ConfigSerializer::Deserialize(ConfigSerializer::Serialize(records));
    ASSERT_EQ(read.size(), records.size());
    for (size_t i = 0; i < read.size(); ++i) EXPECT_EQ(ClassOf(*read[i]).Name, ClassOf(*records[i]).Name);
}

}  // namespace
