#include <map>

#include "controllers/i_entity_controller.h"
#include "economy/energy/energy_service.h"
#include "economy/energy_shop/handlers/gift_handlers.h"
#include "economy/energy_shop/handlers/lottery_handler.h"
#include "economy/energy_shop/handlers/soft_handlers.h"
#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/files/files.h"
#include "engine/json/json.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/air_ships/commands/air_ship_commands.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/buildings/workers/commands/buy_extra_worker_command.h"
#include "features/floating/commands/floating_commands.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/progression/quests/quest_service.h"
#include "framework/commands/i_commands_processor.h"
#include "map/i_entity_map.h"
#include "save/sections/aviary_track_data.h"
#include "save/sections/harbor_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/store/file_data_storage.h"
#include "save/store/i_data_saver.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/save_keys.h"
#include "save/store/save_text.h"
#include "services/rate_us/rate_us_service.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/time/i_time_service.h"
#include "support/game/board_stage.h"
#include "support/game/house_stage.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

// A save, value by value. Times are given in seconds relative to the game's present time, so that two saves can be
// compared.
struct ToldSave {
    std::map<std::string, double> Times;
    std::map<std::string, std::string> Others;
};

class SaveTeller {
public:
    explicit SaveTeller(DateTime now) : _now(now) {}

    ToldSave Told;

    void Tell(const std::string& path, const Json& value) {
        if (value.IsObject()) {
            for (const auto& [name, member] : value.AsObject()) Tell(path + "." + name, member);
        } else if (value.IsList()) {
            std::map<std::string, int> met;
            for (const Json& element : value.AsList()) {
                const std::string name = NameOf(element);
                Tell(Format("{0}[{1} {2}]", path, name, ++met[name]), element);
            }
        } else if (std::optional<double> time = TimeIn(path, value)) {
            Told.Times[path] = *time;
        } else {
            Told.Others[path] = value.ToText();
        }
    }

private:
    static std::string NameOf(const Json& element) {
        for (const char* key : {"ID", "Id", "Key", "MapID", "MapLevelType"}) {
            if (const Json* name = element.Find(key)) return name->ToText();
        }
        return {};
    }
    // Recognises a time by its form, or else by its name.
    std::optional<double> TimeIn(std::string_view path, const Json& value) const {
        DateTime date;
        if (value.IsText() && TextForm<DateTime>::Read(date, value.AsText()))
            return date == DateTime() ? 0 : (date - _now).TotalSeconds();
        if (!value.IsNumber()) return std::nullopt;
        auto isNamed = [path](const char* name) { return Contains(path, name); };
        if (isNamed(".Tick") || isNamed(".EnergyUpdateTime"))
            return (DateTime(value.AsInteger()) - _now).TotalSeconds();
        if (isNamed("UpdateDay") || isNamed("StartingDay")) {
            return static_cast<double>(value.AsInteger() - ITimeService::DaySinceOrigin(_now)) *
                   Constants::kSecondsPerDay;
        }
        const char* const spans[] = {"TimeLeft", "TimeFromLastEnergy", "WorkerResultTime", "RestWork"};
        return std::ranges::any_of(spans, isNamed) ? std::optional(value.AsDouble()) : std::nullopt;
    }

    const DateTime _now;
};

// How the date becomes wrong. It is wrong for two starts of the game, then right again.
struct WrongDate {
    const char* Name;
    TimeSpan By;
    bool IsDeviceOn;  // otherwise it was off when the date changed

    friend void PrintTo(const WrongDate& date, std::ostream* out) { *out << date.Name; }
};

class WrongClock : public testing::TestWithParam<WrongDate> {
protected:
    WrongClock() {
        Game.Load();
        Game.Get<MapLevelDataProvider>().Data->Level = 20;
        ClearBoard(Game);
        PutHouse(Game, kHouse, "house_bakery");
        PutEntity(Game, kFarm, "farm_ore_3");
        PutEntity(Game, kHelped, "farm_ore_3");
        PutEntity(Game, kSuperWorker, "SuperWorker");
        PutEntity(Game, {8, 8}, "gen_pinwheel");
        Game.Restart();
        Game.Wait(3);
    }
    ~WrongClock() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    // Starts one of everything that takes time.
    void BeginAll() {
        for (const char* id : {"Soft", "Hard", "Corn"}) SetCurrency(Game, id, 1000);
        StartJobs();
        BuyEnergy();
        Execute(BuyExtraWorkerCommand{Constants::kSecondsPerDay});
        Execute(OpenAirShipCommand{.Id = "first_transport", .AreaId = "2", .LevelId = "MainLevel", .Cooldown = 72000});
        Execute(ResetFloatingIntervalsCommand{});
        Game.Get<CharacterProductService>().BoostProduction(7200);
        Game.Get<RateUsService>().SetCooldown();
        Game.Get<HarborDataProvider>().Data.GetOrCreate().HarborShips = {std::make_shared<HarborShipData>(
            HarborShipData{.ID = "ship_1", .State = ShipState::InProgress, .IsActive = true, .TimeLeft = 14400})};
        Game.Get<AviaryTrackDataProvider>().Data.GetOrCreate().TrackingInfo = {
            {7, Game.Get<ITimeService>().Current() + TimeSpan::FromHours(5)}};
        for (const QuestPtr& quest : QuestList(Game.Get<QuestService>().DailyQuests())) {
            if (!quest->IsFinished()) quest->AddProgress(quest->Target);
        }
        SetCurrency(Game, "MainEnergy", 3);
        Game.Frames(2);
    }

    void Restart(TimeSpan setBy = {}) {
        Game.Quit();
        GetParam().IsDeviceOn ? Game.Clock.SetAhead(setBy) : Game.Clock.Move(setBy);
        Game.Restart();
    }

    ToldSave Save() {
        Game.Get<IDataSaver>().SaveAsync().Forget();
        SaveTeller teller(Game.Get<ITimeService>().Current());
        for (const auto& [section, text] : ReadSaveText(Game.Get<ISaveDataRepository>().Data())) {
            if (section != "Clock" && section != "ANALYTICS_Playtime") teller.Tell(section, Json::Parse(text));
        }
        for (const char* counted : {"analytics_data.Playtime", "analytics_data.LaunchesToday"})
            teller.Told.Others.erase(counted);
        return std::move(teller.Told);
    }

    // Compares everything, allowing for the seconds that have passed.
    static void ExpectSame(ToldSave before, ToldSave after) {
        EXPECT_GT(before.Times.size(), 100u);
        for (const auto& [path, seconds] : before.Times) EXPECT_NEAR(after.Times[path], seconds, 60) << path;
        for (const auto& [path, value] : before.Others) EXPECT_EQ(after.Others[path], value) << path;
    }

    TemporaryFolder Data;
    GameRun Game{{.DataFolder = Data.Path(), .HasQuests = true}};

private:
    static constexpr Vector2Int kHouse{5, 6}, kFarm{8, 5}, kHelped{4, 9}, kSuperWorker{4, 7};

    template <class Command>
    void Execute(Command command) {
        Game.Get<ICommandsProcessor>().Execute(std::move(command)).Forget();
    }
    void StartJobs() {
        auto& map = Game.Get<IEntityMap>();
        for (Vector2Int farm : {kFarm, kHelped}) Game.Get<IEntityController>().StartProducing(farm.X, farm.Y).Forget();
        Game.Get<GameState>().SuperWorkersToAssign.push_back(
            {map.GetEntityOnCell(kSuperWorker), map.GetEntityOnCell(kHelped)});
        Game.Get<ManufacturingService>().AddToQueue(map.GetEntityOnCell(kHouse), "goods_bun").Forget();
    }
    void BuyEnergy() {
        Game.Get<EnergyService>().AddFreeEnergy(std::array{MapLevelType::Main}, 1800);
        IEnergyShopProcessor& shop = *Game.Get<IEnergyShopService>().GetActualProcessor();
        shop.EnergyShopLotteryItemHandler().Buy({});
        shop.EnergyShopFreeBundleItemHandler().Buy({});
        for (int i = 0; i < 4; ++i) shop.EnergyShopSoftItemHandler().Buy({});
        for (int i = 0; i < 3; ++i) shop.EnergyShopAdItemHandler().Buy({});
    }
};

class WrongClockWithAStart : public WrongClock {};

TEST_P(WrongClockWithAStart, CostsNothingThatWasBegunBefore) {
    BeginAll();
    Restart();
    const ToldSave before = Save();
    Restart(GetParam().By);
    Restart();
    Restart(-GetParam().By);
    ExpectSame(before, Save());
}

TEST_P(WrongClock, HoldsNothingThatIsBegunMeanwhile) {
    Restart(GetParam().By);
    BeginAll();
    Restart();
    const ToldSave before = Save();
    Restart(-GetParam().By);
    ExpectSame(before, Save());
}

class SavesFromBeforeGameClock : public WrongClock {
protected:
    // Closes the game, and restarts it with the save as an earlier version would have left it.
    void RestartWithout(std::string_view written, std::string_view replacement, TimeSpan setBy) {
        Game.Quit();
        const auto file = Data.Path() / FileDataStorage::FileNameOf(kLocalSaveDataKey);
        SaveSections sections = ReadSaveText(ReadFile(file).value());
        sections.Remove("Clock");
        if (!written.empty()) {
            std::string& levels = *sections.Find("GameStates");
            levels.replace(levels.find(written), written.size(), replacement);
        }
        ReplaceFile(file, WriteSaveText(sections));
        Game.Clock.Move(setBy);
        Game.Restart();
    }
    double HoursOfGoods() {
        const ToldSave told = Save();
        auto start = std::ranges::find_if(
            told.Times, [](const auto& time) { return Contains(time.first, "\"ProductionStartTime\""); });
        return start->second / 3600;
    }
};

TEST_P(SavesFromBeforeGameClock, GoOnWhereTheyWere) {
    Restart(GetParam().By);
    BeginAll();
    Restart();
    const ToldSave before = Save();
    RestartWithout("", "", -GetParam().By);
    ExpectSame(before, Save());
}

TEST_P(SavesFromBeforeGameClock, FreeAHouseFromGoodsBegunInTheFuture) {
    BeginAll();
    Save();
    RestartWithout(R"("ProductionStartTime","Value":"2026-01)", R"("ProductionStartTime","Value":"2027-01)", {});
    EXPECT_NEAR(HoursOfGoods(), 0, 0.1);
}

constexpr TimeSpan Days(int64_t days) { return {days * TimeSpan::kTicksPerDay}; }
constexpr TimeSpan kHour{TimeSpan::kTicksPerHour};

constexpr WrongDate kDates[] = {
    {"60DaysBack", Days(-60), true},
    {"9DaysBack", Days(-9), true},
    {"2DaysBack", Days(-2), true},
    {"1HourBack", -kHour, true},
    {"1HourAhead", kHour, true},
    {"60DaysAhead", Days(60), true},
    {"1YearAhead", Days(365), true},
    {"69YearsAhead", Days(25'200), true},
    {"Off60DaysBack", Days(-60), false},
    {"Off9DaysBack", Days(-9), false},
    {"Off2DaysBack", Days(-2), false},
    {"Off1HourBack", -kHour, false},
    {"Off69YearsAhead", Days(25'200), false},
};
// After the device was off, this can't be told from an absence. With an hour, nothing is lost.
constexpr WrongDate kUnseenHour{"Off1HourAhead", kHour, false};
// With the others, the game goes back to the save from before them, and drops what was begun meanwhile.
constexpr WrongDate kUnseenDates[] = {
    {"Off9DaysAhead", Days(9), false}, {"Off60DaysAhead", Days(60), false}, {"Off1YearAhead", Days(365), false}};

constexpr auto kNameOf = [](const auto& date) { return date.param.Name; };
INSTANTIATE_TEST_SUITE_P(Dates, WrongClockWithAStart, testing::ValuesIn(kDates), kNameOf);
INSTANTIATE_TEST_SUITE_P(Dates, WrongClock, testing::ValuesIn(kDates), kNameOf);
INSTANTIATE_TEST_SUITE_P(UnseenDates, WrongClockWithAStart, testing::ValuesIn(kUnseenDates), kNameOf);
INSTANTIATE_TEST_SUITE_P(UnseenDates, WrongClock, testing::Values(kUnseenHour), kNameOf);
INSTANTIATE_TEST_SUITE_P(Dates, SavesFromBeforeGameClock, testing::Values(kUnseenDates[1]), kNameOf);

}  // namespace
}  // namespace game
