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

    // If the map has a FogParting, that shows how the fog disappears.
    void Init(const LevelCell& cell, FogParting* parting);
    // `middle` is the middle of the area, from where the fog parts.
    void SetAreaState(const LevelCell& cell, engine::Vector2 middle);
    // Shows or hides the tutorial's mark. It is shown on cells that aren't blocked.
    void SetBlockState(bool isBlocked);
    // Both use the same debug label.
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
    std::vector<engine::Color> _fogTints;     // used in turn, so that neighbouring areas have different clouds
    std::vector<engine::Color> _groundTints;  // each area has a slightly different green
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
