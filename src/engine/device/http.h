#pragma once

#include <optional>
#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/tasks/task.h"

namespace engine {

struct HttpRequest {
    std::string Url;  // http or https
    OrderedMap<std::string, std::string> Headers;
    std::optional<std::string> Body;  // makes it a POST
    float TimeLimit = 10;             // real seconds for all of it; 0 is none
};

struct HttpResponse {
    int Status = 0;  // 0: no whole answer within the time limit
    std::string Body;
    std::string Error;  // why there is no answer, or the status line of a status outside 200 to 299; otherwise empty
    std::string Head;   // the status line and the headers
};

// Sends a request in the background. Doesn't follow redirections. The first request loads libcurl. Throws only when
// that is missing, or for a line break in a header.
Task<HttpResponse> SendHttp(HttpRequest request);

}  // namespace engine
