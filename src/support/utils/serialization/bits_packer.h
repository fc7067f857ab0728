#pragma once

#include "support/utils/serialization/i_serializer.h"

namespace game::support {

// The common part of both packers. Neither can write texts.
class BitsPacker : public ISerializer {
public:
    // The buffer is working memory of the caller, at least 8 bytes long.
    explicit BitsPacker(std::span<uint8_t> conversionsBuffer);

    void SetStream(MemoryStream& stream) override { _stream = &stream; }
    std::span<const uint8_t> Flush() override { return Stream().Bytes; }
    void Clear() override { _stream = nullptr; }
    int64_t GetPos() const final { return static_cast<int64_t>(Stream().Position); }
    std::span<uint8_t> GetConversionBuffer() const final { return _conversionsBuffer; }
    void WriteString(std::string_view) final { NotImplemented("WriteString"); }
    std::string ReadString() final { NotImplemented("ReadString"); }

protected:
    [[noreturn]] static void NotImplemented(const std::string& operation);
    // The number of bytes for this many bits. Throws std::out_of_range when the buffer has fewer.
    static size_t BytesFor(int bitsCount, size_t bufferSize);

    MemoryStream& Stream() const;
    bool IsAtEnd() const { return Stream().Position >= Stream().Bytes.size(); }
    void Emit(uint8_t byte);
    // Throws std::out_of_range at the end.
    uint8_t Fetch();

    std::span<uint8_t> _conversionsBuffer;

private:
    MemoryStream* _stream = nullptr;
};

}  // namespace game::support
