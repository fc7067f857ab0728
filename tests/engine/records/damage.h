#pragma once

#include <random>
#include <string>

// Damages data as a broken disk or a careless edit would: cut off, changed, doubled or swapped in a few places.
inline std::string Damage(std::string data, std::mt19937& random) {
    for (int changes = 1 + random() % 3; changes > 0 && !data.empty(); --changes) {
        size_t at = random() % data.size();
        size_t length = 1 + random() % 8;
        switch (random() % 6) {
            case 0: data.resize(at); break;
            case 1: data[at] = static_cast<char>(random()); break;
            case 2: data[at] ^= static_cast<char>(1 << random() % 8); break;
            case 3: data.erase(at, length); break;
            case 4: data.insert(at, data.substr(random() % data.size(), length)); break;
            case 5: data.replace(at, 4, "\xFF\xFF\xFF\x7F"); break;
        }
    }
    return data;
}
