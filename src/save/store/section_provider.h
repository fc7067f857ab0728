#pragma once

#include <string>
#include <string_view>

#include "engine/container/injected.h"
#include "save/store/i_save_data_provider.h"
#include "save/store/section_record.h"

namespace game {

namespace section_json {
std::string Write(const engine::RecordType& type, const void* record, const engine::RecordTable* namedTypes);
// False for "null".
bool Read(std::string_view json, const engine::RecordType& type, void* record, const engine::RecordTable* namedTypes);
}  // namespace section_json

// A section is its record and one line:
//
//     class PlayerDataProvider : public SectionProvider<PlayerData, "Player"> {};
//
// A record whose lists hold derived records names the classes that may stand there in a static NamedTypes().
template <class T, engine::TextLiteral Name>
class SectionProvider : public ISaveDataProvider {
public:
    static constexpr std::string_view kKey = Name;

    SectionRecord<T> Data;

    std::string_view Key() const override { return kKey; }
    std::string GetData() override { return section_json::Write(engine::RecordOf<T>::Get(), Data.Get(), NamedTypes()); }
    void SetData(std::string_view jsonData) override {
        SectionRecord<T> read;
        bool isPresent = section_json::Read(jsonData, engine::RecordOf<T>::Get(), &read.GetOrCreate(), NamedTypes());
        Data = isPresent ? read : nullptr;
    }

private:
    static const engine::RecordTable* NamedTypes() {
        if constexpr (requires { T::NamedTypes(); }) return &T::NamedTypes();
        return nullptr;
    }
};

}  // namespace game
