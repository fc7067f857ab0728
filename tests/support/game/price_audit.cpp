/*
 * Remembers at the start of a touch what would take the tap, and compares that with the wallet's
 * spending when the touch ends. Both callbacks share _pressed, which is empty while there is
 * nothing to complain about.
 */
#include "support/game/price_audit.h"

#include "engine/input/input.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/price.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "support/game/game_run.h"

using namespace engine;

PriceAudit::PriceAudit(GameRun& run) {
    FrameLoop::Current().On(Phase::Cleanup, [this] { LookUnderFinger(); });
    run.Get<game::IWallet>().Spent.Add([this](const std::string& currency, int amount) { OnSpent(currency, amount); });
}

void PriceAudit::LookUnderFinger() {
    const auto& touches = Input::Current().Touches();
    const bool isTap = touches.size() == 1 && touches.front().Delta == Vector2{};
    // A second finger or any movement makes it a drag, and what it spends isn't reported.
    if (!isTap) _pressed.clear();
    if (!isTap || touches.front().Phase != TouchPhase::Began) return;
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(touches.front().Position, hits);
    const Object* taker = hits.empty() ? nullptr : Pointers::HandlerOf<IPointerClickHandler>(hits.front().Target.Get());
    // The Price may be inside the handler, or around it.
    const bool costs = taker && (taker->GetBelow<Price>() || taker->GetAbove<Price>());
    _pressed = costs ? "" : taker ? taker->Path() : "The board";
}

void PriceAudit::OnSpent(const std::string& currency, int amount) const {
    if (currency == game::Constants::kZooFoodID) return;  // a tap feeds a hungry animal, and food has no other use
    const auto& touches = Input::Current().Touches();
    // The name noted when the touch began is still there in the frame in which it ends.
    if (_pressed.empty() || touches.empty() || touches.front().Phase != TouchPhase::Ended) return;
    LogError(Format("{0} takes {1} {2}, and has no Price", _pressed, amount, currency));
}
