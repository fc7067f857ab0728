/*
 * Duplicates a living tree in two passes. CopyTree first builds the objects and components and
 * notes which copy each original got; Redirect then goes through the described members and turns
 * references to noted originals towards their copies. Only after that does RunCreated initialize
 * the components, so their first callbacks already see the new references.
 */
#include "engine/scene/live_copy.h"

#include "engine/scene/reference.h"

namespace engine {

Object& LiveCopy::Of(const Object& original, Object& parent) {
    LiveCopy copying;
    Object& copy = copying.CopyTree(original, parent);
    // Listed only after the copying, so that an object copied into itself doesn't meet its own
    // copy among its children.
    parent._children.push_back(&copy);
    for (Component* component : copy.AllBelow<Component>(true)) {
        copying.Redirect(RecordType::Of(typeid(*component))->AsValue(), dynamic_cast<void*>(component));
    }
    copy.RunCreated();
    return copy;
}

Object& LiveCopy::CopyTree(const Object& original, Object& parent) {
    Object& copy = *(_copies[&original] = new Object(parent.Scene(), &parent, original.Name));
    copy.DrawLayer = original.DrawLayer;
    copy._isSwitchedOn = original._isSwitchedOn;
    copy._isActive &= original._isSwitchedOn;
    copy._position = original._position;
    copy._rotation = original._rotation;
    copy._scale = original._scale;
    for (const auto& component : original.Components()) {
        // Components that aren't described were added at run time. Whoever did that will do it again.
        const RecordType* type = RecordType::Of(typeid(*component));
        if (!type || !type->New) continue;
        void* made = type->New();
        // Members are found from the start of the whole component, which isn't necessarily where
        // its Component base lies.
        const void* from = dynamic_cast<const void*>(component.get());
        for (const Member& member : type->Members) member.Type().Copy(member.In(from), member.In(made));
        std::unique_ptr<Component> added(static_cast<Component*>(type->Cast(made, RecordOf<Component>::Get())));
        // The copy isn't marked as created yet, so Attach leaves Create and Refresh to RunCreated.
        copy.Attach(std::move(added)).SetEnabled(component->IsEnabled());
    }
    for (const Object* child : original.Children()) copy._children.push_back(&CopyTree(*child, copy));
    return copy;
}

void LiveCopy::Redirect(const ValueType& type, void* value) const {
    if (type.Kind == ValueKind::Reference) {
        const auto& reference = static_cast<const ReferenceType&>(type);
        // Targets outside of the copied tree, and null, have no entry and keep their value.
        if (auto copy = _copies.find(reference.Target(value)); copy != _copies.end())
            reference.Set(value, *copy->second);
    } else if (type.Kind == ValueKind::Record) {
        for (const Member& member : static_cast<const RecordValueType&>(type).Type().Members) {
            Redirect(member.Type(), member.In(value));
        }
    } else if (type.Kind == ValueKind::List) {
        const auto& list = static_cast<const ListType&>(type);
        list.ForEach(value, [&](const void* element) { Redirect(list.Element(), const_cast<void*>(element)); });
    } else if (type.Kind == ValueKind::Map) {
        const auto& map = static_cast<const MapType&>(type);
        // Only the values are redirected; keys stay as copied.
        map.ForEach(value, [&](const void*, const void* entry) { Redirect(map.Value(), const_cast<void*>(entry)); });
    }
}

}  // namespace engine
