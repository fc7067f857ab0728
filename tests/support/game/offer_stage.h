#pragma once

class GameRun;

// Marks every offer that hasn't been launched as finished, so that no offer comes, even after a restart.
void SkipOffers(GameRun& run);
