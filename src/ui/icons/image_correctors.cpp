/*
 * Adjusts a frame to the sprite that its image shows at the moment of the call, either in pivot
 * and size or in scale. Both correctors do nothing without a sprite, and must be called again when
 * the picture changes.
 */
#include "ui/icons/image_correctors.h"

#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/image.h"

DEFINE_COMPONENT(game::ImagePivotCorrecter)
DEFINE_RECORD(game::SpriteSizeEntry)
DEFINE_COMPONENT(game::ImageSizeCorrector)

namespace game {

using namespace engine;

void ImagePivotCorrecter::SetPivot() {
    const Sprite* sprite = image->Sprite.Get();
    if (!sprite || (!correctX && !correctY)) return;
    Vector2 nativeSize = sprite->SizeInUnits() * kUiUnitsPerUnit;
    if (setNativeSize) rect->SetSize(nativeSize);
    if (mapImageSize) {
        // Scales both sides by one factor to keep the proportions. If the map turns 200 into 120,
        // a sprite of 200 by 100 becomes 120 by 60. This replaces the native size set above.
        float longer = std::max(nativeSize.X, nativeSize.Y);
        rect->SetSize(nativeSize * (static_cast<float>(mapAsset->GetValue(static_cast<int>(longer))) / longer));
    }
    Vector2 current = rect->Pivot.value_or(Vector2{0.5f, 0.5f});
    Vector2 ofSprite = sprite->RelativePivot();
    rect->Pivot = {correctX ? ofSprite.X : current.X, correctY ? ofSprite.Y : current.Y};
}

void ImageSizeCorrector::CorrectSize() {
    if (!image->Sprite) return;
    // Runs through all entries without a break, so that a later match overwrites an earlier one.
    for (const SpriteSizeEntry& entry : overrideSizes) {
        if (image->Sprite.Name().find(entry.SpriteName) != std::string::npos) rect->SetLocalScale(kOne3 * entry.Scale);
    }
}

}  // namespace game
