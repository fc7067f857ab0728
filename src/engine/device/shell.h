#pragma once

#include <string>
#include <vector>

namespace engine {

// Access to other programs.
class IShell {
public:
    virtual ~IShell() = default;
    // Logs a warning and returns false when no program opens it.
    virtual bool OpenLink(const std::string& url) = 0;
    virtual std::string Clipboard() const = 0;
    virtual void SetClipboard(const std::string& text) = 0;
};

// The programs of the desktop, for a game in a window.
class DesktopShell : public IShell {
public:
    bool OpenLink(const std::string& url) override;
    std::string Clipboard() const override;
    void SetClipboard(const std::string& text) override;
};

class RecordedShell : public IShell {
public:
    std::vector<std::string> OpenedLinks;
    bool OpensLinks = true;

    bool OpenLink(const std::string& url) override {
        if (OpensLinks) OpenedLinks.push_back(url);
        return OpensLinks;
    }
    std::string Clipboard() const override { return _clipboard; }
    void SetClipboard(const std::string& text) override { _clipboard = text; }

private:
    std::string _clipboard;
};

}  // namespace engine
