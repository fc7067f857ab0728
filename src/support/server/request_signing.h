#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"

namespace game {

std::string NewRandomUuid();
// An id that is always the same for the same text, in the form 8-4-4-4-12. It is the text's MD5 digest, with the first
// three groups in little-endian order.
std::string ToUuid(std::string_view sourceString);

// The MD5 digest of the id followed by the key, as the server expects it.
std::string ToSignature(std::string_view uuid, std::string_view secretKey);

// Sets a new request id and its signature among the headers of a request, or the default headers of a client.
void AddRequestSignature(engine::OrderedMap<std::string, std::string>& headers, std::string_view secretKey);

}  // namespace game
