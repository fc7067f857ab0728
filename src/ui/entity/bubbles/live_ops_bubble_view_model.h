/*
 * Declares a bubble with a single bound icon, chosen from the icon settings by a pair of event
 * types.
 */
#pragma once

#include "engine/graphics/sprite_ref.h"
#include "save/config/liveops/live_ops_type.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

struct LiveOpsIconSettings;

// Marks an entity whose use advances an event.
class LiveOpsBubbleViewModel : public ViewModelBehaviour {
public:
    engine::Property<engine::SpriteRef> LiveOpsIcon{this};

    // Only the address is kept, so the settings must outlive the component. Init dereferences it,
    // so this has to come first.
    void Construct(const LiveOpsIconSettings& icons) { _icons = &icons; }
    void Init(LiveOpsType type, LiveOpsType visualType);

    BOUND(LiveOpsIcon)
    RECORD_FROM(ViewModelBehaviour, LiveOpsBubbleViewModel)

private:
    const LiveOpsIconSettings* _icons = nullptr;
};

}  // namespace game
