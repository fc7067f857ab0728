#pragma once

#include "engine/graphics/sorting_layer.h"

namespace game {

// A view that can be drawn above everything else on the board.
class IHighlightableView {
public:
    virtual void SetFront(bool isFront) = 0;

protected:
    ~IHighlightableView() = default;
};

constexpr engine::SortingLayer EntityLayer(bool isFront) {
    return isFront ? engine::SortingLayer::SelectedEntityView : engine::SortingLayer::EntityViews;
}

}  // namespace game
