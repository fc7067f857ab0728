#pragma once

#include <memory>
#include <optional>
#include <string_view>

#include "engine/math/vector.h"
#include "offers/offer_popup_show_type.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

namespace game {

class IOfferWindows;
class ProgressListener;
class ProgressListenerFactory;

// Saves while it is active, by what its listener hears, and pays the savings when it is taken.
class PiggyBankOfferProcessor final : public OfferProcessor<PiggyBankOfferConfig, PiggyBankOfferData> {
public:
    PiggyBankOfferProcessor(const PiggyBankOfferConfig& config, OfferContext& context,
                            ProgressListenerFactory& listeners, IOfferWindows& windows);
    ~PiggyBankOfferProcessor() override;

    // Noted by a listener that counts merges, for the undo, which hears of a merge after it.
    std::optional<int> ProgressBeforeMerge;

    void Init() override;
    void ClearData() override;
    bool CanBeShowedOnFinish() const override { return Data().Progress >= Config().MinResourceAmount; }
    void ProcessPurchase(const OfferConcreteConfig& concrete) override;

    int GetProgress() const override { return Data().Progress; }
    void AddProgress(int amount);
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
