#include "offers/piggy_bank/ui/piggy_bank_progress_bar_view_model.h"

#include "engine/scene/define_component.h"
#include "save/config/liveops/offer_configs.h"

DEFINE_COMPONENT(game::PiggyBankProgressBarViewModel)

namespace game {

using namespace engine;

void PiggyBankProgressBarViewModel::Fill(const PiggyBankOfferConfig& config, int progress) {
    MinAmount = config.MinResourceAmount;
    MaxAmount = config.MaxResourceAmount;
    CalculateProgress(progress, true);
}

void PiggyBankProgressBarViewModel::CalculateProgress(int progress, bool forced) {
    float target = *MaxAmount > 0 ? static_cast<float>(progress) / static_cast<float>(*MaxAmount) : 0;
    _filling.Kill();
    if (forced) {
        FillAmount = target;
    } else {
        _filling =
            Animate(*FillAmount, target, _fillDuration, [this](float fill) { FillAmount = fill; }).BoundTo(*this);
    }
}

}  // namespace game
