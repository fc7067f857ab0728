/*
 * Drives the story quests through the quest service, the item book and the windows, and checks
 * which of them open, finish, pay and are told, and in what order. A typical test loads the
 * shipped config, often with a few records of its own, reaches a level, and then completes quests
 * or explores entities. One completion can open further quests, so loops ask for the next open one
 * until none is left. A restart or a level change shows what the save has kept.
 */
#include <functional>
#include <map>

#include "board/chains/entity_chain_service.h"
#include "board/merging/i_merge_service.h"
#include "engine/collections/ordered_map.h"
#include "engine/scene/object.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "features/progression/quests/ui/story/quest_preview_view_model.h"
#include "framework/events/catalogue/map_events.h"
#include "map/areas/area.h"
#include "quests_fixture.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/casual_player.h"
#include "support/game/map_stage.h"
#include "support/second_level.h"

using namespace engine;
using namespace game;

namespace {

class Story : public QuestsTest {
protected:
    void Explore(const std::string& id) { Get<EntityChainService>().AddExploredEntity(id); }
    // Completing one quest can open another whose goal is already met. The second call finishes
    // those at once, so a test needn't run a frame before it looks.
    void Complete(const QuestPtr& quest) {
        Quests().CompleteQuest(quest);
        Quests().AutoCompleteQuests();
    }
    // The first open quest that can't be repeated, or null.
    QuestPtr OpenInStory(const std::function<bool(const Quest&)>& fits = [](const Quest&) { return true; }) {
        const QuestList& open = Quests().ProgressQuests();
        auto found =
            std::ranges::find_if(open, [&](const QuestPtr& quest) { return !IsErrand(*quest) && fits(*quest); });
        return found == open.end() ? nullptr : *found;
    }
    static bool IsErrand(const Quest& quest) { return dynamic_cast<const ErrandQuestConfig*>(quest.Config); }
};

// A story quest that asks for level 99 comes only when the test gives it.
std::string StoryRecord(const std::string& id, const std::string& kind, const std::string& members) {
    // The kind Merge gives the class MergeQuest. The members are pasted in as raw JSON after a
    // comma, so they can't be empty or bring outer braces of their own.
    return R"({"$type": "ProgressQuestConfig", "LevelId": "MainLevel", "IconPath": "items/berry_1", "Name": "quests_new",
               "Description": "quests_new", "Id": ")" +
           id + R"(", "Class": ")" + kind + R"(Quest", )" + members + "}";
}

std::string StoryRecords(std::initializer_list<std::array<const char*, 3>> quests) {
    // The first quest brings the opening bracket, so the list needs at least one.
    std::string records;
    for (const auto& [id, kind, members] : quests)
        records += (records.empty() ? "[" : ",") + StoryRecord(id, kind, members);
    return records + "]";
}

TEST_F(Story, EveryShippedQuestCanBeMadeAndReached) {
    Load();
    ReachLevel(25);
    const IConfigManager& configs = Get<IConfigManager>();
    for (const QuestConfig* quest : configs.Get<QuestConfig>()) {
        EXPECT_TRUE(FindQuestKind(quest->Class)) << quest->Id;
        if (quest->Class == "CompleteBootcampQuest" || quest->Class == "PlayLevelQuest") continue;  // a level, a map
        for (const std::string& id : GetIDs(*quest)) EXPECT_TRUE(configs.GetAll().Find(id)) << quest->Id << ": " << id;
    }
    size_t mostOpen = 0;
    auto completeAll = [&] {
        while (QuestPtr quest = OpenInStory()) {
            // Measured before the completion, while the list still holds the quest and whatever
            // opened along with it. Errands count too.
            mostOpen = std::max(mostOpen, Quests().ProgressQuests().size());
            Complete(quest);
        }
    };
    completeAll();
    for (const ProgressQuestConfig* quest : configs.Get<ProgressQuestConfig>()) {
        // A quest that waits for an entity opens once it is explored and may lead to others, so
        // the chain is completed after every single find.
        for (const std::string& id : quest->RequiredEntities) Explore(id), completeAll();
    }
    for (const ProgressQuestConfig* quest : configs.Get<ProgressQuestConfig>())
        EXPECT_TRUE(IsFinished(quest->Id) || quest->LevelId != "MainLevel" ||
                    dynamic_cast<const ErrandQuestConfig*>(quest))
            << quest->Id;
    EXPECT_LE(mostOpen, 5u) << "let the new quest follow another one (RequiredQuests), or the list gets too long";
}

// The player does every quest at once: the next land, its neighbour, his house and, in the end, the Spring lead from
// level to level.
TEST_F(Story, AlwaysHasAQuestFromLevel10ToTheStrokeOfTen) {
    Load();
    // Completes what is open except quests to explore or find an entity. Since only those can be
    // left afterwards, the check at the end of each level needs at least one of them.
    auto completeWhatCanBeRepeated = [this] {
        auto isRepeated = [](const Quest& quest) {
            return quest.Config->Class != "ExploreEntityQuest" && quest.Config->Class != "FindEntityQuest";
        };
        while (QuestPtr quest = OpenInStory(isRepeated)) Complete(quest);
    };
    // What the player must be able to find in the land that is opened at a level.
    const std::map<int, std::vector<std::string>> finds{
        {10, {"q_03_green", "q_03_bakery", "q_04_bruno", "q_07_meadow", "q_09_minna", "q_09_dairy"}},
        {12, {"q_12_field", "q_14_purl", "q_14_weaver"}},
        {17, {"q_17_yard", "char_otto", "q_19_workshop"}},
        {21, {"spring_great_1"}}};
    for (int level = 10; level <= 25; ++level) {
        ReachLevel(level);
        completeWhatCanBeRepeated();
        if (auto found = finds.find(level); found != finds.end()) {
            for (const std::string& id : found->second) {
                QuestPtr quest = Quests().GetProgressiveQuest(id);
                // An id without an open quest is taken for an entity and explored, so one list can
                // hold both kinds.
                quest ? Complete(quest) : Explore(id);
                completeWhatCanBeRepeated();
            }
        }
        EXPECT_TRUE(OpenInStory()) << "level " << level;
    }
    Explore("spring_wound");
    EXPECT_TRUE(IsFinished("q_25_ten"));
}

// Also in the middle of the story, when there is only land under fog left, and after its end.
TEST_F(Story, WhoHasDoneAllIsSentOnErrandsThatBringHimToTheNextLevel) {
    Load();
    EXPECT_EQ(Quests().ProgressQuests().size(), 1u) << "the story's own come first";
    // A quest whose lead is still under fog stays open, so errands have to come even while the
    // story is merely blocked.
    auto canBeDone = [](const Quest& quest) { return !quest.Lead().IsUnderFog(); };
    for (int level : {1, 2, 4, 9, 15, 19, 25, 40}) {
        if (level > 1) ReachLevel(level);
        while (QuestPtr quest = OpenInStory(canBeDone)) Complete(quest);
        std::string last;
        for (int times = 0; times < 4; ++times) {
            QuestList open = Quests().ProgressQuests();
            std::erase_if(open, [](const QuestPtr& quest) { return !IsErrand(*quest); });
            ASSERT_EQ(open.size(), 1u) << "level " << level;
            const std::string id = open.front()->Config->Id;
            EXPECT_NE(std::exchange(last, id), id) << "they take turns";
            // Completing an errand must not record it as finished, which shows when one comes
            // round again within the four turns.
            EXPECT_FALSE(IsFinished(id));
            Complete(open.front());
        }
    }
}

// A quest that counts days leaves nothing to do today.
TEST_F(Story, AnErrandFillsTheTimeUntilTomorrow) {
    Load(StoryRecords({{"days", "PlayForDays", R"("TargetCount": 3)"}}));
    while (QuestPtr quest = OpenInStory([](const Quest& other) { return other.Config->Id != "days"; })) Complete(quest);
    EXPECT_EQ(std::ranges::count_if(Quests().ProgressQuests(), [](const QuestPtr& quest) { return IsErrand(*quest); }),
              1);
}

// The energy can only be spent on land that can't be opened yet.
TEST_F(Story, AnErrandThatHasToWaitIsGivenOnceWhateverHeFinds) {
    Load();
    for (const auto& area : Get<GameState>().Areas) {
        if (area->IsRevealed() && !area->IsUnlocked()) UnlockArea(Game, area->Index);
    }
    Game.Wait(1);
    ClearBoard(Game);
    while (QuestPtr quest = OpenInStory()) Complete(quest);
    // This leaves the energy errand waiting, with the merge errand given anew behind it. The five
    // finds make the service decide again each time, and the exact list shows that no second copy
    // comes.
    Complete(Quests().GetProgressiveQuest("errand_1_merge"));
    for (const char* find : {"berry_2", "berry_3", "flower_2", "flower_3", "wand_2"}) {
        Explore(find);
        Quests().AutoCompleteQuests();
    }
    std::vector<std::string> open;
    for (const QuestPtr& quest : Quests().ProgressQuests()) open.push_back(quest->Config->Id);
    EXPECT_EQ(open, (std::vector<std::string>{"errand_1_energy", "errand_1_merge"}));
}

// Players who had wound the spring before its quest existed never saw the end of the story. They see all of it at the
// next start, and again until they have seen its last words.
TEST_F(Story, AnOldSaveWithAWoundSpringStillEndsWell) {
    Load();
    ReachLevel(23);
    // These go straight into the book instead of through Explore. The save is then marked and
    // given a second to be written, so the quests meet them at the next start.
    for (const char* id : {"char_otto", "spring_great_1", "spring_wound"})
        Get<ItemBookService>().TryAddExploredEntity(id);
    Get<GameState>().IsDirty = true;
    Game.Wait(1);
    int prizes = 0;
    // Looks for the words before it taps anything, for up to 40 rounds. When they appear it
    // returns with their window still open, so a restart right after it comes before the player
    // has closed them.
    auto isToldOf = [this, &prizes](std::string_view words) {
        for (int seconds = 0; seconds < 40; ++seconds) {
            Game.Wait(1);
            if (Player.Reads(words)) return true;
            for (const char* next : {"FinishedQuest/Panel/Content/Collect", "Dialogue/Next"}) {
                if (!Player.Sees(next)) continue;
                prizes += std::string_view(next).ends_with("Collect");
                Tap(next);
            }
        }
        return false;
    };
    // Three starts, each broken off at different words. Prizes are counted across them, so a total
    // of two means that a repeated telling doesn't pay again.
    for (const char* lastRead : {"Ten o'clock", "All wound up.", "What happens at ten?"}) {
        Game.Restart();
        EXPECT_TRUE(isToldOf(lastRead));
    }
    EXPECT_EQ(prizes, 2) << "one for the Spring that was found, and one for the stroke of ten";
    for (int words = 0; words < 2; ++words) Tap("Dialogue/Next"), Game.Wait(2);
    Game.Restart();
    EXPECT_FALSE(isToldOf("Ten o'clock"));
}

TEST_F(Story, OneThatIsDoneWhenItComesPaysOnceAndDoesNotLinger) {
    Load(StoryRecords({
        {"a", "Merge", R"("TargetCount": 5)"},
        {"known", "ExploreEntity",
         R"("ExtraData": "berry_1", "RequiredQuests": ["a"], "ResourceIDs": ["Hard", "chest_3"], "ResourceValues": [7, 1])"},
        {"tied", "Merge", R"("TargetCount": 5, "RequiredQuests": ["a"], "InstantCompleteQuestId": "a")"},
        {"three", "CompleteProgressQuests", R"("TargetCount": 4)"},
    }));
    int gems = Held("Hard");
    // Nine is more than the five that finish a, which opens known and tied. berry_1 is already
    // explored, so known ends within this call, while tied ends in the frames that follow.
    Quests().GetProgressiveQuest("a")->AddProgress(9);
    EXPECT_TRUE(IsFinished("known"));
    EXPECT_FALSE(IsFinished("tied"));
    Game.Frames(3);
    EXPECT_TRUE(IsFinished("tied"));
    // The three are a, known and tied. The target of 4 keeps this quest open for the last check.
    EXPECT_EQ(Quests().GetProgressiveQuest("three")->Progress(), 3);
    EXPECT_FALSE(Quests().GetProgressiveQuest("known"));
    ASSERT_EQ(Get<GameState>().RewardObjects.size(), 1u);
    EXPECT_TRUE(Get<GameState>().RewardObjects[0]->View) << "the chest is shown at once";

    for (int windows = 0; windows < 3; ++windows) Game.Wait(2.5f), Tap("Collect");
    Game.Restart();
    Game.Wait(1);
    EXPECT_EQ(Held("Hard"), gems + 7);
    EXPECT_FALSE(Player.Sees("known") || Player.Sees("FinishedQuest/Panel"));
    EXPECT_TRUE(Player.Sees("three"));
}

// For example, the land is open already, or an update has lowered the target.
TEST_F(Story, OneThatIsDoneAsTheGameLoadsEndsThere) {
    auto load = [this](const char* target) {
        std::filesystem::remove_all(Content.Path() / "BinConfigs");
        Load(StoryRecords({{"find", "FindEntity", R"("ExtraData": "well_wish_1")"},
                           {"merged", "Merge", target},
                           {"spent", "SpendEnergy", target}}));
    };
    load(R"("TargetCount": 9)");
    EXPECT_TRUE(IsFinished("find"));
    // Six is short of 9 but more than 5, so the second load finds both complete without further
    // progress. The wait lets the six be saved first.
    for (const char* id : {"merged", "spent"}) Quests().GetProgressiveQuest(id)->AddProgress(6);
    Game.Wait(1);
    load(R"("TargetCount": 5)");
    for (const char* id : {"merged", "spent"}) EXPECT_TRUE(IsFinished(id)) << id;
}

// Bruno was awake before his quest came. His dialogue comes before others, but not before the one that leads to him.
TEST_F(Story, WhatLedToANeighbourIsToldBeforeHim) {
    Load();
    ReachLevel(4);
    Get<ItemBookService>().TryAddExploredEntity("char_bruno");
    // Finishing this quest opens Bruno's, which ends in the same call because he is in the book.
    // Both windows are then due, and the one that led to him has to come first.
    Complete(Give("q_04_apples"));
    EXPECT_TRUE(IsFinished("q_04_bruno"));
    for (const char* title : {"Who is in the tree?", "Mend the baker"}) {
        Game.Wait(2.5f);
        EXPECT_TRUE(Player.Reads(title));
        Tap("FinishedQuest/Panel/Content/Collect");
    }
}

TEST_F(Story, AMergeCountsOnceAfterATravelAndNotAfterAnUndo) {
    Load(StoryRecords({{"a", "Merge", R"("TargetCount": 5)"},
                       {"b", "GetEntity", R"("TargetCount": 5, "ExtraData": "flower_2")"},
                       {"zoo", "PlayLevel", R"("TargetCount": 1, "ExtraData": "ZooLevel", "RequiredQuests": ["a"])"}}));
    Game.Wait(3);
    SwitchLevel(Game, "ZooLevel");
    Get<IEventProvider>().Trigger<LevelLoadedEvent>("ZooLevel");
    EXPECT_TRUE(Quests().ProgressQuests().empty());
    SwitchLevel(Game, "MainLevel");
    Game.Wait(2);
    // The quests have been through a travel and back. One merge must count 1, not the 2 that a
    // listener left over from before would cause.
    Player.DragCell({9, 4}, {4, 5});
    Game.Wait(0.5f);
    for (const char* id : {"a", "b"}) EXPECT_EQ(Quests().GetProgressiveQuest(id)->Progress(), 1) << id;
    Get<IMergeService>().CancelMerge();
    Game.Wait(0.5f);
    for (const char* id : {"a", "b"}) EXPECT_EQ(Quests().GetProgressiveQuest(id)->Progress(), 0) << id;

    // A visit before the quest was given counts at the next load.
    Quests().CompleteQuest(Quests().GetProgressiveQuest("a"));
    // CompleteQuest alone doesn't finish what it opens, so the stored visit is first counted when
    // the level loads.
    EXPECT_FALSE(IsFinished("zoo"));
    SwitchLevel(Game, "MainLevel");
    EXPECT_TRUE(IsFinished("zoo"));
}

TEST_F(Story, AVisitFromBeforeARestartCountsAtTheStart) {
    Load(StoryRecords({{"a", "Merge", R"("TargetCount": 5)"},
                       {"zoo", "PlayLevel", R"("TargetCount": 1, "ExtraData": "ZooLevel", "RequiredQuests": ["a"])"}}));
    // The visit comes before the zoo quest is open, so after the restart it can count only from
    // the save. The wait further down lets it be written.
    Get<IEventProvider>().Trigger<LevelLoadedEvent>("ZooLevel");
    Complete(Quests().GetProgressiveQuest("a"));
    Game.Wait(1);
    Game.Restart();
    EXPECT_TRUE(IsFinished("zoo"));
}

TEST_F(Story, VisitsThatNoQuestCountsDoNotFillTheSave) {
    Load();
    for (int visit = 0; visit < 300; ++visit) Get<IEventProvider>().Trigger<LevelLoadedEvent>("ZooLevel");
    // Of 300 visits the save keeps 100, so frequent travel doesn't make it grow without end.
    EXPECT_EQ(std::ranges::count(Saved().ProgressData.BacktraceData.at(0).Parameters, "ZooLevel"), 100);
}

TEST_F(Story, ThePanelKeepsMajorQuestsOnTopAndThenThoseThatAdvance) {
    Load(StoryRecords({{"a", "Merge", R"("TargetCount": 10)"},
                       {"b", "Merge", R"("TargetCount": 2)"},
                       {"c", "GetEntity", R"("TargetCount": 4, "ExtraData": "berry_3")"}}));
    Game.Wait(4);
    auto& panel = Get<QuestPanelViewModel>();
    auto order = [&] {
        std::string names;
        for (auto* preview : panel.Owner().AllBelow<QuestPreviewViewModel>()) names += preview->Owner().Name + " ";
        return names;
    };
    // The order follows the share done, not the latest step: b has 1 of 2, c has 1 of 4 and a has
    // 1 of 10.
    for (const char* id : {"b", "a", "c"}) Quests().GetProgressiveQuest(id)->AddProgress(1);
    EXPECT_EQ(order(), "q_01_merge b c a ");
    // A highlight lifts a to the place below the major quest. Clearing it brings back the order by
    // share, where c with 3 of 4 now passes b.
    panel.SetHighlightQuest(Quests().GetProgressiveQuest("a").get());
    EXPECT_EQ(order(), "q_01_merge a b c ");
    panel.SetHighlightQuest(nullptr);
    Quests().GetProgressiveQuest("c")->AddProgress(2);
    EXPECT_EQ(order(), "q_01_merge c b a ");

    Tap("Previews/c");
    EXPECT_EQ(Player.CountSeen("Chain/ChainItem"),
              std::ssize(Get<EntityChainService>().GetChainOfEntity("berry_3")->Config->Entities));
    EXPECT_EQ(Player.CountSeen("ChainItem/Highlight"), 1);
}

TEST_F(Story, WhatCannotBeMadeIsReported) {
    Load(StoryRecords({{"odd", "UseSource", R"("RequiredLevel": 99)"}}));
    EXPECT_FALSE(Give("odd"));
    // The unknown class, the failed creation and the null start are each logged. Exchanging the
    // errors for an empty list lets TearDown pass.
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              (std::vector<std::string>{"Class UseSourceQuest not found in project. Quest id odd",
                                        "Can't create quest with ID odd of type Progress", "Can't start null quest"}));
}

TEST_F(Story, TheFirstVersionsSaveCatchesUp) {
    using enum std::filesystem::copy_options;
    // The game has to stop before its folder is replaced, or it could write its own save over the
    // old one. Its first run may have left files there, so the copy overwrites.
    Game.Quit();
    std::filesystem::copy("tests/saves/first_island", Data.Path(), recursive | overwrite_existing);
    Game.Restart();
    EXPECT_EQ(Quests().BootcampQuests().size(), 10u) << "the pages of levels 6 and 7";
    SetCurrency(Game, "MainEnergy", 300);
    // Plays until the quest is done or the limit of 40 * 60 is reached, so a save that gets stuck
    // fails the check below instead of running on.
    CasualPlayer(Game, Player).Play(40 * 60, [this] { return IsFinished("q_04_order"); });
    EXPECT_TRUE(IsFinished("q_04_order"));
}

}  // namespace
