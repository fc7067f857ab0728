#pragma once

#include <string>

class GameRun;
class TemporaryFolder;

// A bare level of 14 by 14 open cells beside the main one.
inline constexpr char kSecondLevel[] = "MeadowLevel";

// Writes it and the shipped config with further records into a game's extra content, before the game is loaded.
void WriteSecondLevel(TemporaryFolder& content, std::string_view extraRecords = "[]");
// Does what a travel does, without its screen.
void SwitchLevel(GameRun& run, const std::string& levelId);
