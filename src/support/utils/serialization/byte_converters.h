#pragma once

#include <algorithm>
#include <array>
#include <bit>
#include <cstdint>
#include <span>
#include <stdexcept>

namespace game::support {

// Converts between a number and its bytes in little-endian order. Throws std::out_of_range when the array is too short.
template <class T>
struct ByteConverter {
    static_assert(std::endian::native == std::endian::little);
    using Bytes = std::array<uint8_t, sizeof(T)>;

    T val{};

    // Returns the number of bytes.
    int ToByteArray(std::span<uint8_t> array) const {
        std::ranges::copy(std::bit_cast<Bytes>(val), Front(array).begin());
        return sizeof(T);
    }
    void FromByteArray(std::span<const uint8_t> array) {
        Bytes bytes;
        std::ranges::copy(Front(array), bytes.begin());
        val = std::bit_cast<T>(bytes);
    }

private:
    static auto Front(auto array) {
        if (array.size() < sizeof(T)) throw std::out_of_range("the array is shorter than the number");
        return array.first(sizeof(T));
    }
};

using ShortToByte = ByteConverter<int16_t>;
using UShortToByte = ByteConverter<uint16_t>;
using IntToByte = ByteConverter<int32_t>;
using UIntToByte = ByteConverter<uint32_t>;
using LongToByte = ByteConverter<int64_t>;
using ULongToByte = ByteConverter<uint64_t>;
using FloatToByte = ByteConverter<float>;

}  // namespace game::support
