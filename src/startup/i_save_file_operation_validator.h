#pragma once

namespace game {

// Something that must be done just before the save is read.
class ISaveFileOperationValidator {
public:
    virtual ~ISaveFileOperationValidator() = default;
    virtual void BeforeSaveLoaded() = 0;
};

}  // namespace game
