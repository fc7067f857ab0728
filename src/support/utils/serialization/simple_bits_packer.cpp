/*
 * Writes and reads whole bytes, so a count of bits matters only for how many bytes of a buffer are
 * used.
 */
#include "support/utils/serialization/simple_bits_packer.h"

namespace game::support {

void SimpleBitsPacker::Clear() {
    BitsPacker::Clear();
    // Lets go of the caller's buffer without wiping it. Reading a number then throws
    // std::out_of_range, even after a new SetStream.
    _conversionsBuffer = {};
}

void SimpleBitsPacker::WriteNumber(std::span<const uint8_t> bytes, int) {
    for (uint8_t byte : bytes) Emit(byte);
}

void SimpleBitsPacker::Write(std::span<const uint8_t> buffer, int bitsCount) {
    for (uint8_t byte : buffer.first(BytesFor(bitsCount, buffer.size()))) Emit(byte);
}

void SimpleBitsPacker::WriteBytes(std::span<const uint8_t> bytes) {
    // The length takes 4 bytes, so an array of 3 bytes takes 7.
    WriteInt(static_cast<int32_t>(bytes.size()));
    for (uint8_t byte : bytes) Emit(byte);
}

void SimpleBitsPacker::Read(std::span<uint8_t> buffer, int bitsCount) {
    for (uint8_t& byte : buffer.first(BytesFor(bitsCount, buffer.size()))) {
        // Past the end, the remaining bytes keep their old values.
        if (!IsAtEnd()) byte = Fetch();
    }
}

std::vector<uint8_t> SimpleBitsPacker::ReadBytes() {
    int32_t length = ReadInt();
    if (length < 0 || length > std::ssize(_conversionsBuffer)) {
        throw std::invalid_argument(std::to_string(length) + " bytes don't fit into the conversion buffer");
    }
    // Overwrites the bytes of the length, which ReadInt put into the same buffer.
    Read(_conversionsBuffer, length * 8);
    return {_conversionsBuffer.begin(), _conversionsBuffer.begin() + length};
}

}  // namespace game::support
