#pragma once

namespace game {

// Can be lifted above everything else on the board.
class IHighlightableView {
public:
    virtual void SetFront(bool isFront) = 0;

protected:
    ~IHighlightableView() = default;
};

}  // namespace game
