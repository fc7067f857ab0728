/*
 * Tells in a toast what a tapped picture shows, unless a control should have the tap. TakerOf and
 * OnPointerClick check in the same order: a working button on this object, then a click handler
 * above it, then this component itself. They must agree, or the object that is reported as the
 * taker wouldn't be the one that acts. WhatItIs chooses the text.
 */
#include <optional>

#include "engine/binding/bound.h"
#include "engine/container/injected.h"
#include "engine/input/pointer_event.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/pointers.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "save/config/base_game_config.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/widgets/thing_shown.h"

using namespace engine;

namespace game {

// When the player taps a picture that isn't a button, a toast tells what it shows, or the text that is set here.
class TellsAtTap final : public Component, public IPointerClickHandler {
public:
    void Construct(IConfigManager& configs, const VisualSystemSettings& visuals, Lazy<IToasts> toasts) {
        _configs = &configs;
        _visuals = &visuals;
        _toasts = toasts;
    }

    // If it is part of a control, that control takes the tap.
    Object* TakerOf(const PointerEvent& press, Object& owner) override {
        if (HasControl()) return nullptr;
        Object* around = Around();
        return around ? Pointers::TakerOf(*around, press) : IPointerClickHandler::TakerOf(press, owner);
    }
    void OnPointerClick(const PointerEvent& event) override {
        if (HasControl()) return;
        // A picture inside a larger control, such as an icon on a card that can be clicked, hands
        // the click on and shows no toast.
        if (Object* around = Around()) return Pointers::Send(*around, &IPointerClickHandler::OnPointerClick, event);
        const std::optional<Reason> told = WhatItIs();
        // With neither a text nor a known picture, the tap stays silent.
        if (!told) return;
        PlayUiSound("UIButtonClick");
        (*_toasts)->Tell(*told);
    }

    BOUND(LocalizationKey)
    RECORD_FROM(Component, TellsAtTap, Picture, LocalizationKey)

private:
    bool HasControl() const {
        const auto* own = Owner().Get<Button>();
        // A button that isn't working doesn't count, so its picture can still tell what it is.
        return own && own->IsWorking();
    }
    // The search starts at the parent, because from its own object it could find this component
    // again.
    Object* Around() const { return Pointers::HandlerOf<IPointerClickHandler>(Owner().Parent()); }

    std::optional<Reason> WhatItIs() const {
        const Image* picture = Picture ? Picture.Get() : Owner().Get<Image>();
        const BaseGameConfig* thing = picture ? ThingShown(*picture, *_configs, *_visuals) : nullptr;
        // The text that is set here wins over the record's name, but the record's id still goes
        // with it. For an unknown picture the id is empty.
        if (!LocalizationKey.empty()) return Reason{LocalizationKey, thing ? thing->Id : std::string()};
        if (!thing) return std::nullopt;
        return Reason{thing->Name, thing->Id};
    }

    Ref<Image> Picture;  // if null, the one on its object
    std::string LocalizationKey;

    IConfigManager* _configs = nullptr;
    const VisualSystemSettings* _visuals = nullptr;
    std::optional<Lazy<IToasts>> _toasts;
};

}  // namespace game

DEFINE_COMPONENT(game::TellsAtTap)
