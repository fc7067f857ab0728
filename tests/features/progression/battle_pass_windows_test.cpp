#include "board/chains/entity_chain_service.h"
#include "features/progression/battle_pass/ui/battle_pass_buttons.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/popups/battle_pass_golden_ticket_view_model.h"
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/variants/live_ops_islands_battle_pass_view_model.h"
#include "features/progression/pass_fixture.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"
#include "support/no_events.h"
#include "ui/windows/i_ui_manager.h"

namespace game {
namespace {

using namespace engine;

// The event to which the pass belongs: a main event and an island in one.
struct Carrier : LiveOpsProcessor<MainLiveOpsConfig, IslandData>,
                 IMainLiveOpsProcessor,
                 NoMainLiveOps,
                 IMainLiveOpsItemBookService,
                 ILiveOpsesService {
    Carrier(const MainLiveOpsConfig& config, const LiveOpsContext& context) : LiveOpsProcessor(config, context) {
        CreateData();
        Data().Status = LiveOpsStatus::Active;
        Data().ExpirationTime = Now() + TimeSpan::FromSeconds(500);
    }
    void Init() override {}
    void OnActivated() override {}
    bool CanBeShowedOnFinish() const override { return false; }
    void OnDeactivated() override {}
    const BaseLiveOpsProcessor& LiveOp() const override { return *this; }
    bool IsChainFinished() const override { return false; }
    void OpenWindow() override {}
    const ItemBookPopupConfig* GetPopupConfig(std::string_view) const override { return nullptr; }
    const std::vector<const EntityChainConfig*>* TryGetBookChains(std::string_view) const override { return nullptr; }
    bool HasRewardForExploration(std::string_view id) const override { return id == "carrier"; }
    IMainLiveOpsProcessor* TryGetMainLiveOpsProcessor() override { return this; }

    void Activate(std::string_view) override {}
    void Process(LiveOpsProcessMode) override {}
    void MarkDeactivated(std::string_view) override {}
    void Complete(std::string_view) override {}
    void MarkShouldPlayLastChance(std::string_view) override {}
    void SetUntold(std::string_view, LiveOpsStatus) override {}
    BaseLiveOpsProcessor* GetActiveProcessor(LiveOpsType) const override { return const_cast<Carrier*>(this); }
    BaseLiveOpsProcessor* FindProcessor(std::string_view) const override { return nullptr; }
};

class BoundPassTest : public PassTest {
protected:
    void SetUp() override {
        PassTest::SetUp();
        Config.Id = "carrier";
        Config.BindedActivatables = {"offer", "test"};
        Config.IslandIds = {MapLevelType::Main};
        Event = std::make_unique<Carrier>(Config, Get<LiveOpsContext>());
        _services = std::make_unique<Container>(&Game.Services());
        _services->BindInstance(*Event).As<IMainLiveOpsService, IMainLiveOpsItemBookService, ILiveOpsesService>();
    }
    void TearDown() override {
        for (const auto& object : _made) object->Destroy();
        PassTest::TearDown();
    }

    template <class T>
    T& Make(const char* path) {
        T& made = TemplateRef(path)->CopyAs<T>({.Injector = _services.get()});
        _made.emplace_back(made.Owner());
        return made;
    }

    MainLiveOpsConfig Config;
    std::unique_ptr<Carrier> Event;

private:
    std::unique_ptr<Container> _services;
    std::vector<Ref<Object>> _made;
};

TEST_F(BoundPassTest, AMainEventsPassCollectsTheFindsOfItsChainAndClosesWithTheEvent) {
    BattlePassProcessor& pass = Launch(R"("VisualType": "Lottery", "CostsPerLevel": ["1,2,4,8"])");
    auto& chains = Get<EntityChainService>();
    const EntityChainConfig& coins = *chains.GetChainOfEntity("Soft_1")->Config;
    Config.ChainID = coins.Id;
    const std::string& last = coins.Entities.back();
    for (const std::string& id : {std::string("Soft_1"), std::string("Soft_3"), last}) chains.AddExploredEntity(id);
    auto& window = Make<CustomBattlePassViewModel>("windows/battle_pass/of_event");
    window.Init("test");
    Game.Wait(2);
    EXPECT_EQ(Player.CountSeen("Sticker"), std::ssize(coins.Entities) - 1);
    EXPECT_TRUE(chains.IsEntityCollected("Soft_1") && chains.IsEntityCollected("Soft_3"));
    EXPECT_FALSE(chains.IsEntityCollected(last));
    EXPECT_TRUE(pass.Data().FinalRewardCollected);
    EXPECT_TRUE(*window.ShowBookNotifications);

    Tap("LastItem");
    EXPECT_TRUE(*window.ShowInfoBubble);
    Tap("Way");
    EXPECT_FALSE(*window.ShowInfoBubble);
    Event->Data().Status = LiveOpsStatus::Cooldown;
    Game.Frames(1);
    EXPECT_TRUE(window.IsClosing);
}

TEST_F(BoundPassTest, AnIslandsPassHasItsTimeAndPresentsTheGoldenTicket) {
    Config.Type = LiveOpsType::Islands;
    Launch(R"("VisualType": "Islands", "BonusEffectProcessorValues": "0.125;3", "FinalRewardIds": ["avatar_crumb"],
        "AdditionalPurchaseRewardIds": ["UniversalKeys", "area", "chest_2", "chest_3"], "AdditionalPurchaseRewardAmounts": [2, 1, 3, 4])",
           R"(, {"$type": "PaidLevelAreaConfig", "Id": "area"})");
    LiveOpsIslandColorSettings look;
    look.BpColorMain = look.BpColorHeaderBack = look.BpColorAngle = look.BpColorMiniature = {0.5f, 0.8f, 1, 1};
    look.BpTextColor = {0, 0, 0.4f, 1};
    look.BpTimerBackColor = look.BpCloseBtnColor = {1, 1, 1, 1};
    look.BpLiveOpsMiniature = SpriteRef("icons/map_expeditions");
    look.BpFinalRewardSprite = SpriteRef("icons/avatar_crumb");
    Get<LiveOpsIslandColorMapLevelSettings>().MapLevelSettings.push_back({"MainLevel", look});

    auto& button = Make<IslandBattlePassButtonViewModel>("Hud/LiveOps/IslandMain/BattlePass");
    button.Init("test", "BattlePass", nullptr);
    EXPECT_EQ(button.ServiceName(), "Islands");
    EXPECT_NEAR((*button.Timer).TotalSeconds(), 500, 2);

    auto& window = Make<LiveOpsIslandsBattlePassViewModel>("windows/battle_pass/of_island");
    window.Init("test");
    EXPECT_EQ(TakeErrors(), std::vector<std::string>{"[LiveOps Islands] Not found decoration data for level MainLevel. "
                                                     "Using default for StableLevel"});
    Game.Wait(1);
    EXPECT_NEAR((*window.Timer).TotalSeconds(), 499, 2);
    Tap("Lanes/Ticket");
    auto& ticket = Get<IUiManager>().InstanceOf<BattlePassGoldenTicketViewModel>();
    EXPECT_EQ(*ticket.UniversalKeysAmount, 2);
    EXPECT_EQ(*ticket.FirstEntityRewardIcon, "items/chest_2");
    EXPECT_EQ(*ticket.SecondEntityRewardAmount, 4);
    EXPECT_EQ(*ticket.BonusEffectValue, 12);
}

}  // namespace
}  // namespace game
