#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IWallet;

// Counts the keys to the islands' treasure coves, while its window is open.
class KeysCurrencyViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> KeysAmount{this};

    void Construct(IWallet& wallet) { _wallet = &wallet; }
    void Init();
    void Release();

    BOUND(KeysAmount)
    RECORD_FROM(ViewModelBehaviour, KeysCurrencyViewModel)

private:
    void OnDestroyed() override { Release(); }
    void Count();

    IWallet* _wallet = nullptr;
};

}  // namespace game
