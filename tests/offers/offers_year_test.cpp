/*
 * Plays a year of irregular visits with the shipped offers and checks that each one comes on time
 * and not too often. Every visit moves the clock, restarts the machine, fires triggers and answers
 * the windows, then compares the status of each offer with what its config allows. Launches are
 * counted through an event, and the totals are judged after the last visit.
 */
#include <random>

#include "engine/strings/format.h"
#include "framework/events/catalogue/offer_events.h"
#include "liveops/framework/machine/activateable_utils.h"
#include "offers/offers_rig.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "save/sections/map_level_data_provider.h"

namespace game {
namespace {

using namespace engine;

class OffersYearTest : public OffersRig {
protected:
    // Restart replaces the event router, so the subscription has to be made again on each visit.
    // It comes before the triggers, so that the launches they cause are counted.
    void Start() {
        Restart();
        Get<IEventRouter>()
            .Get<OfferLaunchedEvent>()
            .Subscribe([this](const OfferLaunchedEventData& offer) { OnLaunched(offer.Id); })
            .AddTo(_listening);
        std::vector<const ActivateableConfig*> configs;
        for (const OfferCommonConfig* config : Offers()) configs.push_back(config);
        Get<TriggersProcessor>().AddTriggers(Get<TriggersBuilderService>().Build(ActivateableType::Offer, configs));
        for (std::string_view tag : ActivateableTypeTag::kProcessedAtStart)
            Get<TriggersProcessor>().ProcessTriggers(tag);
    }

    void OnLaunched(const std::string& id) {
        const OfferCommonConfig& config = Machine().TryGetProcessor(id)->Config();
        DateTime end = Saved().Find(id)->ExpirationDate;
        // The first launch has no earlier end to compare with. After that, an offer of one hour
        // with two hours of cooldown must end at least three hours after its previous end.
        if (Launches[id]++ > 0) {
            EXPECT_GE((end - _lastEnd[id]).TotalSeconds(), config.Duration + config.Cooldown)
                << "twice in a period: " << id;
        }
        EXPECT_LE((end - Now()).TotalSeconds(), config.Duration) << id;
        _lastEnd[id] = end;
    }

    // The player buys some offers and leaves the others.
    void AnswerWindows() {
        // The list is moved out first, since completing or closing an offer may ask for another
        // window and change the list during the loop.
        for (const std::string& id : std::exchange(Windows.Queued, {})) {
            Machine().TryGetProcessor(id)->Data().Showed = true;
            auto* piggy = Machine().TryGetProcessor<PiggyBankOfferProcessor>(id);
            if (Chance() % 2) Machine().Complete(id);
            CloseWindowOf(id);
            // The remainder stays below MaxResourceAmount, so this never fills the bank. The
            // amount must not be zero.
            if (piggy) piggy->SetProgress(Chance() % piggy->Config().MaxResourceAmount);
        }
    }

    std::vector<const OfferCommonConfig*> Offers() { return Get<IConfigManager>().Get<OfferCommonConfig>(); }
    DateTime Now() { return Get<ITimeService>().Current(); }
    static bool IsCalendar(const OfferCommonConfig& config) { return config.ActivationTriggers.front() == "StartTime"; }

    // The fixed seed repeats the same year in every run. One more or one fewer draw anywhere
    // changes all that follow.
    std::mt19937 Chance{36};
    std::map<std::string, int> Launches;

private:
    std::map<std::string, DateTime> _lastEnd;
    DisposableCollection _listening;
};

TEST_F(OffersYearTest, EachShippedOfferComesWhenItShouldAndNoneTwiceInAPeriod) {
    Load("");
    Get<MapLevelDataProvider>().Data->Level = 25;
    const DateTime end = Now() + TimeSpan::FromDays(365);
    while (Now() < end && !HasFailure()) {
        if (Chance() % 5 == 0) Travel("ZooLevel");
        // About one gap in a hundred may last up to 9 days; the others stay under 14 hours.
        Game.Clock.Move(TimeSpan::FromSeconds(Chance() % (Chance() % 100 == 0 ? 9 * kDay : 14 * kHour)));
        SCOPED_TRACE(ToText(Now()));
        Start();
        if (Get<MapLevelService>().GetLevelType() != MapLevelType::Main) Travel("MainLevel");
        for (const char* occasion : {"PlayerLevel", "PurchaseShopClosed"})
            Get<TriggersProcessor>().ProcessTriggers(occasion);
        for (int energy : {1, 50}) Get<IWallet>().SetCurrency("MainEnergy", energy);
        AnswerWindows();

        for (const OfferCommonConfig* config : Offers()) {
            Status status = StatusOf(config->Id);
            EXPECT_TRUE(status != Status::LastShow && status != Status::WaitingLastShow) << "stuck: " << config->Id;
            if (!IsCalendar(*config)) continue;
            auto [isDue, until] = ActivateableUtils::CanLaunchNow(*config, {}, Now());
            // An offer that is due may be resting instead of active, but only if it has launched
            // before and its saved end lies after `until`.
            bool hasRun = Launches[config->Id] > 0 && status == Status::Cooldown &&
                          Saved().Find(config->Id)->ExpirationDate > until;
            EXPECT_TRUE(isDue ? status == Status::Active || hasRun : status != Status::Active) << config->Id;
        }
        Pass(Chance() % kHour);
    }

    EXPECT_EQ(Launches["offer_welcome"], 1);
    EXPECT_EQ(Launches["offer_halfway"], 1);
    for (const OfferCommonConfig* config : Offers()) {
        if (config->OneTime() || !config->RunsOn(MapLevelType::Main)) continue;
        // For example, 2 days of duration and 5 of cooldown give 365 / 7 = 52 periods, of which at
        // least 34 must have seen a launch. The slack allows for periods that fall between visits.
        int periods = 365 * kDay / (config->Duration + config->Cooldown);
        EXPECT_GE(Launches[config->Id], periods * 2 / 3) << config->Id;
    }
}

}  // namespace
}  // namespace game
