/*
 * Plays sounds and music by event name through the scene's SoundService, and chooses the names for
 * situations in the game. Initialize has to find that service first; until then, Play has no
 * effect. Simple sounds go through Play to Start, and their handler is dropped. Loops go through
 * PlaySmooth, and their handler is kept in a member until StopSmooth fades them out.
 */
#include "services/audio/audio_service.h"

#include <algorithm>

#include "board/sorting/sort_type.h"
#include "engine/audio/audio_source.h"
#include "engine/collections/ordered_map.h"
#include "engine/log/log.h"
#include "engine/motion/tween.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "framework/assets/service_locator.h"
#include "framework/utils/class_name.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/settings_data.h"
#include "services/audio/player/sound_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/rewards/reward_view_type.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace game {
namespace {

constexpr std::string_view kSoftChainId = "SoftChain";

Tween FadeTo(AudioSource& source, float volume, float duration) {
    // Ends an earlier fade of this source, since two tweens would otherwise both write its volume.
    // This also calls the OnKill function that StopSmooth has set on such a fade.
    KillTweensOf(source);
    return Animate(source.Volume, volume, duration, [&source](float now) { source.Volume = now; }).BoundTo(source);
}

}  // namespace

AudioService* AudioService::Instance() { return TryToResolve<AudioService>(); }

void AudioService::Initialize() {
    _service = Scenes::Current().FindComponent<SoundService>();
    // Without loaded settings, the volumes and the AutoSave state of the service are left as they
    // are.
    if (!_settings.Data) return;
    // AutoSave is off while stored settings are only being applied. It must be switched on again
    // after both calls.
    SetAutoSaveState(false);
    SetMusicEnabled(_settings.Data->IsMusicOn);
    SetSoundEnabled(_settings.Data->IsSoundOn);
    SetAutoSaveState(true);
}

void AudioService::SetMusicEnabled(bool on) {
    // On and off are the volumes 1 and 0; this call doesn't stop the music.
    if (_service) _service->SetMusicVolume(on ? 1 : 0);
}

void AudioService::SetSoundEnabled(bool on) {
    if (_service) _service->SetSoundVolume(on ? 1 : 0);
}

void AudioService::SetAutoSaveState(bool on) {
    if (!_service) return LogError("Sound service implementation is not SoundService");
    _service->AutoSave = on;
}

AudioHandlerPtr AudioService::Start(std::string_view eventName, int set) {
    if (!_service) return nullptr;
    // PlayEvent has to return a handler, because it is used at once. Its AudioSource may be null,
    // and then only the log entry is left out.
    AudioHandlerPtr handler = _service->PlayEvent(eventName, true, EventPlayBehaviour::Random, set);
    if (handler->AudioSource) LogWarning(Format("Playing sound {0}", eventName));
    return handler;
}

void AudioService::Play(std::string_view eventName, int set) { Start(eventName, set); }

void AudioService::PlayBaseMusic(std::string_view eventName, int set) {
    if (_service) _service->PlayMusicEvent(eventName, set)->Play(true);
}

// Returns null without a sound service. A handler without a source is returned as it is, with no
// fade.
AudioHandlerPtr AudioService::PlaySmooth(std::string_view eventName, float duration) {
    AudioHandlerPtr handler = Start(eventName);
    if (handler && handler->AudioSource) {
        // The fade begins at the current volume, so this must be set before FadeTo is called.
        handler->AudioSource->Volume = 0;
        FadeTo(*handler->AudioSource, 1, duration);
    }
    return handler;
}

void AudioService::StopSmooth(AudioHandlerPtr handler, float duration, std::function<void()> completion) {
    // Holds its own share of the handler, which therefore lives until the fade has ended, even if
    // the caller gives up its pointer.
    auto finish = [handler, completion = std::move(completion)] {
        if (handler) handler->Release();
        if (completion) completion();
    };
    // With nothing to fade, the release and the completion run immediately, so a caller can rely
    // on the completion for a null handler too.
    if (!handler || !handler->AudioSource) return finish();
    // OnKill is also called when the source is used for another sound meanwhile.
    FadeTo(*handler->AudioSource, 0, duration).OnKill(finish);
}

bool AudioService::IsPopupOpened(std::string_view viewModelClass) {
    // typeid on the dereferenced pointer gives the window's actual class. The name must match
    // exactly, so a class derived from the named one doesn't count.
    return std::ranges::any_of(Scenes::Current().AllComponents<UiWindowBase>(), [viewModelClass](UiWindowBase* window) {
        return ShortClassName(typeid(*window)) == viewModelClass;
    });
}

bool AudioService::IsOfSoftChain(const GameEntity& entity) const {
    // A missing chain, or a record of another config type, gives false instead of an error.
    const EntityWithId* const* record = _configs.GetAll().Find(kSoftChainId);
    auto* chain = record ? dynamic_cast<const EntityChainConfig*>(*record) : nullptr;
    return chain && std::ranges::count(chain->Entities, entity.Id()) > 0;
}

// ---- the board

void AudioService::PlayAddResource(std::string_view currencyId) { Play(Format("AddResource_{0}", currencyId)); }

void AudioService::PlayEntityClick(const GameEntity& entity) {
    // The order decides: an energy generator is checked first, then the soft chain, and only then
    // whether the entity is an animal.
    if (entity.Type == EntityType::EnergyGenerator) return Play("NPU_generator_Tap");
    if (IsOfSoftChain(entity)) return Play("SoftChainEntityClick");
    Play(entity.Type == EntityType::Animal ? "AnimalEntityClick" : "EntityClick");
}

void AudioService::PlayEntityMovingStart(const GameEntity& entity) {
    Play(entity.Type == EntityType::Animal ? "AnimalEntityMovingStart" : "EntityMovingStart");
}

void AudioService::PlayEntityMovingFinish(const GameEntity& entity) {
    Play(entity.Type == EntityType::Animal ? "AnimalEntityMovingFinish" : "EntityMovingFinish");
}

void AudioService::PlayRewardObjectAppear(RewardViewType viewType) {
    // Other view types have no sound here and are ignored, unlike in PlaySort, which throws for an
    // unknown type.
    if (viewType == RewardViewType::UFO) Play("UfoAppear");
    if (viewType == RewardViewType::Airship) Play("CreateEntities");
}

void AudioService::PlayRewardObjectFill(RewardViewType viewType) {
    if (viewType == RewardViewType::UFO) Play("UfoFill");
}

void AudioService::PlayRewardObjectClick(RewardViewType viewType) {
    if (viewType == RewardViewType::UFO) Play("UfoClick");
    if (viewType == RewardViewType::Airship) Play("AutoCollectablesCollect");
}

void AudioService::PlaySort(SortType sortType) {
    // Checked before the choice below, which would otherwise play "Sort_Large" for every type but
    // Small.
    if (sortType != SortType::Small && sortType != SortType::Big)
        throw std::out_of_range(Format("sortType: {0} has no sound", sortType));
    Play(sortType == SortType::Small ? "Sort_Small" : "Sort_Large");
}

// ---- features

void AudioService::PlayManufacturingTransporterMove() {
    // The transporter is heard only while its window is open.
    if (IsPopupOpened(kManufacturingWindow)) Play("ManufacturingQueueMove");
}

void AudioService::PlayManufacturingCollectCompletedGoods() {
    Play("ManufacturingCollectCompletedGoods");
    Play("ManufacturingQueueEmptySlotAppearAfterMove");
}

// ---- live-ops events

void AudioService::PlayLotteryLevelUp(int visualIndex) { Play(Format("Lottery_Ring_Change_{0}", visualIndex)); }

void AudioService::PlayPelkoShowBikeIdleLoop() {
    // While a handler is kept, further calls don't start a second loop.
    if (!_bikeIdleAudioHandler) _bikeIdleAudioHandler = PlaySmooth("PS_Motorcycle_Idle_loop", 0.8f);
}

void AudioService::PlayPelkoShowBikeStop() {
    if (!_bikeIdleAudioHandler) return;
    Play("PS_Motorcycle_Engine_Shutdown");
    // The member keeps the handler until the fade ends. The completion may run after this service
    // is gone, so it goes through a Ref and checks it.
    StopSmooth(_bikeIdleAudioHandler, 0.9f, [self = Ref(*this)] {
        if (self) self->_bikeIdleAudioHandler = nullptr;
    });
}

void AudioService::PlayDovoredoVaruMachineStart() {
    // Fades out the loop of an earlier start, whose handler would otherwise be overwritten and
    // could no longer be stopped. On the first start the handler is null, and this does nothing.
    PlayDovoredoVaruMachineStop();
    _dovoredoVaruSpinHandler = PlaySmooth("BL_spin_progress", 0.1f);
}

void AudioService::PlayDovoredoVaruMachineStop() {
    // The member is cleared before the fade, not after it. A second stop therefore does nothing,
    // and a new start within the 0.25 seconds gets a handler of its own.
    StopSmooth(std::exchange(_dovoredoVaruSpinHandler, nullptr), 0.25f);
}

}  // namespace game
