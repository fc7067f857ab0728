#pragma once

#include "engine/collections/function_ref.h"
#include "engine/scene/object.h"

namespace game {

// Each child in order; when recursive, its own children before the next one.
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

// Switches the object over and back, so that its layout is made anew.
inline void ForceUpdateRectTransformSizes(engine::Object& object) {
    bool isOn = object.IsSwitchedOn();
    object.SetActive(!isOn);
    object.SetActive(isOn);
}

}  // namespace game
