#pragma once

#include <string>
#include <vector>

#include "save/sections/quests_data.h"

class GameRun;
class ScriptedPlayer;

// Raises the event that the quests raise when they give the player a story quest.
void AnnounceQuest(GameRun& run, const game::QuestData& data);
void GiveStoryQuest(GameRun& run, const std::string& questId);

// Does what the tutorial's hand shows: its drag, or a tap under its fingertip. False when there is none.
bool FollowHand(GameRun& run, ScriptedPlayer& hands);

// The names of everything with which a tutorial blocks the player or covers the screen: "taps", "mask", "hand", …
std::vector<std::string> TutorialHolds(GameRun& run);
