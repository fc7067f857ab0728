#pragma once

#include <string>
#include <vector>

#include "save/sections/quests_data.h"

class GameRun;
class ScriptedPlayer;

// Raises what the quests raise when they give the player a story quest.
void AnnounceQuest(GameRun& run, const game::QuestData& data);
void GiveStoryQuest(GameRun& run, const std::string& questId);

// Does what the tutorial's hand shows: its drag, or a tap under its fingertip. False when there is none.
bool FollowHand(GameRun& run, ScriptedPlayer& hands);

// Everything of a tutorial that holds the player or stands on the screen, by name: "taps", "mask", "hand", …
std::vector<std::string> TutorialHolds(GameRun& run);
