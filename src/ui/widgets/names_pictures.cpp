/*
 * Answers a tap that nothing took by naming the thing pictured there. Construct subscribes to the
 * untaken taps, and Answer climbs from the topmost object under the tap to the window, searching
 * the pictures below each object on the way. IsSeenAt leaves out those that the tap misses or that
 * a mask hides at that point, and ThingShown finds the record for the others.
 */
#include <optional>

#include "engine/container/injected.h"
#include "engine/scene/define_component.h"
#include "engine/ui/clip_mask.h"
#include "engine/ui/pointers.h"
#include "engine/ui/widgets/image.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/widgets/thing_shown.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace game {

// If nothing on a window takes a tap, a toast names what the picture at that place shows.
class NamesPictures final : public Component {
public:
    void Construct(IConfigManager& configs, const VisualSystemSettings& visuals, Lazy<IToasts> toasts) {
        _configs = &configs;
        _visuals = &visuals;
        _toasts = toasts;
        Pointers::Current().Untaken.Add(*this, [this](const PointerEvent& tap) { Answer(tap); });
    }

    RECORD_FROM(Component, NamesPictures)

private:
    void Answer(const PointerEvent& tap) const {
        const auto* window = tap.Top->GetAbove<UiWindowBase>();
        if (!window) return;
        // The smallest surrounding object with a known picture wins, so a tap on an item's frame
        // names that item before the search widens to its neighbours. The loop ends at the
        // window's parent, so the window's own object is still searched.
        for (const Object* place = tap.Top.Get(); place != window->Owner().Parent(); place = place->Parent()) {
            const BaseGameConfig* thing = nullptr;
            for (const Image* picture : place->AllBelow<Image>()) {
                if (!IsSeenAt(picture->Owner(), tap.Position)) continue;
                // A later match replaces an earlier one, so if pictures overlap, the last in the
                // order of AllBelow is named.
                if (const auto* shown = ThingShown(*picture, *_configs, *_visuals)) thing = shown;
            }
            if (!thing) continue;
            PlayUiSound("UIButtonClick");
            return (*_toasts)->Tell({thing->Name, thing->Id});
        }
    }

    static bool IsSeenAt(Object& picture, Vector2 point) {
        if (!Frame::Of(picture).ContainsScreenPoint(point)) return false;
        // A picture that is scrolled out of a masked list still has its frame, so each mask above
        // it must contain the point too.
        for (Object* around = picture.Parent(); around; around = around->Parent()) {
            if (around->Get<ClipMask>() && !Frame::Of(*around).ContainsScreenPoint(point)) return false;
        }
        return true;
    }

    IConfigManager* _configs = nullptr;
    const VisualSystemSettings* _visuals = nullptr;
    // Empty until Construct fills it. The service behind it is needed only when a toast is told.
    std::optional<Lazy<IToasts>> _toasts;
};

}  // namespace game

DEFINE_COMPONENT(game::NamesPictures)
