#include "runner/touches/thumb.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/math/interpolate.h"
#include "map/i_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/game_run.h"

using namespace engine;
using namespace game;

namespace {

constexpr float kScreenWidth = 70;         // of a phone; here all lengths are in millimetres, all times in seconds
constexpr Range kMiss{1.5f, 2.5f};         // the sigma of where he aims
constexpr float kMissOfSecondHalf = 1.5f;  // at most, from where the first has hit
constexpr Range kPress{0.06f, 0.5f};       // a tap
constexpr float kPressBeforeNext = 0.4f;   // at most, as a part of the time until the next press
constexpr float kSlip = 3;                 // at most, of the longest tap
constexpr float kCalmPause = 1.5f, kCalmPress = 0.1f, kDrag = 0.4f;
constexpr int kFramesOfRest = 12, kLeastFramesUp = 5;

// After its first part, a long pause runs in longer frames, which saves time.
void Pause(GameRun& run, int frames) {
    constexpr int kFineFrames = 40;
    run.Frames(std::min(frames, kFineFrames));
    if (frames > kFineFrames) run.Wait(static_cast<float>(frames - kFineFrames) * GameRun::kFrame);
}

float PixelsPerMillimetre() { return static_cast<float>(Input::Current().ScreenSize().X) / kScreenWidth; }

int FramesOf(float seconds) { return std::max(1, static_cast<int>(std::lround(seconds / GameRun::kFrame))); }

void Slide(GameRun& run, Vector2 from, Vector2 to, int frames) {
    for (int frame = 1; frame <= frames; ++frame) {
        run.Frames(1);
        Input::Current().Feed.FingerMove(0, Lerp(from, to, static_cast<float>(frame) / static_cast<float>(frames)));
    }
}

// A finger is never quite still.
void Rest(GameRun& run, Vector2 place) {
    const Vector2 beside = place + Vector2{0, 0.5f};
    Slide(run, place, beside, kFramesOfRest / 2);
    Slide(run, beside, place, kFramesOfRest / 2);
}

// While he drags, he sees over which cell the item is, and corrects that.
Vector2 Corrected(GameRun& run, const Stroke& stroke) {
    const EntityPtr& held = run.Get<GameState>().MovingEntity;
    if (!held || !stroke.Cell) return stroke.To;
    auto onScreen = [&run](Vector2Int cell) {
        return Camera::Main()->WorldToScreen(*run.Get<IMap>().GetWorldPositionByCellIndex(cell));
    };
    return stroke.To + onScreen(*stroke.Cell) - onScreen(held->View->VisualPosition);
}

}  // namespace

void Stroke::Follow(const Scroll& scroll) {
    To = From + scroll.Way * PixelsPerMillimetre();
    Rest = scroll.Rest;
    Seconds = scroll.Seconds;
}

Strokes Calm(const Gestures& gestures) {
    Strokes strokes;
    for (const Gesture& gesture : gestures) {
        const Target& end = gesture.To ? *gesture.To : gesture.On;
        strokes.push_back({.From = gesture.On.Middle,
                           .To = end.Middle,
                           .Pause = kCalmPause,
                           .Seconds = gesture.To ? kDrag : kCalmPress,
                           .IsDrag = gesture.To.has_value(),
                           .Cell = end.Cell});
        if (gesture.Moves) strokes.back().Follow(*gesture.Moves);
    }
    return strokes;
}

Thumb::Thumb(uint64_t seed) {
    _dice.Seed(seed);
    _sigma = _dice.Between(kMiss.Least, kMiss.Most) * PixelsPerMillimetre();
}

Strokes Thumb::Play(const Gestures& gestures) {
    Strokes strokes;
    for (const Gesture& gesture : gestures) {
        const Vector2 from = gesture.IsSecondHalf ? strokes.back().From +
                                                        _dice.InUnitCircle() * kMissOfSecondHalf * PixelsPerMillimetre()
                                                  : Aim(gesture.On, _sigma);
        Stroke stroke{.From = from,
                      .Pause = _dice.Between(gesture.Pause.Least, gesture.Pause.Most),
                      .Seconds = _dice.Between(kPress.Least, kPress.Most),
                      .IsDrag = gesture.To.has_value()};
        // A drag ends more exactly than a tap, since he sees the item.
        if (gesture.To) stroke.To = Aim(*gesture.To, _sigma / 2), stroke.Cell = gesture.To->Cell;
        strokes.push_back(stroke);
    }
    for (size_t i = 0; i < strokes.size(); ++i) {
        Stroke& tap = strokes[i];
        if (gestures[i].Moves) tap.Follow(*gestures[i].Moves);
        if (tap.IsDrag || gestures[i].Moves) continue;
        // A press is short if the next one comes soon, and a long press slips farther.
        if (i + 1 < strokes.size()) tap.Seconds = std::min(tap.Seconds, strokes[i + 1].Pause * kPressBeforeNext);
        tap.To = tap.From + _dice.InUnitCircle() * (kSlip * PixelsPerMillimetre() * tap.Seconds / kPress.Most);
    }
    return strokes;
}

Vector2 Thumb::Aim(const Target& target, float sigma) {
    constexpr int kTries = 50;
    for (int i = 0; i < kTries; ++i) {
        const float away = sigma * std::sqrt(-2 * std::log(_dice.Between(1e-6f, 1.0f)));
        const float angle = _dice.Between(0.0f, 2 * std::numbers::pi_v<float>);
        const Vector2 point = target.Middle + Vector2{std::cos(angle), std::sin(angle)} * away;
        if (!target.Has || target.Has(point)) return point;
    }
    return target.Middle;
}

void Play(GameRun& run, const Strokes& strokes) {
    InputFeed& feed = Input::Current().Feed;
    int framesSincePress = 0;
    for (const Stroke& stroke : strokes) {
        if (&stroke != &strokes.front())
            Pause(run, std::max(kLeastFramesUp, FramesOf(stroke.Pause) - framesSincePress - 1));
        feed.FingerDown(0, stroke.From);
        const int rest = stroke.Rest > 0 ? FramesOf(stroke.Rest) : 0;
        const int way = FramesOf(stroke.Seconds) + (stroke.IsDrag ? kFramesOfRest : 0);
        run.Frames(rest);
        Slide(run, stroke.From, stroke.To, way);
        framesSincePress = rest + way;
        Vector2 end = stroke.To;
        if (stroke.IsDrag) {
            Rest(run, stroke.To);
            end = Corrected(run, stroke);
            Slide(run, stroke.To, end, kFramesOfRest);
            Rest(run, end);
        }
        feed.FingerUp(0, end);
        run.Frames(1);
    }
}
