#pragma once

#include "support/utils/serialization/bits_packer.h"

namespace game {
class ISimpleLogger;
}

namespace game::support {

// Writes exactly the given number of lowest bits, starting with the least significant. A signed number that is read
// with fewer bits than its width is never negative. A stream can be either written or read.
class StrictBitsPacker : public BitsPacker {
public:
    using BitsPacker::BitsPacker;

    // The packer has nothing to log.
    void SetLogger(ISimpleLogger*) {}
    void SetStream(MemoryStream& stream) override;
    std::span<const uint8_t> Flush() override;
    // Doesn't include the byte that is still being filled.
    std::span<const uint8_t> GetDataBuffer() const { return Stream().Bytes; }
    int GetBytePos() const override { return _bitPos; }

    // 1 to 8 bits.
    void WriteByte(uint8_t value, int bitsCount) override;
    void Write(std::span<const uint8_t> buffer, int bitsCount) override;
    void WriteBytes(std::span<const uint8_t>) override { NotImplemented("WriteBytes"); }

    uint8_t ReadByte(int bitsCount) override;
    bool ReadBool() override { return ReadByte(1) == 1; }
    void Read(std::span<uint8_t> buffer, int bitsCount) override;
    std::vector<uint8_t> ReadBytes() override { NotImplemented("ReadBytes"); }

private:
    void WriteNumber(std::span<const uint8_t> bytes, int bitsCount) override { Write(bytes, bitsCount); }
    void ReadNumber(size_t width, int bitsCount) override;

    int _bitPos = 0;        // used bits of the current byte, 0 to 8
    uint8_t _lastByte = 0;  // the current byte; a full one is emitted only when the next begins
    bool _readStarted = false;
};

}  // namespace game::support
