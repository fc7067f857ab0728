#pragma once

#include <string>
#include <vector>

#include "engine/input/key.h"
#include "engine/math/vector.h"

namespace engine {

// All input comes in here, from the window and from scripts. It takes effect in the next frame. Positions are screen
// pixels from the lower left.
class InputFeed {
public:
    void FingerDown(int finger, Vector2 position) { Add({Kind::FingerDown, finger, position}); }
    void FingerMove(int finger, Vector2 position) { Add({Kind::FingerMove, finger, position}); }
    void FingerUp(int finger, Vector2 position) { Add({Kind::FingerUp, finger, position}); }

    void MouseMove(Vector2 position) { Add({Kind::MouseMove, 0, position}); }
    void MouseDown(MouseButton button = MouseButton::Left) { Add({Kind::MouseDown, static_cast<int>(button)}); }
    void MouseUp(MouseButton button = MouseButton::Left) { Add({Kind::MouseUp, static_cast<int>(button)}); }
    // In notches; up and right are positive.
    void Wheel(Vector2 notches) { Add({Kind::Wheel, 0, notches}); }

    void KeyDown(Key key) { Add({Kind::KeyDown, static_cast<int>(key)}); }
    void KeyUp(Key key) { Add({Kind::KeyUp, static_cast<int>(key)}); }
    void Type(std::string text) { Add({Kind::Text, 0, {}, std::move(text)}); }

    // Something else has taken the screen, such as a call. All presses of fingers, buttons and keys end, without
    // counting as released.
    void CutShort() { Add({Kind::CutShort}); }

private:
    friend class Input;

    enum class Kind {
        FingerDown,
        FingerMove,
        FingerUp,
        MouseMove,
        MouseDown,
        MouseUp,
        Wheel,
        KeyDown,
        KeyUp,
        Text,
        CutShort
    };
    struct Entry {
        Kind What;
        int Id = 0;
        Vector2 Value = {};
        std::string Text = {};
    };

    void Add(Entry entry) { _waiting.push_back(std::move(entry)); }

    std::vector<Entry> _waiting;
};

}  // namespace engine
