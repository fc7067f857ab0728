#pragma once

#include <functional>
#include <map>

#include "engine/strings/strings.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/event_router.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/bindings/binding_handlers.h"
#include "liveops/framework/bindings/live_opses_bind_service.h"
#include "liveops/framework/live_ops_kinds.h"
#include "liveops/framework/machine/live_ops_calendar.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "liveops/framework/machine/live_opses_update_system.h"
#include "liveops/framework/triggers/triggers_builder_service.h"
#include "liveops/framework/triggers/triggers_processor.h"
#include "liveops/framework/ui/live_ops_window_tracker.h"
#include "liveops/framework/ui/windows/base_live_ops_window.h"
#include "map/levels/map_level_service.h"
#include "offers/i_offers_service.h"
#include "save/config/config_manager.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "simulation/time/i_time_service.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

// A separate status machine beside a running game. Its events of all types only report their calls. No frames run, so a
// year takes no time.
class LiveOpsRig : public testing::Test {
protected:
    using Status = game::LiveOpsStatus;

    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    // Loads these records together with the shipped ones. Give them without the brackets of a list.
    void Load(const std::string& records = "") {
        Game.Load();
        Get<game::ConfigManager>().Load(ShippedConfigWith(R"([
            {"$type": "MapLevelConfig", "Id": "zoo_map", "LevelId": "rig_zoo", "LevelType": "Zoo"},
            {"$type": "MapLevelConfig", "Id": "island_map", "LevelId": "rig_island", "LevelType": "LiveOpsIsland"})" +
                                                          (records.empty() ? "" : "," + records) + "]"));
        Get<game::MapLevelService>().LoadConfigs();
        Section.Data.GetOrCreate();
        Restart();
    }

    void Restart() {
        using namespace game;
        _services.reset();
        _services = std::make_unique<engine::Container>(&Game.Services());
        _services->BindInstance(Section);
        _services->BindInstance(Offers).As<IOffersService>();
        _services->Bind<EventRouter>().As<IEventRouter, IEventProvider>();
        _services->Bind<LiveOpsKinds>([this] {
            std::vector<void*> kinds;
            for (const engine::EnumName& type : DescribeEnum(LiveOpsType())) {
                _kinds.push_back(std::make_unique<Puppets>(*this, static_cast<LiveOpsType>(type.Value)));
                kinds.push_back(static_cast<ILiveOpsService*>(_kinds.back().get()));
            }
            return std::make_unique<LiveOpsKinds>(engine::All<ILiveOpsService>(kinds));
        });
        _services->Bind<LiveOpsesService>().As<ILiveOpsesService>();
        _services->Bind<LiveOpsWindowTracker>().As<ILiveOpsWindows>();
        BindAll<LiveOpsCalendar, LiveOpsContext, LiveOpsesUIService, LiveOpsSteps, LiveOpsesUpdateSystem,
                TriggersProcessor, TriggersBuilderService, LiveOpsBindingHandler, OffersBindingHandler,
                LiveOpsesBindService>();
        Get<LiveOpsCalendar>().LoadConfigs();
        Get<LiveOpsesBindService>().Initialize();
        Machine().Initialize();
        Machine().ProcessMapLoaded(true);
    }

    void Travel(std::string levelId) {
        Get<game::PlayerDataProvider>().Data->MapLevelId = std::move(levelId);
        Machine().ProcessMapLoaded(false);
    }
    // Moves the clock, then runs the check of one frame.
    void Pass(double seconds) {
        Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds));
        Get<game::LiveOpsesUpdateSystem>().DoUpdate(0);
    }
    void CloseWindowOf(const std::string& id, game::Subject subject = {}) {
        game::BaseLiveOpsWindow window;
        window.ID = id;
        window.Subject = std::move(subject);
        Get<game::IEventRouter>().Trigger<game::WindowClosedEvent>(window);
    }

    template <class T>
    T& Get() {
        return _services ? _services->Resolve<T>() : Game.Get<T>();
    }
    game::LiveOpsesService& Machine() { return Get<game::LiveOpsesService>(); }
    game::BaseLiveOpsData& RecordOf(std::string_view id) { return Machine().TryGetProcessor(id)->Data(); }
    Status StatusOf(std::string_view id) { return RecordOf(id).Status; }
    // "a.Init a.Activated a.Window", since the last call.
    std::string TakeStory() { return engine::Join(std::exchange(Story, {}), " "); }
    std::string TakeErrors() { return engine::Join(std::exchange(Game.Errors, {}), "\n"); }

    struct ToldOffers : game::IOffersService {
        std::string Calls;
        void Launch(std::string_view id) override { Calls += "launch " + std::string(id) + ";"; }
        void ProcessOffers(game::OfferProcessMode) override { Calls += "pass;"; }
        void MarkDeactivated(std::string_view id) override { Calls += "deactivate " + std::string(id) + ";"; }
        void Stop(std::string_view id) override { Calls += "stop " + std::string(id) + ";"; }
        void Complete(std::string_view) override {}
        game::BaseOfferProcessor* FindProcessor(std::string_view) const override { return nullptr; }
    };

    TemporaryFolder Data;
    GameRun Game{{.DataFolder = Data.Path(), .HasTutorials = false, .HasEvents = false}};
    game::LiveOpsDataProvider Section;
    ToldOffers Offers;
    std::vector<std::string> Story;
    std::map<std::string, std::function<void()>> On;  // actions by the line of the story that starts them
    bool IsPayingOut = false;

private:
    struct Puppet : game::LiveOpsProcessor<game::LiveOpsConfig, game::IslandData> {
        Puppet(const game::LiveOpsConfig& config, LiveOpsRig& rig)
            : LiveOpsProcessor(config, rig.Get<game::LiveOpsContext>()), Rig(rig) {}
        void Init() override { Rig.Tell(Id() + ".Init"); }
        void OnActivated() override { Rig.Tell(Id() + ".Activated"); }
        void OnLastChanceStarted() override { Rig.Tell(Id() + ".LastChance"); }
        void OnLastChanceFinished() override { Rig.Tell(Id() + ".LastChanceOver"); }
        void OnDeactivated() override { Rig.Tell(Id() + ".Deactivated"); }
        bool CanBeCompleted() const override { return !Rig.IsPayingOut; }
        bool CanBeShowedOnFinish() const override { return true; }
        LiveOpsRig& Rig;
    };
    struct Puppets : game::ILiveOpsService {
        Puppets(LiveOpsRig& rig, game::LiveOpsType kind) : Rig(rig), Kind(kind) {}
        game::LiveOpsType Type() const override { return Kind; }
        std::unique_ptr<game::BaseLiveOpsProcessor> CreateProcessor(const game::LiveOpsConfig& config) override {
            return std::make_unique<Puppet>(config, Rig);
        }
        void RemoveProcessor(const game::BaseLiveOpsProcessor&) override {}
        void ShowPopup(const std::string& id) override { Rig.Tell(id + ".Window"); }
        LiveOpsRig& Rig;
        game::LiveOpsType Kind;
    };

    template <class... Services>
    void BindAll() {
        (_services->Bind<Services>(), ...);
    }
    void Tell(const std::string& line) {
        Story.push_back(line);
        if (auto found = On.find(line); found != On.end()) found->second();
    }

    std::vector<std::unique_ptr<Puppets>> _kinds;
    std::unique_ptr<engine::Container> _services;
};
