/*
 * Lets tests restart an offers machine, move its clock and change islands by plain calls. Load
 * must come first: it loads the game, replaces the config and calls Restart, which builds the
 * machine in a child container. The save and the clock belong to the game outside that container,
 * so they outlive each restart, while the machine, its triggers and its event router start afresh.
 */
#pragma once

#include "engine/strings/strings.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/event_router.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_builder_service.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offer_windows.h"
#include "offers/machine/offers_service.h"
#include "offers/machine/offers_update_system.h"
#include "offers/piggy_bank/progress_listeners.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/config_manager.h"
#include "save/sections/player_data.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"
#include "ui/windows/ui_window_base.h"

// A separate offers machine beside a running game. Its windows are only a list. No frames run.
class OffersRig : public testing::Test {
protected:
    using Status = game::OfferStatus;
    static constexpr int kHour = 3600;
    static constexpr int kDay = 24 * kHour;

    // A test that provokes errors must take them with TakeErrors before it ends.
    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    // Loads these records together with the shipped ones. Give them without the brackets of a list.
    void Load(const std::string& records) {
        Game.Load();
        // An empty `records` gives "[]", which adds nothing to the shipped config. The restart has
        // to follow, because the machine reads its configs there.
        Get<game::ConfigManager>().Load(ShippedConfigWith("[" + records + "]"));
        Restart();
    }

    void Restart() {
        using namespace game;
        // On the first call there is no container yet, and Get would fall back to the game and
        // release the game's own triggers.
        if (_services) Get<TriggersProcessor>().Release();
        // Destroys the old machine before the new one is built. Assigning the new container alone
        // would let both exist for a moment.
        _services.reset();
        Windows.Queued.clear();
        _services = std::make_unique<engine::Container>(&Game.Services());
        _services->BindInstance(Windows).As<IOfferWindows>();
        // The machine gets a router of its own, so CloseWindowOf reaches it and not the game's
        // listeners.
        _services->Bind<EventRouter>().As<IEventRouter, IEventProvider>();
        _services->Bind<OffersService>().As<IOffersService>();
        _services->Bind<OfferContext>();
        _services->Bind<ProgressListenerFactory>();
        _services->Bind<OffersUpdateSystem>();
        _services->Bind<TriggersProcessor>();
        _services->Bind<TriggersBuilderService>();
        Machine().LoadConfigs();
        Machine().Initialize();
        Machine().ProcessOffers(OfferProcessMode::Restart);
    }

    // Writes the island into the save, so it still holds after a Restart. The start time triggers
    // run before the machine handles the change of map.
    void Travel(std::string levelId) {
        Get<game::PlayerDataProvider>().Data->MapLevelId = std::move(levelId);
        Get<game::TriggersProcessor>().ProcessTriggers(game::ActivateableTypeTag::kStartTime);
        Machine().ProcessOffers(game::OfferProcessMode::MapChange);
    }
    // Moves the clock, then runs the check of one frame.
    void Pass(double seconds) {
        Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds));
        Get<game::OffersUpdateSystem>().DoUpdate(0);
    }
    // The window itself is blank. The machine learns which offer it belonged to from OfferIdOf, so
    // Closing must be set before the event.
    void CloseWindowOf(const std::string& id) {
        game::UiWindowBase window;
        Windows.Closing = id;
        Get<game::IEventRouter>().Trigger<game::WindowClosedEvent>(window);
    }

    template <class T>
    T& Get() {
        return _services ? _services->Resolve<T>() : Game.Get<T>();
    }
    game::OffersService& Machine() { return Get<game::OffersService>(); }
    game::OffersData& Saved() { return *Get<game::OffersDataProvider>().Data; }
    // Status::None for an offer without a record.
    Status StatusOf(std::string_view id) { return Saved().Find(id) ? Saved().Find(id)->Status : Status::None; }
    int Held(std::string_view currency) { return Get<game::IWallet>().GetCurrencyAmount(currency); }
    // "a b", since the last call.
    std::string TakeWindows() { return engine::Join(std::exchange(Windows.Queued, {}), " "); }
    std::string TakeErrors() { return engine::Join(std::exchange(Game.Errors, {}), "\n"); }

    struct ListedWindows : game::IOfferWindows {
        std::vector<std::string> Queued;
        std::string Open, Closing;
        void Initialize() override {}
        void ShowOfferPopUp(const std::string& id, game::OfferType, bool) override { Queued.push_back(id); }
        bool IsOfferWindowOpened(std::string_view id) const override { return id == Open; }
        std::string_view OfferIdOf(const game::UiWindowBase&) const override { return Closing; }
        bool WasLeftBehind(const game::UiWindowBase&) const override { return false; }
    };

    // Declared before Game, which takes its path, so the folder is removed only after the game is
    // destroyed.
    TemporaryFolder Data;
    GameRun Game{{.DataFolder = Data.Path(), .HasEvents = false}};
    ListedWindows Windows;

private:
    // Declared last and so destroyed first, while Windows and the game's container, to which it
    // refers, still exist.
    std::unique_ptr<engine::Container> _services;
};
