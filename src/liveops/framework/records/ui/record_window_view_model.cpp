/*
 * Fills the window for one record: the record's view model starts to follow the key and shows its
 * value without animation, and the decor is set up for the given event type.
 */
#include "liveops/framework/records/ui/record_window_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/framework/records/ui/record_view_model.h"
#include "liveops/framework/ui/windows/live_ops_decor.h"

DEFINE_COMPONENT(game::RecordWindowViewModel)

namespace game {

void RecordWindowViewModel::UpdateVisual(std::string recordKey, LiveOpsType visualType) {
    _record->TrackRecord(std::move(recordKey));
    _decor->Init(visualType);
}

}  // namespace game
