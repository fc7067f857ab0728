#pragma once

#include "engine/ui/layout/layout.h"

namespace engine {

// The base of rows and columns. Each child is as large as its Frame says, or else as its content. Children with Grow
// share the room that is left over. A child's Margin is kept free around it.
class Stack : public Layout {
public:
    float Spacing = 0;
    // Whether children without a size of their own take the row's whole height, or the column's whole width.
    bool Stretch = false;
    RECORD_FROM(Layout, Stack, Spacing, Stretch)

protected:
    // How the length of a row or column is divided.
    struct Line {
        float Taken = 0;    // by the children and the gaps between them
        float PerGrow = 0;  // the length for each unit of Grow
    };
    // `lengthOf` includes the child's margin.
    Line Share(float length, FunctionRef<float(Frame&)> lengthOf) const;
    float NaturalLength(FunctionRef<float(Frame&)> lengthOf) const;

private:
    bool TakeOwnChange() override;

    float _seenSpacing = 0;
    bool _seenStretch = false;
};

// Children from left to right: <Row Spacing="12" Align="Left"/>
class Row : public Stack {
    RECORD_FROM(Stack, Row)

private:
    float ContentWidth() const override;
    float ContentHeight(float width) const override;
    void PlaceChildren(const Rect& area) const override;
};

// Children from top to bottom: <Column Spacing="12" Padding="40" Align="Top" Stretch="true"/>
class Column : public Stack {
    RECORD_FROM(Stack, Column)

private:
    float ContentWidth() const override;
    float ContentHeight(float width) const override;
    void PlaceChildren(const Rect& area) const override;

    float WidthOf(Frame& child, float width) const;
    float HeightOf(Frame& child, float width) const;
};

}  // namespace engine
