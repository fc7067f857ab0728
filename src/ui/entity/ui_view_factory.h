#pragma once

#include "engine/scene/template.h"
#include "ui/entity/bubble_data.h"

namespace game {

// Makes bubbles and panels from their templates, with their services. What it makes belongs to the caller.
class UIViewFactory {
public:
    explicit UIViewFactory(engine::Container& container) : _container(container) {}

    // Placed as the template has it.
    template <class T>
    T& Create(const engine::TemplateRef& source, engine::Object& parent) const {
        return source->CopyAs<T>({.Parent = &parent, .Injector = &_container});
    }

    template <class T>
    T& Create(const engine::TemplateRef& source, engine::Object& parent, const BubbleData& placement) const {
        T& bubble = Create<T>(source, parent);
        bubble.Owner().SetLocalPosition({placement.Offset.X, placement.Offset.Y, 0});
        bubble.Owner().SetLocalScale(engine::kOne3 * placement.Scale);
        return bubble;
    }

private:
    engine::Container& _container;
};

}  // namespace game
