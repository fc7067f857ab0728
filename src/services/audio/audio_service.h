#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/container/lifecycle.h"
#include "engine/scene/ref.h"

namespace game {

class GameEntity;
class IAudioHandler;
class IConfigManager;
class SettingsDataProvider;
class SoundService;
enum class RewardViewType;
enum class SortType;

// The game's sounds. There is a function for each situation that windows, systems and views report themselves. Sounds
// for game events are in event_sounds.cpp. All names are defined in content/templates/Sound/Sounds.xml or in
// content/settings/SoundList/.
class AudioService final : public engine::IInitializable, public engine::Tracked {
public:
    AudioService(SettingsDataProvider& settings, IConfigManager& configs) : _settings(settings), _configs(configs) {}

    // For code that isn't created by a container. Null before the game's scene exists.
    static AudioService* Instance();

    // Finds the sound service, and applies the player's settings if they are loaded.
    void Initialize() override;
    void SetMusicEnabled(bool on);
    void SetSoundEnabled(bool on);
    void SetAutoSaveState(bool on);

    // Without a sound service, these do nothing.
    void Play(std::string_view eventName, int set = 0);
    // Replaces the music that is playing.
    void PlayBaseMusic(std::string_view eventName, int set = 0);
    std::shared_ptr<IAudioHandler> PlaySmooth(std::string_view eventName, float duration);
    void StopSmooth(std::shared_ptr<IAudioHandler> handler, float duration, std::function<void()> completion = {});

    // The parameter is the class name of the window's view model. A window that doesn't exist counts as closed.
    static bool IsPopupOpened(std::string_view viewModelClass);
    static constexpr std::string_view kManufacturingWindow = "ManufacturingPopupViewModel";
    static constexpr std::string_view kHarborWindow = "HarborViewModel";
    // Whether the entity is a coin, which has its own sounds.
    bool IsOfSoftChain(const GameEntity& entity) const;

    // ---- the board
    void PlayAddResource(std::string_view currencyId);
    void PlayEntityClick(const GameEntity& entity);
    void PlayEntityMovingStart(const GameEntity& entity);
    void PlayEntityMovingFinish(const GameEntity& entity);
    void PlayRewardObjectAppear(RewardViewType viewType);
    void PlayRewardObjectFill(RewardViewType viewType);
    void PlayRewardObjectClick(RewardViewType viewType);
    void PlaySort(SortType sortType);

    // ---- features
    void PlayTwistedTreeClick() { Play("Falling_Leaves"); }
    void PlayFloatingGiftSelect() { Play("FloatingGiftSelect"); }
    void PlayFloatingGiftRelease() { Play("FloatingGiftMovingFinish"); }
    void PlayFloatingGiftReward() { Play("FloatingGiftReward"); }
    void PlayHelpMarkerShow() { Play("HelpMarkerShow"); }
    void PlayEntityShowMergeChain() { Play("EntityShowMergeChain"); }
    void PlayEntityHideMergeChain() { Play("EntityHideMergeChain"); }
    void PlayExpeditionProgressReward() { Play("LO_Book_Reward"); }
    void PlayBoosterUse() { Play("BoosterUse"); }
    void PlayFlagRise() { Play("LO_Rise_Flag"); }
    void PlayDecorationTap() { Play("Decoration_tap"); }
    void PlayMaleSkinSelect() { Play("Char_man_sigh"); }
    void PlayFemaleSkinSelect() { Play("Char_woman_sigh"); }
    void PlayManufacturingTransporterMove();
    void PlayManufacturingCollectCompletedGoods();

    // ---- live-ops events
    void PlayPelkoShowEnergyPlus() { Play("PS_Energy_Plus"); }
    void PlayPelkoShowEnergyMinus() { Play("PS_Energy_Minus"); }
    void PlayPelkoShowBikeMove() { Play("PS_Motorcycle_Moving"); }
    void PlayPelkoShowBikeStart() { Play("PS_Motorcycle_Engine_Start"); }
    void PlayPelkoShowStepReward() { Play("PS_Point_Rewad"); }
    void PlayPelkoShowTowerReward() { Play("PS_Tower_Rewad"); }
    void PlayPelkoShowStickerTearoff() { Play("PS_Sticker_Tear_Off"); }
    void PlayDovoredoVaruSpinButtonClick() { Play("BL_Spin_button_click"); }
    void PlayDovoredoVaruSlotStop() { Play("BL_slot_stop"); }
    void PlayDovoredoVaruJackpot() { Play("BL_jackpot"); }
    void PlayDovoredoVaruFreeSpinsAppear() { Play("BL_FS_reward"); }
    void PlayDovoredoVaruThreeSlotsReward() { Play("BL_Slot3_reward"); }
    void PlayDovoredoVaruTwoSlotsReward() { Play("BL_Slot2_reward"); }
    void PlayDovoredoVaruRewardFilled() { Play("BL_reward_fill"); }
    void PlayLotterySegmentRemoved() { Play("Lottery_Get_Fragment"); }
    void PlayLotteryLevelUp(int visualIndex);
    void PlayPelkoShowBikeIdleLoop();
    void PlayPelkoShowBikeStop();
    void PlayDovoredoVaruMachineStart();
    void PlayDovoredoVaruMachineStop();

private:
    std::shared_ptr<IAudioHandler> Start(std::string_view eventName, int set = 0);

    SettingsDataProvider& _settings;
    IConfigManager& _configs;
    engine::Ref<SoundService> _service;
    std::shared_ptr<IAudioHandler> _bikeIdleAudioHandler;
    std::shared_ptr<IAudioHandler> _dovoredoVaruSpinHandler;
};

}  // namespace game
