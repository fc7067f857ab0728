# Faster builds where the tools are there; nothing depends on them.
find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_SLOPPINESS=pch_defines,time_macros
        CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} ${CCACHE})
endif()
find_program(MOLD mold)
if(MOLD)
    add_link_options(-fuse-ld=mold)
endif()

# Headers of the standard library only, so that a change of our own never rebuilds everything.
set(COMMON_HEADERS <algorithm> <chrono> <cmath> <coroutine> <filesystem> <functional> <map> <memory> <mutex> <optional>
                   <random> <set> <span> <stdexcept> <string> <string_view> <unordered_map> <unordered_set> <variant>
                   <vector>)

# The files of one folder are compiled as one: small files then cost next to nothing.
function(compile_by_folder TARGET)
    set(SOURCES ${ARGN})
    target_sources(${TARGET} PRIVATE ${SOURCES})
    foreach(SOURCE ${SOURCES})
        file(RELATIVE_PATH NAME ${CMAKE_CURRENT_SOURCE_DIR} ${SOURCE})
        get_filename_component(FOLDER ${NAME} DIRECTORY)
        string(MAKE_C_IDENTIFIER "${TARGET}_${FOLDER}" GROUP)
        list(APPEND GROUPS ${GROUP})
        # Relative names keep the compiler's cache valid in every checkout.
        file(RELATIVE_PATH INCLUDED ${CMAKE_CURRENT_BINARY_DIR}/folders ${SOURCE})
        string(APPEND TEXT_${GROUP} "#include \"${INCLUDED}\"\n")
    endforeach()
    set_source_files_properties(${SOURCES} PROPERTIES HEADER_FILE_ONLY ON)
    list(REMOVE_DUPLICATES GROUPS)
    foreach(GROUP ${GROUPS})
        set(FILE ${CMAKE_CURRENT_BINARY_DIR}/folders/${GROUP}.cpp)
        file(CONFIGURE OUTPUT ${FILE} CONTENT "${TEXT_${GROUP}}")
        target_sources(${TARGET} PRIVATE ${FILE})
    endforeach()
    # It takes a class of an included source file for one of a header.
    target_compile_options(${TARGET} PRIVATE -Wno-subobject-linkage)
endfunction()
