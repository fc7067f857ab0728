/*
 * Keeps each unseen prize in the save section and ties it to the action that shows it. Tell
 * records the item and lets the teller queue the windows; the last action's Subject then binds it
 * to the item's map, and its OnSeen forgets the item. Only a weak pointer to that action is kept
 * here, so once a queue has dropped it, the item can be told again.
 */
#include "ui/sequence/news.h"

#include "economy/rewards/reward_lists.h"
#include "engine/loop/frame_loop.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "ui/sequence/game_sequence.h"
#include "ui/sequence/ui_service.h"

namespace game {

void News::Tell(NewsKind kind, const std::string& id, const Teller& teller) {
    std::weak_ptr<GameAction>& waiting = _waiting[{kind, id}];
    if (!waiting.expired()) return;
    NewsData& news = _section.Data.GetOrCreate();
    // Recorded before the teller runs, because tellers read the item through PrizeOf, ShowsPrize
    // and SaysWords.
    news.Add(kind, id, _mapLevel.Data->LevelId);
    _state.IsDirty = true;

    const GameActionPtr lastStep = teller(id);
    if (!lastStep) return news.Forget(kind, id);
    waiting = lastStep;
    lastStep->Subject = WhileUntold(kind, id);
    lastStep->OnSeen = [this, kind, id] {
        _section.Data->Forget(kind, id);
        _state.IsDirty = true;
    };
}

void News::KeepPrize(NewsKind kind, const std::string& id, const RewardEntries& prize) {
    SumInto(_section.Data.GetOrCreate().Add(kind, id, _mapLevel.Data->LevelId).Prize, prize);
}

const RewardEntries& News::PrizeOf(NewsKind kind, const std::string& id) const {
    return _section.Data->Find(kind, id)->Prize;
}

void News::TellOfTheRest() {
    if (!_section.Data) return;
    // A copy, because Tell adds to the saved items and may forget some while this loop runs.
    const std::vector<NewsItem> untold = _section.Data->Untold;
    for (const NewsItem& item : untold) {
        if (item.LevelId != _mapLevel.Data->LevelId) continue;
        // If a config no longer exists, its news fail. That must not keep the game from starting.
        engine::Guarded(item.Id, [&] { Tell(item.Kind, item.Id); });
    }
}

void News::TellHere(std::string_view levelId, engine::FunctionRef<bool(const NewsItem&)> isWorthIt) {
    if (!_section.Data) return;
    for (NewsItem& item : _section.Data->Untold) {
        if (item.LevelId != levelId || !isWorthIt(item)) continue;
        item.LevelId = _mapLevel.Data->LevelId;
        // The old action may still be alive and would make Tell return early. It won't show up
        // later: its Subject remembers the former map and now answers Gone.
        _waiting.erase({item.Kind, item.Id});
        _state.IsDirty = true;
    }
    TellOfTheRest();
}

bool News::IsPrizeSeen(NewsKind kind, const std::string& id) const {
    const NewsItem* item = _section.Data->Find(kind, id);
    return item && item->IsPrizeSeen;
}

void News::ShowsPrize(GameAction& step, NewsKind kind, const std::string& id) const {
    step.Subject = WhileUntold(kind, id);
    step.OnSeen = [this, kind, id] {
        NewsItem* item = _section.Data->Find(kind, id);
        if (!item) return;  // the island has been reset since
        item->IsPrizeSeen = true;
        _state.IsDirty = true;
    };
}

void News::SaysWords(GameSequence& words, NewsKind kind, const std::string& id) const {
    // Counts steps across visits: if he left after two of three dialogues, WordsHeard is 2 and the
    // next run begins with the third.
    words.Skip(_section.Data->Find(kind, id)->WordsHeard);
    words.OnStepSeen = [this, kind, id] {
        NewsItem* item = _section.Data->Find(kind, id);
        if (!item) return;
        ++item->WordsHeard;
        _state.IsDirty = true;
    };
}

Subject News::WhileUntold(NewsKind kind, const std::string& id) const {
    // The map is fixed when the action is made, not when the queue asks.
    return [this, kind, id, map = _mapLevel.Data->LevelId, thisMap = _ui.ThisMap()] {
        const NewsItem* item = _section.Data->Find(kind, id);
        return item && item->LevelId == map ? thisMap() : Presence::Gone;
    };
}

}  // namespace game
