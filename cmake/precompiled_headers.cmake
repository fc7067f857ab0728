# Precompiled headers, made by our own command: CMake's contain the path of the checkout, so that the compiler's cache
# couldn't use in one checkout what another has compiled. Here the cache recognises such a header by its .sum file.

# Makes the set NAME from cmake/NAME_headers.h. Further arguments are options that all its users are compiled with.
function(add_precompiled_headers NAME)
    string(TOUPPER "${CMAKE_BUILD_TYPE}" TYPE)
    separate_arguments(FLAGS UNIX_COMMAND "${CMAKE_CXX_FLAGS} ${CMAKE_CXX_FLAGS_${TYPE}}")
    get_directory_property(OPTIONS COMPILE_OPTIONS)
    list(APPEND FLAGS ${OPTIONS} -std=c++20 ${ARGN})

    set(HEADER precompiled/${NAME}.h)
    configure_file(${CMAKE_SOURCE_DIR}/cmake/${NAME}_headers.h ${CMAKE_BINARY_DIR}/${HEADER} COPYONLY)
    if(CMAKE_CXX_COMPILER_ID MATCHES Clang)
        set(OUTPUT ${HEADER}.pch)
        list(APPEND FLAGS -fpch-instantiate-templates -Xclang -fno-pch-timestamp)
        set(USE "SHELL:-include-pch ${OUTPUT}")
    else()
        set(OUTPUT ${HEADER}.gch)
        set(USE "SHELL:-include ${HEADER}" -Winvalid-pch)
    endif()
    file(SHA256 ${CMAKE_BINARY_DIR}/${HEADER} SUM)
    file(SHA256 ${CMAKE_BINARY_DIR}/precompiled/common.h COMMON_SUM)
    file(CONFIGURE OUTPUT ${CMAKE_BINARY_DIR}/${OUTPUT}.sum CONTENT "${SUM} ${COMMON_SUM} ${FLAGS}\n")

    add_custom_command(OUTPUT ${CMAKE_BINARY_DIR}/${OUTPUT}
        COMMAND ${CMAKE_CXX_COMPILER} ${FLAGS} -x c++-header ${HEADER} -o ${OUTPUT} -MD -MF ${OUTPUT}.d
        DEPENDS ${CMAKE_BINARY_DIR}/${HEADER} ${CMAKE_BINARY_DIR}/${OUTPUT}.sum
        DEPFILE ${CMAKE_BINARY_DIR}/${OUTPUT}.d
        WORKING_DIRECTORY ${CMAKE_BINARY_DIR}
        COMMENT "Precompiling the ${NAME} headers")
    add_custom_target(${NAME}_headers DEPENDS ${CMAKE_BINARY_DIR}/${OUTPUT})
    set_target_properties(${NAME}_headers PROPERTIES FILE ${CMAKE_BINARY_DIR}/${OUTPUT} USE "${ARGN};${USE}")
endfunction()

# Makes all files of TARGET use the set NAME.
function(use_precompiled_headers TARGET NAME)
    get_target_property(FILE ${NAME}_headers FILE)
    get_target_property(USE ${NAME}_headers USE)
    add_dependencies(${TARGET} ${NAME}_headers)
    target_compile_options(${TARGET} PRIVATE ${USE})
    set_source_files_properties(${ARGN} PROPERTIES OBJECT_DEPENDS ${FILE})
endfunction()
