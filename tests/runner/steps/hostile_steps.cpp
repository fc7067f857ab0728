#include "engine/strings/format.h"
#include "runner/hostile_player.h"

using namespace engine;

STEP("attack") {
    const int moves = step.Integer();
    const uint64_t seed = scenario.Run.Options().Seed;
    Step name(Format("attack_{0}.scenario", seed));
    const std::filesystem::path record = scenario.OutputFile(name);
    HostilePlayer player(scenario, seed, record);
    player.Attack(moves);
    Require(player.KindsOfFaults() == 0,
            Format("{0} kinds of faults; --seed {1} repeats them, and all steps stand in {2}", player.KindsOfFaults(),
                   seed, record.string()));
}
