#include "engine/graphics/draw_scenes.h"

#include <array>
#include <optional>

#include "engine/graphics/camera.h"
#include "engine/graphics/drawable.h"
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
        // A canvas draws all that is below it.
        if (!object.IsActive() || object.Get<Canvas>()) return;
        const SortingGroup* group = object.Get<SortingGroup>();
        bool isGroup = group && group->IsWorking();
        if (isGroup) _list.BeginGroup(group->Place());
        if (const auto& view = _views[static_cast<size_t>(object.DrawLayer)]) DrawOwn(object, *view);
        for (const Object* child : object.Children()) DrawTree(*child);
        if (isGroup) _list.EndGroup();
    }

private:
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
