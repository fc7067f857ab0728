/*
 * Declares the actions that can earn points for a pass: merging, creating, collecting, activating,
 * opening collections and spending energy. A class picks its events in Subscribe, which the base
 * class calls from Init. Those that pay by chain share the pricing of
 * BattlePassChainProgressListener, while the energy listener needs only the cost row.
 */
#pragma once

#include "features/progression/battle_pass/listeners/battle_pass_progress_listener.h"

namespace game {

class IEnergyService;

// Other code finds merge listeners by casting to this type, so deriving from it makes a class
// count as one.
class EntitiesMergeProgressListener : public BattlePassChainProgressListener {
public:
    using BattlePassChainProgressListener::BattlePassChainProgressListener;
    // EntitiesCreateProgressListener inherits this kind.
    BattlePassIndication::Listener Kind() const override { return BattlePassIndication::Listener::EntitiesMerge; }

protected:
    // Protected rather than private, so that the derived listener can call it and add its own
    // event.
    void Subscribe(IEventRouter& events) override;
};

// Counts merged items, and those that come onto the board in another way.
class EntitiesCreateProgressListener final : public EntitiesMergeProgressListener {
public:
    using EntitiesMergeProgressListener::EntitiesMergeProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

// Keeps the base class's kind, Other.
class EntitiesCollectedProgressListener final : public BattlePassChainProgressListener {
public:
    using BattlePassChainProgressListener::BattlePassChainProgressListener;

private:
    void Subscribe(IEventRouter& events) override;
};

class EntitiesActivationProgressListener final : public BattlePassChainProgressListener {
public:
    using BattlePassChainProgressListener::BattlePassChainProgressListener;
    BattlePassIndication::Listener Kind() const override { return BattlePassIndication::Listener::EntitiesActivation; }

private:
    void Subscribe(IEventRouter& events) override;
};

class CollectionOpenedProgressListener final : public BattlePassChainProgressListener {
public:
    using BattlePassChainProgressListener::BattlePassChainProgressListener;
    BattlePassIndication::Listener Kind() const override { return BattlePassIndication::Listener::CollectionOpened; }

private:
    void Subscribe(IEventRouter& events) override;
};

// Gives its first cost in points for each unit of energy that a source takes.
class EnergySpentProgressListener final : public BattlePassProgressListener {
public:
    // The arguments before energy are the ones that the base class needs; selfIndex comes from the
    // builder.
    EnergySpentProgressListener(int selfIndex, IEventRouter& events, IEnergyService& energy)
        : BattlePassProgressListener(selfIndex, events), _energy(energy) {}
    BattlePassIndication::Listener Kind() const override { return BattlePassIndication::Listener::EnergySpent; }

private:
    void Subscribe(IEventRouter& events) override;
    void OnSourceUsed(const EntityPtr& source) const;

    // Used only to learn which resource id stands for energy.
    const IEnergyService& _energy;
};

}  // namespace game
