/*
 * Flattens a tree of objects into a list of drawing steps, depth first: an object's own drawables
 * come before those of its children, and a sorting group encloses both between a begin and an end
 * step. Both entry points share one recursion and differ in whether an extent ends the descent or
 * is passed over.
 */
#include "engine/graphics/draw_steps.h"

#include "engine/graphics/drawable.h"
#include "engine/graphics/extent.h"
#include "engine/scene/object.h"
#include "engine/ui/canvas.h"

namespace engine {
namespace {

void List(const Object& object, DrawSteps& steps, bool isWithinExtent) {
    if (!object.IsActive()) return;
    const Component* group = nullptr;
    bool hasOthers = false;
    for (const auto& owned : object.Components()) {
        const Component* component = owned.get();
        const std::type_info* type = &typeid(*component);
        // A canvas draws everything below it by itself.
        if (type == &typeid(Canvas)) return;
        if (!component->IsWorking()) continue;
        if (type == &typeid(SortingGroup)) {
            group = component;
        } else if (type != &typeid(Extent)) {
            hasOthers = true;
        } else if (!isWithinExtent) {
            // No step of this object has been added yet, since that happens after the loop. An
            // extent behind other components therefore still replaces them all.
            return steps.push_back({DrawStep::Kind::DrawExtent, component});
        }
    }
    if (group) steps.push_back({DrawStep::Kind::BeginGroup, group});
    if (hasOthers) {
        for (const auto& component : object.Components()) {
            const Drawable* drawable = ComponentCast<Drawable>(component.get());
            if (drawable && drawable != group && drawable->IsWorking())
                steps.push_back({DrawStep::Kind::Draw, drawable});
        }
    }
    for (const Object* child : object.Children()) List(*child, steps, isWithinExtent);
    if (group) steps.push_back({DrawStep::Kind::EndGroup, group});
}

}  // namespace

void ListDrawSteps(const Object& object, DrawSteps& steps) { List(object, steps, false); }
void ListStepsWithin(const Object& object, DrawSteps& steps) { List(object, steps, true); }

}  // namespace engine
