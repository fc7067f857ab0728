/*
 * Owns the list of items shown for a house and lends it out through AvailableItems. The panel
 * needs its catalogue from Construct and its window from Attach before SetEntity can fill the
 * list.
 */
#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class AvailableItemViewModel;
class ManufacturingHelperService;

// The row of all that a house can make, locked or not.
class ManufacturingGoodsPanelViewModel : public ViewModelBehaviour,
                                         public IManufacturingPanel,
                                         public IHasInitPanel,
                                         public IHasClearPanel {
public:
    void Construct(ManufacturingHelperService& catalogue) { _catalogue = &catalogue; }
    void Attach(ManufacturingPopupViewModel& window) override;
    void SetEntity(const EntityPtr& house) override;
    void Clear() override;

    // Refers to the member itself, so SetEntity and Clear change it under a caller who is still
    // looping over it.
    const std::vector<engine::Ref<AvailableItemViewModel>>& AvailableItems() const { return _items; }

    RECORD_FROM(ViewModelBehaviour, ManufacturingGoodsPanelViewModel, availableItemTemplate, availableItemsRoot)

private:
    engine::TemplateRef availableItemTemplate;
    engine::Ref<engine::Object> availableItemsRoot;
    ManufacturingHelperService* _catalogue = nullptr;
    engine::Ref<ManufacturingPopupViewModel> _window;
    // Kept in the catalogue's order, in step with the copies placed under availableItemsRoot.
    std::vector<engine::Ref<AvailableItemViewModel>> _items;
};

}  // namespace game
