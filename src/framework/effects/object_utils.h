#pragma once

#include "engine/collections/function_ref.h"
#include "engine/scene/object.h"

namespace game {

// Visits each child in order. When recursive, visits a child's own children before the next child.
inline void IterateChildren(const engine::Object& parent, engine::FunctionRef<void(engine::Object&)> action,
                            bool recursive) {
    for (size_t i = 0; i < parent.Children().size(); ++i) {
        engine::Object& child = *parent.Children()[i];
        action(child);
        if (recursive) IterateChildren(child, action, true);
    }
}

// The first of that name below the parent, depth first; null when there is none.
inline engine::Object* FindChild(const engine::Object& parent, std::string_view childName) {
    return parent.FindBelow(childName);
}

inline void SetLayerToAllChildren(engine::Object& root, engine::Layer layer) { root.SetLayerOfTree(layer); }

// Switches the object off and on, or on and off, so that its layout is calculated again.
inline void ForceUpdateRectTransformSizes(engine::Object& object) {
    bool isOn = object.IsSwitchedOn();
    object.SetActive(!isOn);
    object.SetActive(isOn);
}

}  // namespace game
