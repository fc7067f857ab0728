/*
 * Fills the strip with one element per entity of a chain, and with a list of contents. SetChain
 * makes elements from the template as needed, keeps them for later chains and has each look up its
 * own icon, explored state and count through the services that Construct stored. The two halves
 * are independent: SetChain and SetContents each show or hide their own part.
 */
#include "ui/entity/common/merge_chain_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/layout/grid_layout.h"
#include "features/progression/items_book/item_book_service.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/rewards/reward_list.h"

DEFINE_COMPONENT(game::MergeChainElementViewModel)
DEFINE_COMPONENT(game::MergeChainViewModel)

namespace game {

using namespace engine;

namespace {

constexpr float kUnexploredAlpha = 0.5f;

constexpr EntityType kGeneratorTypes[] = {EntityType::ResourceSource,       EntityType::SourceGenerator,
                                          EntityType::StaticResourceSource, EntityType::ProductSourceGenerator,
                                          EntityType::TwistedParkSource,    EntityType::LiveOpsResourceSource,
                                          EntityType::EnergyGenerator};

}  // namespace

void MergeChainElementViewModel::Construct(IConfigManager& configs, ItemBookService& book, GameState& state,
                                           IEntityMap& map) {
    _configs = &configs;
    _book = &book;
    _state = &state;
    _map = &map;
}

void MergeChainElementViewModel::Show(const std::string& entityId, bool isCurrentEntity, bool hasNextEntity) {
    const auto* config = _configs->Get<GameEntityConfig>(entityId);
    IconPath = config ? config->IconPath : "";
    IsCurrentEntity = isCurrentEntity;
    HasNextElement = hasNextEntity;
    IsExplored = _book->IsEntityExplored(entityId);
    // An unexplored entity passes null, so that no flag gives away what it is good for.
    SetEntityType(IsExplored ? config : nullptr);
    // Counted over all entities of the state at each Show; a later change isn't followed until the
    // next one.
    Count = static_cast<int>(std::ranges::count_if(
        _state->Entities, [&](const EntityPtr& entity) { return entity->Id() == entityId && IsUsable(*entity); }));
    AlphaValue = IsExplored ? 1 : kUnexploredAlpha;
    Owner().SetActive(true);
}

void MergeChainElementViewModel::Hide() { Owner().SetActive(false); }

void MergeChainElementViewModel::SetEntityType(const GameEntityConfig* explored) {
    std::optional<EntityType> type;
    if (explored) type = EntityTypeOf(*explored);
    // Without a type each comparison is false, so all three flags are cleared on a reused element.
    IsGiveResources = type == EntityType::ProductResourceSource;
    IsResources = type == EntityType::AutoCollectable;
    IsGenerator = type && std::ranges::count(kGeneratorTypes, *type) > 0;
}

bool MergeChainElementViewModel::IsUsable(const GameEntity& entity) const {
    if (!entity.IsActive || entity.Availability() != ObjectAvailability::Available) return false;
    // Items without this component pass on to the check of the cell; only a finished source is
    // left out.
    if (const auto* source = entity.Find<ProductSourceComponent>(); source && source->IsFinished) return false;
    const LevelCell& cell = _map->GetCell(entity.Position());
    return cell.Area.IsUnlocked() && !cell.IsBlockedByOtherObjects();
}

void MergeChainViewModel::SetChain(const EntityChainConfig* chain, std::string_view currentEntityId) {
    _grid->Owner().SetActive(chain != nullptr);
    if (!chain) return;
    const std::vector<std::string>& ids = chain->Entities;
    // A chain of 4 gets 4 columns; one of 9 gets 6, and so a second row of 3.
    _grid->Columns = std::min(static_cast<int>(ids.size()), kMaxEntitiesInRow);
    while (_elements.size() < ids.size()) _elements.push_back(CreateElement());
    // Runs over the elements rather than the ids, so that those left from a longer chain are
    // hidden: after a chain of 8, one of 5 hides the last three.
    for (size_t i = 0; i < _elements.size(); ++i) {
        MergeChainElementViewModel& element = *_elements[i];
        if (i >= ids.size()) {
            element.Hide();
            continue;
        }
        const bool isLast = i + 1 == ids.size();
        element.Show(ids[i], ids[i] == currentEntityId, !isLast);
        element.EndsRow = (i + 1) % kMaxEntitiesInRow == 0;
        // With 7 entities the last has i = 6, which starts the second row and also ends the chain.
        // A chain of one isn't marked, because of i > 0.
        element.StandsAlone = isLast && i > 0 && i % kMaxEntitiesInRow == 0;
    }
}

void MergeChainViewModel::SetContents(const std::vector<std::string>& ids, bool areFixed) {
    MayHoldThings = !ids.empty() && !areFixed;
    HoldsThings = !ids.empty() && areFixed;
    _contents->Owner().SetActive(!ids.empty());
    _contents->Clear();
    for (const std::string& id : ids) _contents->Add(id, 1);
    // All rows get the same length, if possible.
    const int count = static_cast<int>(ids.size()), rows = (count + kMaxEntitiesInRow - 1) / kMaxEntitiesInRow;
    // 7 items need 2 rows, and (7 + 1) / 2 gives 4 columns: rows of 4 and 3 rather than 6 and 1.
    // The check avoids a division by zero when there are no items.
    if (rows > 0) _contents->Owner().Get<GridLayout>()->Columns = (count + rows - 1) / rows;
}

MergeChainElementViewModel& MergeChainViewModel::CreateElement() {
    return _elementTemplate->CopyAs<MergeChainElementViewModel>({.Parent = &_grid->Owner(), .Injector = _container});
}

}  // namespace game
