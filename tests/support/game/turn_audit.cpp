/*
 * Samples the running game at the end of each frame and compares it with what the previous frame
 * left in the members, so that whatever has just appeared can be logged and judged. Touches are
 * recorded first, since they decide whether something is the player's own doing. Then hands,
 * lessons, land and windows are examined in this order: hands need the lessons of the previous
 * frame, and windows need the lessons and land of this one to tell what they cover. A finding
 * becomes an error in the log; nothing in the game is changed.
 */
#include "support/game/turn_audit.h"

#include <algorithm>

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "features/floating/views/floating_view.h"
#include "map/areas/area.h"
#include "map/view/areas/level_area_view.h"
#include "save/sections/player_data.h"
#include "simulation/game_state.h"
#include "startup/scene_names.h"
#include "support/game/game_run.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_marker.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/game_sequence.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

constexpr double kMoment = 2;     // the time that anything which comes by itself must have alone
constexpr double kAnswer = 0.5;   // anything that comes this soon after a touch counts as its result
constexpr double kSettled = 0.3;  // a hand is checked after it has stood still for this long
// Touches are sampled per frame, so a gap of up to this many seconds still belongs to one touch,
// while a longer one starts a new touch.
constexpr double kSameTouch = 0.05;

// Follows nested sequences down to the action that is running now. A null action fails both casts
// and gives false, so an idle queue needs no check by the caller.
bool Shows(const GameActionPtr& action, const UiWindowBase& window) {
    if (auto* sequence = dynamic_cast<GameSequence*>(action.get())) return Shows(sequence->CurrentAction(), window);
    auto* opening = dynamic_cast<OpenWindowAction*>(action.get());
    return opening && opening->Window.Get() == &window;
}

// Viewport coordinates run from 0 to 1 across the picture, whatever the screen's size.
bool IsInView(Vector3 world) { return Rect{0, 0, 1, 1}.Contains(Camera::Main()->WorldToViewport(world)); }

}  // namespace

TurnAudit::TurnAudit(GameRun& run) : _run(run) {
    // The callback captures this object and is not removed here, so the audit must stay alive, and
    // at the same address, for as long as the loop runs frames.
    FrameLoop::Current().On(Phase::Cleanup, [this] { Look(); });
}

void TurnAudit::Look() {
    // While the game is loading or restarting there is nothing to judge, and the services used
    // below may not be ready.
    if (!Scenes::Current().Find(kGameScene) || Scenes::Current().Find(kBootScene)) return;
    if (!_run.Get<GameState>().IsInitialized) return;
    _now = FrameLoop::Current().Clock().Time;
    if (Input::Current().TouchCount() > 0) {
        // Decided only when a touch begins. LookAtWindows runs last, so _windows still holds the
        // count of the previous frame, before this touch could open or close anything.
        if (_now > _lastTouch + kSameTouch) _hasTouchedWindow = _windows > 0;
        _lastTouch = _now;
    }
    LookAtHands();
    LookAtLessons(LessonsNow());
    LookAtLand();
    LookAtWindows();
}

// The time is printed as minutes and seconds: 75.4 becomes 1:15.
void TurnAudit::Tell(const std::string& name) const {
    LogInfo(Format("By itself, at {0}:{1:D2}, {3:F1} s after his last touch{4}: {2}", static_cast<int>(_now) / 60,
                   static_cast<int>(_now) % 60, name, _now - _lastTouch, _hasTouchedWindow ? " of a window" : ""));
}

// ---- lessons

// Leaves out hands on floating gifts, and in a window below another one, since they become visible together with these.
void TurnAudit::ForEachHand(FunctionRef<void(const TutorialMarker&, const std::string& name)> visit) const {
    const auto& helper = _run.Get<TutorialHelper>();
    const UiWindowBase* topWindow = _run.Get<UILayerService>().TopWindow();
    for (const auto* hands : {&helper.SpawnedUIMarkers, &helper.SpawnedWorldMarkers}) {
        for (const Ref<TutorialMarker>& hand : *hands) {
            // A marker without a source can't be attributed to a lesson, so it is left out too.
            if (!hand || hand->Source.empty() || !hand->Owner().IsActive() || hand->Owner().GetAbove<FloatingView>())
                continue;
            const auto* window = hand->Owner().GetAbove<UiWindowBase>();
            // Hands outside any window pass here even while a window is open; CanSee judges those.
            if (window && window != topWindow) continue;
            visit(*hand, Format("{0} points at {1}", hand->Source, hand->Owner().Parent()->Name));
        }
    }
}

// The text is part of the key, so a lesson that goes on to its next sentence counts as a new sight
// with its own start time.
TurnAudit::Sights TurnAudit::LessonsNow() const {
    Sights sights;
    const auto& speech = _run.Get<IUiManager>().InstanceOf<SmallDialogueViewModel>();
    if (speech.Owner().IsActive())
        sights[Format("{0} says \"{1}\"", speech.Source, speech.Text)] = {speech.Source, _now, true};
    ForEachHand([&](const TutorialMarker& hand, const std::string& name) { sights[name] = {hand.Source, _now}; });
    return sights;
}

// Carries the start time of every sight that persists over to the new map, reports those that are
// new, and then looks for speeches that vanished too early and for lessons that overlap.
void TurnAudit::LookAtLessons(Sights now) {
    bool isAnyNew = false;
    for (auto& [name, sight] : now) {
        auto before = _lessons.find(name);
        if (before != _lessons.end()) {
            sight.Since = before->second.Since;
            continue;
        }
        isAnyNew = true;
        Tell(name);
    }
    for (const auto& [name, sight] : _lessons) {
        // Only a speech that nobody touched away is an error: one from 10.0 that is gone at 11.5
        // is reported if the last touch was at 9, but not if it was at 10.4.
        if (now.contains(name) || !sight.IsSpeech || _now > sight.Since + kMoment || _lastTouch > sight.Since) continue;
        LogError(Format("{0}, and is gone after {1:F1} s", name, _now - sight.Since));
    }
    for (const auto& [name, sight] : now) {
        // Comparing each sight with the first is enough to find a second lesson. It happens only
        // when something is new, so a lasting overlap isn't reported again in every frame.
        const auto& [other, first] = *now.begin();
        if (isAnyNew && sight.Lesson != first.Lesson) LogError(Format("{0} while {1}", other, name));
    }
    _lessons = std::move(now);
}

// Checks hands that have stopped moving. If several come together, the player must see one of them, but not one that he
// has seen before, even if he followed it at once.
void TurnAudit::LookAtHands() {
    std::map<std::string, std::string> unseen;  // by lesson
    std::set<std::string> seen;
    ForEachHand([&](const TutorialMarker& hand, const std::string& name) {
        auto known = _lessons.find(name);
        // A hand that appeared in this frame isn't in _lessons yet; it is considered from the next
        // frame on.
        if (known == _lessons.end()) return;
        const bool hasTouched = _lastTouch > known->second.Since;
        const double age = _now - known->second.Since;
        // Lets an untouched hand through in just the one frame in which its age reaches kSettled.
        // With frames of 0.25 s, ages 0.25 and 0.75 are skipped and 0.5 is checked. After a touch,
        // a hand is looked at in each frame, but only to remember that it was visible.
        if (!hasTouched && (age < kSettled || age - FrameLoop::Current().Clock().Delta >= kSettled)) return;
        if (CanSee(hand)) _seenHands.insert(name);
        if (hasTouched) return;
        _seenHands.contains(name) ? void(seen.insert(hand.Source)) : void(unseen[hand.Source] = name);
    });
    // One visible hand is enough for its lesson; otherwise the last of the unseen ones is named.
    for (const auto& [lesson, name] : unseen) {
        if (!seen.contains(lesson)) LogError(name + ", which can't be seen");
    }
}

bool TurnAudit::CanSee(const TutorialMarker& hand) const {
    const UILayerService& layers = _run.Get<UILayerService>();
    const Canvas* canvas = Canvas::RootOf(hand.Owner());
    const auto* window = hand.Owner().GetAbove<UiWindowBase>();
    // An open window hides the board: a hand there has no window above it, which differs from the
    // top one.
    if (layers.OpenWindows() > 0 && window != layers.TopWindow()) return false;
    // Without a canvas the hand stands in the world, so the camera decides; otherwise its centre
    // is compared with the screen in pixels.
    if (!canvas) return IsInView(hand.Owner().Position());
    const Vector2Int screen = Input::Current().ScreenSize();
    const Rect whole{0, 0, static_cast<float>(screen.X), static_cast<float>(screen.Y)};
    return whole.Contains(Frame::Of(hand.Owner()).ScreenRect().Center());
}

// ---- the others

void TurnAudit::LookAtLand() {
    const std::string& map = _run.Get<PlayerDataProvider>().Data->MapLevelId;
    // On the first look and after a change of map, the areas that are already unlocked are only
    // recorded, not announced as new.
    const bool isSameMap = std::exchange(_map, map) == map;
    std::set<int> land;
    for (const auto& area : _run.Get<GameState>().Areas) {
        if (!area->IsUnlocked()) continue;
        land.insert(area->Index);
        if (!isSameMap || _land.contains(area->Index) || !area->AreaView) continue;
        // Areas unlocked in the same frame form one group. The first of them finds an older time
        // and drops the previous group; the others find the present time and join.
        if (std::exchange(_newLandSince, _now) != _now) _newLandViews.clear();
        _newLand = Format("new land {0}", area->Index);
        _newLandViews.push_back(area->AreaView);
        Tell(_newLand);
    }
    _land = std::move(land);
    if (_newLandViews.empty() || _now < _newLandSince + kMoment) return;
    auto isInView = [](const Ref<LevelAreaView>& view) { return view && IsInView(view->Owner().Position()); };
    // Judged once, after the land had kMoment to come into view. One visible area of the group
    // suffices, and a touch since then excuses it, as the player may have moved the camera.
    if (_lastTouch < _newLandSince && std::ranges::none_of(_newLandViews, isInView))
        LogError(_newLand + ", which can't be seen");
    _newLandViews.clear();
}

void TurnAudit::LookAtWindows() {
    const UILayerService& layers = _run.Get<UILayerService>();
    const int before = std::exchange(_windows, layers.OpenWindows());
    const UiWindowBase* top = layers.TopWindow();
    if (std::exchange(_window, top) == top) return;
    // Only a window that lies beneath an additional one is covered; if it was replaced or closed,
    // there is nothing to complain about. The name is empty if the player had opened it.
    const std::string covered = before > 0 && _windows > before ? _windowName : "";
    const double coveredSince = std::exchange(_windowSince, _now);
    _windowName.clear();
    // A smaller count means that closing a window revealed this one, so it didn't arrive now.
    if (!top || _windows < before || !CameByItself(*top)) return;
    _windowName = Format("the window {0}", top->Owner().Name);
    Tell(_windowName);
    OnCovered(covered, coveredSince);
    OnCovered(_newLand, _newLandSince);
    for (const auto& [name, sight] : _lessons) OnCovered(name, sight.Since);
}

bool TurnAudit::CameByItself(const UiWindowBase& window) const {
    const auto& sequence = _run.Get<IGameSequenceService>();
    // Windows from the two queues count even right after a touch. For others the delay decides:
    // after a touch at 10.0, one at 10.3 is its result and one at 10.6 came by itself.
    return Shows(sequence.AutoQueue().CurrentAction(), window) ||
           Shows(sequence.AdditionalQueue().CurrentAction(), window) || _now > _lastTouch + kAnswer;
}

void TurnAudit::OnCovered(const std::string& name, double since) const {
    // Something from 10.0 is reported if the window comes at 11.2, but not at 12.0. Old names may
    // remain in the members, since this limit silences them.
    if (!name.empty() && _now < since + kMoment)
        LogError(Format("{0} covers this after {1:F1} s: {2}", _windowName, _now - since, name));
}
