#pragma once

#include <map>
#include <string>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "save/config/liveops/offer_configs.h"

namespace game {

class GameState;
class IEnergyGeneratorOfferService;
class IOffersService;
class MapLevelService;
class UIService;
struct VisualSystemSettings;

// Decides when an offer's window comes.
class IOffersUIProcessor {
public:
    virtual ~IOffersUIProcessor() = default;
    virtual void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) = 0;
};

// Queues the window that the config names, or else that of the type. It is left out when by its turn the offer can't be
// taken any more, or the player has just seen it.
class DefaultOfferUIProcessor final : public IOffersUIProcessor, public engine::Tracked {
public:
    DefaultOfferUIProcessor(UIService& ui, engine::Lazy<IOffersService> offers, MapLevelService& mapLevels)
        : _ui(ui), _offers(offers), _mapLevels(mapLevels) {}

    void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) override;
    void ShowAfter(float seconds, const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel);

private:
    UIService& _ui;
    engine::Lazy<IOffersService> _offers;
    const MapLevelService& _mapLevels;
};

// Lets the player watch the part that has just been built.
class HousePartOfferUIProcessor final : public IOffersUIProcessor {
public:
    static constexpr float kPopupShowingDelay = 2;

    HousePartOfferUIProcessor(DefaultOfferUIProcessor& usual, GameState& state) : _usual(usual), _state(state) {}

    void Initialize();
    void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) override;

private:
    DefaultOfferUIProcessor& _usual;
    const GameState& _state;
    std::map<std::string, int> _fieldHousesWithLevels;  // the parts last seen
};

// Lets the last energy of a generator fly first.
class EnergyGeneratorOfferUiProcessor final : public IOffersUIProcessor {
public:
    EnergyGeneratorOfferUiProcessor(DefaultOfferUIProcessor& usual, const VisualSystemSettings& settings,
                                    engine::Lazy<IEnergyGeneratorOfferService> generators)
        : _usual(usual), _settings(settings), _generators(generators) {}

    void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) override;

private:
    DefaultOfferUIProcessor& _usual;
    const VisualSystemSettings& _settings;
    engine::Lazy<IEnergyGeneratorOfferService> _generators;
};

}  // namespace game
