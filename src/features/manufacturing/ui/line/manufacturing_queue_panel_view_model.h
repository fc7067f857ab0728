#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class ManufacturingHelperService;
class QueueItemViewModel;

// A tray for each slot that the house's rank allows.
class ManufacturingQueuePanelViewModel : public ViewModelBehaviour,
                                         public IManufacturingPanel,
                                         public IHasInitPanel,
                                         public IHasClearPanel {
public:
    void Construct(ManufacturingHelperService& catalogue) { _catalogue = &catalogue; }
    void SetEntity(const EntityPtr& house) override;
    void Clear() override;

    const std::vector<engine::Ref<QueueItemViewModel>>& QueueItems() const { return _items; }
    // New trays are hidden at first.
    void CreateMissingItems();
    // Shows on the trays what the house has queued now.
    void SetQueuedGoods();

    RECORD_FROM(ViewModelBehaviour, ManufacturingQueuePanelViewModel, queueItemTemplate, queueItemsRoot)

private:
    engine::TemplateRef queueItemTemplate;
    engine::Ref<engine::Object> queueItemsRoot;
    ManufacturingHelperService* _catalogue = nullptr;
    EntityPtr _house;
    std::vector<engine::Ref<QueueItemViewModel>> _items;
};

}  // namespace game
