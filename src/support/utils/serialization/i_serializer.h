#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "support/utils/serialization/byte_converters.h"

namespace game::support {

class BufferPoolBase;

// Bytes in memory. Writing at the end extends them.
struct MemoryStream {
    std::vector<uint8_t> Bytes;
    size_t Position = 0;
};

// Writes values to a stream, or reads them from it. Functions with a count of bits may use only that many.
class ISerializer {
public:
    virtual ~ISerializer() = default;

    // The stream still belongs to the caller. Must be called before anything else.
    virtual void SetStream(MemoryStream& stream) = 0;
    // Ends a message and returns all bytes of the stream.
    virtual std::span<const uint8_t> Flush() = 0;
    virtual void Clear() = 0;
    // The position in the stream, in bytes and in bits of the current byte.
    virtual int64_t GetPos() const = 0;
    virtual int GetBytePos() const = 0;
    virtual std::span<uint8_t> GetConversionBuffer() const = 0;

    virtual void WriteByte(uint8_t value, int bitsCount) = 0;
    virtual void Write(std::span<const uint8_t> buffer, int bitsCount) = 0;
    virtual void WriteBytes(std::span<const uint8_t> bytes) = 0;
    virtual void WriteString(std::string_view text) = 0;
    void WriteBool(bool value) { WriteByte(value, 1); }
    void WriteShort(int16_t value, int bitsCount = 16) { WriteAs(value, bitsCount); }
    void WriteUShort(uint16_t value, int bitsCount = 16) { WriteAs(value, bitsCount); }
    void WriteInt(int32_t value, int bitsCount = 32) { WriteAs(value, bitsCount); }
    void WriteUInt(uint32_t value, int bitsCount = 32) { WriteAs(value, bitsCount); }
    void WriteLong(int64_t value, int bitsCount = 64) { WriteAs(value, bitsCount); }
    void WriteULong(uint64_t value, int bitsCount = 64) { WriteAs(value, bitsCount); }
    void WriteFloat(float value) { WriteAs(value, 32); }

    virtual uint8_t ReadByte(int bitsCount) = 0;
    virtual void Read(std::span<uint8_t> buffer, int bitsCount) = 0;
    virtual std::vector<uint8_t> ReadBytes() = 0;
    virtual std::string ReadString() = 0;
    virtual bool ReadBool() = 0;
    int16_t ReadShort(int bitsCount = 16) { return ReadAs<int16_t>(bitsCount); }
    uint16_t ReadUShort(int bitsCount = 16) { return ReadAs<uint16_t>(bitsCount); }
    int32_t ReadInt(int bitsCount = 32) { return ReadAs<int32_t>(bitsCount); }
    uint32_t ReadUInt(int bitsCount = 32) { return ReadAs<uint32_t>(bitsCount); }
    int64_t ReadLong(int bitsCount = 64) { return ReadAs<int64_t>(bitsCount); }
    uint64_t ReadULong(int bitsCount = 64) { return ReadAs<uint64_t>(bitsCount); }
    float ReadFloat() { return ReadAs<float>(32); }

protected:
    // The span must have the size of the number.
    virtual void WriteNumber(std::span<const uint8_t> bytes, int bitsCount) = 0;
    // Reads this many bytes into the conversion buffer.
    virtual void ReadNumber(size_t width, int bitsCount) = 0;

private:
    template <class T>
    void WriteAs(T value, int bitsCount) {
        typename ByteConverter<T>::Bytes bytes;
        ByteConverter<T>{value}.ToByteArray(bytes);
        WriteNumber(bytes, bitsCount);
    }
    template <class T>
    T ReadAs(int bitsCount) {
        ReadNumber(sizeof(T), bitsCount);
        ByteConverter<T> converter;
        converter.FromByteArray(GetConversionBuffer());
        return converter.val;
    }
};

// For a network layer to implement.
class ISerializerFactory {
public:
    virtual ~ISerializerFactory() = default;
    virtual void InitializeDefaultSerializers(BufferPoolBase& bufferPool, int minLen, std::string_view source) = 0;
    virtual ISerializer& GetSimpleSerializer() = 0;
    virtual ISerializer& GetStrictSerializer() = 0;
    virtual ISerializer& GetBinarySerializer() = 0;
};

}  // namespace game::support
