/*
 * Finds record fields and bound properties by name for the templates in the header. A missing name
 * is logged and gives null, which those templates turn into a default value or an ignored write.
 */
#include "framework/utils/reflection.h"

#include <stdexcept>

#include "engine/log/log.h"
#include "framework/utils/class_name.h"

namespace game::ReflectionUtils {

using namespace engine;

void* detail::FindField(void* record, const RecordType& type, std::string_view fieldName, const ValueType& valueType,
                        const std::type_info& declared) {
    const Member* member = type.Find(fieldName);
    if (!member) {
        LogError(Format("Not found field {0} on object of type {1}", fieldName, FullClassName(declared)));
        return nullptr;
    }
    // Types are compared by address. The calling template casts the returned pointer to its own
    // type unchecked, so a mismatch has to stop here.
    if (&member->Type() != &valueType) {
        throw std::invalid_argument(Format("the field {0} of {1} has another type", fieldName, type.Name));
    }
    return member->In(record);
}

const BoundMember* detail::FindProperty(const Tracked& item, std::string_view propertyName,
                                        const std::type_info& declared) {
    const RecordType* type = ClassOf(item);
    const BoundMember* member = type ? FindBoundMember(*type, propertyName) : nullptr;
    // A member without a getter counts as missing, even when the caller only wants to set it.
    if (member && member->Get) return member;
    LogError(Format("Not found property {0} on object of type {1}", propertyName, FullClassName(declared)));
    return nullptr;
}

}  // namespace game::ReflectionUtils
