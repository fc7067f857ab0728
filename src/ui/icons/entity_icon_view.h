#pragma once

#include "engine/binding/bound.h"
#include "engine/scene/component.h"

namespace engine {
class Frame;
class Image;
}  // namespace engine

namespace game {

enum class PivotCorrectionMode { None, Straight, Reversed };
ENUM_NAMES(PivotCorrectionMode, None, Straight, Reversed)

// The picture of an item in a window. Its scale is the product of a scale for its proportions and one that a scaler
// sets.
class EntityIconView : public engine::Component {
public:
    void SetScale(float scale);
    // Takes the pivot of the picture that is shown now.
    void SetPivot();

    int ItemIndex() const { return _itemIndex; }
    void SetItemIndex(int itemIndex);

    BOUND(SetPivot, ItemIndex)
    RECORD_FROM(engine::Component, EntityIconView, rect, image, correctX, correctY, applySpriteScale, ratioThreshold)

private:
    void ApplyScale();

    engine::Ref<engine::Frame> rect;
    engine::Ref<engine::Image> image;
    PivotCorrectionMode correctX = PivotCorrectionMode::None;
    PivotCorrectionMode correctY = PivotCorrectionMode::None;
    bool applySpriteScale = false;  // makes tall pictures smaller
    float ratioThreshold = 1;       // which pictures are tall: the least ratio of height to width
    int _itemIndex = 0;
    float _spriteScale = 1;
    float _customScale = 1;
};

}  // namespace game
