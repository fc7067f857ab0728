/*
 * Checks buffers and moves single bytes between the stream and the packers derived from this
 * class. Emit and Fetch advance the same position, which is kept in the stream and not in the
 * packer.
 */
#include "support/utils/serialization/bits_packer.h"

namespace game::support {

BitsPacker::BitsPacker(std::span<uint8_t> conversionsBuffer) : _conversionsBuffer(conversionsBuffer) {
    // Eight bytes hold the widest number, a 64-bit integer.
    if (conversionsBuffer.size() < 8)
        throw std::invalid_argument("conversionsBuffer Length should be at least 8 bytes");
}

void BitsPacker::NotImplemented(const std::string& operation) {
    throw std::logic_error(operation + " is not implemented by this packer");
}

size_t BitsPacker::BytesFor(int bitsCount, size_t bufferSize) {
    // Rounds up, so 9 bits take 2 bytes; a negative count takes none.
    size_t bytes = (static_cast<size_t>(std::max(bitsCount, 0)) + 7) / 8;
    if (bytes > bufferSize)
        throw std::out_of_range(std::to_string(bitsCount) + " bits are more than there is room for");
    return bytes;
}

MemoryStream& BitsPacker::Stream() const {
    if (!_stream) throw std::logic_error("the packer has no stream; call SetStream first");
    return *_stream;
}

void BitsPacker::Emit(uint8_t byte) {
    MemoryStream& stream = Stream();
    // Before the end, an existing byte is overwritten and the size stays.
    if (IsAtEnd()) stream.Bytes.resize(stream.Position + 1);
    stream.Bytes[stream.Position++] = byte;
}

uint8_t BitsPacker::Fetch() {
    // IsAtEnd also throws if no stream is set, so _stream can be used directly below.
    if (IsAtEnd()) throw std::out_of_range("Read after stream end");
    return _stream->Bytes[_stream->Position++];
}

}  // namespace game::support
