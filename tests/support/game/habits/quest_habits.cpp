#include "support/game/habits/quest_habits.h"

#include "features/progression/items_book/item_book_service.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/quest_service.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/quest_configs.h"
#include "simulation/entities/entity_extensions.h"
#include "support/leads.h"
#include "tutorial/running/tutorial_service.h"

using namespace engine;
using namespace game;

namespace {

// The point to tap. Scrolls the list to it if necessary.
std::optional<Vector2> BringIntoSight(CasualPlayer& player, std::string_view name, std::string_view viewport) {
    constexpr int kMostDrags = 12;
    for (int drags = 0; drags < kMostDrags && player.Hands.Sees(name); ++drags) {
        Vector2 point = player.Hands.Find(name);
        if (!player.Hands.Sees(viewport)) return point;  // the zoo's book shows one chain, whole
        Rect list = player.Hands.FindArea(viewport);
        float reach = list.Size().Y * 0.47f;
        float away = list.Center().Y - point.Y;
        if (std::abs(away) < reach) return point;
        player.Hands.Drag(list.Center(), list.Center() + Vector2{0, std::clamp(away, -reach, reach)});
        player.Run.Wait(0.5f);
    }
    return std::nullopt;
}

// Taps the first of them that is visible. Gifts and claims are in a list.
bool TapAny(CasualPlayer& player, std::initializer_list<const char*> names) {
    return std::ranges::any_of(names, [&player](std::string_view name) {
        const bool isInList = name.ends_with("Present") || name.ends_with("Claim");
        return TapInList(player, name, isInList ? "List/Viewport" : "");
    });
}

// Null when he has no open quest of that kind.
QuestPtr OpenStoryQuest(CasualPlayer& player, std::string_view kind) {
    const QuestList& story = player.Run.Get<QuestService>().ProgressQuests();
    auto found = std::ranges::find_if(story, [kind](const QuestPtr& quest) { return quest->Config->Class == kind; });
    return found == story.end() ? nullptr : *found;
}

// The first quest for which he hasn't tapped "Show me" yet, or null.
QuestPtr QuestToAskAbout(CasualPlayer& player, const QuestList& quests) {
    auto found = std::ranges::find_if(quests, [&player](const QuestPtr& quest) {
        return !quest->IsFinished() && player.Hands.Sees(quest->Config->Id) &&
               player.IsNews("the way of " + quest->Config->Id);
    });
    return found == quests.end() ? nullptr : *found;
}

}  // namespace

bool TapInList(CasualPlayer& player, std::string_view name, std::string_view viewport) {
    std::optional<Vector2> point = BringIntoSight(player, name, viewport);
    if (!point) return false;
    player.Hands.Tap(*point);
    player.Run.Wait(0.9f);
    return true;
}

void TapAll(CasualPlayer& player, const std::string& name) {
    constexpr int kMostTaps = 20;
    for (int taps = 0; taps < kMostTaps && TapAny(player, {name.c_str()}); ++taps) continue;
}

bool IsAskedForByQuest(CasualPlayer& player, const GameEntity& source) {
    auto asks = [&](std::string_view kind) {
        QuestPtr quest = OpenStoryQuest(player, kind);
        return quest && ContainsOrEmpty(GetIDs(*quest->Config), source.Id());
    };
    // A source that blocks the way, or that is wound for the story's end.
    if (source.Type == EntityType::StaticResourceSource &&
        std::ranges::any_of(player.Run.Get<QuestService>().ProgressQuests(),
                            [&source](const QuestPtr& quest) { return LeadOf(*quest).Entity().get() == &source; }))
        return true;
    if (IsMineType(source.Type)) return asks("UseMineQuest");
    if (IsResourceSourceType(source.Type)) return asks("UseResourceSourceQuest") || asks("DepleteResourceSourceQuest");
    return source.Type == EntityType::ProductResourceSource && asks("UseProductSourceQuest");
}

bool IsAskedForByQuest(CasualPlayer& player, const GoodsConfig& goods) {
    const QuestPtr quest = OpenStoryQuest(player, "ManufactureGoodsQuest");
    return quest && !quest->IsFinished() && std::ranges::count(GetIDs(*quest->Config), goods.Id) > 0;
}

HABIT(Window, "day's chest") {
    return player.Hands.Sees("RewardObjectWindow/Panel") && player.Press({"Content/Collect"});
}

HABIT(Window, "finished quest") {
    return player.Hands.Sees("FinishedQuest/Panel") && player.Press({"Content/Collect"});
}

HABIT(Window, "bootcamp gift") {
    if (!player.Hands.Sees("BootcampRewards/Panel")) return false;
    for (int tap = 0; tap < 2; ++tap) TapAny(player, {"Content/Collect"});
    return true;
}

// He opens the lists when their button has a badge, follows the badges and takes all rewards.
HABIT(Claim, "quest lists") {
    constexpr int kMostTaps = 40;
    if (!TapAny(player, {"QuestsButton/RewardWaits", "QuestsButton/NewQuests"})) return false;
    auto takeAll = [&] {
        for (int taps = 0; taps < kMostTaps && player.Hands.Sees("Quests/Panel"); ++taps) {
            if (TapAny(player, {"Action/Claim", "PrizeWaits", "GiftWaits", "LevelWaits"})) continue;
            if (!TapAny(player, {"DailyTab/Badge", "WeeklyTab/Badge", "BootcampTab/Badge"})) break;
        }
    };
    // Opening a tab removes its badge from the button.
    for (const char* tab : {"WeeklyTab", "DailyTab"}) {
        if (!player.Hands.Sees("Quests/Panel") || !TapAny(player, {tab})) continue;
        takeAll();
        if (player.Hands.Sees("Quests/Panel") && player.IsNews(tab) && TapAny(player, {"Help"})) return true;
    }
    // The answer closes the list.
    if (player.Hands.Sees("Quests/Panel") && player.IsFirstTimeInVisit("the way")) {
        if (QuestPtr quest = QuestToAskAbout(player, player.Run.Get<QuestService>().DailyQuests()))
            return TapInList(player, quest->Config->Id + "/Action/Go", "List/Viewport");
    }
    TapAny(player, {"Quests/Panel/Close"});
    return true;
}

HABIT(Goal, "where does this quest lead?") {
    if (!player.Run.Get<TutorialService>().ActiveTutorials().empty()) return false;
    QuestPtr quest = QuestToAskAbout(player, player.Run.Get<QuestService>().ProgressQuests());
    if (!quest || !TapInList(player, quest->Config->Id, "StoryQuests/Scroll")) return false;
    player.Press({"QuestDetail/Panel/Content/Find"});
    return true;
}

// He doesn't open it for every single find. The zoo's book has only a few.
HABIT(Claim, "book") {
    constexpr int kMostTaps = 60;
    const ItemBookService& book = player.Run.Get<ItemBookService>();
    auto hasGift = [&](const EntityChainConfig* chain) { return book.HasUncollectedReward(*chain); };
    const std::ptrdiff_t worthALook = std::min<std::ptrdiff_t>(8, std::ssize(book.ChainConfigs) / 3);
    if (std::ranges::count_if(book.ChainConfigs, hasGift) < worthALook) return false;
    if (!TapAny(player, {"BookButton/NewFind"})) return false;
    // Taps until everything is taken, or another window covers it.
    auto isOpen = [&player] { return player.Hands.IsOnTop("ItemsBook") || player.Hands.IsOnTop("BookFinds"); };
    for (int taps = 0; taps < kMostTaps && isOpen(); ++taps) {
        if (!TapAny(player, {"Present", "CardWaits", "TabWaits"})) break;
        // A found animal shows its description in place of its chain.
        if (player.Hands.Sees("Page/Description")) TapAny(player, {"Info/Turn"});
    }
    TapAny(player, {"Panel/Close"});
    return true;
}

HABIT(Claim, "quest: stall") {
    QuestPtr quest = OpenStoryQuest(player, "GetEntityQuest");
    return quest && quest->Config->ExtraData == "everyday_gift" && TapAny(player, {"ShopButton/Badge"});
}

// Without the quest, he would only merge them.
HABIT(Claim, "quest: collect") {
    QuestPtr quest = OpenStoryQuest(player, "CollectCollectablesQuest");
    if (!quest) return false;
    const QuestIds ids = GetIDs(*quest->Config);
    for (const std::string& id : ids) {
        for (const EntityPtr& entity : player.Usable()) {
            if (entity->Id() != id) continue;
            player.Tap(*entity);
            player.Press({"Collect"});
            return true;
        }
    }
    return false;
}
