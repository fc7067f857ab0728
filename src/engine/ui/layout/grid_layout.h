#pragma once

#include "engine/ui/layout/layout.h"

namespace engine {

// Children in cells of one size, row after row: <GridLayout Columns="4" Cell="180 180" Spacing="12 12"/>
class GridLayout : public Layout {
public:
    int Columns = 3;
    Vector2 Cell{100, 100};
    Vector2 Spacing;
    bool CentersLastRow = false;
    RECORD_FROM(Layout, GridLayout, Columns, Cell, Spacing, CentersLastRow)

private:
    float ContentWidth() const override { return ContentSize().X; }
    float ContentHeight(float) const override { return ContentSize().Y; }
    void PlaceChildren(const Rect& area) const override;
    bool TakeOwnChange() override;

    int CountPlaced() const;
    Vector2 ContentSize() const;

    int _seenColumns = 0;
    Vector2 _seenCell;
    Vector2 _seenSpacing;
    bool _seenCentersLastRow = false;
};

}  // namespace engine
