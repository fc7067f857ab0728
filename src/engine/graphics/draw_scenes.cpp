#include "engine/graphics/draw_scenes.h"

#include <array>
#include <optional>

#include "engine/graphics/camera.h"
#include "engine/graphics/drawable.h"
#include "engine/graphics/extent.h"
#include "engine/log/log.h"
#include "engine/render/draw_list.h"
#include "engine/scene/scenes.h"

namespace engine {
namespace {

class ScenePainter {
public:
    explicit ScenePainter(DrawList& list) : _list(list) {
        for (size_t layer = 0; layer < _views.size(); ++layer) {
            if (const Camera* camera = Camera::Of(static_cast<Layer>(layer))) _views[layer] = camera->WorldToScreen();
        }
        auto& overlay = _views[static_cast<size_t>(Layer::Overlay)];
        if (!overlay) overlay = Affine{};
    }

    void Draw(const DrawSteps& steps) {
        for (const auto& [what, component] : steps) {
            switch (what) {
                case DrawStep::Kind::Draw: Draw(*static_cast<const Drawable*>(component)); break;
                case DrawStep::Kind::BeginGroup:
                    _list.BeginGroup(static_cast<const SortingGroup*>(component)->Place());
                    break;
                case DrawStep::Kind::EndGroup: _list.EndGroup(); break;
                case DrawStep::Kind::DrawExtent: DrawIfSeen(*static_cast<const Extent*>(component)); break;
            }
        }
    }

private:
    const std::optional<Affine>& ViewOf(const Component& component) const {
        return _views[static_cast<size_t>(component.Owner().DrawLayer)];
    }

    void DrawIfSeen(const Extent& extent) {
        const std::optional<Affine>& view = ViewOf(extent);
        if (view && !(*view * extent.Owner().ToWorld())
                         .Around(Rect::FromCorners(extent.From, extent.To))
                         .Overlaps(_list.Clip()))
            return;
        Draw(extent.Steps());
    }

    void Draw(const Drawable& drawable) {
        const std::optional<Affine>& view = ViewOf(drawable);
        if (!view) return;
        try {
            drawable.Draw(_list, *view);
        } catch (...) {
            LogException(std::current_exception(), drawable.Owner().Name);
        }
    }

    DrawList& _list;
    std::array<std::optional<Affine>, static_cast<size_t>(Layer::Hidden) + 1> _views;
};

}  // namespace

void DrawScenes(DrawList& list) {
    ScenePainter painter(list);
    static DrawSteps steps;
    steps.clear();
    for (const auto& scene : Scenes::Current().Loaded()) {
        for (const Object* root : scene->Roots()) ListDrawSteps(*root, steps);
    }
    painter.Draw(steps);
}

}  // namespace engine
