/*
 * Declares the view that shows an aviary's current need as a bubble, with the list of states it
 * can be in. The base class works with the state type given as its template argument, while this
 * class supplies how a state is derived and what is drawn for it. Construct has to run before a
 * state is derived, because both service pointers start as null.
 */
#pragma once

#include <string>

#include "engine/records/describe.h"
#include "ui/entity/bubble_data.h"
#include "ui/entity/hosts/entity_view_ui.h"
#include "ui/entity/hosts/stateful_view_ui.h"

namespace game {

class AviaryService;
class ZooWindows;

enum class AviaryBubbleState {
    None,
    Idle,
    Locked,
    Upgrading,
    FinishedUpgrading,
    ItemsProduced,
    ReadyToUpgrade,
    Broken
};

// Over an aviary: what it waits for.
class AviaryViewUI final : public StatefulViewUI<AviaryBubbleState> {
public:
    struct BubblesData {
        BubbleData Locked, Upgrading, ReadyToUpgrade, ItemsProduced, FinishedUpgrading, Broken, Repair;
        RECORD(BubblesData, Locked, Upgrading, ReadyToUpgrade, ItemsProduced, FinishedUpgrading, Broken, Repair)
    };

    // Where each bubble goes, one entry per kind; the record carries it, so it is data and not
    // code.
    BubblesData Bubbles;

    void Construct(const AviaryService& aviaries, ZooWindows& windows) {
        _aviaries = &aviaries;
        _windows = &windows;
    }

    RECORD_FROM(EntityViewUI, AviaryViewUI, Bubbles)

private:
    void OnInit() override;
    State DeriveState() const override;
    void CreateBubbles(State state) override;
    void OnCurrencyChanged(const std::string& currencyId);

    const AviaryService* _aviaries = nullptr;
    ZooWindows* _windows = nullptr;
};

}  // namespace game
