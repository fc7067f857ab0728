#pragma once

#include <string>

#include "framework/events/game_event.h"

// Windows, dialogues and tutorial.
namespace game {

class TutorialInfo;
class UiWindowBase;

struct WindowClosedEvent : GameEvent<UiWindowBase&> {};
struct DialogueFinishedEvent : GameEvent<std::string> {};       // dialogue id
struct SmallDialogueFinishedEvent : GameEvent<std::string> {};  // dialogue id
struct TutorialFinishedEvent : GameEvent<TutorialInfo> {};

}  // namespace game
