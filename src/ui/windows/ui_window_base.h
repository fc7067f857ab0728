#pragma once

#include <string_view>

#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/subject.h"
#include "ui/windows/window_type.h"

namespace game {

// A window. It is created once, and then shown and hidden by the window manager. It keeps its members when it is
// hidden, so whoever opens it must fill it anew.
class UiWindowBase : public ViewModelBehaviour {
public:
    // The window manager hides the window when this is raised.
    engine::Event<UiWindowBase&> OnClose;
    // What the window is about since it was opened. By default that is the map; whoever fills the window may set
    // something more exact. The window closes when its subject is no longer here.
    game::Subject Subject;
    // Set this in the template if the window isn't about a map, or shows a reward that has been paid.
    bool StaysAtTravel = false;

    WindowType Type() const { return typeid(*this); }
    // The id of the event or offer that it shows; empty when there is none.
    virtual std::string_view Topic() const { return {}; }
    virtual void Close() { HandleClose(); }
    virtual void OnSubjectGone() { Close(); }
    // Closes at once, even if Close is overridden.
    void HandleClose() { OnClose(*this); }
    // Destroys the window's object.
    virtual void Dispose();

    BOUND(Close, HandleClose)
    RECORD_FROM(ViewModelBehaviour, UiWindowBase, StaysAtTravel)
};

}  // namespace game
