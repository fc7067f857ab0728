#pragma once

#include <string>
#include <vector>

namespace engine {

// The programs around the game.
class IShell {
public:
    virtual ~IShell() = default;
    virtual void OpenLink(const std::string& url) = 0;
    virtual std::string Clipboard() const = 0;
    virtual void SetClipboard(const std::string& text) = 0;
};

// Those of the desktop, for a game in a window.
class DesktopShell : public IShell {
public:
    void OpenLink(const std::string& url) override;
    std::string Clipboard() const override;
    void SetClipboard(const std::string& text) override;
};

class RecordedShell : public IShell {
public:
    std::vector<std::string> OpenedLinks;

    void OpenLink(const std::string& url) override { OpenedLinks.push_back(url); }
    std::string Clipboard() const override { return _clipboard; }
    void SetClipboard(const std::string& text) override { _clipboard = text; }

private:
    std::string _clipboard;
};

}  // namespace engine
