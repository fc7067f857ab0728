#include "offers/piggy_bank/progress_listeners.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <string>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "board/chains/entity_chains_helper.h"
#include "board/merging/merge.h"
#include "engine/container/container.h"
#include "engine/events/event.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/disposables/action_disposable.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "save/config/liveops/offer_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

namespace {

class EntityProgressListener : public ProgressListener {
protected:
    EntityProgressListener(PiggyBankOfferProcessor& piggy, IEventRouter& events, EntityChainService& chains)
        : ProgressListener(piggy), _events(events), _chains(chains) {}

    // Empty for an item whose chain doesn't count.
    std::optional<int> CostOf(const GameEntity& entity) const {
        const PiggyBankOfferConfig& config = _piggy.Config();
        const EntityChain* chain = _chains.GetChainOfEntity(entity.Id());
        if (chain && !IsChainSuitable(*chain, config.TargetChainIds)) return std::nullopt;
        if (chain && std::ranges::count(config.SpecificIds, entity.Id()) == 0)
            return GetCostByLevel(chain->LevelOf(entity.Id()), config.CostsPerLevel);
        return GetSpecificCost(entity, config.SpecificIds, config.SpecificCosts, config.CostsPerLevel);
    }

    IEventRouter& _events;

private:
    const EntityChainService& _chains;
};

class MergeProgressListener final : public EntityProgressListener {
public:
    MergeProgressListener(PiggyBankOfferProcessor& piggy, IEventRouter& events, EntityChainService& chains)
        : EntityProgressListener(piggy, events, chains) {}

    void Init() override {
        _events.Get<MergeEvent>()
            .Subscribe([this](const Merge& merge) {
                merge.UntilUndone(_piggy, [this](const Entities& created) { return OnMerge(created); });
            })
            .AddTo(_subscriptions);
    }

private:
    int OnMerge(const Entities& created) {
        int sum = 0;
        for (const EntityPtr& entity : created) sum += CostOf(*entity).value_or(0);
        return _piggy.AddProgress(sum);
    }
};

class ActivationProgressListener final : public EntityProgressListener {
public:
    ActivationProgressListener(PiggyBankOfferProcessor& piggy, IEventRouter& events, EntityChainService& chains)
        : EntityProgressListener(piggy, events, chains) {}

    void Init() override {
        _events.Get<EntityActivatedEvent>()
            .Subscribe([this](const EntityPtr& entity) {
                if (std::optional<int> cost = CostOf(*entity)) _piggy.AddProgress(*cost);
            })
            .AddTo(_subscriptions);
    }
};

// Saves a share of what the player gains or spends of one currency.
template <auto kCounted>
class CurrencyProgressListener final : public ProgressListener {
public:
    CurrencyProgressListener(PiggyBankOfferProcessor& piggy, IWallet& wallet)
        : ProgressListener(piggy), _wallet(wallet) {}

    void Init() override {
        ListenerId listener = (_wallet.*kCounted).Add([this](const std::string& id, int amount) {
            if (id == _piggy.Config().SavingTriggerResourceID) Count(amount);
        });
        _subscriptions.Add(
            std::make_shared<ActionDisposable>([&wallet = _wallet, listener] { (wallet.*kCounted).Remove(listener); }));
    }

private:
    void Count(int amount) {
        const float savings = _piggy.Config().SavingCoefficient * static_cast<float>(amount);
        const int progress = static_cast<int>(std::lround(savings));
        if (progress < 0) return _piggy.RemoveProgress(-progress);
        _piggy.AddProgress(progress);
    }

    IWallet& _wallet;
};

using GainCurrencyProgressListener = CurrencyProgressListener<&IWallet::Gained>;
using SpendCurrencyProgressListener = CurrencyProgressListener<&IWallet::Spent>;

struct ListenerKind {
    std::string_view Name;
    std::unique_ptr<ProgressListener> (*Make)(Container&, PiggyBankOfferProcessor&);
};

template <class T>
std::unique_ptr<ProgressListener> MakeListener(Container& container, PiggyBankOfferProcessor& piggy) {
    return container.Build<T>(piggy);
}

constexpr ListenerKind kListenerKinds[] = {
    {"MergeProgressListener", MakeListener<MergeProgressListener>},
    {"ActivationProgressListener", MakeListener<ActivationProgressListener>},
    {"GainCurrencyProgressListener", MakeListener<GainCurrencyProgressListener>},
    {"SpendCurrencyProgressListener", MakeListener<SpendCurrencyProgressListener>},
};

}  // namespace

std::unique_ptr<ProgressListener> ProgressListenerFactory::TryCreate(std::string_view className,
                                                                     PiggyBankOfferProcessor& piggy) {
    const ListenerKind* kind = std::ranges::find(kListenerKinds, className, &ListenerKind::Name);
    if (kind == std::end(kListenerKinds)) {
        LogError(Format("Class {0} not found in project.", className));
        return nullptr;
    }
    std::unique_ptr<ProgressListener> listener = kind->Make(_container, piggy);
    listener->Init();
    return listener;
}

}  // namespace game
