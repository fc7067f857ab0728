/*
 * Declares the layer between the player's actions and the area service. It keeps no progress of
 * its own: it asks the service which area is next, deals with the price and shows the player the
 * result. The objects it refers to must outlive it.
 */
#pragma once

#include "engine/container/injected.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IEventProvider;
class ITwistedAreaService;
class ITwistedParkGuide;
class ITwistedParkPresenter;
class IToasts;
class IWallet;
class ParkReports;

class TwistedAreaServiceAdapter final : public ITwistedAreaServiceAdapter {
public:
    TwistedAreaServiceAdapter(ITwistedAreaService& areas, GameState& state, IWallet& wallet,
                              ICommandsProcessor& commands, IEventProvider& events, ParkReports& reports,
                              engine::Lazy<IToasts> toasts, engine::Lazy<ITwistedParkGuide> guide,
                              engine::Lazy<ITwistedParkPresenter> presenter)
        : _areas(areas),
          _state(state),
          _wallet(wallet),
          _commands(commands),
          _events(events),
          _reports(reports),
          _toasts(toasts),
          _guide(guide),
          _presenter(presenter) {}

    bool IsAllAreasHealed() const override;
    void SetAllAreasHealed(bool isHealed) override;

    void UnlockNextArea() override;
    // Waits for the locking itself, but not for the command that clears the healed count.
    engine::Task<> LockUnhealedAreas() override;
    // False when no area is left to heal, the wallet is short or the area is still locked.
    bool TryHealNextArea() override;
    bool CanHealNextArea() const override;

    std::shared_ptr<Area> GetNextAreaToUnlock() const override;
    std::shared_ptr<Area> TryGetNextAreaToHeal() const override;
    std::shared_ptr<Area> GetNextUnhealedArea() const override;
    void UpdateAreaVisual() override;
    // Empty when no unhealed area is found, which is not the same as a price of zero.
    std::optional<int> TryGetHealItemsToHealAmount() const override;

private:
    ITwistedAreaService& _areas;
    GameState& _state;
    IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    const ParkReports& _reports;
    engine::Lazy<IToasts> _toasts;
    engine::Lazy<ITwistedParkGuide> _guide;
    engine::Lazy<ITwistedParkPresenter> _presenter;
};

}  // namespace game
