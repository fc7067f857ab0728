#pragma once

#include "engine/json/record_json.h"
#include "support/legacy_server/endpoint.h"

namespace game::support {

// Posts any JSON, signed but in nobody's name.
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

    // The answer's body. A refusal is logged and gives the answer's head; only a missing answer fails.
    engine::Task<std::string> Process() const;

private:
    Endpoint _endpoint;
    std::string _content;
};

}  // namespace game::support
