#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/quest_service.h"
#include "save/config/world/quest_configs.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

namespace {

// Takes the first of them that is shown.
bool TapAny(CasualPlayer& player, std::initializer_list<const char*> names) {
    auto shown = std::ranges::find_if(names, [&](const char* name) { return player.Hands.Sees(name); });
    if (shown == names.end()) return false;
    player.Hands.Tap(player.Hands.Find(*shown));
    player.Run.Wait(0.9f);
    return true;
}

// Null when he has no open quest of that kind.
QuestPtr OpenStoryQuest(CasualPlayer& player, std::string_view kind) {
    const QuestList& story = player.Run.Get<QuestService>().ProgressQuests();
    auto found = std::ranges::find_if(story, [kind](const QuestPtr& quest) { return quest->Config->Class == kind; });
    return found == story.end() ? nullptr : *found;
}

}  // namespace

HABIT(Window, "finished quest") { return player.Hands.Sees("FinishedQuest/Panel") && player.Press({"Content/Collect"}); }

HABIT(Window, "bootcamp gift") {
    if (!player.Hands.Sees("BootcampRewards/Panel")) return false;
    for (int tap = 0; tap < 2; ++tap) TapAny(player, {"Content/Collect"});
    return true;
}

// He opens the lists when their button calls, follows the badges, and takes all that waits.
HABIT(Claim, "quest lists") {
    constexpr int kMostTaps = 40;
    if (!TapAny(player, {"QuestsButton/RewardWaits", "QuestsButton/NewQuests"})) return false;
    auto takeAll = [&] {
        for (int taps = 0; taps < kMostTaps && player.Hands.Sees("Quests/Panel"); ++taps) {
            if (TapAny(player, {"Action/Claim", "PrizeWaits", "GiftWaits", "LevelWaits"})) continue;
            // Rewards that wait come first in the list when the tab is chosen anew.
            if (!TapAny(player, {"DailyTab/Badge", "WeeklyTab/Badge", "BootcampTab/Badge"})) break;
        }
    };
    // The day's last quest closes the window, so that tab comes last.
    for (const char* tab : {"WeeklyTab", "DailyTab"}) {
        if (player.Hands.Sees("Quests/Panel") && TapAny(player, {tab})) takeAll();
    }
    TapAny(player, {"Quests/Panel/Close"});
    return true;
}

HABIT(Refill, "book") {
    constexpr int kMostTaps = 60;
    if (!TapAny(player, {"BookButton/NewFind"})) return false;
    for (int taps = 0; taps < kMostTaps && TapAny(player, {"Present", "TabWaits"}); ++taps) continue;
    TapAny(player, {"Panel/Close"});
    return true;
}

// Left to himself he would only merge them.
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
