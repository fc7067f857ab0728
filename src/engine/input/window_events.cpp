/*
 * Turns SDL's events into calls on the input's feed and on the device. The constructor hooks Poll
 * into the frame loop; Poll drains SDL's queue through Take, which hands fingers and mouse buttons
 * to methods of their own. Positions are converted to pixels from the lower left. When presses are
 * cut short while the left button is down, _release starts to follow that button: AwaitRelease
 * advances it after the events of a poll, and FindSwallowedPress uses it on later mouse events to
 * supply a press that SDL left out.
 */
#include "engine/input/window_events.h"

#include <SDL.h>

#include <algorithm>

#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/window/window.h"

namespace engine {
namespace {

// Letters and digits are mapped by distance: SDLK_c is 2 behind SDLK_a and so gives Key::C.
// Unmapped codes give None, which Take drops.
Key KeyOf(SDL_Keycode code) {
    if (code >= SDLK_a && code <= SDLK_z) return static_cast<Key>(static_cast<int>(Key::A) + code - SDLK_a);
    if (code >= SDLK_0 && code <= SDLK_9) return static_cast<Key>(static_cast<int>(Key::Digit0) + code - SDLK_0);
    switch (code) {
        case SDLK_SPACE: return Key::Space;
        case SDLK_RETURN:
        case SDLK_KP_ENTER: return Key::Enter;
        case SDLK_ESCAPE:
        case SDLK_AC_BACK: return Key::Escape;
        case SDLK_TAB: return Key::Tab;
        case SDLK_BACKSPACE: return Key::Backspace;
        case SDLK_DELETE: return Key::Delete;
        case SDLK_LEFT: return Key::Left;
        case SDLK_RIGHT: return Key::Right;
        case SDLK_UP: return Key::Up;
        case SDLK_DOWN: return Key::Down;
        case SDLK_HOME: return Key::Home;
        case SDLK_END: return Key::End;
        case SDLK_LSHIFT:
        case SDLK_RSHIFT: return Key::Shift;
        case SDLK_LCTRL:
        case SDLK_RCTRL: return Key::Control;
        case SDLK_LALT:
        case SDLK_RALT: return Key::Alt;
        default: return Key::None;
    }
}

bool Pastes(const SDL_Keysym& key) { return key.sym == SDLK_v && (key.mod & KMOD_CTRL) != 0; }

std::string Clipboard() {
    char* text = SDL_GetClipboardText();
    std::string copy = text ? text : "";
    SDL_free(text);
    return copy;
}

bool HasLeftButton(Uint32 buttons) { return (buttons & SDL_BUTTON_LMASK) != 0; }

}  // namespace

WindowEvents::WindowEvents(Window& window, Input& input, Device& device)
    : _window(window), _input(input), _device(device) {
    // Without these SDL reports each finger as a mouse too, and the mouse as a finger.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    // The click that gives the window the focus must also count as a click in the game.
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    // The callback holds this, so the object must live as long as the loop may call it.
    FrameLoop::Current().On(Phase::Posted, [this] { Poll(); });
}

void WindowEvents::Poll() {
    if (_input.WantsText != (SDL_IsTextInputActive() == SDL_TRUE)) {
        _input.WantsText ? SDL_StartTextInput() : SDL_StopTextInput();
    }
    for (SDL_Event event; SDL_PollEvent(&event);) Take(event);
    // Runs after the queue is drained, so that a release among this poll's events already shows in
    // SDL's state.
    if (_release == Release::Awaited || _release == Release::Due) AwaitRelease();
}

void WindowEvents::Take(const SDL_Event& event) {
    InputFeed& feed = _input.Feed;
    switch (event.type) {
        case SDL_QUIT:
        case SDL_APP_TERMINATING: return _device.Quit();
        case SDL_APP_WILLENTERBACKGROUND: return SetPaused(true);
        case SDL_APP_DIDENTERFOREGROUND: return SetPaused(false);
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) SetPaused(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED || event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) {
                SetPaused(false);
            }
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) CutShort();
            return;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP: return TakeFinger(event);
        case SDL_MOUSEMOTION:
            feed.MouseMove(InPixels(event.motion.x, event.motion.y));
            return FindSwallowedPress(false);
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: return TakeMouseButton(event);
        case SDL_MOUSEWHEEL: return feed.Wheel({event.wheel.preciseX, event.wheel.preciseY});
        case SDL_KEYDOWN:
        case SDL_KEYUP:
            if (Key key = KeyOf(event.key.keysym.sym); key != Key::None) {
                event.type == SDL_KEYDOWN ? feed.KeyDown(key) : feed.KeyUp(key);
            }
            if (event.type == SDL_KEYDOWN && _input.WantsText && Pastes(event.key.keysym)) feed.Type(Clipboard());
            return;
        case SDL_TEXTINPUT: return feed.Type(event.text.text);
    }
}

void WindowEvents::TakeMouseButton(const SDL_Event& event) {
    if (event.button.button > SDL_BUTTON_RIGHT) return;
    MouseButton button = event.button.button == SDL_BUTTON_LEFT    ? MouseButton::Left
                         : event.button.button == SDL_BUTTON_RIGHT ? MouseButton::Right
                                                                   : MouseButton::Middle;
    _input.Feed.MouseMove(InPixels(event.button.x, event.button.y));
    // Must precede the MouseUp below: if the mouse hasn't moved, a swallowed press is first
    // noticed at its release, and the feed needs its MouseDown before that.
    if (button == MouseButton::Left) FindSwallowedPress(event.type == SDL_MOUSEBUTTONUP);
    event.type == SDL_MOUSEBUTTONDOWN ? _input.Feed.MouseDown(button) : _input.Feed.MouseUp(button);
}

void WindowEvents::CutShort() {
    _input.Feed.CutShort();
    // SDL_GetMouseState tells what SDL has gathered from events, SDL_GetGlobalMouseState what the
    // system says now. The methods below compare the two.
    if (HasLeftButton(SDL_GetMouseState(nullptr, nullptr))) _release = Release::Awaited;
}

// If the left button is released over another window, ours may never be told. So ask the system.
void WindowEvents::AwaitRelease() {
    // After a release over another window, SDL still says down and the system says up: the first
    // such poll turns Awaited into Due, the second turns Due into Missed.
    if (!HasLeftButton(SDL_GetMouseState(nullptr, nullptr))) {
        _release = Release::Heard;
    } else if (HasLeftButton(SDL_GetGlobalMouseState(nullptr, nullptr))) {
        _release = Release::Awaited;
    } else {
        // The event of the release may still be on its way, and would come with the next poll.
        _release = _release == Release::Awaited ? Release::Due : Release::Missed;
    }
}

// If SDL has missed a release, it believes that the button is still down, and doesn't report the next press. So the
// press is added here.
void WindowEvents::FindSwallowedPress(bool isReleased) {
    if (_release != Release::Missed || _isPaused) return;
    // A motion event says nothing of a new press, so the system is asked. At a release the button
    // is already up, and the event itself proves the press.
    if (!isReleased && !HasLeftButton(SDL_GetGlobalMouseState(nullptr, nullptr))) return;
    // SDL believes that the button is down, so it will report the release of this press as usual.
    _release = Release::Heard;
    _input.Feed.MouseDown();
}

void WindowEvents::TakeFinger(const SDL_Event& event) {
    // Touch pads report fingers too, but their positions aren't those on the screen.
    if (SDL_GetTouchDeviceType(event.tfinger.touchId) != SDL_TOUCH_DEVICE_DIRECT) return;
    auto slot = std::ranges::find(_fingers, std::optional<int64_t>(event.tfinger.fingerId));
    // Fingers unknown here, such as those still down when SetPaused cleared the list, are ignored
    // until they press again.
    if (slot == _fingers.end()) {
        if (event.type != SDL_FINGERDOWN) return;
        // The first free place is reused: if fingers 0 and 1 are down and 0 lifts, the next one
        // becomes 0.
        slot = std::ranges::find(_fingers, std::optional<int64_t>());
        if (slot == _fingers.end()) slot = _fingers.emplace(slot);
        *slot = event.tfinger.fingerId;
    }
    int finger = static_cast<int>(slot - _fingers.begin());
    // SDL gives 0 to 1 from the upper left: y 0.25 in a window 1000 pixels high becomes 750.
    Vector2 position = Vector2{event.tfinger.x, 1 - event.tfinger.y} * Vector2(_window.Size());
    if (event.type == SDL_FINGERDOWN) return _input.Feed.FingerDown(finger, position);
    if (event.type == SDL_FINGERMOTION) return _input.Feed.FingerMove(finger, position);
    _input.Feed.FingerUp(finger, position);
    // Emptied, not erased, or the fingers behind it would change their ids while they are down.
    slot->reset();
}

void WindowEvents::SetPaused(bool paused) {
    // Several events can ask for the same state; the device is told only of a change.
    if (paused == _isPaused) return;
    _isPaused = paused;
    CutShort();
    _fingers.clear();
    _device.PauseChanged(paused);
}

// The system's positions are in points from the upper left. On a dense screen a point is several pixels.
Vector2 WindowEvents::InPixels(int x, int y) const {
    Vector2Int points;
    SDL_GetWindowSize(_window.Handle(), &points.X, &points.Y);
    float density = static_cast<float>(_window.Size().X) / static_cast<float>(std::max(points.X, 1));
    // In a window 600 points high with density 2, y 0 becomes (600 - 1 - 0) * 2 = 1198.
    return Vector2{static_cast<float>(x), static_cast<float>(points.Y - 1 - y)} * density;
}

}  // namespace engine
