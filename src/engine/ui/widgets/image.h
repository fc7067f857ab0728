#pragma once

#include "engine/binding/bound.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/render/draw_sprite.h"
#include "engine/ui/graphic.h"
#include "engine/ui/ui_styles.h"

namespace engine {

enum class ImageMode : uint8_t {
    Sliced,  // the picture's borders, if it has any, keep their size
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
    // Replaces the look's picture.
    SpriteRef Sprite;
    ImageMode Mode = ImageMode::Sliced;
    // Whether the picture keeps its proportions, as large as it fits into the frame.
    bool KeepAspect = false;
    // Which part of the picture is shown, from 0 to 1.
    float Fill = 1;
    engine::Fill::Way FillWay = engine::Fill::Way::Rightwards;
    // Where the two round kinds of filling start, in degrees clockwise from the top.
    float FillStart = 0;
    RECORD_FROM(Graphic, Image, Look, Sprite, Mode, KeepAspect, Fill, FillWay, FillStart)
    BOUND(Look, Sprite, Fill)

    void Draw(const Brush& brush) override;
    float NaturalWidth(float height) override;
    float NaturalHeight(float width) override;
    bool TakeSizeChange() override;

private:
    const engine::Sprite* Shown() const;
    // The length of one unit of the picture, in units of the frame.
    float Unit() const;
    bool IsSliced(const engine::Sprite& sprite) const { return Mode == ImageMode::Sliced && sprite.Border.Any(); }

    const engine::Sprite* _measured = nullptr;
    bool _seenKeepAspect = false;
};

}  // namespace engine
