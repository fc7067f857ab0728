#include <gtest/gtest.h>

#include "support/utils/collections/heap.h"
#include "support/utils/collections/lru_cache.h"
#include "support/utils/extensions.h"
#include "support/utils/numeric/kalman_filter.h"
#include "support/utils/numeric/mersenne_twister_random.h"
#include "support/utils/numeric/token_generator.h"
#include "support/utils/numeric/xor_random_utility.h"
#include "support/utils/serialization/simple_bits_packer.h"
#include "support/utils/serialization/strict_bits_packer.h"
#include "support/utils/sockets/i_reliable_sock.h"

namespace game::support {
namespace {

using Bytes = std::vector<uint8_t>;

template <class Packer>
struct Message : Packer {
    Message() : Packer(Scratch) { this->SetStream(Sent); }
    // Switches from writing to reading.
    Bytes Turn() {
        this->Flush();
        Sent.Position = 0;
        this->SetStream(Sent);
        return Sent.Bytes;
    }

    uint8_t Scratch[8]{};
    MemoryStream Sent;
};

TEST(BitPacking, TheStrictPackerUsesExactlyTheBitsAskedFor) {
    Message<StrictBitsPacker> fields;
    fields.WriteByte(5, 3);
    fields.WriteByte(1, 1);
    fields.WriteByte(63, 6);
    EXPECT_EQ(fields.Turn(), (Bytes{0xFD, 0x03}));
    EXPECT_EQ((Bytes{fields.ReadByte(3), fields.ReadByte(1), fields.ReadByte(6)}), (Bytes{5, 1, 63}));
    EXPECT_THROW(fields.ReadByte(7), std::out_of_range);
    EXPECT_EQ(fields.GetBytePos(), 2);

    Message<StrictBitsPacker> number;
    number.WriteInt(1000, 10);
    number.WriteBool(true);
    EXPECT_EQ(std::pair(number.GetPos(), number.GetBytePos()), std::pair(int64_t{1}, 3));
    EXPECT_EQ(number.Turn(), (Bytes{0xE8, 0x07}));

    Message<StrictBitsPacker> negative;
    negative.WriteShort(-2, 16);
    EXPECT_EQ(negative.GetPos(), 1) << "a full byte waits for the next";
    negative.Turn();
    EXPECT_EQ(negative.ReadShort(10), 1022);
    EXPECT_EQ(Message<StrictBitsPacker>().Turn(), Bytes());
}

TEST(BitPacking, EveryWidthComesBackAtEveryOffsetAndSpoilsNoNeighbour) {
    constexpr uint64_t kValue = 0xF1E2D3C4B5A69788;
    Message<StrictBitsPacker> message;
    for (int bits = 1; bits <= 64; ++bits) {
        message.WriteULong(kValue, bits);
        message.WriteBool(false);
        message.WriteFloat(-0.3f);
    }
    message.Turn();
    for (int bits = 1; bits <= 64; ++bits) {
        EXPECT_EQ(message.ReadULong(bits), kValue << (64 - bits) >> (64 - bits)) << bits;
        EXPECT_FALSE(message.ReadBool());
        EXPECT_EQ(message.ReadFloat(), -0.3f);
    }
}

TEST(BitPacking, TheSimplePackerWritesWholeBytes) {
    Message<SimpleBitsPacker> message;
    message.WriteInt(1000, 10);
    message.WriteFloat(1);
    message.WriteBytes(Bytes{7, 8, 9});
    EXPECT_EQ(message.Turn(), (Bytes{0xE8, 0x03, 0, 0, 0, 0, 0x80, 0x3F, 3, 0, 0, 0, 7, 8, 9}));
    EXPECT_EQ(message.ReadInt(), 1000);
    EXPECT_EQ(message.ReadFloat(), 1);
    EXPECT_EQ(message.ReadBytes(), (Bytes{7, 8, 9}));
    EXPECT_EQ(message.ReadShort(), 0x0807) << "past the end the scratch space shows";
    EXPECT_FALSE(message.ReadBool());
    EXPECT_EQ(message.ReadByte(8), 255);

    Message<SimpleBitsPacker> tooLong;
    tooLong.WriteBytes(Bytes(9));
    tooLong.Turn();
    EXPECT_THROW(tooLong.ReadBytes(), std::invalid_argument);
    EXPECT_THROW(SimpleBitsPacker(std::span(tooLong.Scratch, 7)), std::invalid_argument);
}

TEST(LibraryCollections, AHeapWorksInTheCallersList) {
    std::vector list{5, 3, 8, 1};
    Heap<int, std::greater<>> greatest(std::as_const(list));
    Heap<int> heap(list);
    EXPECT_EQ(list[0], 1);
    heap.Push(4);
    EXPECT_EQ((std::vector{heap.Pop(), heap.Pop(), heap.Pop(), heap.Pop(), heap.Pop()}), (std::vector{1, 3, 4, 5, 8}));
    EXPECT_THROW(heap.Pop(), std::logic_error);
    EXPECT_EQ(greatest.Peek(), 8);
}

TEST(LibraryCollections, TheCacheDropsWhatWasUsedLongestAgo) {
    for (bool marks : {true, false}) {
        LRUCache<char, int> cache(2);
        for (char key : {'b', 'a', 'b'}) cache.Put(key, cache.Count());
        cache.TryGetValue('a', marks);
        cache.Put('c', 9);
        EXPECT_EQ(cache.TryGetValue(marks ? 'b' : 'a', false), nullptr);
        EXPECT_EQ(*cache.TryGetValue(marks ? 'a' : 'b', false), marks ? 1 : 2);
    }
    EXPECT_THROW((LRUCache<int, int>(0)), std::invalid_argument);
}

TEST(LibraryCollections, PoolsHandOutWhatCameBack) {
    CoreBufferPool buffers;
    for (auto [asked, given] :
         {std::pair(0, 0u), {16, 16u}, {17, 32u}, {1'048'576, 1'048'576u}, {2'000'000, 2'000'000u}}) {
        EXPECT_EQ(CoreBufferPool().Get(asked)->size(), given);
    }
    Pool<PacketInfo> packets;
    auto packet = packets.Get();
    packet->Buffer = buffers.Get(20);
    packet->Buffer->front() = 7;
    packet->Locked = true;
    packets.Put(std::move(packet));
    packet = packets.Get();
    EXPECT_FALSE(packet->Locked);
    buffers.Put(std::move(packet->Buffer));
    EXPECT_EQ(buffers.InUse(), 0);
    EXPECT_EQ(buffers.Get(10)->front(), 7) << "from the next larger class, and not cleared";
    EXPECT_THROW(buffers.Put(std::make_unique<Bytes>(20)), std::invalid_argument);
}

TEST(LibraryNumbers, GeneratorsGiveTheirReferenceSequences) {
    // The reference generator begins with 3499211612, 581869302, 3890346734, 3586334585.
    MersenneTwisterRandom twister((int64_t{1} << 32) + 5489);
    EXPECT_EQ(twister.GetInt(7, 3), 7);
    EXPECT_EQ(twister.GetRandomUInt32(), 3499211612u);
    EXPECT_EQ(twister.GetInt(1000), 135);
    EXPECT_EQ(twister.GetInt(-100, 100), 81);
    EXPECT_NEAR(twister.GetFloat(1, 3, false), 2.670017f, 1e-6f);

    XorRandomUtility cheap;
    EXPECT_EQ(cheap.GetInt(-10, 0), -10);
    cheap.Init(1);  // the next state is 0x2640011
    EXPECT_EQ(cheap.GetInt(1'000'000), 9338);
}

enum class Unordered { Two = 2, Minus = -1, Zero = 0 };
ENUM_NAMES(Unordered, Two, Minus, Zero)

TEST(LibraryNumbers, FilterTokenAndExtensions) {
    KalmanFilter filter(1, 1, 1, 1);
    filter.SetState(0, 1);
    filter.Correct(10);
    EXPECT_DOUBLE_EQ(filter.State, 20.0 / 3);
    filter.Correct(10);
    EXPECT_DOUBLE_EQ(filter.State, 8.75);

    EXPECT_EQ(TokenGenerator::GenAuthToken("abc", "de"), (std::string{'a' ^ 'e', 'a' ^ 'd'}));
    EXPECT_EQ(EnumExtensions::GetValues<Unordered>(), (std::vector{Unordered::Zero, Unordered::Two, Unordered::Minus}));

    using DictionaryExtensions::GetProperty;
    DictionaryExtensions::Properties properties{{1, std::any()}, {3, 5}};
    std::optional<int> value = GetProperty<int>(properties, 3);
    EXPECT_EQ(value, 5);
    EXPECT_TRUE(GetProperty(properties, 1, value) && !value);
    EXPECT_THROW(GetProperty<float>(properties, 3), std::bad_any_cast);
}

}  // namespace
}  // namespace game::support
