#pragma once

#include "board/undo/i_merge_undo_share.h"
#include "engine/container/injected.h"

namespace game {

class IOffersService;
class OffersDataProvider;
struct MergeData;

// An undone merge takes its savings back.
class PiggyBankUndoShare final : public IMergeUndoShare {
public:
    PiggyBankUndoShare(engine::Lazy<IOffersService> offers, OffersDataProvider& section)
        : _offers(offers), _section(section) {}

    void Record(MergeData& merge) override;
    void TakeBack(const MergeData& merge) override;

private:
    engine::Lazy<IOffersService> _offers;
    const OffersDataProvider& _section;
};

}  // namespace game
