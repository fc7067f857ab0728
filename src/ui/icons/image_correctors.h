#pragma once

#include <string>
#include <vector>

#include "engine/binding/bound.h"
#include "engine/resources/settings.h"
#include "engine/scene/component.h"
#include "framework/utils/min_max_map.h"

namespace engine {
class Frame;
class Image;
}  // namespace engine

namespace game {

// Gives a frame the pivot of the picture that it shows, and if wanted also its size.
class ImagePivotCorrecter : public engine::Component {
public:
    void SetPivot();

    BOUND(SetPivot)
    RECORD_FROM(engine::Component, ImagePivotCorrecter, rect, image, correctX, correctY, setNativeSize, mapImageSize,
                mapAsset)

private:
    engine::Ref<engine::Frame> rect;
    engine::Ref<engine::Image> image;
    bool correctX = false;
    bool correctY = false;
    bool setNativeSize = false;
    bool mapImageSize = false;  // then mapAsset converts the longer side
    engine::SettingsRef<MinMaxMapAsset> mapAsset;
};

struct SpriteSizeEntry {
    std::string SpriteName;  // a part of the name is enough
    float Scale = 1;
    RECORD(SpriteSizeEntry, SpriteName, Scale)
};

// Scales certain pictures by their names. If several entries fit, the last one counts.
class ImageSizeCorrector : public engine::Component {
public:
    void CorrectSize();

    BOUND(CorrectSize)
    RECORD_FROM(engine::Component, ImageSizeCorrector, rect, image, overrideSizes)

private:
    engine::Ref<engine::Object> rect;
    engine::Ref<engine::Image> image;
    std::vector<SpriteSizeEntry> overrideSizes;
};

}  // namespace game
