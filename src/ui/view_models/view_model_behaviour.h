#pragma once

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/scene/component.h"

namespace game {

class UIWindow;

// The base of all view models on scene objects. engine/binding/bound.h shows how to write one, and bind.h how its
// template binds to it.
class ViewModelBehaviour : public engine::Component, public engine::PropertyNotifier {
public:
    // Only legacy windows (ui/legacy) set this and call these three. The window manager doesn't.
    engine::Ref<UIWindow> ParentWindow;
    void Init(engine::Ref<UIWindow> parentWindow);
    void Open() { OnOpen(); }
    void Close() { OnClose(); }

    RECORD_FROM(engine::Component, ViewModelBehaviour)

protected:
    virtual void OnInit() {}
    virtual void OnOpen() {}
    virtual void OnClose() {}
};

}  // namespace game
