#include <gtest/gtest.h>

#include "engine/loop/frame_loop.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/strings/strings.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "save/config/config_serializer.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "startup/scene_names.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

namespace game {
namespace {

using namespace engine;

// The game of a player after two weeks: every kind of event is running, houses are making goods, and ships are loading.
class LateGame {
public:
    explicit LateGame(const ConfigRecords& records) {
        std::filesystem::copy("tests/saves/late_game", _data.Path(), std::filesystem::copy_options::recursive);
        _content.Write(std::string(kConfigBlobPath) + ".bin", ConfigSerializer::Serialize(records));
        Run.emplace(GameRunOptions{.DataFolder = _data.Path(),
                                   .ExtraContent = {_content.Path()},
                                   .Now = DateTime::FromDate(2026, 1, 16, 19, 45),
                                   .HasTutorials = true,
                                   .HasQuests = true});
    }

    // Returns false when loading has stopped.
    bool TryLoad() {
        while (Scenes::Current().Find(kBootScene)) {
            if (Run->Get<ApplicationEntry>().HasLoadingFailed()) return false;
            FrameLoop::Current().RunFrame(0.25f);  // the loading screen takes its time
        }
        return true;
    }
    bool SavesWhatIsPlayed() {
        Run->Frames(2);
        Run->Get<GameState>().IsDirty = true;
        Run->Frames(2);
        return !Run->Get<GameState>().IsDirty;
    }

private:
    TemporaryFolder _data, _content;

public:
    std::optional<GameRun> Run;
};

ConfigRecords ShippedRecords() {
    return ConfigSerializer::Deserialize(Resources(Resources::FoldersOfBuild()).Read(kConfigBlobPath, ".bin").value());
}

// The records that a save can't do without: items, areas and islands, and the one setting that every timer needs.
bool MayStopTheStart(const EntityWithId& record) {
    return dynamic_cast<const GameEntityConfig*>(&record) || dynamic_cast<const LevelAreaConfig*>(&record) ||
           dynamic_cast<const MapLevelConfig*>(&record) || record.Id == Constants::kProcessCompleteFreeTimeKey;
}

// Each record is left out once. The work is shared among the test processes.
class MissingRecord : public testing::TestWithParam<size_t> {
protected:
    static constexpr size_t kShares = 8;
};

TEST_P(MissingRecord, CostsOnlyItself) {
    const ConfigRecords all = ShippedRecords();
    for (size_t i = GetParam(); i < all.size(); i += kShares) {
        SCOPED_TRACE(all[i]->ToText());
        ConfigRecords others = all;
        others.erase(others.begin() + static_cast<ptrdiff_t>(i));
        LateGame game(others);
        if (game.TryLoad()) {
            EXPECT_TRUE(game.SavesWhatIsPlayed());
        } else {
            EXPECT_TRUE(MayStopTheStart(*all[i])) << Join(game.Run->Errors, "\n");
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Share, MissingRecord, testing::Range<size_t>(0, 8));

// After an update, lists may be shorter: here each has one entry, while the save has counted far beyond that.
TEST(ShorterEvents, GoOnAndMakeRoomForTheNext) {
    ConfigRecords records = ShippedRecords();
    for (const auto& record : records) {
        if (auto* pass = dynamic_cast<BattlePassCommonConfig*>(record.get())) pass->Levels.resize(1);
        if (auto* mini = dynamic_cast<MiniLiveOpsConfig*>(record.get())) mini->Levels.resize(1);
        if (auto* fair = dynamic_cast<LotteryConfig*>(record.get())) fair->WheelLevelsIds.resize(1);
        if (auto* tour = dynamic_cast<PelkoShowConfig*>(record.get())) tour->Stages.resize(1);
        if (record->Id == "tour_1_8") dynamic_cast<PelkoShowStepConfig&>(*record).NextStepsIds.reset();
    }
    LateGame game(records);
    ASSERT_TRUE(game.TryLoad());
    auto statusOf = [&game](std::string_view id) {
        const auto* event = game.Run->Get<LiveOpsesService>().TryGetProcessor(id);
        return event ? event->Data().Status : LiveOpsStatus::None;
    };
    for (const char* id : {"event_sand", "event_tour", "pass_tour", "pass_picnic", "mini_5"})
        EXPECT_EQ(statusOf(id), LiveOpsStatus::Active) << id;

    // Then the last chance.
    for (TimeSpan time : {TimeSpan::FromDays(30), TimeSpan::FromHours(1)}) {
        game.Run->Clock.Move(time);
        game.Run->Wait(1);
    }
    for (const char* id : {"event_sand", "event_tour"}) EXPECT_EQ(statusOf(id), LiveOpsStatus::Cooldown) << id;
    EXPECT_EQ(statusOf("event_sweets"), LiveOpsStatus::Active);
}

}  // namespace
}  // namespace game
