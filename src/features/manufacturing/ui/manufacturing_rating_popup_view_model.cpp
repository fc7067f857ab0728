/*
 * Fills a popup with either the rating instruction or the general one. InitRating also builds the
 * list of upgrades, which is emptied when the window closes.
 */
#include "features/manufacturing/ui/manufacturing_rating_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::HouseCharacterData)
DEFINE_COMPONENT(game::ManufacturingRatingPopupViewModel)
DEFINE_COMPONENT(game::ManufacturingInfoPopupViewModel)

namespace game {

void ManufacturingRatingPopupViewModel::InitRating(const GameEntity& house) {
    ShowUpgrades(Upgrades, house, *_configs);
    Show(house, true);
}

void ManufacturingRatingPopupViewModel::Show(const GameEntity& house, bool isRating) {
    IsCommonInstruction = !isRating;
    IsRatingInstruction = isRating;
    for (const HouseCharacterData& characters : _charactersData) {
        // Objects of the other houses are switched off in the same pass, so a house without an
        // entry shows no characters.
        for (const auto& object : characters.Objects) object->SetActive(characters.HouseId == house.Id());
    }
}

}  // namespace game
