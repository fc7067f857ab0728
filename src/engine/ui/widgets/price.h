#pragma once

#include <functional>
#include <vector>

#include "engine/math/vector.h"
#include "engine/scene/object.h"

namespace engine {

enum class PriceKind : uint8_t {
    Usual,       // the player has to read it
    Small,       // it is paid all the time, so he knows it
    Sale,        // he knows it, but the button appears over things that he may be about to tap
    Unexpected,  // the player is used to a button without a price in this place, and may still be tapping on that
};
ENUM_NAMES(PriceKind, Usual, Small, Sale, Unexpected)

// For a button whose tap costs something, or can't be undone. The button ignores presses until the player can have seen
// the price as it is, since a panel may appear under his finger, and a timer may change a price. A double tap pays
// once.
class Price : public Component, public ILateUpdated {
public:
    // The labels and images that show the price. If empty, all those on its object.
    std::vector<Ref<Object>> Told;
    PriceKind Kind = PriceKind::Usual;
    RECORD_FROM(Component, Price, Told, Kind)

    // For a sale: whether the player may rather aim at something that the button covers.
    std::function<bool(Vector2 press)> AimsBehind;

    // Whether a player who presses there now can have seen it.
    bool IsSeen(Vector2 press) const;
    void OnLateUpdate() override;

protected:
    void OnEnabled() override;

private:
    size_t Words() const;

    double _changedAt = 0;
    size_t _words = 0;
};

}  // namespace engine
