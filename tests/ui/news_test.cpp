#include "ui/sequence/news.h"

#include "support/game_fixture.h"

namespace game {
namespace {

struct NewsCase {
    NewsKind Kind;
    const char* Id;
    const char* Window;
    const char* OnBoard = nullptr;  // what must stand there
};

class NewsTest : public GameTest, public testing::WithParamInterface<NewsCase> {
protected:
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
    Get<News>().Tell(news.Kind, news.Id);
    Game.Frames(2);
    for (int start = 0; start < 2; ++start) {  // he leaves before it has opened, and then while it lies open
        Game.Restart();
        EXPECT_TRUE(Comes(window));
    }
    Game.Wait(0.5f);
    Player.Tap(Player.Find("Collect"));
    Game.Wait(1);
    Game.Restart();
    EXPECT_FALSE(Comes(window));
}

INSTANTIATE_TEST_SUITE_P(Kinds, NewsTest,
                         testing::Values(NewsCase{NewsKind::Quest, "q_01_merge", "FinishedQuest"},
                                         NewsCase{NewsKind::Level, "PlayerLevel_Main_2", "LevelUp"},
                                         NewsCase{NewsKind::Neighbour, "char_bruno", "CharacterExplored", "char_bruno"},
                                         NewsCase{NewsKind::House, "house_bakery", "HouseBuilt", "house_bakery"},
                                         NewsCase{NewsKind::EventChain, "event_sand", "ChainFinished"}));

}  // namespace game
