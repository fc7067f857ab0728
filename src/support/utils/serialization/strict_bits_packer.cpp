/*
 * Packs values bit by bit, with no padding between them. _lastByte holds the current byte and
 * _bitPos how much of it is used; writing and reading share both, so SetStream must come before a
 * change of direction. The stream records no counts, so a reader must ask for the same ones in the
 * same order as the writer.
 */
#include "support/utils/serialization/strict_bits_packer.h"

namespace game::support {
namespace {

unsigned MaskOf(int bitsCount) {
    if (bitsCount < 1 || bitsCount > 8) throw std::out_of_range("a byte has no " + std::to_string(bitsCount) + " bits");
    return (1u << bitsCount) - 1;
}

}  // namespace

void StrictBitsPacker::SetStream(MemoryStream& stream) {
    BitsPacker::SetStream(stream);
    _bitPos = 0;
    _lastByte = 0;
    _readStarted = false;
}

std::span<const uint8_t> StrictBitsPacker::Flush() {
    // The unused high bits are zero. The bit position stays, so call this once per message and
    // SetStream before the next.
    if (_bitPos != 0) Emit(_lastByte);
    return BitsPacker::Flush();
}

void StrictBitsPacker::WriteByte(uint8_t value, int bitsCount) {
    Stream();
    // The mask is needed, since higher bits would change the fields that follow.
    unsigned bits = _lastByte | (value & MaskOf(bitsCount)) << _bitPos;
    _bitPos += bitsCount;
    // With 6 bits used, 5 more make 11: one byte is emitted and 3 bits stay as the start of the
    // next.
    if (_bitPos > 8) {
        Emit(static_cast<uint8_t>(bits));
        bits >>= 8;
        _bitPos -= 8;
    }
    _lastByte = static_cast<uint8_t>(bits);
}

void StrictBitsPacker::Write(std::span<const uint8_t> buffer, int bitsCount) {
    for (uint8_t byte : buffer.first(BytesFor(bitsCount, buffer.size()))) {
        // 10 bits are written as 8 of the first byte and 2 of the second.
        WriteByte(byte, std::min(bitsCount, 8));
        bitsCount -= 8;
    }
}

uint8_t StrictBitsPacker::ReadByte(int bitsCount) {
    Stream();
    unsigned mask = MaskOf(bitsCount);
    if (!_readStarted) _lastByte = Fetch();
    _readStarted = true;
    unsigned bits = _lastByte >> _bitPos;
    // With 6 bits used, a read of 5 takes 2 from this byte and 3 from the next, and _bitPos
    // becomes 3.
    if (_bitPos + bitsCount > 8) {
        _lastByte = Fetch();
        bits |= _lastByte << (8 - _bitPos);
        _bitPos -= 8;
    }
    _bitPos += bitsCount;
    return static_cast<uint8_t>(bits & mask);
}

void StrictBitsPacker::Read(std::span<uint8_t> buffer, int bitsCount) {
    for (uint8_t& byte : buffer.first(BytesFor(bitsCount, buffer.size()))) {
        byte = ReadByte(std::min(bitsCount, 8));
        bitsCount -= 8;
    }
}

void StrictBitsPacker::ReadNumber(size_t width, int bitsCount) {
    std::span<uint8_t> number = _conversionsBuffer.first(width);
    // Bytes beyond the count would otherwise keep parts of an earlier number.
    std::ranges::fill(number, 0);
    Read(number, bitsCount);
}

}  // namespace game::support
