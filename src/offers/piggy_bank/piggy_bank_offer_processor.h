#pragma once

#include <algorithm>
#include <memory>
#include <string_view>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "offers/offer_popup_show_type.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

class IOfferWindows;
class ProgressListener;
class ProgressListenerFactory;

// Saves while it is active, by what its listener hears, and pays the savings when it is taken.
class PiggyBankOfferProcessor final : public OfferProcessor<PiggyBankOfferConfig, PiggyBankOfferData>,
                                      public engine::Tracked {
public:
    PiggyBankOfferProcessor(const PiggyBankOfferConfig& config, OfferContext& context,
                            ProgressListenerFactory& listeners, IOfferWindows& windows);
    ~PiggyBankOfferProcessor() override;

    void Init() override;
    void ClearData() override;
    bool CanBeShowedOnFinish() const override { return Data().Progress >= Config().MinResourceAmount; }
    void ProcessPurchase(const OfferConcreteConfig& concrete) override;

    int GetProgress() const override { return Data().Progress; }
    // Gives what has found room.
    int AddProgress(int amount);
    // One that has been launched anew meanwhile holds less.
    void RemoveProgress(int amount) { SetProgress(std::max(GetProgress() - amount, 0)); }
    // Without checks or windows.
    void SetProgress(int progress) { Data().Progress = progress; }

private:
    std::string_view GetOfferPopupName() const override { return "offers_piggy_popup"; }
    void Show(OfferPopupShowType why);

    ProgressListenerFactory& _listeners;
    IOfferWindows& _windows;
    std::unique_ptr<ProgressListener> _listener;
};

}  // namespace game
