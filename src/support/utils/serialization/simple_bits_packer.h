#pragma once

#include "support/utils/serialization/bits_packer.h"

namespace game::support {

// Every number uses its full width, whatever count of bits is given. Reading past the end isn't an error: a byte is
// then 255, a bool false, and a number whatever the conversion buffer held.
class SimpleBitsPacker : public BitsPacker {
public:
    using BitsPacker::BitsPacker;

    // Also clears the conversion buffer.
    void Clear() override;
    int GetBytePos() const override { return 0; }

    void WriteByte(uint8_t value, int) override { Emit(value); }
    void Write(std::span<const uint8_t> buffer, int bitsCount) override;
    // Writes the number of bytes, then the bytes.
    void WriteBytes(std::span<const uint8_t> bytes) override;

    uint8_t ReadByte(int) override { return IsAtEnd() ? 255 : Fetch(); }
    bool ReadBool() override { return !IsAtEnd() && Fetch() > 0; }
    void Read(std::span<uint8_t> buffer, int bitsCount) override;
    // Reads at most as many bytes as the conversion buffer holds.
    std::vector<uint8_t> ReadBytes() override;

private:
    void WriteNumber(std::span<const uint8_t> bytes, int) override;
    void ReadNumber(size_t width, int) override { Read(_conversionsBuffer, static_cast<int>(width) * 8); }
};

}  // namespace game::support
