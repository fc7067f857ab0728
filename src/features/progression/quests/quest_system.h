#pragma once

#include "features/progression/quests/quest.h"
#include "simulation/systems/simulation_system.h"

namespace game {

// Updates the quests once a frame, and then tells the interface which of them have changed.
class QuestSystem final : public FrameTimeSystem<>, public ICleanupSystem {
public:
    QuestSystem(QuestService& quests, IEventRouter& events);

    // Each quest once, in the order of their first changes.
    engine::Event<const QuestList&> QuestsStatusChanged;

    void DoUpdate(float) override;
    void DoClean() override;

private:
    void QuestStatusChangedHandler(Quest& quest);

    QuestService& _quests;
    QuestList _changedQuests;
    DisposableCollection _subscriptions;
};

}  // namespace game
