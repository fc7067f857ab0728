#include "ui/sequence/news.h"

#include <algorithm>

#include "offers/ui/rewards/rewards_popup_helper.h"
#include "support/game_fixture.h"
#include "ui/counters/shown_wallet.h"

namespace game {
namespace {

struct NewsCase {
    NewsKind Kind;
    const char* Id;
    const char* Window;
    const char* OnBoard = nullptr;  // what must stand there
    RewardEntries Prize = {};       // if no config record tells it
    bool FillsACounter = true;
};

constexpr const char* kCounters[] = {"Soft", "Hard", "MainEnergy", "Wands"};

class NewsTest : public GameTest, public testing::WithParamInterface<NewsCase> {
protected:
    void Tell(const NewsCase& news) {
        if (news.Kind == NewsKind::Reward) return Get<RewardsPopupHelper>().ShowRewards(news.Prize, {});
        Get<News>().KeepPrize(news.Kind, news.Id, news.Prize);
        Get<News>().Tell(news.Kind, news.Id);
    }
    bool DoesACounterWait() {
        return std::ranges::any_of(
            kCounters, [this](const char* id) { return Get<ShownWallet>().GetCurrencyAmount(id) < Held(id); });
    }
    bool Comes(std::string_view window) {
        for (int i = 0; i < 12; ++i) {
            if (Player.Sees(window)) return true;
            Game.Wait(0.5f);
        }
        return false;
    }
};

}  // namespace

TEST_P(NewsTest, ComesAgainAtEachStartUntilItWasSeen) {
    const NewsCase& news = GetParam();
    const std::string window = std::string(news.Window) + "/Panel";
    if (news.OnBoard) {
        ClearBoard(Game);
        PutEntity(Game, {5, 5}, news.OnBoard);
    }
    for (const char* currency : kCounters) SetCurrency(Game, currency, 1000);
    Tell(news);
    Game.Frames(2);
    for (int start = 0; start < 2; ++start) {  // the player leaves before it has opened, and then while it is open
        Game.Restart();
        EXPECT_TRUE(Comes(window));
        EXPECT_EQ(DoesACounterWait(), news.FillsACounter);
    }
    Game.Wait(0.5f);
    Player.Tap(Player.Find(Player.Sees("Collect") ? "Collect" : "Ok"));
    Game.Wait(1);
    EXPECT_FALSE(DoesACounterWait());
    Game.Restart();
    EXPECT_FALSE(Comes(window));
}

INSTANTIATE_TEST_SUITE_P(
    Kinds, NewsTest,
    testing::Values(NewsCase{NewsKind::Quest, "q_01_merge", "FinishedQuest"},
                    NewsCase{NewsKind::Level, "PlayerLevel_Main_2", "LevelUp"},
                    NewsCase{NewsKind::Neighbour, "char_bruno", "CharacterExplored", "char_bruno"},
                    NewsCase{NewsKind::House, "house_bakery", "HouseBuilt", "house_bakery"},
                    NewsCase{NewsKind::EventChain, "event_sand", "ChainFinished"},
                    NewsCase{NewsKind::Reward, "", "RewardWindow", nullptr, {{"Soft", 70}}},
                    NewsCase{NewsKind::PassLevel, "pass_sand 3", "PassStep", nullptr, {{"MainEnergy", 3}}},
                    NewsCase{NewsKind::Record, "event_sweets", "NewRecord", nullptr, {{"Soft", 70}}},
                    NewsCase{NewsKind::FairEnd, "event_sweets", "EventEnded", nullptr, {{"Wands", 7}}},
                    NewsCase{NewsKind::PassPortrait, "pass_post", "PassFinished", nullptr, {}, false},
                    NewsCase{NewsKind::Products, "13", "NewProducts", nullptr, {}, false}));

}  // namespace game
