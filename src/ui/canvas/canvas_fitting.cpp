/*
 * Sets up canvases and their scaling for the screen at hand. CanvasSettings chooses the camera and
 * the mode, and fills in the scaler only if no CanvasScalerMap stands beside it. Where there is
 * one, the map picks the blend from its list instead.
 */
#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_scaler.h"
#include "ui/bindings/needed.h"
#include "ui/canvas/ui_camera.h"

namespace game {

using namespace engine;

// Sets the blend of the scaler beside it, from a list of screen shapes: the entry nearest to the real screen counts.
class CanvasScalerMap : public Component {
public:
    struct Pair {
        float Width = 1;
        float Height = 1;
        float Match = 0;
        RECORD(Pair, Width, Height, Match)
    };

    std::vector<Pair> Matchs;

    void SetMatch() {
        auto& scaler = Needed<CanvasScaler>(*this);
        // An empty list has no nearest entry to read, and the blend matters only in this mode.
        if (Matchs.empty() || scaler.Match != ScreenMatch::WidthOrHeight) return;
        Vector2Int screen = Graphics::Current().ScreenSize();
        // The shape is height divided by width, as a fraction: 1080 by 2400 gives about 2.22.
        // Between entries of 9 by 16 (1.78) and 9 by 20 (2.22), the second wins.
        float aspect = static_cast<float>(screen.Y) / static_cast<float>(screen.X);
        auto distance = [aspect](const Pair& pair) { return std::abs(aspect - pair.Height / pair.Width); };
        // If two entries are equally near, the first one counts.
        scaler.MatchWidthOrHeight = std::ranges::min_element(Matchs, {}, distance)->Match;
    }

    RECORD_FROM(Component, CanvasScalerMap, Matchs)

private:
    void OnCreated() override { SetMatch(); }
};

// Gives the canvas beside it the UI's camera and the reference resolution.
class CanvasSettings : public Component {
public:
    void ApplyReferenceSettings() {
        auto& canvas = Needed<Canvas>(*this);
        // A canvas in the world keeps its own camera and scaling.
        if (canvas.Mode == CanvasMode::World) return;
        canvas.Camera = _uiCamera ? _uiCamera->Camera : nullptr;
        // Without a UI camera the canvas is drawn straight to the screen.
        canvas.Mode = canvas.Camera ? CanvasMode::Camera : CanvasMode::Screen;
        // Going on would overwrite the blend that the map has chosen. The scaler's mode and
        // resolution then stay as they were set.
        if (Owner().Get<CanvasScalerMap>()) return;
        auto& scaler = Needed<CanvasScaler>(*this);
        scaler.Match = ScreenMatch::WidthOrHeight;
        scaler.MatchWidthOrHeight = _matchWidthOrHeight;
        scaler.ReferenceResolution = CanvasScaler::kReference;
    }

    RECORD_FROM(Component, CanvasSettings, _matchWidthOrHeight, _uiCamera)

private:
    void OnStarted() override { ApplyReferenceSettings(); }

    float _matchWidthOrHeight = 0;
    Ref<UiCamera> _uiCamera;
};

}  // namespace game

DEFINE_RECORD(game::CanvasScalerMap::Pair)
DEFINE_COMPONENT(game::CanvasScalerMap)
DEFINE_COMPONENT(game::CanvasSettings)
