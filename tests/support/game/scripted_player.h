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

// A player's fingers on the running game. Points are screen pixels from the lower left. Every gesture takes its frames.
class ScriptedPlayer {
public:
    explicit ScriptedPlayer(GameRun& run) : _run(run) {}

    // The middle of a cell; when the player couldn't reach it there, the view is moved to it first.
    engine::Vector2 Reach(engine::Vector2Int cell) { return Reach(WorldOf(cell)); }
    engine::Vector2 Reach(engine::Vector3 world);
    // The same, but beside the middle where the picture of another item, or on request a bubble, covers that.
    engine::Vector2 AimAt(engine::Vector2Int cell, bool avoidsBubbles = false);
    void LookAt(engine::Vector2Int cell) { LookAt(WorldOf(cell)); }
    // The middle of the topmost shown piece of UI of that name, or with that end of its path: "Shop/Close".
    engine::Vector2 Find(std::string_view name) const { return FindArea(name).Center(); }
    engine::Rect FindArea(std::string_view name) const;
    // The same; a quiet event's button is uncovered first.
    engine::Vector2 Reach(std::string_view name);
    bool CanReach(std::string_view name) const { return Sees(name) || IsQuietEvent(name); }
    // Opens the HUD's list of quiet events if its button lies there. A window that comes just then closes the list.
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
    // Lifts while it still moves.
    void Swipe(engine::Vector2 from, engine::Vector2 way, float seconds);
    // Spreads two fingers about the middle of the screen to so many times their distance.
    void Pinch(float factor);

    void TapCell(engine::Vector2Int cell) { Tap(AimAt(cell, true)); }
    // Picks up what stands on one cell and holds it over the other. Up drops it.
    void Carry(engine::Vector2Int from, engine::Vector2Int to, bool avoidsBubbles = false);
    void DragCell(engine::Vector2Int from, engine::Vector2Int to, bool avoidsBubbles = false) {
        Carry(from, to, avoidsBubbles);
        Up();
    }

private:
    engine::Vector3 WorldOf(engine::Vector2Int cell) const;
    // Where a finger would meet what stands on the cell; below a bubble only if there is no other place.
    std::optional<engine::Vector2> BareSpotOf(engine::Vector2Int cell, bool avoidsBubbles) const;
    bool IsWithinReach(engine::Vector3 world) const;
    bool IsQuietEvent(std::string_view name) const;
    void LookAt(engine::Vector3 world);
    std::vector<engine::Frame*> ShownFrames(std::string_view name) const;

    // All that is shown, by the names' hashes.
    using FramesByName = std::unordered_map<size_t, std::vector<engine::Frame*>>;
    const FramesByName& Screen() const;

    GameRun& _run;
    mutable FramesByName _screen;
    mutable uint64_t _screenAsOf = UINT64_MAX;
    engine::Vector2 _fingers[3];
};
