# How a room of this house is built: house_library for plain C++, house_module for C++ with QML,
# house_tests for the tests that lie beside them.

add_library(house_flags INTERFACE)
# What Qt deprecates is disabled below; the rest of that warning is the standard library's about itself.
target_compile_options(house_flags INTERFACE -Wall -Wextra -Werror
    -Wno-unused-parameter -Wno-missing-field-initializers -Wno-deprecated-declarations)
target_compile_definitions(house_flags INTERFACE
    QT_NO_CAST_FROM_ASCII QT_NO_CAST_TO_ASCII QT_NO_URL_CAST_FROM_STRING QT_NO_FOREACH QT_NO_KEYWORDS
    QT_DISABLE_DEPRECATED_BEFORE=0x060400)
target_include_directories(house_flags INTERFACE ${PROJECT_SOURCE_DIR}/core ${PROJECT_SOURCE_DIR})

function(house_defaults target)
    target_link_libraries(${target} PUBLIC house_flags)
    set_target_properties(${target} PROPERTIES UNITY_BUILD ON UNITY_BUILD_BATCH_SIZE 16)
    if(target STREQUAL "foundation")
        target_precompile_headers(foundation PRIVATE ${PROJECT_SOURCE_DIR}/cmake/precompiled.h)
    else()
        target_precompile_headers(${target} REUSE_FROM foundation)
    endif()
endfunction()

# house_library(<name> SOURCES <files> [LIBRARIES <targets>])
function(house_library name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "" "SOURCES;LIBRARIES")
    add_library(${name} STATIC ${arg_SOURCES})
    target_link_libraries(${name} PUBLIC ${arg_LIBRARIES})
    house_defaults(${name})
endfunction()

# house_module(<name> URI <uri> [SOURCES ..] [QML ..] [SCENES ..] [RESOURCES ..] [IMPORTS ..] [LIBRARIES ..])
#
# QML holds the types of the module. SCENES holds what can be opened by address: a file scenes/Race.qml of the
# module "derby" answers to "derby/scenes/race". "<address>=<file>" gives another address.
function(house_module name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "URI" "SOURCES;QML;SINGLETONS;SCENES;RESOURCES;IMPORTS;LIBRARIES")
    if(HOUSE_COMPILE_QML)
        set(cachegen "")
    else()
        set(cachegen NO_CACHEGEN)
    endif()
    set_source_files_properties(${arg_SINGLETONS} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
    qt_add_library(${name} STATIC)
    qt_add_qml_module(${name}
        URI ${arg_URI} VERSION 1.0
        NO_PLUGIN ${cachegen} NO_GENERATE_PLUGIN_SOURCE
        RESOURCE_PREFIX /qt/qml
        DEPENDENCIES QtQuick
        IMPORTS ${arg_IMPORTS}
        SOURCES ${arg_SOURCES}
        QML_FILES ${arg_QML} ${arg_SINGLETONS}
        RESOURCES ${arg_RESOURCES}
        OUTPUT_TARGETS helpers)
    foreach(entry IN LISTS arg_SCENES)
        if(entry MATCHES "^(.+)=(.+)$")
            set(address ${CMAKE_MATCH_1})
            set(file ${CMAKE_MATCH_2})
        else()
            set(file ${entry})
            string(REGEX REPLACE "\\.qml$" "" address "${name}/${file}")
        endif()
        string(TOLOWER "${address}.qml" alias)
        set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS "${alias}" QT_QML_SKIP_QMLDIR_ENTRY TRUE)
        list(APPEND scenes ${file})
    endforeach()
    if(scenes)
        qt_target_qml_sources(${name} PREFIX /scenes QML_FILES ${scenes} ${cachegen} OUTPUT_TARGETS scene_helpers)
    endif()
    foreach(helper IN LISTS helpers scene_helpers)
        set_target_properties(${helper} PROPERTIES AUTOMOC OFF)
    endforeach()
    # Byte code is most of the gain; translating to C++ takes long and crashes on some files in this version of Qt.
    set_target_properties(${name} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
    target_link_libraries(${name} PUBLIC Qt6::Quick ${arg_LIBRARIES})
    house_defaults(${name})
    # The generated registration of types names their headers without a folder.
    foreach(source IN LISTS arg_SOURCES)
        get_filename_component(folder ${source} DIRECTORY)
        target_include_directories(${name} PRIVATE ${CMAKE_CURRENT_SOURCE_DIR}/${folder})
    endforeach()
    # Nothing names the registration function of a module without plugin, so the linker would drop it.
    string(REPLACE "." "_" function "qml_register_types_${arg_URI}")
    string(LENGTH ${function} length)
    target_link_options(${name} INTERFACE "LINKER:-u,_Z${length}${function}v")
endfunction()

# house_tests(<room> SOURCES tests/tst_json.cpp ... [LIBRARIES ..] [DISPLAY])
#
# DISPLAY: on a virtual one, for tests that draw what Qt's own software renderer can't.
#
# One program a room; each file is a test of its own in CTest and registers its class with HOUSE_TEST.
function(house_tests room)
    cmake_parse_arguments(PARSE_ARGV 1 arg "DISPLAY" "" "SOURCES;LIBRARIES")
    set(program ${room}_tests)
    add_executable(${program} ${arg_SOURCES} ${PROJECT_SOURCE_DIR}/tests/main.cpp)
    target_link_libraries(${program} PRIVATE Qt6::Test ${room} ${arg_LIBRARIES})
    target_compile_definitions(${program} PRIVATE TEST_DATA="${CMAKE_CURRENT_SOURCE_DIR}/tests")
    house_defaults(${program})
    set_target_properties(${program} PROPERTIES UNITY_BUILD OFF)
    foreach(source IN LISTS arg_SOURCES)
        get_filename_component(test ${source} NAME_WE)
        if(NOT test MATCHES "^tst_")
            continue()
        endif()
        string(REPLACE "tst_" "" test ${test})
        if(arg_DISPLAY)
            add_test(NAME ${room}.${test}
                COMMAND xvfb-run -a -s "-screen 0 1280x720x24" $<TARGET_FILE:${program}> ${test})
            # Test machines run as root or in containers, where the web engine can't lock pages in.
            # The graphics driver leaks a little; all other tests look for leaks of ours.
            set(environment "QML_DISABLE_DISK_CACHE=1;QTWEBENGINE_DISABLE_SANDBOX=1;ASAN_OPTIONS=detect_leaks=0")
            # Drawing takes more than one core, and a page in the web engine has time-outs of its own.
            set_tests_properties(${room}.${test} PROPERTIES PROCESSORS 4)
        else()
            add_test(NAME ${room}.${test} COMMAND ${program} ${test})
            set(environment "QT_QPA_PLATFORM=offscreen;QML_DISABLE_DISK_CACHE=1;QT_QUICK_BACKEND=software")
        endif()
        set_tests_properties(${room}.${test} PROPERTIES TIMEOUT 300 ENVIRONMENT "${environment}")
    endforeach()
endfunction()

# house_packaged(<target> <name> PREFIX <prefix> FOLDER <folder> FILES <files>)
#
# Compiles files of packages in, each under its bare name.
function(house_packaged target name)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "PREFIX;FOLDER" "FILES")
    foreach(file IN LISTS arg_FILES)
        set(path ${arg_FOLDER}/${file})
        if(NOT EXISTS ${path})
            message(FATAL_ERROR "${path} is missing: run tools/setup")
        endif()
        get_filename_component(alias ${file} NAME)
        set_source_files_properties(${path} PROPERTIES QT_RESOURCE_ALIAS ${alias})
        list(APPEND paths ${path})
    endforeach()
    qt_add_resources(${target} "${target}_${name}" PREFIX ${arg_PREFIX} BASE ${arg_FOLDER} FILES ${paths})
endfunction()
