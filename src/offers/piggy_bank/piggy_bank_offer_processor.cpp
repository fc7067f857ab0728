#include "offers/piggy_bank/piggy_bank_offer_processor.h"

#include <algorithm>

#include "offers/i_offer_windows.h"
#include "offers/piggy_bank/progress_listeners.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

PiggyBankOfferProcessor::PiggyBankOfferProcessor(const PiggyBankOfferConfig& config, OfferContext& context,
                                                 ProgressListenerFactory& listeners, IOfferWindows& windows)
    : OfferProcessor(config, context), _listeners(listeners), _windows(windows) {}

PiggyBankOfferProcessor::~PiggyBankOfferProcessor() = default;

void PiggyBankOfferProcessor::Init() { _listener = _listeners.TryCreate(Config().ProgressListenerClass, *this); }

void PiggyBankOfferProcessor::ClearData() {
    BaseOfferProcessor::ClearData();
    Data().Progress = 0;
    Data().ShowNotification = false;
}

int PiggyBankOfferProcessor::AddProgress(int amount) {
    if (Data().Status != OfferStatus::Active) return 0;
    int before = Data().Progress;
    Data().Progress = static_cast<int>(std::min<int64_t>(int64_t{before} + amount, Config().MaxResourceAmount));
    _context.State.IsDirty = true;
    auto hasReached = [&](int mark) { return before < mark && Data().Progress >= mark; };
    if (hasReached(Config().MinResourceAmount)) {
        Show(OfferPopupShowType::ReachedMinValue);
        Data().ShowNotification = true;
    } else if (hasReached(Config().MaxResourceAmount)) {
        Show(OfferPopupShowType::ReachedMaxValue);
    }
    return Data().Progress - before;
}

void PiggyBankOfferProcessor::Show(OfferPopupShowType why) {
    RuntimeData.ShowType = why;
    _windows.ShowOfferPopUp(Id(), OfferType::PiggyBank, true);
}

void PiggyBankOfferProcessor::ProcessPurchase(const OfferConcreteConfig& concrete) {
    GiveRewards(&concrete, {{Config().SavingResourceID, Data().Progress}});
    BaseOfferProcessor::ProcessPurchase(concrete);
    Complete();
}

}  // namespace game
