#pragma once

#include <string_view>

#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/subject.h"
#include "ui/windows/window_type.h"

namespace game {

// A window: made once, then shown and hidden by the window manager. It keeps its members between showings, so each
// opener fills it anew.
class UiWindowBase : public ViewModelBehaviour {
public:
    // The manager hides the window on this.
    engine::Event<UiWindowBase&> OnClose;
    // What it is about since it was opened: the map, unless whoever fills it knows better. The window leaves when that
    // is no longer here.
    game::Subject Subject;
    // For the template of one that is about no map, or tells of a prize that was paid.
    bool StaysAtTravel = false;

    WindowType Type() const { return typeid(*this); }
    // The id of the event or offer that it shows, if any.
    virtual std::string_view Topic() const { return {}; }
    virtual void Close() { HandleClose(); }
    virtual void OnSubjectGone() { Close(); }
    // Closes at once, whatever Close has been made to do.
    void HandleClose() { OnClose(*this); }
    // Destroys the window's object.
    virtual void Dispose();

    BOUND(Close, HandleClose)
    RECORD_FROM(ViewModelBehaviour, UiWindowBase, StaysAtTravel)
};

}  // namespace game
