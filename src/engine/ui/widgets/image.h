#pragma once

#include "engine/binding/bound.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/render/draw_sprite.h"
#include "engine/ui/graphic.h"
#include "engine/ui/ui_styles.h"

namespace engine {

enum class ImageMode : uint8_t {
    Sliced,  // the picture's borders, where it has any, keep their size
    Simple,
    Tiled,
};
ENUM_NAMES(ImageMode, Sliced, Simple, Tiled)
ENUM_NAMES(Fill::Way, Rightwards, Leftwards, Upwards, Downwards, Clockwise, CounterClockwise)

// A picture in a frame: <Image Look="panel"/>, <Image Sprite="ui/star" KeepAspect="true"/>. With neither a look nor a
// sprite it shows nothing; a plain rectangle is Sprite="white" with a Tint.
class Image : public Graphic {
public:
    StyleRef<engine::Look> Look;
    // In place of the look's.
    SpriteRef Sprite;
    ImageMode Mode = ImageMode::Sliced;
    // As large as fits into the frame without being squeezed.
    bool KeepAspect = false;
    // How much of it shows, 0 to 1.
    float Fill = 1;
    engine::Fill::Way FillWay = engine::Fill::Way::Rightwards;
    // Degrees clockwise from the top, for the two round ways.
    float FillStart = 0;
    RECORD_FROM(Graphic, Image, Look, Sprite, Mode, KeepAspect, Fill, FillWay, FillStart)
    BOUND(Look, Sprite, Fill)

    void Draw(const Brush& brush) override;
    float NaturalWidth(float height) override;
    float NaturalHeight(float width) override;
    bool TakeSizeChange() override;

private:
    const engine::Sprite* Shown() const;
    // The length of the picture's unit in the frame's.
    float Unit() const;
    bool IsSliced(const engine::Sprite& sprite) const { return Mode == ImageMode::Sliced && sprite.Border.Any(); }

    const engine::Sprite* _measured = nullptr;
    bool _seenKeepAspect = false;
};

}  // namespace engine
