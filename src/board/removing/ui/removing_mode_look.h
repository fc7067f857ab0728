#pragma once

#include "board/removing/removable_entities.h"
#include "board/tools/ui/board_highlight.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"

namespace game {

class CameraRoot;
class EntitiesPopupsManager;
class IEntityMap;
class ITutorialHelper;
class RemovingModeCellHighlightView;
struct GameUISettings;

// The look of the board in removing mode: what can be removed is lit, and the rest is grey. Bubbles that ask for a tap
// are hidden.
class RemovingModeLook {
public:
    RemovingModeLook(GameState& state, IEntityMap& map, HighlightService& highlights, const GameUISettings& settings,
                     CameraRoot& camera, engine::Lazy<ITutorialHelper> tutorial,
                     engine::Lazy<EntitiesPopupsManager> popups)
        : _state(state),
          _map(map),
          _settings(settings),
          _camera(camera),
          _tutorial(tutorial),
          _popups(popups),
          _highlight(highlights) {}

    void Begin(const EntityIds& removable);
    void Mark(const EntityIds& removable);
    void End();
    // Lets a cell flash to answer a tap. Replaces the last flash.
    void HighlightCell(engine::Vector2Int cell, bool isRemoving);

private:
    void ShowWorldMarkers(bool areShown);
    // Moves the camera to the nearest removable entity if none can be seen.
    void BringIntoSight(const EntityIds& removable) const;

    const GameState& _state;
    const IEntityMap& _map;
    const GameUISettings& _settings;
    const CameraRoot& _camera;
    engine::Lazy<ITutorialHelper> _tutorial;
    engine::Lazy<EntitiesPopupsManager> _popups;
    BoardHighlight _highlight;
    engine::Ref<RemovingModeCellHighlightView> _currentCellHighlight;
};

}  // namespace game
