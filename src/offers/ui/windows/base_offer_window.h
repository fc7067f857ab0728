#pragma once

#include <memory>
#include <optional>
#include <span>
#include <string>

#include "engine/binding/property.h"
#include "engine/log/log.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "engine/time/time_span.h"
#include "offers/i_offers_service.h"
#include "offers/processors/base_offer_processor.h"
#include "offers/ui/rewards/rewards_popup_helper.h"
#include "save/config/liveops/offer_configs.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class GameState;
class GameUIViewModel;
class IConfigManager;
class ITimeService;
class MapLevelService;
class OfferInfoController;
class OffersDataProvider;
class OffersUIService;
class RewardObjectUIController;
class RewardProcessor;
class UIAnimationsManager;
class UIService;
struct BaseOfferData;

// What the offers' windows work with.
struct OfferWindowContext {
    OfferWindowContext(IOffersService& offers, OffersUIService& offersUI, OffersDataProvider& section,
                       IConfigManager& configs, ITimeService& time, MapLevelService& mapLevels,
                       RewardProcessor& rewards, GameState& state, UIService& ui, GameUIViewModel& hud,
                       RewardsPopupHelper& rewardWindows, UIAnimationsManager& flights)
        : Offers(offers),
          OffersUI(offersUI),
          Section(section),
          Configs(configs),
          Time(time),
          MapLevels(mapLevels),
          Rewards(rewards),
          State(state),
          UI(ui),
          Hud(hud),
          RewardWindows(rewardWindows),
          Flights(flights) {}

    IOffersService& Offers;
    OffersUIService& OffersUI;
    const OffersDataProvider& Section;
    const IConfigManager& Configs;
    const ITimeService& Time;
    const MapLevelService& MapLevels;
    RewardProcessor& Rewards;
    GameState& State;
    UIService& UI;
    GameUIViewModel& Hud;
    RewardsPopupHelper& RewardWindows;
    UIAnimationsManager& Flights;
};

// The window of one offer: its texts, its countdown, the question before a one-time offer is left, and the grant. Its
// template is windows/offers/base.
class BaseOfferWindow : public AnimatedWindowBase, public engine::IUpdated {
public:
    std::string ID;
    const OfferCommonConfig* TargetCommonConfig = nullptr;
    std::shared_ptr<BaseOfferData> Data;  // may be absent

    engine::Property<bool> HideSwitchPanel{this};
    engine::Property<std::string> Title{this};
    engine::Property<std::string> Description{this};
    engine::Property<bool> IsOnTimer{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> IsLastChance{this};  // its time is over, but not before this window closes

    void Construct(OfferWindowContext& context) { _context = &context; }

    std::string_view Topic() const override { return ID; }
    void Fill(const std::string& offerId, bool hideSwitchPanel);
    // False when it asks the player first.
    virtual bool TryClose();
    // True once the window has closed, false when the player stays.
    engine::Task<bool> TryCloseAsync();
    void OnCloseClicked() { TryClose(); }

    BOUND(HideSwitchPanel, Title, Description, IsOnTimer, Timer, IsLastChance, OnCloseClicked)
    RECORD_FROM(AnimatedWindowBase, BaseOfferWindow, _offerInfoController)

protected:
    // The window's own part of Fill, once the offer's config is known.
    virtual void FillContent() {}
    virtual bool MustShowSwitchPanel() const { return false; }
    void OnWindowClose() override;

    // A copy whose placeholders have been drawn: it is both shown and granted. None, and reported, without a config.
    std::optional<OfferConcreteConfig> Resolve(size_t variant) const;
    // Null, and reported, when there is none.
    template <class T = BaseOfferProcessor>
    T* Processor() const {
        T* processor = _context->Offers.TryGetProcessor<T>(ID);
        if (!processor) engine::LogError("Processor not found");
        return processor;
    }
    // False when nothing has been granted. A window whose offer is over leaves.
    bool Take(const OfferConcreteConfig& variant, std::span<const std::string> furtherCurrencies = {});
    // Until their flights arrive.
    void HoldCounters(std::span<const std::string> ids) const;
    // Takes it, shows what it held, and closes.
    void TakeAndClose(const OfferConcreteConfig& variant);
    // After Take, one of these two: its counters wait for the flights.
    void ShowRewardsOf(const OfferConcreteConfig& variant, RewardsPopupHelper::Gift gift) const;
    void FlyCurrenciesOf(const OfferConcreteConfig& variant, engine::Object& from) const;
    // Has the board items of the grants so far drop from this gift, or appear on the board now.
    void KeepRewardObjectIn(RewardObjectUIController& gift) const;
    void DropRewardObject() const;
    // At most once an opening.
    void CompleteOffer();
    // Its run is over, and this opening is the last.
    bool IsLastOpening() const;
    bool IsOnEventIsland() const;

    void AskBeforeClose(bool aboutGenerator = false);
    virtual void OnCloseConfirmed();

    OfferWindowContext* _context = nullptr;
    engine::Ref<OfferInfoController> _offerInfoController;

private:
    void OnCreated() override;
    void OnUpdate() override;
    void OnSubjectGone() override;
    Presence LookAtOffer() const;
    void AnswerTryClose(bool hasClosed);

    std::optional<engine::TaskSource<bool>> _closeAnswer;
    bool _hasCompleted = false;
};

}  // namespace game
