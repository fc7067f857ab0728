#include <cstdio>
#include <utility>

#include "engine/graphics/graphics.h"
#include "engine/render/bitmap.h"
#include "engine/strings/format.h"
#include "runner/goal.h"
#include "runner/scenario.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "support/game/casual_player.h"

using namespace engine;

namespace {

constexpr float kHelpSeconds = 60;

std::string ClockOf(TimeSpan span) {
    return Format("{0:00}:{1:00}", static_cast<int>(span.TotalMinutes()), span.Seconds());
}

}  // namespace

// Plays as somebody who has never seen the game and does what it tells him. Each printed line begins with minutes and
// seconds.
STEP("obey") {
    const TimeSpan kAway = TimeSpan::FromSeconds(8 * 3600);
    const DateTime start = UtcNow(), end = start + step.Duration();
    const std::function<bool()> isDone = GoalOf(scenario.Run, step);
    const bool isDrawn = step.Take("drawn"), isHelped = step.Take("helped");
    auto draw = [&](const char* name, int number) {
        const std::string file = Format(name, number);
        Graphics::Current().Capture().WritePng(scenario.OutputFile(file));
        return file;
    };
    auto gemsNow = [&] {
        return scenario.Run.Get<game::IWallet>().GetCurrencyAmount(game::Constants::kHardCurrencyId);
    };
    int gems = gemsNow(), pictures = 0, faults = 0;
    auto isOver = [&] {
        if (gemsNow() < std::exchange(gems, gemsNow())) throw std::runtime_error("he has lost gems");
        return isDone && isDone();
    };

    CasualPlayer player(scenario.Run, scenario.Hands, Character::Obedient);
    player.Diary = [&](const std::string& line) {
        const std::string picture = isDrawn ? " " + draw("{0:D4}.png", pictures++) : "";
        std::puts(Format("{0}{1} {2}", ClockOf(UtcNow() - start), picture, line).c_str());
        std::fflush(stdout);
    };
    while (UtcNow() < end && !isOver()) {
        try {
            player.Play(static_cast<float>((end - UtcNow()).TotalSeconds()), isOver);
            if (!player.IsToldToComeBack()) continue;
            player.Diary("leaves, and comes back later in the day");
            scenario.Restart(kAway);
        } catch (const std::runtime_error& fault) {
            player.Diary(Format("FAULT, see {0}: {1}", draw("fault_{0:D2}.png", ++faults), fault.what()));
            if (!isHelped) throw;
            CasualPlayer(scenario.Run, scenario.Hands).Visit(kHelpSeconds);
            gems = gemsNow();
        }
    }
    Require(!isDone || isDone(), "the time is over before that");
}
