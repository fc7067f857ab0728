#pragma once

#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace game {

class DovoredoVaruProcessor;
class DovoredoVaruService;
class IWallet;

// The HUD's button of the sweet machine. Its badge counts the spins that the player can pay.
class DovoredoVaruButtonViewModel final : public BaseLiveOpsButtonViewModel {
public:
    engine::Property<int> CurrencyValue{this};

    void Construct(IWallet& wallet, DovoredoVaruService& lucks);
    void OnUpdate() override;
    void OnButtonClicked();

    BOUND(CurrencyValue, OnButtonClicked)
    RECORD_FROM(BaseLiveOpsButtonViewModel, DovoredoVaruButtonViewModel)

private:
    void OnInit() override;
    void UpdateBadge();

    IWallet* _wallet = nullptr;
    const DovoredoVaruService* _lucks = nullptr;
    DovoredoVaruProcessor* _luck = nullptr;
};

}  // namespace game
