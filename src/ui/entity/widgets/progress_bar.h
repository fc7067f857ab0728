#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/template.h"

namespace engine {
class Image;
}

namespace game {

// A bar with a segment for each use. The segment of the next use blinks. Its fills are bound in its template.
class ProgressBar : public engine::Component {
public:
    // Without a price the bar has no segments.
    void Init(int maxLevel, bool isFree = false);

private:
    engine::Ref<engine::Image> _progressBar;  // starts to blink from the alpha in its template
    engine::Ref<engine::Object> _delimitersRoot;
    engine::TemplateRef _delimiterTemplate;

    engine::Tween _progressBarTween;
    std::optional<float> _faintest;

    RECORD_FROM(engine::Component, ProgressBar, _progressBar, _delimitersRoot, _delimiterTemplate)
};

}  // namespace game
