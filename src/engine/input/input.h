#pragma once

#include <bitset>
#include <limits>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/input/input_feed.h"

namespace engine {

enum class TouchPhase : uint8_t { Began, Moved, Still, Ended };

struct Touch {
    int FingerId = 0;
    Vector2 Position;
    Vector2 Delta;  // since the last frame
    TouchPhase Phase = TouchPhase::Began;
    Vector2 PressPosition;
    double PressedAt = 0;
    std::optional<double> AtEdgeSince;  // set while it has never left the edge, nor slid along it
    bool IsCancelled = false;           // it ends, and was no finger that plays: see below
};

// Fingers, mouse and keys as they are in the running frame; positions are screen pixels from the lower left. A press
// and its release never fall into the same frame, so no tap is too quick to be seen.
//
// What a touch was is decided here, once. A cancelled one does nothing: it is no tap, and what it drags goes back.
// - Whoever holds a device lays a hand on the edge of its screen. What has lain there for a while is cancelled when
//   another finger goes down, although it stays; so is what lifts after longer than anybody presses.
// - The ball of a thumb that plays touches the screen's rim a little before it, and is cancelled, or after it, and
//   isn't even listed.
// - Whatever is down when another window takes the focus, or a call the screen, is cut short.
//
// While Control is held the left mouse button is two fingers, mirrored about the middle of the screen. They are never
// a hand, and the one where no mouse is taps nothing.
class Input {
public:
    Input();
    ~Input();
    Input(const Input&) = delete;
    Input& operator=(const Input&) = delete;
    static Input& Current();

    InputFeed Feed;

    Vector2Int ScreenSize() const;
    // All that tells one gesture from another is set in pixels of a screen of 540 by 960. One of those is so many here:
    // more on a larger screen, but never for a mouse.
    float GestureScale(int pointerId) const;
    // How far a press may move before it is a drag, in pixels of this screen. A thumb slides while it taps, so a single
    // finger may move farther than what is set.
    float TapReach(int pointerId, float set) const;

    // In the order in which they went down. A lifted finger is listed once more, as ended.
    std::span<const Touch> Touches() const { return _touches; }
    int TouchCount() const { return static_cast<int>(_touches.size()); }

    // For how long no finger and no mouse button has been down; 0 while one is.
    double SecondsAtRest() const { return _secondsAtRest; }

    Vector2 MousePosition() const { return _mouse; }
    // False until the mouse has been used, and so for ever on a phone.
    bool HasMouse() const { return _hasMouse; }
    bool WentDown(MouseButton button) const { return _buttons.Down[static_cast<size_t>(button)]; }
    bool IsHeld(MouseButton button) const { return _buttons.Held[static_cast<size_t>(button)]; }
    bool WentUp(MouseButton button) const { return _buttons.Up[static_cast<size_t>(button)]; }
    // The left button has gone up, but was cut short, as a touch can be.
    bool IsMouseCancelled() const { return _isMouseCancelled; }
    // Notches turned in this frame; up is a positive Y.
    Vector2 Wheel() const { return _wheel; }

    bool WentDown(Key key) const { return _keys.Down[static_cast<size_t>(key)]; }
    bool IsHeld(Key key) const { return _keys.Held[static_cast<size_t>(key)]; }
    bool WentUp(Key key) const { return _keys.Up[static_cast<size_t>(key)]; }

    // What a text field takes, in order: a key (again and again while it is held) or typed characters.
    struct Stroke {
        Key Pressed = Key::None;
        std::string Text;
    };
    std::span<const Stroke> Strokes() const { return _strokes; }
    // Set by whoever takes text; a phone then shows its keyboard.
    bool WantsText = false;

private:
    struct Switches {
        std::bitset<64> Down, Held, Up;
        // Both are false when the switch has changed in this frame already.
        bool Press(size_t index);
        bool Release(size_t index);
    };

    void BeginFrame();
    // All of these are false when the entry has to wait for the next frame.
    bool Take(const InputFeed::Entry& entry);
    bool PutFinger(int finger, Vector2 position);
    bool MoveFinger(int finger, Vector2 position);
    Touch& Begin(int finger, Vector2 position);
    bool LiftFinger(int finger);
    bool LiftHands();
    static bool Cancel(Touch& touch);
    bool IsAtEdge(Vector2 position, float reach) const;
    bool PressButton(MouseButton button);
    bool ReleaseButton(MouseButton button);
    bool MoveMouse(Vector2 position);
    bool CutShort();

    Touch* FindTouch(int finger);
    Vector2 Mirrored(Vector2 position) const;

    std::vector<Touch> _touches;
    double _secondsAtRest = std::numeric_limits<double>::infinity();  // nothing has ever been down
    Vector2 _mouse;
    Vector2 _wheel;
    bool _hasMouse = false;
    bool _mouseIsFingers = false;
    bool _isMouseCancelled = false;
    Switches _buttons;
    Switches _keys;
    std::vector<Stroke> _strokes;
};

}  // namespace engine
