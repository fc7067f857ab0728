/*
 * Shows what a chest may hold and opens it on request. SetData keeps the entity, copies its name
 * and icon, fills the chain strip through the base class and then lets ShowRewards build the tiles
 * and fit the grid to them. OpenCollection needs the entity from SetData.
 */
#include "ui/entity/collections/collection_view_model.h"

#include "controllers/i_entity_controller.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/ui/layout/grid_layout.h"
#include "engine/ui/widgets/scroll_view.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/collections/collection_contents.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::CollectionViewModel)
DEFINE_COMPONENT(game::HealingItemItemCollectionViewModel)

namespace game {

using namespace engine;

namespace {

// With more items than this there are two rows.
constexpr int kMostInOneRow = 5;
constexpr float kRoomAroundRows = 44;

}  // namespace

void CollectionViewModel::Construct(RewardProcessor& rewardProcessor, IConfigManager& configManager,
                                    IEntityController& entityController) {
    _rewardProcessor = &rewardProcessor;
    _configManager = &configManager;
    _entityController = &entityController;
}

void CollectionViewModel::SetData(EntityPtr entity) {
    _entity = std::move(entity);
    CollectionIcon = _entity->Config->IconPath;
    CollectionID = _entity->Id();
    CollectionName = _entity->Config->Name;
    HoldsAlwaysTheSame = _entity->Type == EntityType::FixedCollection;
    // These are plain fields, so the bindings have to be told of the new values.
    OnPropertyChanged("CollectionID", "CollectionIcon", "CollectionName", "HoldsAlwaysTheSame");
    FillChain(CollectionID);
    ShowRewards();
}

void CollectionViewModel::ShowRewards() {
    _rewards->Clear();
    for (const std::string& id : ContentsOf(*_entity, *_rewardProcessor)) {
        // An id without a config is logged and gets no tile; the others are still shown.
        if (_configManager->Get<GameEntityConfig>(id)) {
            _rewards->Add(id, 1);
        } else {
            LogError("Not found reward with id " + id);
        }
    }
    // Counted from the tiles and not from the ids, so skipped ids take up no room.
    int count = static_cast<int>(_rewards->Tiles().size());
    int rows = count <= kMostInOneRow ? 1 : 2;
    auto& grid = *_rewards->Owner().Get<GridLayout>();
    // Rounds up: 7 tiles in 2 rows give (7 + 1) / 2 = 4 columns, and 5 tiles in 1 row give 5.
    // Without tiles the quotient is 0, and max keeps one column.
    grid.Columns = std::max(1, (count + rows - 1) / rows);
    Frame::Of(_rewardsScrollView->Owner()).Size.Y = grid.Cell.Y * static_cast<float>(rows) + kRoomAroundRows;
    _rewardsScrollView->SetNormalizedPosition({0, 0});
}

void CollectionViewModel::OpenCollection() {
    if (IsClosing) return;
    _entityController->OpenCollection(_entity->X(), _entity->Y()).Forget();
    Close();
}

}  // namespace game
