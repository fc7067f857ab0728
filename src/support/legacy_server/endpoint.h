#pragma once

#include <string>

#include "engine/device/http.h"
#include "engine/strings/strings.h"
#include "support/server/request_signing.h"

namespace game::support {

// One method of the server.
struct Endpoint {
    std::string Url;
    std::string Method;
    std::string SecretKey;

    std::string Address() const { return Url + "/" + Method; }
    // Signs the request and sends it to this endpoint.
    engine::Task<engine::HttpResponse> Send(engine::HttpRequest request) const {
        request.Url = Address();
        AddRequestSignature(request.Headers, SecretKey);
        return engine::SendHttp(std::move(request));
    }
};

// For the log. Removes the user id, which gives access to the profile and is repeated in profiles and answers.
inline std::string WithoutUid(std::string_view line, std::string_view uid) {
    return uid.empty() ? std::string(line) : engine::Replaced(line, uid, "<uid>");
}

}  // namespace game::support
