/*
 * Keeps a displayed number in step with one tracked record. A change event for the tracked id only
 * stores a request, and TryLoadRecord later takes it and loads the value. TrackRecord and UpdateUI
 * load at once, without animation.
 */
#include "liveops/framework/records/ui/record_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/records/i_record_service.h"

DEFINE_COMPONENT(game::RecordViewModel)

namespace game {

void RecordViewModel::Construct(IEventRouter& events, IRecordService& records) {
    _records = &records;
    events.Get<RecordChangedEvent>()
        .Filter([this](const std::string& recordId) { return recordId == _trackedKey; })
        .Subscribe([this] { RequestLoadRecord(_trackedKey); })
        .AddTo(_subscriptions);
}

void RecordViewModel::SetRecord(int value) {
    // The new value is stored before the notification, so a listener that reads Record() gets it.
    if (std::exchange(_record, value) != value) OnPropertyChanged("Record");
}

void RecordViewModel::TrackRecord(std::string recordId) {
    _trackedKey = std::move(recordId);
    UpdateUI();
}

void RecordViewModel::LoadRecord(std::string_view recordKey, bool ignoreAnimation) {
    int value = _records->LoadRecord(recordKey);
    if (ignoreAnimation || !RecordAnimator) return SetRecord(value);
    RecordAnimator->AnimateRecord(*this, value);
}

void RecordViewModel::TryLoadRecord() {
    // Taking the request clears it: two changes before this call cause one load, and a second call
    // does nothing.
    if (auto key = std::exchange(_requestedKey, std::nullopt)) LoadRecord(*key, false);
}

}  // namespace game
