#include "features/buildings/characters/ui/character_windows.h"

#include "board/entities/entity_lists.h"
#include "controllers/i_entity_controller.h"
#include "features/buildings/characters/ui/character_explored_popup_view_model.h"
#include "features/buildings/characters/ui/orders/character_orders_popup_view_model.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/character_configs.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "ui/counters/shown_wallet.h"
#include "ui/sequence/news.h"
#include "ui/sequence/show_on_board.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

constexpr float kWakingSeconds = 1.2f;

}  // namespace

CharacterWindows::CharacterWindows(IEntityController& entities, UIService& ui, IEventRouter& events,
                                   ShownWallet& wallet, const GameState& state, News& news)
    : _entities(entities), _ui(ui), _wallet(wallet), _news(news) {
    news.TellBy(NewsKind::Neighbour, [this, &state](const std::string& id) {
        const EntityPtr character = FirstWithId(state, id);
        return character ? Greet(character) : nullptr;
    });
    events.Get<CharacterExploredEvent>()
        .Subscribe([this](const EntityPtr& character) { OnCharacterExplored(character).Forget(); })
        .AddTo(_subscriptions);
}

void CharacterWindows::OpenOrders(EntityPtr character) {
    _ui.ShowWindow<CharacterOrdersPopupViewModel>([character](auto& window) { window.Init(character); });
}

Task<> CharacterWindows::OnCharacterExplored(EntityPtr character) {
    _news.Tell(NewsKind::Neighbour, character->Id());
    ShowOnBoard(_ui, character, kWakingSeconds);
    return _entities.CollectCharacterExploredRewards(character->X(), character->Y());
}

GameActionPtr CharacterWindows::Greet(const EntityPtr& character) {
    const auto& config = character->ConfigAs<CharacterConfig>();
    ShownWallet::Withheld rewards =
        _wallet.Withhold(CombineResources(config.ExploreRewardResourceIDs, config.ExploreRewardResourceValues));
    auto fill = [character, rewards = std::move(rewards)](CharacterExploredPopupViewModel& window) mutable {
        window.Init(*character, std::exchange(rewards, {}));
    };
    return _ui.ShowWindow<CharacterExploredPopupViewModel>(std::move(fill), Constants::UI::kOpening);
}

}  // namespace game
