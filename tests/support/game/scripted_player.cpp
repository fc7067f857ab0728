/*
 * Plays the running game through made-up touches: it turns a map cell or the name of a piece of UI
 * into a point on the screen, feeds finger events there and runs frames so that the game can
 * react. Cells pass from grid to world and through the main camera to pixels, and the view moves
 * first if the spot lies out of reach. Names are looked up in a cache of frames that is rebuilt
 * after the scene tree has changed. The gestures share the last known positions of the fingers, so
 * a move or a lift needs an earlier touch of the same finger.
 */
#include "support/game/scripted_player.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/math/interpolate.h"
#include "engine/scene/scenes.h"
#include "engine/scene/tree_changes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/label.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/selection_service.h"
#include "support/game/game_run.h"
#include "ui/hud/game_ui_view_model.h"

using namespace engine;

namespace {

constexpr int kFramesOfAMove = 12;
// The part of the screen without panels and scrolling areas.
constexpr Rect kWithinReach{0.12f, 0.2f, 0.76f, 0.55f};
// A share of the screen's width, at either side. AimAt takes a cell as lying at the side if its
// middle is left of 0.19 or right of 0.81 of the width.
constexpr float kHudColumnWidth = 0.19f;

Vector2 ScreenSize() {
    Vector2Int size = Input::Current().ScreenSize();
    return {static_cast<float>(size.X), static_cast<float>(size.Y)};
}

// Ignores the surface behind the interface through which the board gets its touches.
bool IsBelowUi(Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    return std::ranges::any_of(hits, [](const RaycastHit& hit) { return hit.Target->Name != "BoardSurface"; });
}

}  // namespace

const ScriptedPlayer::FramesByName& ScriptedPlayer::Screen() const {
    // The cache holds plain pointers to frames, so it is good only as long as the count of tree
    // changes stands still. The result is a reference into that cache, and a later rebuild empties
    // it.
    if (_screenAsOf == TreeChanges()) return _screen;
    _screenAsOf = TreeChanges();
    _screen.clear();
    for (Frame* frame : Scenes::Current().AllComponents<Frame>())
        _screen[std::hash<std::string_view>()(frame->Owner().Name)].push_back(frame);
    return _screen;
}

// All visible frames with that name, the topmost one last.
std::vector<Frame*> ScriptedPlayer::ShownFrames(std::string_view name) const {
    const FramesByName& screen = Screen();
    // Only the last part of the path is hashed: "Shop/Close" looks up "Close". Without a slash,
    // rfind gives npos, and npos + 1 wraps to 0, which keeps the whole name. Names that share a
    // hash are told apart by the path check below.
    auto sameName = screen.find(std::hash<std::string_view>()(name.substr(name.rfind('/') + 1)));
    if (sameName == screen.end()) return {};
    // A copy, because the erasing and sorting below must leave the cache as it is.
    std::vector<Frame*> found = sameName->second;
    const std::string end = "/" + std::string(name);
    // The slash in front makes whole parts match: "Close" fits a path that ends in "/Shop/Close"
    // but not one that ends in "/Shop/AutoClose".
    std::erase_if(found, [&end](const Frame* frame) { return !frame->Owner().Path().ends_with(end); });
    // Windows may be opened in another order than created, so they are sorted by their place.
    std::ranges::stable_sort(found, {}, [](const Frame* frame) {
        const Canvas* window = frame->Owner().GetAbove<Canvas>();
        const bool isOverAll = window && Canvas::RootOf(window->Owner())->Mode == CanvasMode::Screen;
        // The first half of the pair decides before the second: frames on a root canvas of Screen
        // mode come last whatever their sorting order, which counts only among equals. Ties keep
        // the order of the cache.
        return std::pair(isOverAll, window ? window->SortingOrder : 0);
    });
    return found;
}

Vector3 ScriptedPlayer::WorldOf(Vector2Int cell) const {
    if (auto world = _run.Get<game::IMap>().GetWorldPositionByCellIndex(cell)) return *world;
    throw std::runtime_error(Format("there is no cell {0} {1}", cell.X, cell.Y));
}

bool ScriptedPlayer::IsWithinReach(Vector3 world) const {
    return kWithinReach.Contains(Camera::Main()->WorldToViewport(world));
}

void ScriptedPlayer::LookAt(Vector3 world) {
    game::CameraMovementProcessor& view = *_run.Get<game::CameraRoot>().MovementProcessor;
    // Moves the view by the world distance between the point now at the middle of kWithinReach and
    // the wanted one, which brings the wanted one to that middle.
    view.SetPosition(view.Position() + (world - Camera::Main()->ViewportToWorld(kWithinReach.Center())).XY());
    _run.Frames(2);
}

Vector2 ScriptedPlayer::Reach(Vector3 world) {
    if (!IsWithinReach(world)) LookAt(world);
    // Converted after the view may have moved. Pixels taken earlier are stale after any LookAt, so
    // callers that move the view again have to ask again.
    return Camera::Main()->WorldToScreen(world);
}

Vector2 ScriptedPlayer::AimAt(Vector2Int cell, bool avoidsBubbles) {
    Vector2 middle = Reach(cell);
    bool isAtSide = std::abs(middle.X / ScreenSize().X - 0.5f) > 0.5f - kHudColumnWidth;
    // A button at the side can be escaped by bringing the cell to the centre, so the view moves
    // even though the cell was within reach. The middle is then taken anew.
    if (avoidsBubbles && isAtSide && IsBelowUi(middle)) {
        LookAt(cell);
        middle = Reach(cell);
    }
    // If no tried point touches the item, the plain middle is used rather than failing.
    return BareSpotOf(cell, avoidsBubbles).value_or(middle);
}

std::optional<Vector2> ScriptedPlayer::BareSpotOf(Vector2Int cell, bool avoidsBubbles) const {
    std::optional<Vector2> belowBubble;
    // Offsets from the cell's middle in world units, tried in this order, so the middle itself
    // wins whenever it will do.
    constexpr Vector2 kAsides[] = {{0, 0},     {0, 0.5f}, {0.6f, 0.1f}, {-0.6f, 0.1f}, {1.1f, 0},
                                   {-1.1f, 0}, {0, 0.9f}, {0.4f, 0.8f}, {-0.4f, 0.8f}, {0, 1.4f}};
    for (Vector2 aside : kAsides) {
        Vector2 point = Camera::Main()->WorldToScreen(WorldOf(cell) + Vector3(aside));
        // The game's own picking decides whether a touch here would land on the cell. A
        // neighbour's picture that covers the point gives another cell, and the point is skipped.
        if (_run.Get<game::SelectionService>().GetCellPositionFromScreen(point, false).Cell != cell) continue;
        if (!avoidsBubbles || !IsBelowUi(point)) return point;
        if (!belowBubble) belowBubble = point;
    }
    return belowBubble;
}

Rect ScriptedPlayer::FindArea(std::string_view name) const {
    if (std::vector<Frame*> frames = ShownFrames(name); !frames.empty()) return frames.back()->ScreenRect();
    throw std::runtime_error(Format("nothing called \"{0}\" is shown", name));
}

Vector2 ScriptedPlayer::Reach(std::string_view name) {
    // Has to come first, since Find throws if nothing with that name is visible. Uncovering runs
    // frames.
    Uncover(name);
    return Find(name);
}

void ScriptedPlayer::Uncover(std::string_view name) {
    if (Sees(name) || !IsQuietEvent(name)) return;
    Tap(Find("MoreEvents"));
    // The list gets half a second to open before a caller reads the button's place.
    _run.Wait(0.5f);
}

bool ScriptedPlayer::IsQuietEvent(std::string_view name) const {
    // Looks into the list below the HUD even while the button isn't visible, which is how CanReach
    // can say yes where Sees says no.
    return Sees("MoreEvents") && _run.Get<game::GameUIViewModel>().Owner().FindBelow("QuietOnes")->FindBelow(name);
}

bool ScriptedPlayer::Sees(std::string_view name) const { return CountSeen(name) > 0; }

int ScriptedPlayer::CountSeen(std::string_view name) const { return static_cast<int>(ShownFrames(name).size()); }

std::string ScriptedPlayer::TopPanel() const {
    std::vector<Frame*> panels = ShownFrames("Panel");
    return panels.empty() ? "" : panels.back()->Owner().Path();
}

bool ScriptedPlayer::SeesOnTop(std::string_view name) const {
    const std::string panel = TopPanel();
    std::vector<Frame*> found = ShownFrames(name);
    // With the slash, only pieces below the panel count, not a sibling whose name merely begins
    // the same, such as "PanelTwo".
    return !panel.empty() && !found.empty() && found.back()->Owner().Path().starts_with(panel + "/");
}

bool ScriptedPlayer::Reads(std::string_view text) const {
    return std::ranges::any_of(Scenes::Current().AllComponents<Label>(),
                               [text](Label* label) { return Contains(label->Text, text); });
}

void ScriptedPlayer::Down(Vector2 point, int finger) {
    // Stores the point as well, because MoveTo starts from it and Up lifts there. The finger is an
    // index into three slots, so 0 to 2.
    Input::Current().Feed.FingerDown(finger, _fingers[finger] = point);
    _run.Frames(2);
}

void ScriptedPlayer::MoveTo(Vector2 point, int finger) {
    Vector2 from = _fingers[finger];
    for (int frame = 1; frame <= kFramesOfAMove; ++frame) {
        // Each step is measured from the fixed start, not from the step before: frame 3 of 12 is a
        // quarter of the way, and frame 12 lands on the target.
        _fingers[finger] = Lerp(from, point, static_cast<float>(frame) / kFramesOfAMove);
        Input::Current().Feed.FingerMove(finger, _fingers[finger]);
        _run.Frames(1);
    }
    // A finger comes to rest before it lifts.
    _run.Frames(8);
}

void ScriptedPlayer::Up(int finger) {
    Input::Current().Feed.FingerUp(finger, _fingers[finger]);
    _run.Frames(2);
}

void ScriptedPlayer::Tap(Vector2 point) {
    Down(point);
    Up();
}

void ScriptedPlayer::Drag(Vector2 from, Vector2 to) {
    Down(from);
    MoveTo(to);
    Up();
}

void ScriptedPlayer::Swipe(Vector2 from, Vector2 way, float seconds) {
    InputFeed& feed = Input::Current().Feed;
    // At least one frame, so a very short or zero time still makes one movement and never divides
    // by zero below.
    const int frames = std::max(1, static_cast<int>(std::round(seconds / GameRun::kFrame)));
    feed.FingerDown(0, from);
    for (int frame = 1; frame <= frames; ++frame) {
        _run.Frames(1);
        _fingers[0] = from + way * (static_cast<float>(frame) / static_cast<float>(frames));
        feed.FingerMove(0, _fingers[0]);
    }
    // Follows the last FingerMove with no frame in between. MoveTo would let the finger rest
    // first, and the speed would be lost.
    Up();
}

void ScriptedPlayer::Carry(Vector2Int from, Vector2Int to, bool avoidsBubbles) {
    if (!IsWithinReach(WorldOf(from)) || !IsWithinReach(WorldOf(to))) LookAt((WorldOf(from) + WorldOf(to)) / 2);
    // If the cells are far apart, the buttons at the sides could cover one of them.
    if (avoidsBubbles && IsBelowUi(Reach(from))) LookAt(from);
    const Vector2 middle = Reach(from);
    // How far from the cell's middle the finger takes hold, in pixels. With the middle at (400,
    // 300) and a bare spot at (400, 330) it is (0, 30), and for a target at (600, 300) the finger
    // goes to (600, 330).
    const Vector2 grip = BareSpotOf(from, avoidsBubbles).value_or(middle) - middle;
    Down(middle + grip);
    // The view must then move while the item is held, which Reach does in the last line. The
    // finger stays down at the end.
    if (!IsWithinReach(WorldOf(to))) {
        MoveTo(_fingers[0] + Vector2{0, ScreenSize().X / 15});  // picks it up before the view moves
        MoveTo(ScreenSize() * kWithinReach.Center());           // away from the edges, where the view scrolls
    }
    MoveTo(Reach(to) + grip);  // the item keeps its distance from the finger
}

void ScriptedPlayer::Pinch(float factor) {
    // Each finger starts an eighth of the width from the middle. On a screen 1600 wide that is 200
    // pixels, and a factor of 2 ends at 400.
    Vector2 middle = ScreenSize() / 2, reach{ScreenSize().X / 8, 0};
    Down(middle - reach, 0);
    Down(middle + reach, 1);
    for (int frame = 1; frame <= kFramesOfAMove; ++frame) {
        Vector2 now = reach * Lerp(1.0f, factor, static_cast<float>(frame) / kFramesOfAMove);
        Input::Current().Feed.FingerMove(0, _fingers[0] = middle - now);
        Input::Current().Feed.FingerMove(1, _fingers[1] = middle + now);
        _run.Frames(1);
    }
    // No frame runs between the two lifts, so the game never gets a frame with one finger left
    // that could pass for a drag.
    Input::Current().Feed.FingerUp(1, _fingers[1]);
    Up(0);
}
