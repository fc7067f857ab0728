#include "engine/graphics/draw_scenes.h"

#include <array>
#include <optional>

#include "engine/graphics/camera.h"
#include "engine/graphics/drawable.h"
#include "engine/graphics/extent.h"
#include "engine/log/log.h"
#include "engine/render/draw_list.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"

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

    void DrawTree(const Object& object) {
        if (!object.IsActive()) return;
        const std::optional<Affine>& view = _views[static_cast<size_t>(object.DrawLayer)];
        const SortingGroup* group = nullptr;
        bool hasOthers = false;
        for (const auto& owned : object.Components()) {
            const Component* component = owned.get();
            const std::type_info* type = &typeid(*component);
            // A canvas draws all that is below it.
            if (type == &typeid(Canvas)) return;
            if (!component->IsWorking()) continue;
            if (type == &typeid(Extent)) {
                if (view && !IsOnScreen(static_cast<const Extent&>(*component), *view)) return;
            } else if (type == &typeid(SortingGroup)) {
                group = static_cast<const SortingGroup*>(component);
            } else {
                hasOthers = true;
            }
        }
        if (group) _list.BeginGroup(group->Place());
        if (view && hasOthers) DrawOwn(object, *view);
        for (const Object* child : object.Children()) DrawTree(*child);
        if (group) _list.EndGroup();
    }

private:
    bool IsOnScreen(const Extent& extent, const Affine& view) const {
        return (view * extent.Owner().ToWorld())
            .Around(Rect::FromCorners(extent.From, extent.To))
            .Overlaps(_list.Clip());
    }

    void DrawOwn(const Object& object, const Affine& view) {
        for (const auto& component : object.Components()) {
            const Drawable* drawable = ComponentCast<Drawable>(component.get());
            if (!drawable || !drawable->IsWorking()) continue;
            try {
                drawable->Draw(_list, view);
            } catch (...) {
                LogException(std::current_exception(), object.Name);
            }
        }
    }

    DrawList& _list;
    std::array<std::optional<Affine>, static_cast<size_t>(Layer::Hidden) + 1> _views;
};

}  // namespace

void DrawScenes(DrawList& list) {
    ScenePainter painter(list);
    for (const auto& scene : Scenes::Current().Loaded()) {
        for (const Object* root : scene->Roots()) painter.DrawTree(*root);
    }
}

}  // namespace engine
