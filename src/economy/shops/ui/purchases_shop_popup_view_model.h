#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "ui/hud/panels/panel_state_controller.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Container;
}

namespace game {

class GameState;
class GameUIViewModel;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class PurchasesShopService;
class RewardAnimationHelper;
struct FlightPoint;
struct PurchasesShopItemConfig;

// The gem jar: packs that the player can take for free.
class PurchasesShopPopupViewModel final : public AnimatedWindowBase {
public:
    struct CurrenciesPanelButton {
        game::ButtonType ButtonType{};
        engine::Ref<game::CurrencyViewModel> CurrencyViewModel;
        RECORD(CurrenciesPanelButton, ButtonType, CurrencyViewModel)
    };

    // The player was sent here because he has too few, and hasn't taken anything yet.
    bool IsNotEnoughCurrency = false;

    void Construct(engine::Container& container, PurchasesShopService& shop, IConfigManager& configs,
                   ICommandsProcessor& commands, GameState& state, GameUIViewModel& hud, RewardAnimationHelper& flights,
                   IEventProvider& events);
    void Init();

    RECORD_FROM(AnimatedWindowBase, PurchasesShopPopupViewModel, _cardsParent, _cardTemplate, _currencyButtons)

private:
    void OnBeforeClose() override;
    engine::Task<> Take(const PurchasesShopItemConfig* pack, FlightPoint source);

    engine::Ref<engine::Object> _cardsParent;
    engine::TemplateRef _cardTemplate;
    std::vector<CurrenciesPanelButton> _currencyButtons;

    engine::Container* _container = nullptr;
    PurchasesShopService* _shop = nullptr;
    IConfigManager* _configs = nullptr;
    ICommandsProcessor* _commands = nullptr;
    GameState* _state = nullptr;
    GameUIViewModel* _hud = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    IEventProvider* _events = nullptr;
};

}  // namespace game
