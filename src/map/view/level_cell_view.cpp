#include "map/view/level_cell_view.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/widgets/label.h"
#include "map/grid/level_cell.h"
#include "map/view/scenery/cell_noise.h"
#include "map/view/scenery/fog_parting.h"
#include "save/config/world/map_configs.h"

DEFINE_COMPONENT(game::LevelCellsRowView)
DEFINE_COMPONENT(game::LevelCellView)

namespace game {

using namespace engine;

namespace {

constexpr Color kFogInShade{0.9f, 0.93f, 1};
constexpr Color kFogInSun{1, 0.99f, 0.99f};

// One picture on many cells must not look like wallpaper.
void Vary(SpriteRenderer& fog, Vector2Int cell) {
    Object& object = fog.Owner();
    Vector2 shift{CellNoise(cell, 1) - 0.5f, CellNoise(cell, 2) - 0.5f};
    object.SetLocalPosition(object.LocalPosition() + shift * Vector2{0.5f, 0.2f});
    object.SetLocalScale(object.LocalScale() * (1.02f + 0.16f * CellNoise(cell, 3)));
    fog.Tint = Lerp(kFogInShade, kFogInSun, 1.4f * CellNoise(cell, 6));
}

}  // namespace

void LevelCellView::Init(const LevelCell& cell, FogParting* parting) {
    _position = cell.Position();
    _areaIndex = cell.Area.Index;
    _isCharmed = cell.Area.Config->AreaUnlockType == AreaUnlockType::Twisted;
    _parting = parting;

    _accessibleState->SetActive(cell.IsAccessible && cell.Area.IsRevealed());
    if (cell.IsAccessible) {
        const BiomeData& biome = _spritesConfig->GetBiome(std::to_string(cell.BiomeIndex));
        _accessibleSpriteRenderer->Sprite = (cell.PosX + cell.PosY) % 2 == 0 ? biome.CellEven : biome.CellOdd;
        _notUnlockedRenderer->Sprite = biome.SemifogSprite;
        _notUnlockedRenderer->Tint = biome.SemifogColor;
    }
    _notRevealedSpriteRenderer->Sprite = _spritesConfig->GetUnrevealedAreaFogSprite(cell.Area);
    Vary(*_notRevealedSpriteRenderer, _position);
    _notUnlockedRenderer->FlipX = CellNoise(_position, 4) < 0.5f;
    _notUnlockedRenderer->FlipY = CellNoise(_position, 5) < 0.5f;
}

void LevelCellView::SetAreaState(const LevelCell& cell, Vector2 middle) {
    bool isRevealed = cell.Area.IsRevealed();
    bool isUnlocked = cell.Area.IsUnlocked();
    ShowFog(*_notRevealedState, *_notRevealedSpriteRenderer, !isRevealed && !cell.IgnoreFog, middle);
    ShowFog(*_notUnlockedState, *_notUnlockedRenderer, isRevealed && !isUnlocked && !_isCharmed, middle);
    _accessibleState->SetActive(isRevealed && cell.IsAccessible);
    if (isRevealed && isUnlocked) {
        _accessibleSpriteRenderer->Material = cell.IsBlockedByOtherObjects() ? _greyMaterial : _defaultMaterial;
    }
}

void LevelCellView::ShowFog(Object& state, const SpriteRenderer& fog, bool show, Vector2 middle) {
    if (!show && state.IsSwitchedOn() && _parting) _parting->Add(fog, middle);
    state.SetActive(show);
}

void LevelCellView::SetBlockState(bool isBlocked) { _blockedState->SetActive(!isBlocked); }

void LevelCellView::ShowPositionLabel(bool show) { ShowLabel(show, Format("{0};{1}", _position.X, _position.Y)); }

void LevelCellView::ShowAreaLabel(bool show) { ShowLabel(show, ToText(_areaIndex)); }

void LevelCellView::ShowLabel(bool show, const std::string& text) {
    if (_debugLabel) _debugLabel->Destroy();
    if (!show) return;
    _debugLabel = _debugPositionTemplate->Copy({.Parent = &Owner()});
    Ref<Label>(_debugLabel->GetBelow<Label>())->Text = text;
}

}  // namespace game
