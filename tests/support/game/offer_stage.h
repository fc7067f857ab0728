#pragma once

class GameRun;

// Counts every offer that hasn't been launched as finished: no present comes, also after a restart.
void SkipOffers(GameRun& run);
