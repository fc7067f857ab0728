#include "offers/piggy_bank/piggy_bank_undo_share.h"

#include <algorithm>

#include "board/undo/merge_data.h"
#include "offers/i_offers_service.h"
#include "offers/piggy_bank/piggy_bank_offer_processor.h"
#include "save/sections/offers_data.h"

namespace game {

using namespace engine;

void PiggyBankUndoShare::Record(MergeData& merge) {
    for (const auto& record : _section.Data->ActiveOffers) {
        const auto* piggy = _offers->TryGetProcessor<PiggyBankOfferProcessor>(record->ID);
        if (piggy && piggy->ProgressBeforeMerge)
            merge.AffectedPiggyBankOffers.push_back({record->ID, *piggy->ProgressBeforeMerge});
    }
}

void PiggyBankUndoShare::TakeBack(const MergeData& merge) {
    for (const auto& [id, progress] : merge.AffectedPiggyBankOffers) {
        // One that has been launched anew meanwhile holds less.
        if (auto* piggy = _offers->TryGetProcessor<PiggyBankOfferProcessor>(id))
            piggy->SetProgress(std::min(progress, piggy->GetProgress()));
    }
}

}  // namespace game
