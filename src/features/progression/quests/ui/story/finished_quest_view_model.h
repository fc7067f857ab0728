/*
 * Declares a window that Construct gives its services and Init gives its quest, which it shows
 * through bound properties and a list of rewards.
 */
#pragma once

#include <string>
#include <vector>

#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class MapLevelDataProvider;
class PopupRewardsAnimator;
class RewardList;
struct QuestConfig;

enum class QuestCharacter { Girl, Centaur, Archmage };
ENUM_NAMES(QuestCharacter, Girl, Centaur, Archmage)

// Cheers a finished story quest, and shows what it has paid.
class FinishedQuestViewModel final : public AnimatedWindowBase {
public:
    struct CharacterViewData {
        // Compared with the current level's id to choose the character.
        std::string LevelId;
        // The field hides the enum of the same name inside this struct, so the type needs its
        // namespace.
        game::QuestCharacter QuestCharacter{};
        RECORD(CharacterViewData, LevelId, QuestCharacter)
    };

    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};
    engine::Property<game::QuestCharacter> QuestCharacter{this};

    void Construct(IConfigManager& configs, MapLevelDataProvider& mapLevel);
    // Takes over the withheld rewards, so the caller has to move them in.
    void Init(const QuestConfig& quest, ShownWallet::Withheld rewards);

    BOUND(Icon, Name, QuestCharacter)
    RECORD_FROM(AnimatedWindowBase, FinishedQuestViewModel, _rewards, _rewardsAnimator, _characterViewData)

private:
    void OnBeforeClose() override;

    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> _rewardsAnimator;
    std::vector<CharacterViewData> _characterViewData;  // maps without an entry use the first one
    // Neither service is owned, and both are null until Construct.
    const IConfigManager* _configs = nullptr;
    const MapLevelDataProvider* _mapLevel = nullptr;
};

}  // namespace game
