#pragma once

#include <string>

#include "engine/graphics/material_ref.h"
#include "engine/resources/settings.h"
#include "engine/scene/template.h"
#include "map/view/sprites_config.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

class FogParting;
class LevelCell;
class TwistedCellView;

// The parent of one row's cell views.
class LevelCellsRowView : public engine::Component {
public:
    RECORD_FROM(engine::Component, LevelCellsRowView)
};

// The ground of one cell and the fog over it.
class LevelCellView : public engine::Component {
public:
    engine::Ref<game::TwistedCellView> TwistedCellView;  // null outside the twisted park

    // Fog that lifts is handed to the parting, where the level has one.
    void Init(const LevelCell& cell, FogParting* parting);
    // `middle` is that of the area: the fog parts from there.
    void SetAreaState(const LevelCell& cell, engine::Vector2 middle);
    // The tutorial's mark shows on the cells that are not blocked.
    void SetBlockState(bool isBlocked);
    // Both use the one debug label.
    void ShowPositionLabel(bool show);
    void ShowAreaLabel(bool show);

    bool ShowsGround() const { return _accessibleState->IsSwitchedOn(); }
    bool ShowsFog() const { return _notRevealedState->IsSwitchedOn(); }
    bool ShowsHalfFog() const { return _notUnlockedState->IsSwitchedOn(); }

private:
    void Vary();
    void ShowLabel(bool show, const std::string& text);

    engine::Ref<engine::Object> _accessibleState;
    engine::Ref<engine::SpriteRenderer> _accessibleSpriteRenderer;
    engine::Ref<engine::Object> _notRevealedState;
    engine::Ref<engine::SpriteRenderer> _notRevealedSpriteRenderer;
    engine::Ref<engine::Object> _notUnlockedState;
    engine::Ref<engine::SpriteRenderer> _notUnlockedRenderer;
    engine::Ref<engine::Object> _blockedState;
    engine::SettingsRef<SpritesConfig> _spritesConfig;
    engine::MaterialRef _greyMaterial;
    engine::MaterialRef _defaultMaterial;
    engine::TemplateRef _debugPositionTemplate;
    std::vector<engine::Color> _fogTints;     // the areas take turns, so that each lies under a cloud of its own
    std::vector<engine::Color> _groundTints;  // each area is a meadow of its own
    engine::Color _groundInShade;

    engine::Vector2Int _position;
    int _areaIndex = 0;
    bool _isCharmed = false;
    engine::Ref<FogParting> _parting;
    engine::Ref<engine::Object> _debugLabel;

    RECORD_FROM(engine::Component, LevelCellView, TwistedCellView, _accessibleState, _accessibleSpriteRenderer,
                _notRevealedState, _notRevealedSpriteRenderer, _notUnlockedState, _notUnlockedRenderer, _blockedState,
                _spritesConfig, _greyMaterial, _defaultMaterial, _debugPositionTemplate, _fogTints, _groundTints,
                _groundInShade)
};

}  // namespace game
