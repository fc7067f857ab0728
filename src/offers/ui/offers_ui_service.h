#pragma once

#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "offers/i_offer_windows.h"
#include "save/config/liveops/offer_configs.h"

namespace game {

class DefaultOfferUIProcessor;
class EnergyGeneratorOfferUiProcessor;
class HousePartOfferUIProcessor;
class ICommandsProcessor;
class IConfigManager;
class IGameSequenceService;
class IOffersService;
class IOffersUIProcessor;
class UiWindowBase;

// Receives every request for an offer's window, and passes it to a UI processor: that of the offer's first trigger that
// has one.
class OffersUIService final : public IOfferWindows {
public:
    OffersUIService(IConfigManager& configs, engine::Lazy<IOffersService> offers, ICommandsProcessor& commands,
                    IGameSequenceService& sequence, DefaultOfferUIProcessor& usual,
                    HousePartOfferUIProcessor& housePart, EnergyGeneratorOfferUiProcessor& generator)
        : _configs(configs),
          _offers(offers),
          _commands(commands),
          _sequence(sequence),
          _usual(usual),
          _housePart(housePart),
          _generator(generator) {}

    void Initialize() override;
    void ShowOfferPopUp(const std::string& id, OfferType offerType, bool hideSwitchPanel) override;
    bool IsOfferWindowOpened(std::string_view id) const override;
    std::string_view OfferIdOf(const UiWindowBase& window) const override;
    bool WasLeftBehind(const UiWindowBase& window) const override;

    // Shows the offer because the player has tapped for it.
    void ShowOnTap(const OfferCommonConfig& config, bool hideSwitchPanel);
    // Called when the offer's window opens: marks the offer as seen, and sends analytics.
    void RegisterPopupOpen(const OfferCommonConfig& config);

private:
    IOffersUIProcessor& ProcessorOf(const OfferCommonConfig& config) const;

    const IConfigManager& _configs;
    engine::Lazy<IOffersService> _offers;
    ICommandsProcessor& _commands;
    const IGameSequenceService& _sequence;
    DefaultOfferUIProcessor& _usual;
    HousePartOfferUIProcessor& _housePart;
    EnergyGeneratorOfferUiProcessor& _generator;
};

}  // namespace game
