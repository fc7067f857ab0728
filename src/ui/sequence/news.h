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

// Tells the player what he has won. The save remembers it until he has seen it, and each arrival on its map asks for
// its windows again: whoever leaves before their turn came, or is killed, misses nothing.
//
//     _news.TellBy(NewsKind::House, [this](const std::string& id) { return ShowBuilt(id); });   // once
//     _news.Tell(NewsKind::House, house.Id());                                                  // where it is paid
class News {
public:
    // Queues the windows and gives their action; null when there is nothing to show any more.
    using Teller = std::function<GameActionPtr(const std::string& id)>;

    News(NewsDataProvider& section, MapLevelDataProvider& mapLevel, GameState& state, UIService& ui)
        : _section(section), _mapLevel(mapLevel), _state(state), _ui(ui) {}

    void TellBy(NewsKind kind, Teller teller) { _tellers[kind] = std::move(teller); }
    void Tell(NewsKind kind, const std::string& id) { Tell(kind, id, _tellers.at(kind)); }
    void Tell(NewsKind kind, const std::string& id, const Teller& teller);
    // A prize that no record tells: kept before it is told of, and asked for by the teller.
    void KeepPrize(NewsKind kind, const std::string& id, const RewardEntries& prize);
    const RewardEntries& PrizeOf(NewsKind kind, const std::string& id) const;
    // What this map still has to tell, but for what waits for its turn already.
    void TellOfTheRest();
    // What he can't hear any more where he won it, as he has no way back there.
    void TellHere(std::string_view levelId, engine::FunctionRef<bool(const NewsItem&)> isWorthIt);

    // For a teller with words to say behind the prize. Whoever has seen that hears them alone.
    bool IsPrizeSeen(NewsKind kind, const std::string& id) const;
    void ShowsPrize(GameAction& step, NewsKind kind, const std::string& id) const;
    // Where there are several, and windows among them, he goes on behind those that he has heard.
    void SaysWords(GameSequence& words, NewsKind kind, const std::string& id) const;

private:
    Subject WhileUntold(NewsKind kind, const std::string& id) const;

    NewsDataProvider& _section;
    const MapLevelDataProvider& _mapLevel;
    GameState& _state;
    const UIService& _ui;
    std::map<NewsKind, Teller> _tellers;
    std::map<std::pair<NewsKind, std::string>, std::weak_ptr<GameAction>> _waiting;  // the last step of each
};

}  // namespace game
