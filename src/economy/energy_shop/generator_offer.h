#pragma once

namespace game {

class IConfigManager;
class OffersDataProvider;
enum class MapLevelType;
struct OfferEnergyGeneratorConfig;

// The running offer of an energy generator for this kind of map, or null.
const OfferEnergyGeneratorConfig* FindGeneratorOffer(const OffersDataProvider& offers, const IConfigManager& configs,
                                                     MapLevelType level);

}  // namespace game
