/*
 * Makes request ids and signatures, both as lower-case hex of sixteen bytes: random bytes for a
 * new id, an MD5 digest for a repeatable id or a signature. AddRequestSignature signs the very id
 * it has just made and stores both, so the two headers always belong together.
 */
#include "support/server/request_signing.h"

#include <md5.h>

#include <algorithm>
#include <array>
#include <cstdint>

#include "engine/random/random.h"
#include "support/server/api.h"

namespace game {
namespace {

using SixteenBytes = std::array<uint8_t, MD5_DIGEST_LENGTH>;

SixteenBytes Md5Of(std::string_view text) {
    MD5_CTX context;
    MD5Init(&context);
    MD5Update(&context, reinterpret_cast<const uint8_t*>(text.data()), text.size());
    SixteenBytes digest;
    MD5Final(digest.data(), &context);
    return digest;
}

std::string HexOf(const SixteenBytes& bytes) {
    static constexpr char kDigits[] = "0123456789abcdef";
    std::string text;
    // The high half comes first, so 0xA7 becomes "a7".
    for (uint8_t byte : bytes) text.append({kDigits[byte >> 4], kDigits[byte & 15]});
    return text;
}

std::string UuidOf(const SixteenBytes& bytes) {
    std::string text = HexOf(bytes);
    // Each position already counts the hyphens inserted before it, so the order must stay
    // ascending. The 32 digits become 36 characters.
    for (size_t at : {8, 13, 18, 23}) text.insert(at, 1, '-');
    return text;
}

}  // namespace

std::string NewRandomUuid() {
    SixteenBytes bytes;
    for (uint8_t& byte : bytes) byte = static_cast<uint8_t>(engine::Random::Shared().Below(0, 256));
    bytes[6] = (bytes[6] & 0x0F) | 0x40;  // version 4
    bytes[8] = (bytes[8] & 0x3F) | 0x80;  // the standard variant
    return UuidOf(bytes);
}

std::string ToUuid(std::string_view sourceString) {
    SixteenBytes bytes = Md5Of(sourceString);
    // Only the first eight bytes move: 00 01 02 03 04 05 06 07 is written as 03020100-0504-0706.
    std::reverse(bytes.begin(), bytes.begin() + 4);
    std::swap(bytes[4], bytes[5]);
    std::swap(bytes[6], bytes[7]);
    return UuidOf(bytes);
}

std::string ToSignature(std::string_view uuid, std::string_view secretKey) {
    // The id is hashed as text, hyphens included, so another spelling of it gives another
    // signature.
    return HexOf(Md5Of(std::string(uuid).append(secretKey)));
}

void AddRequestSignature(engine::OrderedMap<std::string, std::string>& headers, std::string_view secretKey) {
    std::string uuid = NewRandomUuid();
    headers[Api::kRequestUuidHeader] = uuid;
    headers[Api::kRequestSignatureHeader] = ToSignature(uuid, secretKey);
}

}  // namespace game
