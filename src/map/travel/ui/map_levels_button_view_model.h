/*
 * Declares a button with a single bound flag for its badge. The flag is pulled from the indication
 * service, at the start and after each of its updates.
 */
#pragma once

#include "engine/tasks/task.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IUiManager;
class MapIndicationService;

// The HUD's button that opens the travel window.
class MapLevelsButtonViewModel final : public ViewModelBehaviour {
public:
    // True when a map other than the current one has an indication.
    engine::Property<bool> IsUnexploredLevelExist{this};

    void Construct(IUiManager& windows, MapIndicationService& indications);
    engine::Task<> MapLevelsButtonClick();
    // Refreshes the indications themselves, whereas UpdateButton just reads them.
    void UpdateIndications();

    BOUND(IsUnexploredLevelExist, MapLevelsButtonClick, UpdateIndications)
    RECORD_FROM(ViewModelBehaviour, MapLevelsButtonViewModel)

private:
    void OnStarted() override;
    void UpdateButton();

    IUiManager* _windows = nullptr;
    MapIndicationService* _indications = nullptr;
};

}  // namespace game
