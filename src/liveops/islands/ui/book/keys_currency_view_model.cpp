#include "liveops/islands/ui/book/keys_currency_view_model.h"

#include "engine/scene/define_component.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"

DEFINE_COMPONENT(game::KeysCurrencyViewModel)

namespace game {

void KeysCurrencyViewModel::Init() {
    Release();
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == Constants::kUniversalKeys) Count();
    });
    Count();
}

void KeysCurrencyViewModel::Release() {
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

void KeysCurrencyViewModel::Count() { KeysAmount = _wallet->GetCurrencyAmount(Constants::kUniversalKeys); }

}  // namespace game
