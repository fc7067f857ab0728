#pragma once

namespace game {

// Whatever must happen just before the save is read.
class ISaveFileOperationValidator {
public:
    virtual ~ISaveFileOperationValidator() = default;
    virtual void BeforeSaveLoaded() = 0;
};

}  // namespace game
