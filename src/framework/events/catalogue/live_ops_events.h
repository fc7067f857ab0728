#pragma once

#include <string>

#include "framework/events/game_event.h"

// Live-ops events.
namespace game {

enum class LiveOpsType;

struct LiveOpsActivatedEvent : GameEvent<std::string> {};            // id
struct LiveOpsDeactivatedEvent : GameEvent<std::string> {};          // id
struct LiveOpsDisplayEvent : GameEvent<std::string> {};              // id
struct BindedActivatableTriggeredEvent : GameEvent<std::string> {};  // id of what is bound to it
struct MainLiveOpsBattlePassCompleteEvent : GameEvent<LiveOpsType> {};
struct PelkoShowFinalStepReachedEvent : GameEvent<> {};
struct LotterySpinEvent : GameEvent<> {};
struct LotteryGetDefaultRewardEvent : GameEvent<> {};
struct LotteryGetRareRewardEvent : GameEvent<> {};

}  // namespace game
