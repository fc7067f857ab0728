#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"

namespace game {

std::string NewRandomUuid();
// The id that always belongs to a text, in the form 8-4-4-4-12: its MD5 digest, the first three groups low byte first.
std::string ToUuid(std::string_view sourceString);

// The MD5 digest of the id followed by the key, as the server expects it.
std::string ToSignature(std::string_view uuid, std::string_view secretKey);

// Sets a new request id and its signature among the headers of a request, or the default headers of a client.
void AddRequestSignature(engine::OrderedMap<std::string, std::string>& headers, std::string_view secretKey);

}  // namespace game
