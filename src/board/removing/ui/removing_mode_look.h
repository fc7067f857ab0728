#pragma once

#include "board/removing/removable_entities.h"
#include "board/tools/ui/board_highlight.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"

namespace game {

class EntitiesPopupsManager;
class IEntityMap;
class ITutorialHelper;
class RemovingModeCellHighlightView;
struct GameUISettings;

// The board in the removing mode: what may go is lit, the rest is grey, and nothing else asks for a tap.
class RemovingModeLook {
public:
    RemovingModeLook(GameState& state, IEntityMap& map, HighlightService& highlights, const GameUISettings& settings,
                     engine::Lazy<ITutorialHelper> tutorial, engine::Lazy<EntitiesPopupsManager> popups)
        : _state(state), _map(map), _settings(settings), _tutorial(tutorial), _popups(popups), _highlight(highlights) {}

    void Begin(const EntityIds& removable);
    void Mark(const EntityIds& removable);
    void End();
    // Flashes the answer to a tap, in place of the last one.
    void HighlightCell(engine::Vector2Int cell, bool isRemoving);

private:
    void ShowWorldMarkers(bool areShown);

    const GameState& _state;
    const IEntityMap& _map;
    const GameUISettings& _settings;
    engine::Lazy<ITutorialHelper> _tutorial;
    engine::Lazy<EntitiesPopupsManager> _popups;
    BoardHighlight _highlight;
    engine::Ref<RemovingModeCellHighlightView> _currentCellHighlight;
};

}  // namespace game
