#include "engine/scene/component.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"
#include "ui/sequence/announcements.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

// A mark on an event's button while a window of the event waits in the queue. It stands beside the button's view model.
// When the button shows its own notification, which lies in the same place, the mark is hidden.
class AnnouncementMark final : public engine::Component, public engine::IUpdated {
public:
    void Construct(const IGameSequenceService& sequence) { _announcements = &sequence.Announcements(); }
    void OnUpdate() override {
        const auto& button = *Owner().Get<BaseLiveOpsButtonViewModel>();
        _mark->SetActive(!*button.ShowNotification && _announcements->Has(button.Id()));
    }

    RECORD_FROM(engine::Component, AnnouncementMark, _mark)

private:
    engine::Ref<engine::Object> _mark;
    const Announcements* _announcements = nullptr;
};

}  // namespace game

DEFINE_COMPONENT(game::AnnouncementMark)
