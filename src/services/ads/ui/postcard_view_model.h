#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

// A picture of the island that is shown instead of an ad. It closes by itself when its time is over.
class PostcardViewModel final : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<std::string> Motif{this};
    engine::Property<float> Progress{this};

    // Shows the next picture. The task ends when the window has closed, and returns whether it was shown to the end.
    engine::Task<bool> Play();

    void OnUpdate() override;

    BOUND(Motif, Progress)
    RECORD_FROM(AnimatedWindowBase, PostcardViewModel, _motifs, _seconds)

private:
    std::vector<std::string> _motifs;  // the template has the picture and the greeting of each
    float _seconds = 5;

    size_t _timesShown = 0;
};

}  // namespace game
