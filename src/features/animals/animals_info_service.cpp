#include "features/animals/animals_info_service.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "save/config/i_config_manager.h"

namespace game {

using namespace engine;

void AnimalsInfoService::LoadConfigs() {
    for (const auto* rarity : _configs.Get<AviaryAnimalRarityDescriptionConfig>()) _rarities[rarity->Rarity] = rarity;
    for (const auto* animal : _configs.Get<AnimalConfig>()) _animals[animal->Id] = animal;
}

const AnimalConfig& AnimalsInfoService::GetAnimalConfig(std::string_view animalId) const {
    if (const auto* animal = _animals.Find(animalId)) return **animal;
    throw std::out_of_range(Format("There is no AnimalConfig \"{0}\".", animalId));
}

const AviaryAnimalRarityDescriptionConfig& AnimalsInfoService::GetAnimalRarityDescriptionConfig(
    AnimalRarity rarity) const {
    if (auto found = _rarities.find(rarity); found != _rarities.end()) return *found->second;
    throw std::out_of_range(Format("No AviaryAnimalRarityDescriptionConfig has the rarity {0}.", rarity));
}

}  // namespace game
