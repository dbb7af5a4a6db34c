# How everything is compiled: strictly, with precompiled headers, and so that all worktrees share one cache.

find_program(CCACHE ccache)
if(CCACHE)
    set(CMAKE_CXX_COMPILER_LAUNCHER env CCACHE_BASEDIR=${PROJECT_SOURCE_DIR} CCACHE_NOHASHDIR=1 CCACHE_PCH_EXTSUM=1
        CCACHE_SLOPPINESS=pch_defines,time_macros,include_file_mtime,include_file_ctime ${CCACHE})
endif()

# Qt would tell each test its folders, which differ from worktree to worktree.
set_target_properties(Qt6::Test PROPERTIES INTERFACE_COMPILE_DEFINITIONS QT_TESTLIB_LIB)

# Qt starts a process for each QML file that it copies while configuring, which took most of that time.
macro(execute_process)
    if("${ARGC};${ARGV3}" STREQUAL "6;copy_if_different")
        file(COPY_FILE "${ARGV4}" "${ARGV5}" ONLY_IF_DIFFERENT)
    else()
        _execute_process(${ARGV})
    endif()
endmacro()

# moc would read the standard library anew for each header, which is two thirds of its time.
list(FILTER CMAKE_CXX_IMPLICIT_INCLUDE_DIRECTORIES INCLUDE REGEX "^/usr/include$")

add_library(house_flags INTERFACE)
# What Qt deprecates is disabled below; the rest of that warning is the standard library's about itself.
target_compile_options(house_flags INTERFACE -Wall -Wextra -Werror
    -Wno-unused-parameter -Wno-missing-field-initializers -Wno-deprecated-declarations
    -ffile-prefix-map=${PROJECT_SOURCE_DIR}=../..)
target_compile_definitions(house_flags INTERFACE
    QT_NO_CAST_FROM_ASCII QT_NO_CAST_TO_ASCII QT_NO_URL_CAST_FROM_STRING QT_NO_FOREACH QT_NO_KEYWORDS
    QT_DISABLE_DEPRECATED_BEFORE=0x060400)
target_include_directories(house_flags INTERFACE ${PROJECT_SOURCE_DIR}/core ${PROJECT_SOURCE_DIR})

function(house_precompiled kind level)
    set(target precompiled_${kind})
    file(CONFIGURE OUTPUT ${target}.cpp CONTENT "")
    add_library(${target} OBJECT ${PROJECT_BINARY_DIR}/${target}.cpp)
    target_link_libraries(${target} PRIVATE house_flags QCoro6::Core ${ARGN})
    target_compile_options(${target} PRIVATE ${level})
    target_precompile_headers(${target} PRIVATE ${PROJECT_SOURCE_DIR}/cmake/precompiled.h)
    # The header names its worktree, so it isn't cached, and the cache knows it by what it was made from.
    set_target_properties(${target} PROPERTIES AUTOMOC OFF CXX_COMPILER_LAUNCHER "" HOUSE_OPTIMISATION "${level}")
    add_custom_target(${target}_ready)
    add_dependencies(${target}_ready ${target})
    file(SHA256 ${PROJECT_SOURCE_DIR}/cmake/precompiled.h sum)
    file(CONFIGURE OUTPUT CMakeFiles/${target}.dir/cmake_pch.hxx.pch.sum
        CONTENT "${kind} ${sum} ${Qt6_VERSION} ${QCoro6_VERSION}")
endfunction()
set_property(DIRECTORY APPEND PROPERTY CMAKE_CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/cmake/precompiled.h)

# Reading JSON and painting are optimised in every build.
house_precompiled(hot "" Qt6::Gui)
house_precompiled(plain "${HOUSE_LEVEL}" Qt6::Gui)
house_precompiled(quick "${HOUSE_LEVEL}" Qt6::Quick)
# Optimising a test takes longer than it ever saves.
house_precompiled(test -O0 Qt6::Quick Qt6::Test)

# Qt's helper targets for resources and byte code inherit the options of their owner, so they wait for the header too.
function(house_await_header owner kind)
    get_directory_property(targets BUILDSYSTEM_TARGETS)
    list(FILTER targets INCLUDE REGEX "^${owner}(_resources_[0-9]+|_qmlcache)?$")
    foreach(target IN LISTS targets)
        add_dependencies(${target} precompiled_${kind}_ready)
    endforeach()
endfunction()

# CMake looks for new classes when a CMake file changes, but a file that is found changes none.
function(house_rerun_moc_on_change target sources)
    string(MD5 sum "${sources}")
    if(NOT sum STREQUAL "${HOUSE_SOURCES_OF_${target}}")
        file(REMOVE ${CMAKE_CURRENT_BINARY_DIR}/${target}_autogen/timestamp)
        set(HOUSE_SOURCES_OF_${target} ${sum} CACHE INTERNAL "")
    endif()
endfunction()

# house_defaults(<target> [plain | quick | test])
function(house_defaults target)
    set(kind plain ${ARGN})
    if(target MATCHES "^(fuzzed_)?(foundation|assets)$")
        set(kind hot)
    endif()
    list(POP_BACK kind precompiled)
    get_target_property(level precompiled_${precompiled} HOUSE_OPTIMISATION)
    target_link_libraries(${target} PUBLIC house_flags)
    target_compile_options(${target} PRIVATE ${level})
    # CMake's own way to reuse the header names its full path, and so no other worktree would find the objects.
    target_compile_options(${target} PRIVATE "SHELL:-include-pch CMakeFiles/precompiled_${precompiled}.dir/cmake_pch.hxx.pch")
    cmake_language(EVAL CODE "cmake_language(DEFER CALL house_await_header ${target} ${precompiled})")
    set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_MODE GROUP)

    # The files of a folder are compiled as one: a new file elsewhere leaves them in the cache.
    get_target_property(sources ${target} SOURCES)
    house_rerun_moc_on_change(${target} "${sources}")
    list(FILTER sources INCLUDE REGEX "\\.cpp$")
    foreach(source IN LISTS sources)
        if(source MATCHES "/\\.rcc/qmlcache/")
            set(group bytecode)
        elseif(IS_ABSOLUTE ${source})
            continue()
        else()
            cmake_path(GET source PARENT_PATH folder)
            string(MAKE_C_IDENTIFIER "in_${folder}" group)
        endif()
        set_source_files_properties(${source} PROPERTIES UNITY_GROUP ${group})
    endforeach()
endfunction()

# house_embed(<target> <file.rcc>)
#
# Links binary resources into all that use the target. As an array in C++ they would take seconds a megabyte.
function(house_embed target RCC)
    cmake_path(ABSOLUTE_PATH RCC BASE_DIRECTORY ${CMAKE_CURRENT_BINARY_DIR})
    cmake_path(GET RCC STEM name)
    string(MAKE_C_IDENTIFIER "${target}_${name}_embedded" NAME)
    configure_file(${PROJECT_SOURCE_DIR}/cmake/embedded.cpp.in ${NAME}.cpp @ONLY)
    set_source_files_properties(${CMAKE_CURRENT_BINARY_DIR}/${NAME}.cpp PROPERTIES OBJECT_DEPENDS ${RCC})
    add_library(${NAME} STATIC ${CMAKE_CURRENT_BINARY_DIR}/${NAME}.cpp)
    set_target_properties(${NAME} PROPERTIES AUTOMOC OFF CXX_COMPILER_LAUNCHER "")
    target_link_libraries(${NAME} PRIVATE Qt6::Core)
    target_link_options(${NAME} INTERFACE "LINKER:-u,${NAME}")
    target_link_libraries(${target} INTERFACE ${NAME})
endfunction()
