#pragma once

#include "engine/scene/template.h"
#include "ui/entity/bubble_data.h"

namespace game {

// Creates bubbles and panels from their templates, with all services that they need. The caller owns them.
class UIViewFactory {
public:
    explicit UIViewFactory(engine::Container& container) : _container(container) {}

    // The position is that of the template.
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
