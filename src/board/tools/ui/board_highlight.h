#pragma once

#include <vector>

#include "engine/scene/ref.h"

namespace game {

class GameEntityView;
class HighlightService;

// Highlights what a tool can be used on, and can undo its changes.
class BoardHighlight {
public:
    explicit BoardHighlight(HighlightService& service) : _service(service) {}

    void Light(GameEntityView& view);
    void Dim(GameEntityView& view);
    void Clear();

private:
    HighlightService& _service;
    std::vector<engine::Ref<GameEntityView>> _lit;
    std::vector<engine::Ref<GameEntityView>> _dimmed;
};

}  // namespace game
