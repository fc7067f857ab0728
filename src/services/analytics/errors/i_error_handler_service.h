#pragma once

#include <string_view>

namespace game {

// All error reports are sent through this. It never fails.
class IErrorHandlerService {
public:
    virtual ~IErrorHandlerService() = default;
    virtual void SendErrorInfo(std::string_view type, std::string_view place, std::string_view details) = 0;
};

}  // namespace game
