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
    Vector2 Delta;  // since the previous frame
    TouchPhase Phase = TouchPhase::Began;
    Vector2 PressPosition;
    double PressedAt = 0;
    // since when it has been at the edge; not set once it has left it or slid along it
    std::optional<double> AtEdgeSince;
    bool IsCancelled = false;  // it has ended, and must have no effect: see Input
};

// The state of fingers, mouse and keys in the running frame. Positions are screen pixels from the lower left. A press
// and its release are never reported in the same frame, so even the quickest tap is seen.
//
// Touches that aren't meant are cancelled here. They have no effect: a cancelled touch is no tap, and what it drags
// goes back.
// - A hand that holds the device may rest on the edge of its screen. Such a touch is cancelled when another finger goes
//   down, or when it lifts after too long a time for a press.
// - The ball of the thumb may touch the screen's rim while the thumb plays. If it does so before the thumb, it is
//   cancelled; if after it, it isn't even listed.
// - When another window takes the focus, or a call the screen, all touches are cancelled.
//
// While Control is held, the left mouse button acts as two fingers, mirrored about the middle of the screen. They never
// count as a resting hand, and the mirrored one never taps.
class Input {
public:
    Input();
    ~Input();
    Input(const Input&) = delete;
    Input& operator=(const Input&) = delete;
    static Input& Current();

    InputFeed Feed;

    Vector2Int ScreenSize() const;
    // The distances that tell gestures apart are set in pixels of a screen of 540 by 960. This is the number of this
    // screen's pixels for one of those: more than 1 on a larger screen, but always 1 for the mouse.
    float GestureScale(int pointerId) const;
    // How far a press may move before it is a drag, in pixels of this screen. A thumb slides while it taps, so a single
    // finger may move farther than what is set.
    float TapReach(int pointerId, float set) const;

    // In the order in which they went down. A lifted finger is listed for one more frame, as Ended.
    std::span<const Touch> Touches() const { return _touches; }
    int TouchCount() const { return static_cast<int>(_touches.size()); }

    // For how long no finger and no mouse button has been down. It is 0 while one is.
    double SecondsAtRest() const { return _secondsAtRest; }

    Vector2 MousePosition() const { return _mouse; }
    // False until the mouse has been used, so always on a phone.
    bool HasMouse() const { return _hasMouse; }
    bool WentDown(MouseButton button) const { return _buttons.Down[static_cast<size_t>(button)]; }
    bool IsHeld(MouseButton button) const { return _buttons.Held[static_cast<size_t>(button)]; }
    bool WentUp(MouseButton button) const { return _buttons.Up[static_cast<size_t>(button)]; }
    // The left button's press has ended without a release, for example since another window has taken the focus.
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
    // Set by a text field while it is edited. A phone then shows its keyboard.
    bool WantsText = false;

private:
    struct Switches {
        std::bitset<64> Down, Held, Up;
        // Both return false if the switch has already changed in this frame. The change must then wait for the next
        // one.
        bool Press(size_t index);
        bool Release(size_t index);
    };

    void BeginFrame();
    // All of these return false if the entry has to wait for the next frame.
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
    double _secondsAtRest = std::numeric_limits<double>::infinity();  // nothing has been pressed yet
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
