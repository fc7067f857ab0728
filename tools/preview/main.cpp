/*
 * Draws templates as pictures in an engine without a visible window, and reports whether they log
 * errors. The options become a Request, Preview starts the engine with it, and then either one
 * template or each one in a folder goes through Draw, which gives it a scene of its own, lets it
 * run and captures the screen. The exit status is 1 if anything threw or a drawing logged an
 * error, so it also serves to check templates.
 */
#include <unistd.h>

#include <iostream>
#include <span>

#include "engine/container/container.h"
#include "engine/graphics/graphics.h"
#include "engine/host/engine.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/resources/resources.h"
#include "engine/scene/scenes.h"
#include "engine/scene/template.h"
#include "engine/strings/strings.h"
#include "framework/loggers/logger_installer.h"
#include "stage.h"
#include "ui/localization/localization_manager.h"

using namespace engine;

namespace {

constexpr const char* kUsage =
    R"(usage: preview TEMPLATE [options]     TEMPLATE is a path below content/templates: ui/window
       preview FOLDER [options]       draws all templates of a folder, such as windows/zoo
    --out FILE         where the picture goes (preview.png); for a folder, the folder of the pictures (none are written)
    --size 540x960     of the screen, in pixels
    --seconds 1        how long it runs before the picture is taken
    --height 10        how many world units the camera sees from bottom to top
    --set Level=7      what a bound name reads, any number of times; also Header.Title=… and Rewards.0.Icon=…
                       (12, a berry bush or its name)
    --locale DE        the language of the texts (English)
    --content FOLDER   is searched before the game's own content)";

// What stays at its default when an option is missing. An empty Output means that no --out was
// given: a single template then goes to preview.png, and a folder is drawn without writing
// pictures.
struct Request {
    std::string Path;
    std::filesystem::path Output = {};
    float Seconds = 1;
    float WorldHeight = 10;
    game::Samples Samples = {};
    std::string Locale = "English";
    EngineOptions Options{.Output = Display::Hidden};
};

template <class T>
T PositiveNumber(std::string_view text) {
    std::optional<T> number = ParseNumber<T>(text);
    // Written as a negated comparison so that NaN is refused too, along with zero and negative
    // numbers.
    if (!number || !(*number > 0)) throw std::invalid_argument(kUsage);
    return *number;
}

// Expects the words without the program's name: a path, then pairs of option and value. The count
// must therefore be odd, and as zero is even, words[0] is read only if it exists.
Request ReadRequest(std::span<char*> words) {
    if (words.size() % 2 == 0 || std::string_view(words[0]).starts_with("--")) throw std::invalid_argument(kUsage);
    Request request{words[0]};
    for (size_t i = 1; i < words.size(); i += 2) {
        std::string_view option = words[i], value = words[i + 1];
        if (option == "--out") {
            request.Output = value;
        } else if (size_t x = value.find('x'); option == "--size" && x != std::string_view::npos) {
            // For 540x960 the x is at 3, which gives 540 and 960. A size without an x fails the
            // condition and ends at the usage text.
            request.Options.ScreenSize = {PositiveNumber<int>(value.substr(0, x)),
                                          PositiveNumber<int>(value.substr(x + 1))};
        } else if (option == "--seconds") {
            request.Seconds = PositiveNumber<float>(value);
        } else if (option == "--height") {
            request.WorldHeight = PositiveNumber<float>(value);
        } else if (size_t is = value.find('='); option == "--set" && is != std::string_view::npos) {
            // Splits at the first equals sign, so the value may contain more of them. Repeated
            // options add up in their order.
            request.Samples.emplace_back(value.substr(0, is), value.substr(is + 1));
        } else if (option == "--locale") {
            request.Locale = value;
        } else if (option == "--content") {
            request.Options.ExtraContent.emplace_back(value);
        } else {
            throw std::invalid_argument(kUsage);
        }
    }
    return request;
}

// Returns false if something has logged an error. Without a name, no picture is written.
bool Draw(const Template& source, const Request& request, const std::filesystem::path& picture) {
    int errors = 0;
    // Counts entries of kind Error or above for as long as this function runs, so each template
    // answers only for its own errors.
    LogHook count([&errors](const LogEntry& entry) { errors += entry.Kind >= LogKind::Error; });
    Scene& scene = Scenes::Current().Add("Preview");
    // PutOnStage builds in the active scene, so this has to come first.
    Scenes::Current().SetActive(scene);
    game::PutOnStage(source, request.WorldHeight, request.Samples);
    FrameLoop::Current().RunFor(request.Seconds);
    // Without a picture the template has still run, and its errors count.
    if (!picture.empty()) {
        Graphics::Current().Capture().WritePng(picture);
        std::cout << "wrote " << picture.string() << "\n";
    }
    Scenes::Current().Unload(scene);
    if (errors > 0) std::cerr << source.Path() << ": see the errors above\n";
    return errors == 0;
}

// Reached when the path names no template. It treats the path as a folder and draws what the list
// finds below it.
bool DrawFolder(const Request& request) {
    const std::string templates = "templates/";
    const std::vector<std::string> files = Resources::Current().List(templates + request.Path, ".xml");
    if (files.empty()) throw std::invalid_argument("there is no content/templates/" + request.Path + ".xml");
    if (!request.Output.empty()) std::filesystem::create_directories(request.Output);
    bool isSound = true;
    for (const std::string& file : files) {
        const std::string path = file.substr(templates.size());
        std::string name = path + ".png";
        // Puts pictures from nested folders side by side without creating those folders:
        // zoo/shop.png becomes zoo.shop.png.
        std::ranges::replace(name, '/', '.');
        // The &= has no short circuit, so the remaining templates are drawn even after one has
        // failed.
        isSound &= Draw(*Resources::Current().FindTemplate(path), request,
                        request.Output.empty() ? request.Output : request.Output / name);
    }
    return isSound;
}

bool Preview(const Request& request) {
    // The engine has to exist before anything asks for a Current() service, and it lives until the
    // drawing is done.
    Engine engine(request.Options);
    game::InstallLoggers(engine.Project(), game::LogLevel::Error);
    engine.Project().Bind<game::LocalizationManager>();
    // Set before any template is copied, so that its texts start out in this language.
    engine.Project().Resolve<game::LocalizationManager>().SetLocale(request.Locale);
    // A template goes before a folder of the same name.
    const Template* source = Resources::Current().FindTemplate(request.Path);
    if (!source) return DrawFolder(request);
    return Draw(*source, request, request.Output.empty() ? "preview.png" : request.Output);
}

}  // namespace

// The process number in the folder's name keeps previews that run at the same time apart.
int main(int count, char** words) {
    // Uses a temporary folder, so that the player's own data aren't changed.
    const auto data = std::filesystem::temp_directory_path() / ("preview-" + std::to_string(getpid()));
    int result = 0;
    try {
        Request request = ReadRequest(std::span(words, count).subspan(1));
        request.Options.DataFolder = data;
        if (!Preview(request)) result = 1;
    } catch (const std::exception& failure) {
        std::cerr << failure.what() << "\n";
        result = 1;
    }
    // By now the engine is destroyed, as it lived inside Preview. A folder that can't be removed
    // neither throws nor changes the result.
    std::error_code ignored;
    std::filesystem::remove_all(data, ignored);
    return result;
}
