#pragma once

#include "engine/strings/format.h"
#include "features/progression/battle_pass/battle_pass_service.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "save/config/config_manager.h"
#include "save/wallet/i_wallet.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

// The running game with the pass "test": four levels, of 0, 10, 20 and 15 points.
class PassTest : public GameTest {
protected:
    // The fields are put before those of the plain pass. Further records follow after a comma.
    game::BattlePassProcessor& Launch(std::string_view fields, std::string_view moreRecords = "") {
        using namespace engine;
        Json pass = Json::Parse(R"({"$type": "BattlePassCommonConfig", "Id": "test", "Type": "BattlePass",
            "VisualType": "BattlePass", "Duration": 1000, "Cooldown": 1000, "MaxRepeatCount": -1, "IslandIds": ["Main"],
            "LiveOpsParams": ["IgnoreShowOnStart", "ShowOnFinish", "IconIndication"], "Levels": ["l0", "l10", "l20", "l15"],
            "ProgressListenerClass": "EnergySpentProgressListener", "CostsPerLevel": ["1"]})");
        const Json own = Json::Parse("{" + std::string(fields) + "}");
        for (const auto& [name, value] : own.AsObject()) pass[name] = value;
        std::string records = pass.ToText();
        for (int points : {0, 10, 20, 15}) {
            records += ",{" +
                       Format(R"("$type": "BattlePassLevelConfig", "Id": "l{0}", "ScoresToReachLevel": {0},
                "AdditionalEnergyReward": {0}, "FreeReward": "Soft", "FreeRewardAmount": 10, "FreeRewardValue": 4,
                "FreeRewardValueCurrency": "Hard", "PaidReward": "chest_1", "PaidRewardAmount": 1, "PaidRewardValue": 3)",
                              points) +
                       "}";
        }
        Get<game::ConfigManager>().Load(ShippedConfigWith("[" + records + std::string(moreRecords) + "]"));
        Get<game::LiveOpsCalendar>().LoadConfigs();
        Get<game::ILiveOpsesService>().Activate("test");
        return *Get<game::BattlePassService>().TryGetProcessor("test");
    }

    void Tap(std::string_view name, float seconds = 1) {
        Player.Tap(Player.Find(name));
        Game.Wait(seconds);
    }
    void Pass(int seconds) {
        Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds));
        Game.Wait(1.5f);
    }
    std::vector<std::string> TakeErrors() { return std::exchange(Game.Errors, {}); }
};
