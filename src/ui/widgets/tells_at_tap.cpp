#include <optional>

#include "engine/container/injected.h"
#include "engine/input/pointer_event.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/pointers.h"
#include "engine/ui/widgets/button.h"
#include "engine/ui/widgets/image.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sounds/play_ui_sound.h"

using namespace engine;

namespace game {

// A picture that is no control says at a tap what it shows, or says the text that is given here.
class TellsAtTap final : public Component, public IPointerClickHandler {
public:
    void Construct(IConfigManager& configs, const VisualSystemSettings& visuals, Lazy<IToasts> toasts) {
        _configs = &configs;
        _visuals = &visuals;
        _toasts = toasts;
    }

    // A control that it is part of takes the tap.
    bool TakesPress(const PointerEvent& event, Object& owner) override {
        if (HasControl()) return false;
        Object* around = Around();
        return around ? Pointers::IsTaken(*around, event) : IPointerClickHandler::TakesPress(event, owner);
    }
    void OnPointerClick(const PointerEvent& event) override {
        if (HasControl()) return;
        if (Object* around = Around()) return Pointers::Send(*around, &IPointerClickHandler::OnPointerClick, event);
        const std::optional<Reason> told = WhatItIs();
        if (!told) return;
        PlayUiSound("UIButtonClick");
        (*_toasts)->Tell(*told);
    }

    RECORD_FROM(Component, TellsAtTap, Picture, LocalizationKey)

private:
    bool HasControl() const {
        const auto* own = Owner().Get<Button>();
        return own && own->IsWorking();
    }
    Object* Around() const { return Pointers::HandlerOf<IPointerClickHandler>(Owner().Parent()); }

    std::optional<Reason> WhatItIs() const {
        const BaseGameConfig* thing = ThingShown();
        if (!LocalizationKey.empty()) return Reason{LocalizationKey, thing ? thing->Id : std::string()};
        if (!thing) return std::nullopt;
        return Reason{thing->Name, thing->Id};
    }

    // Null for a picture of no record.
    const BaseGameConfig* ThingShown() const {
        const Image* picture = Picture ? Picture.Get() : Owner().Get<Image>();
        const std::string_view shown = picture ? picture->Sprite.Name() : std::string_view();
        if (shown.empty()) return nullptr;
        for (const BaseGameConfig* thing : _configs->Get<BaseGameConfig>()) {
            if (!thing->Name.empty() && (thing->IconPath == shown || _visuals->TryGetStackIconPath(thing->Id) == shown))
                return thing;
        }
        return nullptr;
    }

    Ref<Image> Picture;  // its object's own, where none is named
    std::string LocalizationKey;

    IConfigManager* _configs = nullptr;
    const VisualSystemSettings* _visuals = nullptr;
    std::optional<Lazy<IToasts>> _toasts;
};

}  // namespace game

DEFINE_COMPONENT(game::TellsAtTap)
