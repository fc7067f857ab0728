#pragma once

#include <optional>
#include <string>

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/ui/hud/progress_animator.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IEventRouter;
class IRecordService;

// Shows one record. When it changes, the display waits for TryLoadRecord, so that something can fly there first.
class RecordViewModel final : public ViewModelBehaviour, public IViewModelWithRecord {
public:
    engine::Ref<ProgressAnimator> RecordAnimator;  // may be absent

    void Construct(IEventRouter& events, IRecordService& records);

    int Record() const override { return _record; }
    void SetRecord(int value) override;

    // Follows the record with this id, and shows its value at once.
    void TrackRecord(std::string recordId);
    void LoadRecord(std::string_view recordKey, bool ignoreAnimation);
    void UpdateUI() { LoadRecord(_trackedKey, true); }
    void RequestLoadRecord(std::string recordKey) { _requestedKey = std::move(recordKey); }
    void TryLoadRecord();

    BOUND(Record, UpdateUI, RequestLoadRecord, TryLoadRecord)
    RECORD_FROM(ViewModelBehaviour, RecordViewModel, RecordAnimator)

private:
    void OnDestroyed() override { _subscriptions.Dispose(); }

    const IRecordService* _records = nullptr;
    int _record = 0;
    std::string _trackedKey;
    std::optional<std::string> _requestedKey;
    DisposableCollection _subscriptions;
};

}  // namespace game
