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

// Decides when an offer's window opens.
class IOffersUIProcessor {
public:
    virtual ~IOffersUIProcessor() = default;
    virtual void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) = 0;
};

// Queues the window that the config names, or that of the offer's type. When its turn comes, it is left out if the
// player has just seen it, or can't take the offer any more.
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

// Waits until the player has seen the part that was just built.
class HousePartOfferUIProcessor final : public IOffersUIProcessor {
public:
    static constexpr float kPopupShowingDelay = 2;

    HousePartOfferUIProcessor(DefaultOfferUIProcessor& usual, GameState& state) : _usual(usual), _state(state) {}

    void Initialize();
    void ShowOfferPopup(const OfferCommonConfig& config, OfferType offerType, bool hideSwitchPanel) override;

private:
    DefaultOfferUIProcessor& _usual;
    const GameState& _state;
    std::map<std::string, int> _fieldHousesWithLevels;  // the number of built parts when last checked
};

// Waits until the last energy of a generator has flown to its counter.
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
