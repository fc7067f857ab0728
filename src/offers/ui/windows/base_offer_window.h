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

// The window of one offer: its texts, the time that is left, the question before the player leaves a one-time offer,
// and the grant. Its template is windows/offers/base.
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
    engine::Property<bool> IsLastChance{this};  // its time is over, but it can be taken until this window closes

    void Construct(OfferWindowContext& context) { _context = &context; }

    std::string_view Topic() const override { return ID; }
    void Fill(const std::string& offerId, bool hideSwitchPanel);
    // False when it first asks the player to confirm.
    virtual bool TryClose();
    // Returns true when the window has closed, and false when the player has chosen to stay.
    engine::Task<bool> TryCloseAsync();
    void OnCloseClicked() { TryClose(); }

    BOUND(HideSwitchPanel, Title, Description, IsOnTimer, Timer, IsLastChance, OnCloseClicked)
    RECORD_FROM(AnimatedWindowBase, BaseOfferWindow, _offerInfoController)

protected:
    // Called by Fill, when the offer's config is known. Derived windows fill their content here.
    virtual void FillContent() {}
    virtual bool MustShowSwitchPanel() const { return false; }
    void OnWindowClose() override;

    // A copy of the variant with its placeholders resolved, so that exactly what is shown is granted. Logs an error and
    // is empty without a config.
    std::optional<OfferConcreteConfig> Resolve(size_t variant) const;
    // Logs an error and returns null when there is none.
    template <class T = BaseOfferProcessor>
    T* Processor() const {
        T* processor = _context->Offers.TryGetProcessor<T>(ID);
        if (!processor) engine::LogError("Processor not found");
        return processor;
    }
    // Grants the variant. False when nothing was granted; if the offer is over, the window then closes.
    bool Take(const OfferConcreteConfig& variant, std::span<const std::string> furtherCurrencies = {});
    // Keeps the counters as they are until the rewards fly to them.
    void HoldCounters(std::span<const std::string> ids) const;
    // Grants the variant, shows what the player got, and closes.
    void TakeAndClose(const OfferConcreteConfig& variant);
    // Call one of these two after Take, which makes the counters wait for these flights.
    void ShowRewardsOf(const OfferConcreteConfig& variant, RewardsPopupHelper::Gift gift) const;
    void FlyCurrenciesOf(const OfferConcreteConfig& variant, engine::Object& from) const;
    // For the board items of all grants so far: the first lets them drop from this gift later, the second puts them
    // onto the board now.
    void KeepRewardObjectIn(RewardObjectUIController& gift) const;
    void DropRewardObject() const;
    // Works only once for each opening.
    void CompleteOffer();
    // Whether the offer's run is over, so that the window won't open again.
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
