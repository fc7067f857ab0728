#pragma once

#include <optional>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/math/rect.h"
#include "engine/math/vector.h"

class GameRun;
namespace engine {
class Frame;
}

// The player's fingers in the running game. Points are screen pixels from the lower left. Every gesture runs the frames
// that it takes.
class ScriptedPlayer {
public:
    explicit ScriptedPlayer(GameRun& run) : _run(run) {}

    // The middle of a cell. Moves the view first if the player couldn't reach it.
    engine::Vector2 Reach(engine::Vector2Int cell) { return Reach(WorldOf(cell)); }
    engine::Vector2 Reach(engine::Vector3 world);
    // The same, but beside the middle if another item's picture covers that, or, on request, a bubble.
    engine::Vector2 AimAt(engine::Vector2Int cell, bool avoidsBubbles = false);
    void LookAt(engine::Vector2Int cell) { LookAt(WorldOf(cell)); }
    // The middle of the topmost visible piece of UI with that name, or with that end of its path: "Shop/Close".
    engine::Vector2 Find(std::string_view name) const { return FindArea(name).Center(); }
    engine::Rect FindArea(std::string_view name) const;
    // The same, but first uncovers the button of a quiet event.
    engine::Vector2 Reach(std::string_view name);
    bool CanReach(std::string_view name) const { return Sees(name) || IsQuietEvent(name); }
    // Opens the HUD's list of quiet events if the button is in it. A window that appears at that moment closes the
    // list.
    void Uncover(std::string_view name);
    bool Sees(std::string_view name) const;
    int CountSeen(std::string_view name) const;
    // The path of the panel that no other window covers; empty without a window.
    std::string TopPanel() const;
    bool IsOnTop(std::string_view window) const { return TopPanel().ends_with("/" + std::string(window) + "/Panel"); }
    // Whether the topmost piece of that name lies on that panel.
    bool SeesOnTop(std::string_view name) const;
    // Whether any shown label has that text in it.
    bool Reads(std::string_view text) const;

    void Down(engine::Vector2 point, int finger = 0);
    void MoveTo(engine::Vector2 point, int finger = 0);
    void Up(int finger = 0);

    void Tap(engine::Vector2 point);
    void Drag(engine::Vector2 from, engine::Vector2 to);
    // Lifts the finger while it is still moving.
    void Swipe(engine::Vector2 from, engine::Vector2 way, float seconds);
    // Spreads two fingers around the middle of the screen to this multiple of their distance.
    void Pinch(float factor);

    void TapCell(engine::Vector2Int cell) { Tap(AimAt(cell, true)); }
    // Picks up the item on one cell and holds it over the other. Up drops it.
    void Carry(engine::Vector2Int from, engine::Vector2Int to, bool avoidsBubbles = false);
    void DragCell(engine::Vector2Int from, engine::Vector2Int to, bool avoidsBubbles = false) {
        Carry(from, to, avoidsBubbles);
        Up();
    }

private:
    engine::Vector3 WorldOf(engine::Vector2Int cell) const;
    // A point where a finger would touch the item on the cell. Below a bubble only if there is no other.
    std::optional<engine::Vector2> BareSpotOf(engine::Vector2Int cell, bool avoidsBubbles) const;
    bool IsWithinReach(engine::Vector3 world) const;
    bool IsQuietEvent(std::string_view name) const;
    void LookAt(engine::Vector3 world);
    std::vector<engine::Frame*> ShownFrames(std::string_view name) const;

    // All visible frames, by the hashes of their names.
    using FramesByName = std::unordered_map<size_t, std::vector<engine::Frame*>>;
    const FramesByName& Screen() const;

    GameRun& _run;
    mutable FramesByName _screen;
    mutable uint64_t _screenAsOf = UINT64_MAX;
    engine::Vector2 _fingers[3];
};
