#include "board/chains/entity_chain_service.h"
#include "controllers/i_entity_controller.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/ui/finds/book_finds_popup_view_model.h"
#include "features/progression/items_book/ui/items_book_popup_view_model.h"
#include "quests_fixture.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

class ItemsBook : public QuestsTest {
protected:
    void Find(std::initializer_list<const char*> ids) {
        for (const char* id : ids) Get<EntityChainService>().AddExploredEntity(id);
    }
};

TEST_F(ItemsBook, AFindIsPaidOnceByItsRouteToo) {
    Load();
    Find({"berry_3"});
    int coins = Held("Soft");
    for (int tap = 0; tap < 2; ++tap) {
        Get<IEntityController>().CollectEntityExplorationReward("berry_3", nullptr).Forget();
        Game.Frames(2);
        EXPECT_EQ(Held("Soft") - coins, Get<IConfigManager>().Get<GameEntityConfig>("berry_3")->ExplorationReward);
    }
}

TEST_F(ItemsBook, TabsAreBuiltOnceHoweverFastTheyChange) {
    Load(R"([{"$type": "ItemsBookConfig", "Id": "Twice", "LevelId": "MainLevel", "TabIconPath": "items/berry_1",
              "Chains": ["BerryChain"]}])");
    ReachLevel(2);
    Tap("BookButton");
    auto& book = Get<IUiManager>().InstanceOf<ItemsBookPopupViewModel>();
    for (const char* tab : {"book_sources", "book_houses", "book_sources", "book_houses"}) {
        book.SelectTab(tab, ItemsBookPopupViewModel::ScrollToRewardOption::Animated);
        Game.Frames(1);
    }
    Game.Frames(5);
    EXPECT_EQ(Player.CountSeen("Content/Chain"), 4);
    Tap("Twice");
    EXPECT_TRUE(Player.Sees("List/Empty")) << "the berries are in the first book that lists them";
}

TEST_F(ItemsBook, AFriendsCardTurnsToHisStoryWithTheLastGift) {
    Load();
    ReachLevel(2);
    Find({"char_bruno_1", "char_bruno_2", "char_bruno"});
    Tap("BookButton");
    Tap("book_friends", 1);
    EXPECT_EQ(Player.CountSeen("Friend/Unknown"), 3);
    int coins = Held("Soft"), gems = Held("Hard");
    for (int gifts = 0; gifts < 3; ++gifts) Tap("Present", 0.8f);
    EXPECT_EQ(std::pair(Held("Soft") - coins, Held("Hard") - gems), std::pair(6, 1));
    EXPECT_TRUE(Player.Sees("Known/Text"));
    Tap("Known/Turn");
    EXPECT_TRUE(Player.Sees("Known/Items"));
}

TEST_F(ItemsBook, TheBookOfFindsCountsAnAnimalWhenItsGiftIsTaken) {
    Load(R"([{"$type": "AnimalConfig", "Id": "toad", "IconPath": "items/berry_3", "ItemsBookMainIcon": "items/berry_3",
              "Name": "item_berry_3", "Description": "book_empty", "Rarity": "Rare", "ExplorationReward": 9},
             {"$type": "EntityChainConfig", "Id": "ToadChain", "Entities": ["Hard_1", "Hard_2", "toad"]},
             {"$type": "ItemsBookConfig", "Id": "book_toads", "LevelId": "MainLevel", "TabIconPath": "items/berry_1",
              "Chains": ["ToadChain"]}])");
    Game.Wait(3);
    ItemBookService& books = Get<ItemBookService>();
    books.BookConfigs = {Get<IConfigManager>().Get<ItemsBookConfig>("book_toads")};
    auto open = [this] {
        Get<IUiManager>().ShowInstanceAsync<BookFindsPopupViewModel>().Result()->Init();
        Game.Wait(0.6f);
    };
    Find({"Hard_1"});
    open();
    EXPECT_EQ(Player.CountSeen("Present"), 1);
    EXPECT_TRUE(Player.Sees("toad/Lock") && !Player.Sees("Hard_2/Lock"));
    Tap("Present", 1);
    EXPECT_FALSE(Player.Sees("CardWaits") || Player.Sees("TabWaits"));

    Find({"toad"});
    open();
    EXPECT_EQ(*Get<IUiManager>().InstanceOf<BookFindsPopupViewModel>().Counter, "0/1");
    Tap("toad/Present", 1);
    EXPECT_EQ(*Get<IUiManager>().InstanceOf<BookFindsPopupViewModel>().Counter, "1/1");
    EXPECT_TRUE(Player.Sees("Page/Description") && Player.Sees("Stage/Rare"));
    Tap("Info/Turn");
    EXPECT_TRUE(Player.Sees("Page/Chain") && !Player.Sees("Page/Description"));
}

}  // namespace
