/*
 * Draws one cell in layers that are switched on and off: the ground, a half fog and a full fog.
 * Init picks the sprites and stores what the other methods need, so it must come first. It calls
 * Vary, which derives small differences from the cell's position. SetAreaState then chooses the
 * layers by the state of the area, and hands a fog that is about to vanish to FogParting.
 */
#include "map/view/level_cell_view.h"

#include <cmath>

#include "engine/graphics/sprite_renderer.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/label.h"
#include "map/grid/level_cell.h"
#include "map/view/scenery/cell_noise.h"
#include "map/view/scenery/fog_parting.h"
#include "map/view/twisted_cell_view.h"
#include "save/config/world/map_configs.h"

DEFINE_COMPONENT(game::LevelCellsRowView)
DEFINE_COMPONENT(game::LevelCellView)

namespace game {

using namespace engine;

void LevelCellView::Init(const LevelCell& cell, FogParting* parting) {
    _position = cell.Position();
    _areaIndex = cell.Area.Index;
    _isCharmed = cell.Area.Config->AreaUnlockType == AreaUnlockType::Twisted;
    _parting = parting;

    _accessibleState->SetActive(cell.IsAccessible && cell.Area.IsRevealed());
    if (cell.IsAccessible) {
        const BiomeData& biome = _spritesConfig->GetBiome(std::to_string(cell.BiomeIndex));
        _accessibleSpriteRenderer->Sprite = _spritesConfig->GetBiomeCellSprite(biome.Id, _position);
        _notUnlockedRenderer->Sprite = biome.SemifogSprite;
        _notUnlockedRenderer->Tint = biome.SemifogColor;
    }
    _notRevealedSpriteRenderer->Sprite = _spritesConfig->GetUnrevealedAreaFogSprite(cell.Area);
    // Vary may replace the fog's tint, so the biome's colour is multiplied in afterwards. The
    // other way round it would be lost.
    Vary();
    Color& fog = _notRevealedSpriteRenderer->Tint;
    fog = fog * _spritesConfig->GetBiome(std::to_string(cell.BiomeIndex)).FogColor;
}

// Cells with the same picture shouldn't look all alike.
void LevelCellView::Vary() {
    // Each property has its own channel, so that a cloud's shift, size and flips don't depend on
    // each other.
    auto noise = [this](uint32_t channel) { return CellNoise(_position, channel); };
    Object& fog = _notRevealedSpriteRenderer->Owner();
    // For noise from 0 to 1 the cloud moves by at most 0.35 sideways and 0.15 up or down. Shift
    // and scale build on the present values, so a second Init on the same view would add to them.
    fog.SetLocalPosition(fog.LocalPosition() + Vector2{noise(1) - 0.5f, noise(2) - 0.5f} * Vector2{0.7f, 0.3f});
    // Squaring keeps most clouds near their own size: noise of 0.5 gives a factor of 1.075, and 1
    // gives 1.3.
    fog.SetLocalScale(fog.LocalScale() * (1 + 0.3f * noise(3) * noise(3)));
    _notRevealedSpriteRenderer->FlipX = noise(7) < 0.5f;
    if (!_fogTints.empty()) {
        _notRevealedSpriteRenderer->Tint = Lerp(_fogTints[_areaIndex % _fogTints.size()], Color(), 0.6f * noise(6));
    }
    _notUnlockedRenderer->FlipX = noise(4) < 0.5f;
    _notUnlockedRenderer->FlipY = noise(5) < 0.5f;

    // Lighter patches, a few cells wide.
    auto x = static_cast<float>(_position.X), y = static_cast<float>(_position.Y);
    // The two sines add up to between -2 and 2, so the result stays between 0 and 1. Cell 0;0 gets
    // 0.5 + 0.25 * sin(0.7), about 0.66.
    float sun = 0.5f + 0.25f * (std::sin(0.8f * x + 0.3f * y + 0.7f) + std::sin(0.7f * y - 0.4f * x));
    _accessibleSpriteRenderer->Tint = Lerp(_groundInShade, Color(), sun);
    if (!_groundTints.empty()) {
        _accessibleSpriteRenderer->Tint =
            _accessibleSpriteRenderer->Tint * _groundTints[_areaIndex % _groundTints.size()];
    }
}

void LevelCellView::SetAreaState(const LevelCell& cell, Vector2 middle) {
    bool isRevealed = cell.Area.IsRevealed();
    bool isUnlocked = cell.Area.IsUnlocked();
    bool showsFog = !isRevealed && !cell.IgnoreFog;
    bool showsHalfFog = isRevealed && !isUnlocked && !_isCharmed;
    // ShowsFog and ShowsHalfFog still tell the old state here, so an effect starts only when a fog
    // goes from shown to hidden. The states must therefore be switched after these two lines.
    if (_parting && ShowsFog() && !showsFog) _parting->Part(*_notRevealedSpriteRenderer, middle);
    if (_parting && ShowsHalfFog() && !showsHalfFog) _parting->Melt(*_notUnlockedRenderer, middle);
    _notRevealedState->SetActive(showsFog);
    _notUnlockedState->SetActive(showsHalfFog);
    _accessibleState->SetActive(isRevealed && cell.IsAccessible);
    if (isRevealed && isUnlocked) {
        _accessibleSpriteRenderer->Material = cell.IsBlockedByOtherObjects() ? _greyMaterial : _defaultMaterial;
    }
}

void LevelCellView::SetBlockState(bool isBlocked) { _blockedState->SetActive(!isBlocked); }

void LevelCellView::ShowPositionLabel(bool show) { ShowLabel(show, Format("{0};{1}", _position.X, _position.Y)); }

void LevelCellView::ShowAreaLabel(bool show) { ShowLabel(show, ToText(_areaIndex)); }

void LevelCellView::ShowLabel(bool show, const std::string& text) {
    // The old label goes first, so that repeated calls don't stack labels on the cell.
    if (_debugLabel) _debugLabel->Destroy();
    if (!show) return;
    _debugLabel = _debugPositionTemplate->Copy({.Parent = &Owner()});
    Ref<Label>(_debugLabel->GetBelow<Label>())->Text = text;
}

}  // namespace game
