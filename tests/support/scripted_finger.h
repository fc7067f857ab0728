/*
 * Plays touches into the engine's current input and runs a frame after each change, so that the
 * game sees every one of them. The position is kept between steps: Press sets it, MoveBy shifts it
 * and Lift ends the touch there.
 */
#pragma once

#include "engine/input/input.h"
#include "engine/loop/frame_loop.h"
#include "engine/ui/layout/frame.h"

// A finger on the screen. Each step runs the frames that it takes.
class ScriptedFinger {
public:
    static constexpr float kFrame = 1.0f / 60;

    explicit ScriptedFinger(int id = 0) : _id(id) {}

    ScriptedFinger& Press(engine::Vector2 position) {
        engine::Input::Current().Feed.FingerDown(_id, _position = position);
        return RunFrame();
    }
    ScriptedFinger& Press(engine::Object& object) { return Press(engine::Frame::Of(object).ScreenRect().Center()); }
    ScriptedFinger& MoveBy(engine::Vector2 way, int frames = 1) {
        engine::Vector2 start = _position;
        for (int frame = 1; frame <= frames; ++frame) {
            // Computed from the start and not from the last position, so rounding errors do not
            // add up: a way of 30 in three frames gives 10, 20 and 30.
            _position = start + way * static_cast<float>(frame) / static_cast<float>(frames);
            engine::Input::Current().Feed.FingerMove(_id, _position);
            RunFrame();
        }
        return *this;
    }
    ScriptedFinger& Lift() {
        engine::Input::Current().Feed.FingerUp(_id, _position);
        return RunFrame();
    }
    void Tap(engine::Vector2 position) { Press(position).Lift(); }
    void Tap(engine::Object& object) { Press(object).Lift(); }

private:
    ScriptedFinger& RunFrame() {
        engine::FrameLoop::Current().RunFrame(kFrame);
        return *this;
    }

    int _id;
    engine::Vector2 _position;
};
