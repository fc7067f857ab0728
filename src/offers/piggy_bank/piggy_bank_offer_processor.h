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

// While the offer is active, its listener adds to the savings. When the player takes the offer, he gets them.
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
    // Returns how much still fitted in.
    int AddProgress(int amount);
    // Not below 0: if the offer was launched again meanwhile, it may hold less than what is taken back.
    void RemoveProgress(int amount) { SetProgress(std::max(GetProgress() - amount, 0)); }
    // Sets the savings without checks or windows.
    void SetProgress(int progress) { Data().Progress = progress; }

private:
    std::string_view GetOfferPopupName() const override { return "offers_piggy_popup"; }
    void Show(OfferPopupShowType why);

    ProgressListenerFactory& _listeners;
    IOfferWindows& _windows;
    std::unique_ptr<ProgressListener> _listener;
};

}  // namespace game
