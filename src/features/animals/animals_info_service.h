#pragma once

#include <map>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/i_config_requester.h"

namespace game {

class IConfigManager;
struct AnimalConfig;
struct AviaryAnimalRarityDescriptionConfig;

// Looks up animals and their rarities. What has no record throws std::out_of_range.
class AnimalsInfoService final : public IConfigRequester {
public:
    explicit AnimalsInfoService(const IConfigManager& configs) : _configs(configs) {}

    void LoadConfigs() override;

    // In the order of the configs.
    const engine::OrderedMap<std::string, const AnimalConfig*>& AnimalConfigById() const { return _animals; }
    const AnimalConfig& GetAnimalConfig(std::string_view animalId) const;
    const AviaryAnimalRarityDescriptionConfig& GetAnimalRarityDescriptionConfig(AnimalRarity rarity) const;

private:
    const IConfigManager& _configs;
    engine::OrderedMap<std::string, const AnimalConfig*> _animals;
    std::map<AnimalRarity, const AviaryAnimalRarityDescriptionConfig*> _rarities;
};

}  // namespace game
