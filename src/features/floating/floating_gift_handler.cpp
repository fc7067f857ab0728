#include "features/floating/floating_gift_handler.h"

#include "board/chains/entity_chain_service.h"
#include "controllers/i_entity_controller.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/object.h"
#include "features/floating/floating_gifts_settings.h"
#include "features/floating/views/floating_views.h"
#include "features/production/producing_helper.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_provider.h"
#include "framework/utils/random_choice.h"
#include "map/i_entity_map.h"
#include "save/config/base_game_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/transport_configs.h"
#include "services/analytics/analytics_service.h"
#include "services/audio/audio_service.h"

namespace game {

using namespace engine;

void FloatingGiftHandler::SpawnGift(const FloatingGiftsByLevelConfig& row) {
    FloatingView* view = _views.Spawn(_settings.GiftViewTemplate, row);
    if (!view) return;
    dynamic_cast<FloatingGiftView&>(*view).DataByLevelConfig = &row;
    _events.Trigger<FloatingCreatedEvent>(*view);
    _analytics.SendFloatingGift(true, false, {}, {});
}

void FloatingGiftHandler::CreateResource(FloatingGiftView& view) {
    if (_map.GetEmptyCellCount() == 0) return _production.TellOfFullBoard();
    const Vector3 position = view.Owner().Position();
    const FloatingGiftsByLevelConfig& row = *view.DataByLevelConfig;
    const std::string& id = row.ResourceIDs.at(RandomElementByWeight(row.ResourcesWeight, std::identity()));
    const Vector2Int below = _map.GetCellIndexByWorldPosition(position, false).value_or(Vector2Int{});
    const std::optional<Vector2Int> cell = _map.GetEmptyPosition(id, below, {}, {1, 1});
    if (!cell) return _production.TellOfFullBoard();

    const Vector3 target = _map.GetWorldPositionByCellIndex(*cell).value();
    const float delay = Vector3::Distance(position, target) / _settings.ResourceMoveToPositionSpeed;
    _controller.CreateResourceFromFloatingGift(id, cell->X, cell->Y, delay).Forget();
    // It may land out of sight.
    if (const auto* prize = _configs.Get<BaseGameConfig>(id)) view.Picture->Sprite = SpriteRef(prize->IconPath);
    view.FlyToCell(target, delay, _settings.ResourceMoveToPositionSpeedCurve);
    _audio.PlayFloatingGiftReward();
    const EntityChain* chain = _chains.GetChainOfEntity(id);
    _analytics.SendFloatingGift(false, false, id, chain ? chain->Config->Id : "");
}

}  // namespace game
