#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class CurrenciesPanelAnimator;
class EntitiesPopupsManager;
class GameUIInfoBubblesManager;

// The root of the HUD.
class GameUIViewModel : public ViewModelBehaviour {
public:
    GameUIInfoBubblesManager& InfoBubblesManager() const;
    game::EntitiesPopupsManager& EntitiesPopupsManager() const;
    CurrenciesPanelAnimator& CurrenciesPanel() const;
};

}  // namespace game
