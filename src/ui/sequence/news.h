#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/collections/function_ref.h"
#include "save/sections/news_data.h"
#include "ui/sequence/game_action.h"

namespace game {

class GameSequence;
class GameState;
class MapLevelDataProvider;
class UIService;

// Shows the player what he has won. It is saved until he has seen it, and its windows are queued again whenever he
// arrives on its map. So he misses nothing if he leaves too early or the game is killed.
//
//     _news.TellBy(NewsKind::House, [this](const std::string& id) { return ShowBuilt(id); });   // once
//     _news.Tell(NewsKind::House, house.Id());                                                  // where it is paid
class News {
public:
    // Queues the windows and returns their action; null if there is nothing to show any more.
    using Teller = std::function<GameActionPtr(const std::string& id)>;

    News(NewsDataProvider& section, MapLevelDataProvider& mapLevel, GameState& state, UIService& ui)
        : _section(section), _mapLevel(mapLevel), _state(state), _ui(ui) {}

    void TellBy(NewsKind kind, Teller teller) { _tellers[kind] = std::move(teller); }
    void Tell(NewsKind kind, const std::string& id) { Tell(kind, id, _tellers.at(kind)); }
    void Tell(NewsKind kind, const std::string& id, const Teller& teller);
    // For prizes that no config record contains: call KeepPrize before Tell, and PrizeOf in the teller.
    void KeepPrize(NewsKind kind, const std::string& id, const RewardEntries& prize);
    const RewardEntries& PrizeOf(NewsKind kind, const std::string& id) const;
    // Queues all unseen news of this map that isn't queued yet.
    void TellOfTheRest();
    // Moves news to this map if the player can't go back to the map where he won it.
    void TellHere(std::string_view levelId, engine::FunctionRef<bool(const NewsItem&)> isWorthIt);

    // For a teller with a dialogue after the prize. If the player has seen the prize, only the dialogue is shown.
    bool IsPrizeSeen(NewsKind kind, const std::string& id) const;
    void ShowsPrize(GameAction& step, NewsKind kind, const std::string& id) const;
    // If there are several dialogues or windows, it goes on after those that he has seen.
    void SaysWords(GameSequence& words, NewsKind kind, const std::string& id) const;

private:
    Subject WhileUntold(NewsKind kind, const std::string& id) const;

    NewsDataProvider& _section;
    const MapLevelDataProvider& _mapLevel;
    GameState& _state;
    const UIService& _ui;
    std::map<NewsKind, Teller> _tellers;
    std::map<std::pair<NewsKind, std::string>, std::weak_ptr<GameAction>> _waiting;  // the last action for each item
};

}  // namespace game
