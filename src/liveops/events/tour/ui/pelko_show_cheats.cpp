/*
 * Fills a debug page with operations that add fuel or move the bike along the road. Fuel
 * operations talk straight to the active show's processor, while the two step operations pick a
 * neighbour in its graph and go through the open window, so the ride is animated as usual.
 * ActiveProcessor is the common entry and throws when no show runs, so the callers need no null
 * check.
 */
#include "liveops/events/tour/ui/pelko_show_cheats.h"

#include <algorithm>
#include <stdexcept>

#include "liveops/events/tour/pelko_show_service.h"
#include "liveops/events/tour/ui/pelko_show_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

void PelkoShowCheats::Describe(CheatPage<PelkoShowCheats>& page) {
    using Self = PelkoShowCheats;
    page.Operation("[Long] Go to next", &Self::GoToNextStepLong);
    page.Operation("[Short] Go to next", &Self::GoToNextStepShort);
    // The fixed amounts need a lambda because the operation takes a method without arguments here;
    // the free amount below is declared with a default of 100.
    page.Operation("[Fuel progress] Add 10", [](Self& cheats) { cheats.AddPelkoShowProgress(10); });
    page.Operation("[Fuel progress] Add 100", [](Self& cheats) { cheats.AddPelkoShowProgress(100); });
    page.Operation("[Fuel progress] Add 1000", [](Self& cheats) { cheats.AddPelkoShowProgress(1000); });
    page.Operation("Add fuel progress", &Self::AddPelkoShowProgress, {{"amount", 100}});
    page.Operation("[PelkoShowCurrency] Add 1", [](Self& cheats) { cheats.AddPelkoShowCurrency(1); });
    page.Operation("[PelkoShowCurrency] Add 5", [](Self& cheats) { cheats.AddPelkoShowCurrency(5); });
    page.Operation("[PelkoShowCurrency] Add 10", [](Self& cheats) { cheats.AddPelkoShowCurrency(10); });
    page.Operation("Add PelkoShowCurrency", &Self::AddPelkoShowCurrency, {{"amount", 1}});
}

PelkoShowProcessor& PelkoShowCheats::ActiveProcessor() {
    if (auto* show = Service<PelkoShowService>().GetActiveProcessor()) return *show;
    throw std::runtime_error("No show event runs: start one with \"Start Live Ops\".");
}

void PelkoShowCheats::GoToNextStepLong() {
    const auto& next = ActiveProcessor().Graph().Current->NextSteps;
    // With next steps 5 and 3 away from the finish, this picks 5 and the short variant picks 3. On
    // a tie both take the first one, and an empty list, as at the end of the road, does nothing.
    if (!next.empty()) GoTo(**std::ranges::max_element(next, {}, &PelkoShowStep::DistanceToFinish));
}

void PelkoShowCheats::GoToNextStepShort() {
    const auto& next = ActiveProcessor().Graph().Current->NextSteps;
    if (!next.empty()) GoTo(**std::ranges::min_element(next, {}, &PelkoShowStep::DistanceToFinish));
}

void PelkoShowCheats::GoTo(const PelkoShowStep& step) {
    auto& window = Service<IUiManager>().InstanceOf<PelkoShowViewModel>();
    if (!window.IsOpen()) throw std::runtime_error("Open the show's window first.");
    // While input is blocked, the bike is still riding.
    if (!*window.BlockInput) window.MoveToStep(step.Id(), true);
}

void PelkoShowCheats::AddPelkoShowProgress(int amount) { ActiveProcessor().AddProgress(amount); }

void PelkoShowCheats::AddPelkoShowCurrency(int amount) {
    PelkoShowProcessor& show = ActiveProcessor();
    // Each pass adds one full target, which is read again because it may differ after a charge.
    // The loop ends early at the charge limit, and an amount of zero or less adds nothing.
    for (int i = 0; i < amount && !show.IsMaxCharges(); ++i) show.AddProgress(show.TargetProgress());
}

}  // namespace game
