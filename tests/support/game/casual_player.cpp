#include "support/game/casual_player.h"

#include <algorithm>
#include <map>

#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/item_configs.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "support/game/board_stage.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"

using namespace engine;
using namespace game;

namespace {

constexpr float kPatience = 60;  // seconds without a change, after which a player gives up
constexpr int kCrowded = 6;      // free cells
constexpr int kDearestUse = 3;   // energy

double Now() { return FrameLoop::Current().Clock().UnscaledTime; }

const CollectableConfig* AsCollectable(const EntityPtr& entity) {
    return dynamic_cast<const CollectableConfig*>(entity->Config);
}

// The cheapest first.
Entities Collectables(Entities entities) {
    std::erase_if(entities, std::not_fn(AsCollectable));
    std::ranges::stable_sort(entities, {}, [](const EntityPtr& item) { return AsCollectable(item)->Count; });
    return entities;
}

bool IsBusy(const EntityPtr& entity) {
    const auto* timer = entity->Find<IUpdatableEntity>();
    return timer && (timer->IsActive || timer->IsFinished);
}

}  // namespace

CasualPlayer::CasualPlayer(GameRun& run, ScriptedPlayer& hands) : _run(run), _hands(hands) {}

void CasualPlayer::Play(float seconds, const std::function<bool()>& isDone) {
    _whim.Seed(Random::Shared().Below(0, INT32_MAX));
    double lastChange = Now();
    bool hasMissed = false;
    for (double end = Now() + seconds; Now() < end && !(isDone && isDone());) {
        std::string before = Situation();
        double start = Now();
        // A bubble that stands in the way of a move goes with its harvest.
        bool hasMoved = CloseWindow() || OpenReward() || (hasMissed && Harvest()) || Merge() || OpenChest() ||
                        Harvest() || OpenArea() || MakeRoom() || Produce();
        if (isDone && isDone()) return;
        _run.Wait(_whim.Between(0.7f, 1.9f));
        hasMissed = hasMoved && Situation() == before;
        Moves += hasMoved;
        Misses += hasMissed;
        if (hasMoved && !hasMissed) {
            LongestWait = std::max(LongestWait, static_cast<float>(start - lastChange));
            lastChange = Now();
        }
        if (Now() - lastChange > kPatience) throw std::runtime_error("the player is stuck: " + Situation());
    }
}

bool CasualPlayer::CloseWindow() {
    if (!_hands.Sees("LevelUp/Panel")) return false;
    _run.Wait(2);
    Press({"Collect"});
    _run.Wait(1);
    return true;
}

bool CasualPlayer::OpenReward() {
    const auto& rewards = _run.Get<GameState>().RewardObjects;
    if (rewards.empty() || _run.Get<IMap>().GetEmptyCellCount() == 0) return false;
    _hands.Tap(_hands.Reach(Vector3(rewards.back()->Position())));
    return true;
}

bool CasualPlayer::Merge() {
    std::map<std::string, Entities> byId;
    for (const EntityPtr& entity : Usable()) {
        if (!entity->Config->MergedID.empty() && !IsBusy(entity)) byId[entity->Id()].push_back(entity);
    }
    return std::ranges::any_of(byId, [this](const auto& alike) { return Merge(alike.second); });
}

bool CasualPlayer::Merge(const Entities& alike) {
    // Three bushes pick more than one better bush does.
    size_t fewest = alike.front()->Type == EntityType::ResourceSource ? 5 : 3;
    if (alike.size() < fewest) return false;
    auto& map = _run.Get<IEntityMap>();
    Entities group;
    for (const EntityPtr& item : alike) {
        Entities around = map.GetAdjacentEntities(item->Position());
        if (around.size() > group.size()) group = around;
    }
    auto stray = std::ranges::find_if(alike, [&](const EntityPtr& item) { return !std::ranges::count(group, item); });
    // The last of a group is a leaf: the others stay joined without it.
    const GameEntity& moved = stray == alike.end() ? *group.back() : **stray;

    if (alike.size() >= 5 ? group.size() >= 4 : group.size() >= 2) {
        _hands.DragCell(moved.Position(), group.front()->Position());
        return true;
    }
    for (const EntityPtr& member : group) {
        for (Vector2Int step : {Vector2Int{1, 0}, {0, 1}, {-1, 0}, {0, -1}}) {
            Vector2Int cell = member->Position() + step;
            if (!map.IsCellExist(cell) || !map.GetCell(cell).IsOpen()) continue;
            EntityPtr there = map.GetEntityOnCell(cell);
            if (there && (!AsCollectable(there) || there->Id() == moved.Id())) continue;
            _hands.DragCell(moved.Position(), cell);
            return true;
        }
    }
    return false;
}

bool CasualPlayer::OpenChest() {
    if (_run.Get<IMap>().GetEmptyCellCount() < kCrowded) return false;
    for (const EntityPtr& entity : Usable()) {
        if (entity->Type == EntityType::Collection) return Tap(*entity), true;
    }
    return false;
}

bool CasualPlayer::Harvest() {
    if (_run.Get<IMap>().GetEmptyCellCount() == 0) return false;
    for (const EntityPtr& entity : Usable()) {
        const auto* timer = entity->Find<IUpdatableEntity>();
        if (timer && timer->IsFinished) return Tap(*entity), true;
    }
    return false;
}

bool CasualPlayer::OpenArea() {
    for (const auto& area : _run.Get<GameState>().Areas) {
        auto* price = dynamic_cast<const ResourcesLevelAreaConfig*>(area->Config);
        if (!price || !area->IsRevealed() || area->IsUnlocked()) continue;
        if (area->UnlockScheme->CanUnlock()) {
            const auto& cells = area->Cells();
            _hands.TapCell(cells[_whim.Below(0, static_cast<int>(cells.size()))]->Position());
            Press({"Unlock"});
            return true;
        }
        if (price->UnlockResourcesIds ? SaveUp(price->UnlockResourcesIds->front(), price->UnlockResourcesValues.front())
                                      : SaveUp(Constants::kWandsId, price->WandsToUnlock)) {
            return true;
        }
    }
    return false;
}

bool CasualPlayer::SaveUp(const std::string& currency, int amount) {
    int missing = amount - _run.Get<IWallet>().GetCurrencyAmount(currency);
    Entities items = Collectables(Usable());
    std::erase_if(items, [&](const EntityPtr& item) { return AsCollectable(item)->ResourceID != currency; });
    int onBoard = 0;
    for (const EntityPtr& item : items) onBoard += AsCollectable(item)->Count;
    if (missing <= 0 || onBoard < missing) return false;
    auto enough =
        std::ranges::find_if(items, [&](const EntityPtr& item) { return AsCollectable(item)->Count >= missing; });
    Collect(enough == items.end() ? *items.back() : **enough);
    return true;
}

bool CasualPlayer::MakeRoom() {
    Entities items = Collectables(Usable());
    if (_run.Get<IMap>().GetEmptyCellCount() >= kCrowded || items.empty()) return false;
    Collect(*items.front());
    return true;
}

bool CasualPlayer::Produce() {
    bool hasEnergy = _run.Get<IWallet>().GetCurrencyAmount(Constants::kEnergyId) >= kDearestUse;
    Entities idle = Usable();
    std::erase_if(idle, [hasEnergy](const EntityPtr& entity) {
        const auto* generator = entity->Find<SourceGeneratorComponent>();
        bool wantsRest = generator && generator->IsOnTimeout;
        return !entity->Has<IProducingComponent>() || IsBusy(entity) || !(hasEnergy || wantsRest);
    });
    if (idle.empty()) return false;
    _whim.Shuffle(idle);
    // What bars the way goes first.
    auto obstacle = std::ranges::find(idle, EntityType::StaticResourceSource, &GameEntity::Type);
    Tap(obstacle == idle.end() ? *idle.front() : **obstacle);
    Press({"Use", "Clear", "Start"});
    return true;
}

void CasualPlayer::Collect(const GameEntity& item) {
    Tap(item);
    Press({"Collect"});
}

void CasualPlayer::Tap(const GameEntity& entity) { _hands.TapCell(entity.Position()); }

void CasualPlayer::Press(std::initializer_list<const char*> buttons) {
    _run.Wait(0.5f);
    for (const char* button : buttons) {
        if (_hands.Sees(button)) return _hands.Tap(_hands.Find(button));
    }
}

Entities CasualPlayer::Usable() const {
    Entities entities = _run.Get<GameState>().Entities;
    std::erase_if(entities, [](const EntityPtr& entity) {
        return !entity->IsActive || entity->Availability() != ObjectAvailability::Available;
    });
    return entities;
}

std::string CasualPlayer::Situation() const {
    Json state = StateOf(_run);
    int busy = static_cast<int>(std::ranges::count_if(Usable(), IsBusy));
    return Format("{0} busy, window {1}, {2} {3} {4}", busy, _hands.Sees("LevelUp/Panel"), state.At("areas"),
                  state.At("rewardObjects"), state.At("entities"));
}
