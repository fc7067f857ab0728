// Creates the game's clips from the texts in content/sounds, or measures the relative loudness of their lines.
#include <algorithm>
#include <cstdio>

#include "sound_folder.h"
#include "sound_report.h"

int main(int count, char** arguments) {
    // Measuring needs at least one name after the folder. The count is checked first, so
    // arguments[1] exists when it is read.
    bool measures = count > 3 && std::string_view(arguments[1]) == "--measure";
    if (count != 3 && !measures) {
        std::fprintf(stderr,
                     "usage: sound_builder FOLDER_WITH_SOUNDS OUTPUT_FOLDER\n"
                     "       sound_builder --measure FOLDER_WITH_SOUNDS NAME...\n");
        return 2;
    }
    try {
        if (measures) {
            // The names start at index 3. One that throws ends the run with status 1, after the
            // earlier ones are printed.
            for (int i = 3; i < count; ++i)
                std::printf("%s",
                            game::DescribeSound(arguments[i], game::LoadSound(arguments[2], arguments[i])).c_str());
            return 0;
        }
        game::BuildResult result = game::BuildSounds(arguments[1], arguments[2]);
        // Errors are collected in the result rather than thrown, so the clips that were built are
        // still listed below.
        for (const std::string& error : result.Errors) std::fprintf(stderr, "%s\n", error.c_str());
        for (const game::BuiltClip& clip : result.Clips) {
            if (clip.WasCurrent) continue;
            std::printf("%-34s %6.2f s", clip.Name.c_str(), clip.Length);
            // Only clips whose peak was lowered get this addition.
            if (clip.PressedPeak > 0) std::printf("  peak lowered by %.1f dB", clip.PressedPeak);
            std::printf("\n");
        }
        long current = std::ranges::count(result.Clips, true, &game::BuiltClip::WasCurrent);
        // Prints the summary only if something was rebuilt; a run that finds every clip current
        // prints none.
        if (current != static_cast<long>(result.Clips.size()))
            std::printf("%zu sounds, %ld of them unchanged\n", result.Clips.size(), current);
        // A single failed sound is enough for status 1, so that a calling script notices it.
        return result.Errors.empty() ? 0 : 1;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "sound_builder: %s\n", error.what());
        return 1;
    }
}
