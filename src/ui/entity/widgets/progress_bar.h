#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/template.h"

namespace engine {
class Image;
}

namespace game {

// A bar with one segment for each use, of which the next one blinks. Its fills are bound in its template.
class ProgressBar : public engine::Component {
public:
    // A free bar has no segments.
    void Init(int maxLevel, bool isFree = false);

private:
    engine::Ref<engine::Image> _progressBar;  // blinks from its authored alpha
    engine::Ref<engine::Object> _delimitersRoot;
    engine::TemplateRef _delimiterTemplate;

    engine::Tween _progressBarTween;
    std::optional<float> _faintest;

    RECORD_FROM(engine::Component, ProgressBar, _progressBar, _delimitersRoot, _delimiterTemplate)
};

}  // namespace game
