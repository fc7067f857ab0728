#pragma once

#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "features/buildings/houses/ui/windows/house_window_items.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class GameEntity;
class IConfigManager;

// The pictures of the neighbours who live in a house.
struct HouseCharacterData {
    std::string HouseId;
    std::vector<engine::Ref<engine::Object>> Objects;
    RECORD(HouseCharacterData, HouseId, Objects)
};

// How a house earns its next slot.
class ManufacturingRatingPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<bool> IsCommonInstruction{this};
    engine::Property<bool> IsRatingInstruction{this};
    engine::ObservableList<UpgradeItemViewModel> Upgrades;

    void Construct(IConfigManager& configs) { _configs = &configs; }
    void InitRating(const GameEntity& house);
    // Shows the general instruction, without the list of house parts.
    void InitCommon(const GameEntity& house) { Show(house, false); }

    BOUND(IsCommonInstruction, IsRatingInstruction, Upgrades)
    RECORD_FROM(AnimatedWindowBase, ManufacturingRatingPopupViewModel, _charactersData)

private:
    void OnWindowClose() override { Upgrades.Clear(); }
    void Show(const GameEntity& house, bool isRating);

    std::vector<HouseCharacterData> _charactersData;
    IConfigManager* _configs = nullptr;
};

// How goods are made. All of it is in its template.
class ManufacturingInfoPopupViewModel : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, ManufacturingInfoPopupViewModel)
};

}  // namespace game
