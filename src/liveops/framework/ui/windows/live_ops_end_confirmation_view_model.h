#pragma once

#include "ui/popups/two_options_popup_view_model.h"

namespace game {

// Asks before the player gives up an event in its last chance. Confirming stays in the event.
class LiveOpsEndConfirmationViewModel final : public TwoOptionsPopupViewModel {
public:
    // Used when the player is on the event's island.
    engine::Property<bool> AlternativeDesc{this};

    BOUND(AlternativeDesc)
    RECORD_FROM(TwoOptionsPopupViewModel, LiveOpsEndConfirmationViewModel)
};

}  // namespace game
