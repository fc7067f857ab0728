#pragma once

#include "engine/json/record_json.h"
#include "support/legacy_server/endpoint.h"

namespace game::support {

// Posts any JSON. The request is signed, but not sent for a certain player.
class JsonUploader {
public:
    explicit JsonUploader(Endpoint endpoint) : _endpoint(std::move(endpoint)) {}

    JsonUploader& SetContent(std::string json) {
        _content = std::move(json);
        return *this;
    }
    template <class Record>
    requires requires { typename Record::DescribedBase; }
    JsonUploader& SetContent(const Record& record) {
        return SetContent(engine::ToJson(record, engine::kConfigJson));
    }

    // Returns the answer's body. If the server refuses, logs that and returns the answer's head. Fails only without an
    // answer.
    engine::Task<std::string> Process() const;

private:
    Endpoint _endpoint;
    std::string _content;
};

}  // namespace game::support
