#pragma once

#include <vector>

#include "note_renderer.h"

namespace game {

// Measures how loud a sound seems, in LUFS (ITU-R BS.1770 at 44100 Hz).
class LoudnessMeter {
public:
    void Add(Frame frame);

    // The loudness of the loudest 0.4 s. A shorter sound is followed by silence.
    float Loudest() const;
    // The loudness of the whole sound without its pauses.
    float Whole() const;

private:
    struct Section {
        double B0, B1, B2, A1, A2;
        double Z1 = 0, Z2 = 0;
        double Next(double in);
    };
    struct EarWeighting {
        Section Head{1.5308412300503478, -2.6509799951547297, 1.1690790799215869, -1.6636551132560204,
                     0.7125954280732254};
        Section Low{1, -2, 1, -1.9891696736297957, 0.9891990357870394};
        double Next(double in) { return Low.Next(Head.Next(in)); }
    };

    // The mean power of 0.4 s, ten values per second.
    std::vector<double> Moments() const;

    EarWeighting _left, _right;
    std::vector<double> _blocks;  // the energy of each 0.1 s
    size_t _count = 0;
};

}  // namespace game
