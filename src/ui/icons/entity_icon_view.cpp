/*
 * Fits an item's icon to its sprite. SetPivot reads the sprite that the image holds, works out a
 * scale for its proportions and then corrects the pivot on the axes that ask for it. SetScale
 * brings a second factor from outside. Both go through ApplyScale, which multiplies the two
 * factors, so neither call overwrites the other's.
 */
#include "ui/icons/entity_icon_view.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::EntityIconView)

namespace game {

using namespace engine;

namespace {

float CorrectedPivot(PivotCorrectionMode correctionMode, float current, float ofSprite) {
    switch (correctionMode) {
        case PivotCorrectionMode::None: return current;
        case PivotCorrectionMode::Straight: return ofSprite;
        // Mirrors the sprite's pivot: 0.25 becomes 0.75.
        case PivotCorrectionMode::Reversed: return 1 - ofSprite;
    }
    throw std::out_of_range("correctionMode is no PivotCorrectionMode");
}

}  // namespace

void EntityIconView::SetScale(float scale) {
    _customScale = scale;
    ApplyScale();
}

void EntityIconView::SetPivot() {
    const Sprite* sprite = image->Sprite.Get();
    if (!sprite) return;
    if (applySpriteScale) {
        int wholeRatio = sprite->TextureSize.Y / sprite->TextureSize.X;
        auto ratio = static_cast<float>(wholeRatio);
        _spriteScale = ratio > ratioThreshold ? ratioThreshold / ratio : 1;
        ApplyScale();
    }
    // Comes after the scale, which is thus applied even when neither axis is corrected.
    if (correctX == PivotCorrectionMode::None && correctY == PivotCorrectionMode::None) return;
    // A frame without a pivot counts as centred, so an uncorrected axis is then written as 0.5.
    Vector2 current = rect->Pivot.value_or(Vector2{0.5f, 0.5f});
    Vector2 ofSprite = sprite->RelativePivot();
    rect->Pivot = {CorrectedPivot(correctX, current.X, ofSprite.X), CorrectedPivot(correctY, current.Y, ofSprite.Y)};
}

void EntityIconView::SetItemIndex(int itemIndex) {
    if (itemIndex != _itemIndex) LogError("Obsolete method. Use 'SetScale'");
}

void EntityIconView::ApplyScale() { rect->Owner().SetLocalScale(kOne3 * (_spriteScale * _customScale)); }

}  // namespace game
