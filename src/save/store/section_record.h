#pragma once

#include <cstddef>
#include <memory>
#include <utility>

#include "engine/records/value_type.h"

namespace game {

[[noreturn]] void ThrowRecordIsAbsent(const engine::RecordType& type);

// The record of a section. It is absent until it is loaded or an init service makes it; using it then throws.
//
//     if (!player.Data) player.Data = PlayerData{.MapLevelId = "MainLevel"};
//     ++player.Data->Merge3Made;
//
// Copies stand for the same record. A load gives the provider a new one, so ask the provider again each time.
template <class T>
class SectionRecord {
public:
    SectionRecord() = default;
    SectionRecord(std::nullptr_t) {}
    SectionRecord(T record) : _record(std::make_shared<T>(std::move(record))) {}

    explicit operator bool() const { return _record != nullptr; }
    // Null when absent.
    T* Get() const { return _record.get(); }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!_record) ThrowRecordIsAbsent(engine::RecordOf<T>::Get());
        return *_record;
    }
    // The record, made with its initial values when it is absent.
    T& GetOrCreate() {
        if (!_record) _record = std::make_shared<T>();
        return *_record;
    }

private:
    std::shared_ptr<T> _record;
};

}  // namespace game
