#include "economy/reward_objects/reward_object_service.h"

#include <stdexcept>

#include "economy/reward_objects/reward_object_system_settings.h"
#include "engine/input/input.h"
#include "engine/scene/object.h"
#include "map/camera/camera_raycaster.h"
#include "map/camera/camera_root.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/map_level_data_provider.h"
#include "services/analytics/data/analytics_data_provider.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_requests.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"

using namespace engine;

namespace game {

std::shared_ptr<RewardObject> RewardObjectService::Create(RewardEntries rewards, std::string_view analyticsActionName,
                                                          RewardViewType viewType) {
    auto object = std::make_shared<RewardObject>();
    object->StoredPosition = GetSettings({}, viewType).DefaultPosition;
    object->Rewards = std::move(rewards);
    object->ViewType = viewType;
    object->Index = _state.RewardObjectIndex++;
    RecordSource(_mapLevel.Data->LevelId, object->Index, analyticsActionName);
    return object;
}

std::shared_ptr<ExtendedRewardObject> RewardObjectService::CreateCrossMap(std::string_view levelID,
                                                                          RewardEntries rewards,
                                                                          std::string_view analyticsActionName) {
    auto object = std::make_shared<ExtendedRewardObject>();
    object->MapID = levelID;
    object->Rewards = std::move(rewards);
    object->StoredPosition = GetSettings(levelID, RewardViewType::UFO).DefaultPosition;
    if (PersistentGameStateData* saved = _savedLevels.GetLevelData(levelID)) {
        object->Index = saved->RewardObjectIndex++;
    } else {
        // The reward may be for a map where the player has never been.
        _mapLevel.TryCreateLevelData(levelID);
        object->Index = static_cast<int>(_mapLevel.GetLevelData(levelID)->RewardObjectsToCreate.size());
    }

    _state.CurrentCrossMapRewardObjects.push_back(object);
    _mapLevel.AddRewardObjectToCreate(levelID, *object);
    RecordSource(levelID, object->Index, analyticsActionName);
    return object;
}

const RewardObjectSettings& RewardObjectService::GetSettings(std::string_view levelID, RewardViewType viewType) const {
    auto ofLevel = _settings.SettingsByMap.find(levelID.empty() ? _mapLevel.Data->LevelId : std::string(levelID));
    if (ofLevel != _settings.SettingsByMap.end()) return ofLevel->second;
    if (const RewardObjectSettings* ofType = _settings.GetSettingsByType(viewType)) return *ofType;
    throw std::out_of_range("RewardObjectSystemSettings has no DefaultSettings.");
}

bool RewardObjectService::CanSpawnView(const RewardObjectSpawnRequest& request) const {
    return request.IsForced || _mapLevel.Data->Level >= GetSettings({}, RewardViewType::UFO).MinLevel;
}

Task<Ref<RewardObjectViewBase>> RewardObjectService::SpawnView(RewardObjectSpawnRequest request) {
    const RewardObjectSettings& settings = GetSettings({}, request.Object->ViewType);
    Ref<RewardObjectViewBase> view = &settings.Template->CopyAs<RewardObjectViewBase>({.Injector = &_container});
    request.Object->View = view;

    // The view gets its position before its icons are loaded, because the game may be saved meanwhile, and that reads
    // the position from the view.
    Task<> ready = view->Init(request.Object);
    const auto* atPosition = std::get_if<SpawnAtPositionMethod>(&request.Method);
    view->Owner().SetPosition(atPosition ? atPosition->Position : GetScreenCenter());
    co_await ready;
    co_return view;
}

Vector2 RewardObjectService::GetScreenCenter() const {
    Vector2Int screen = Input::Current().ScreenSize();
    return _camera.CameraRaycaster->GetWorldPosition({screen.X / 2.0f, screen.Y / 2.0f}).XY();
}

void RewardObjectService::RecordSource(std::string_view levelId, int index, std::string_view action) {
    _analyticsData.Data->RewardSourcesOf(levelId).TryAdd(index, {.Action = std::string(action)});
}

}  // namespace game
