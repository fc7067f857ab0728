/*
 * Tests the helpers for files, folders, XML documents and identifiers against a real temporary
 * folder. Each test of the fixture starts with the same small tree: a text file two folders deep
 * on one branch and an empty folder on the other, so that a search from the empty one has to climb
 * before it can find anything.
 */
#include "support/files/files.h"

#include <gtest/gtest.h>

#include "engine/records/data_error.h"
#include "support/files/directories.h"
#include "support/files/identity.h"
#include "support/files/xml.h"
#include "support/temporary_folder.h"

namespace game::support {
namespace {

class LibraryFiles : public testing::Test {
protected:
    LibraryFiles() {
        Files::ReplaceAllText(Root / "far/deep", "note[1].txt", "text");
        Directories::Create(Start);
    }

    TemporaryFolder Place;
    // Built from Place, as Start is from Root, so the order of these three members matters.
    const std::filesystem::path Root = Place.Path();
    const std::filesystem::path Start = Root / "near/start/";
};

TEST_F(LibraryFiles, SearchesClimbOnlySoFar) {
    // Two steps up from near/start lead to Root, and the search then goes down into far/deep. One
    // step reaches only near, which does not hold it.
    EXPECT_EQ(Directories::Find(Start, "d??p", 2).Path, Root / "far/deep");
    EXPECT_FALSE(Directories::Find(Start, "deep", 1).IsFound);
    // A negative depth finds nothing, not even a folder that lies below the start.
    EXPECT_FALSE(Directories::Find(Root, "deep", -1).IsFound);
    EXPECT_FALSE(Directories::Find(Root, "*.txt", 0).IsFound);

    // Only * and ? are wildcards. Read as a set of characters, "[1]" would match "note1.txt" and
    // miss this file.
    EXPECT_EQ(Files::Find(Start, "note[1].*", 2).Result(), Root / "far/deep/note[1].txt");
    EXPECT_TRUE(Files::Find(Start, "note*", 1).Message().ends_with("] with upwards depth of [1]"));
    EXPECT_EQ(Files::Find(Root, "deep").Message(), "File [deep] not found within at path [" + Root.string() + "]");
    EXPECT_TRUE(Files::FindInAssets("version_info.json").IsSuccess());

    // Zero is refused here, whereas the search for directories accepts it.
    EXPECT_THROW(Files::Find(Start, "a", 0), std::out_of_range);
    EXPECT_THROW(Files::Find(Root / "none", " "), Files::DirectoryNotFoundException);
    EXPECT_THROW(Files::Find(Root / "far/deep/note[1].txt", "a"), std::invalid_argument);
    EXPECT_THROW(Files::ReplaceAllText(Root / "made/ ", "text"), std::invalid_argument);
    // The blank file name is refused only after the folder for it has been made.
    EXPECT_TRUE(is_directory(Root / "made"));
}

TEST_F(LibraryFiles, ACopyNeedsAnEmptyTargetOutsideItsSource) {
    create_directory_symlink(Root / "far", Root / "link");
    // In turn: the source itself, a folder inside it, the same through a link and through "..",
    // and a target that is not empty.
    for (auto target : {"far", "far/deep/copy", "link/copy", "near/../far/copy", "near"}) {
        EXPECT_THROW(Directories::Copy(Root / "far", Root / target), std::filesystem::filesystem_error) << target;
    }
    EXPECT_FALSE(Directories::Find(Root, "copy", 0).IsFound);
    // An existing empty folder will do, and so will a missing one. "farther" merely begins with
    // the same letters as "far", so paths must be compared by whole names.
    for (auto target : {Start, Root / "farther"}) {
        Directories::Copy(Root / "far", target);
        EXPECT_EQ(engine::ReadFile(target / "deep/note[1].txt"), "text");
    }
    Directories::Delete(Start, true);
    // Deleting a folder that is already gone is no error.
    Directories::Delete(Start, false);
    EXPECT_FALSE(exists(Start));
}

TEST_F(LibraryFiles, AnXmlDocumentIsReadOrBegun) {
    std::filesystem::path file = Root / "new/list.xml";
    pugi::xml_document begun = Xml::GetOrCreate(file);
    // Nothing is written yet, but the parent folder now exists; without it, save_file below could
    // not create the file.
    EXPECT_FALSE(exists(file));
    begun.append_child("List");
    ASSERT_TRUE(begun.save_file(file.c_str()));
    EXPECT_TRUE(Xml::GetOrCreate(file).child("List"));
    Files::ReplaceAllText(file, "<List>");
    EXPECT_THROW(Xml::GetOrCreate(file), engine::DataError);
}

TEST(LibraryIdentity, IdsJoinTheirPiecesWithOneSign) {
    // Blanks at the ends are dropped, a blank piece adds no sign of its own, and "::" in the
    // type's name becomes a single underscore.
    EXPECT_EQ(Identity::GetUniqueId(typeid(engine::DataError), " a-b,c ", "  "),
              "a_b_c_Merge_Islands_Team_Merge_Islands_engine_DataError");
}

}  // namespace
}  // namespace game::support
