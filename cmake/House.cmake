# How a room of this house is built: house_library for plain C++, house_module for C++ with QML,
# house_tests for the tests that lie beside them. Each finds its files by itself.

# house_find(<variable> <patterns> [EXCEPT <regular expression>]): files below this folder.
function(house_find variable)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "EXCEPT" "")
    file(GLOB_RECURSE found RELATIVE ${CMAKE_CURRENT_SOURCE_DIR} CONFIGURE_DEPENDS ${arg_UNPARSED_ARGUMENTS})
    if(arg_EXCEPT)
        list(FILTER found EXCLUDE REGEX "${arg_EXCEPT}")
    endif()
    set(${variable} ${found} PARENT_SCOPE)
endfunction()

# house_library(<name> [EXCEPT <regular expression>] [SOURCES <further files>] [LIBRARIES <targets>])
function(house_library name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "EXCEPT" "SOURCES;LIBRARIES")
    house_find(sources *.cpp *.h EXCEPT "^(tests/|${arg_EXCEPT}$)")
    add_library(${name} STATIC ${sources} ${arg_SOURCES})
    target_link_libraries(${name} PUBLIC ${arg_LIBRARIES})
    house_schemas(${name})
    house_defaults(${name})
endfunction()

# What is made from FlatBuffers schemas, which are found by themselves in each library and module: race.fbs in
# features/competitions/regatta is #include "features/competitions/regatta/race.fbs.h". Its owner, its tests and the sandbox
# see it; others link "schemas".
add_library(schemas INTERFACE)
target_include_directories(schemas SYSTEM INTERFACE ${PROJECT_BINARY_DIR}/schemas)

function(house_schemas owner)
    house_find(schemas *.fbs)
    if(NOT schemas)
        return()
    endif()
    cmake_path(RELATIVE_PATH CMAKE_CURRENT_SOURCE_DIR BASE_DIRECTORY ${PROJECT_SOURCE_DIR} OUTPUT_VARIABLE folder)
    foreach(schema IN LISTS schemas)
        cmake_path(GET schema PARENT_PATH subfolder)
        cmake_path(SET made NORMALIZE ${PROJECT_BINARY_DIR}/schemas/${folder}/${subfolder})
        cmake_path(GET schema STEM name)
        # An id that is left out would follow the order of the fields, which is no one's promise.
        add_custom_command(OUTPUT ${made}/${name}.fbs.h
            COMMAND ${FLATC} --cpp --scoped-enums --cpp-field-case-style lower --require-explicit-ids --warnings-as-errors
                --filename-suffix .fbs -o ${made} ${CMAKE_CURRENT_SOURCE_DIR}/${schema}
            DEPENDS ${schema}
            COMMENT "Compiling the schema ${folder}/${schema}")
        list(APPEND headers ${made}/${name}.fbs.h)
    endforeach()
    add_custom_target(${owner}_schemas DEPENDS ${headers})
    add_dependencies(schemas ${owner}_schemas)
    target_link_libraries(${owner} PUBLIC schemas)
endfunction()

# house_module(<name> URI <uri> [ADDRESS <first part>] [SCENES <address>=<file> ..] [EXCEPT <regular expression>]
#              [SOURCES ..] [SINGLETONS ..] [IMPORTS ..] [DEPENDENCIES ..] [LIBRARIES ..])
#
# What lies in scenes/ can be opened by address: scenes/Race.qml of "regatta" answers to "regatta/scenes/race". SCENES
# gives a file another address, or several. All other QML files are the types of the module.
function(house_module name)
    cmake_parse_arguments(PARSE_ARGV 1 arg "" "URI;ADDRESS;EXCEPT" "SOURCES;SINGLETONS;SCENES;IMPORTS;DEPENDENCIES;LIBRARIES")
    house_find(types *.cpp *.h *.qml EXCEPT "^(tests/|${arg_EXCEPT}$)")
    set(sources ${types})
    list(FILTER sources EXCLUDE REGEX "\\.qml$")
    list(FILTER types INCLUDE REGEX "\\.qml$")
    foreach(entry IN LISTS arg_SCENES)
        string(REGEX REPLACE "^.+=" "" file "${entry}")
        list(REMOVE_ITEM types ${file})
    endforeach()
    if(arg_ADDRESS)
        foreach(file IN LISTS types)
            if(file MATCHES "^(scenes/.+)\\.qml$")
                list(APPEND arg_SCENES "${arg_ADDRESS}/${CMAKE_MATCH_1}=${file}")
                list(REMOVE_ITEM types ${file})
            endif()
        endforeach()
    endif()

    if(NOT HOUSE_COMPILE_QML)
        set(cachegen NO_CACHEGEN)
    endif()
    set_source_files_properties(${arg_SINGLETONS} PROPERTIES QT_QML_SINGLETON_TYPE TRUE)
    qt_add_library(${name} STATIC)
    qt_add_qml_module(${name}
        URI ${arg_URI} VERSION 1.0
        NO_PLUGIN ${cachegen} NO_GENERATE_PLUGIN_SOURCE
        RESOURCE_PREFIX /qt/qml
        DEPENDENCIES QtQuick ${arg_DEPENDENCIES}
        IMPORTS ${arg_IMPORTS}
        SOURCES ${sources} ${arg_SOURCES}
        QML_FILES ${types}
        OUTPUT_TARGETS helpers)
    house_scenes(scenes ${name} ${arg_SCENES})
    if(scenes)
        qt_target_qml_sources(${name} PREFIX /scenes QML_FILES ${scenes} ${cachegen} OUTPUT_TARGETS scene_helpers)
    endif()
    foreach(helper IN LISTS helpers scene_helpers)
        set_target_properties(${helper} PROPERTIES AUTOMOC OFF)
    endforeach()
    # Byte code is most of the gain; translating to C++ takes long and crashes on some files in this version of Qt.
    set_target_properties(${name} PROPERTIES QT_QMLCACHEGEN_ARGUMENTS --only-bytecode)
    target_link_libraries(${name} PUBLIC Qt6::Quick ${arg_LIBRARIES})
    house_schemas(${name})
    house_defaults(${name} quick)
    # The generated registration of types names their headers without a folder.
    foreach(source IN LISTS sources)
        cmake_path(GET source PARENT_PATH folder)
        target_include_directories(${name} PRIVATE ${CMAKE_CURRENT_SOURCE_DIR}/${folder})
    endforeach()
    # Nothing names the registration function of a module without plugin, so the linker would drop it.
    string(REPLACE "." "_" function "qml_register_types_${arg_URI}")
    string(LENGTH ${function} length)
    target_link_options(${name} INTERFACE "LINKER:-u,_Z${length}${function}v")
endfunction()

# Gives each file of <address>=<file> its address, which nobody else may have, and lists the files.
function(house_scenes variable owner)
    foreach(entry IN LISTS ARGN)
        if(NOT entry MATCHES "^(.+)=(.+)$")
            message(FATAL_ERROR "${owner}: \"${entry}\" is no <address>=<file>")
        endif()
        set(file ${CMAKE_MATCH_2})
        string(TOLOWER "${CMAKE_MATCH_1}" address)
        get_property(other GLOBAL PROPERTY "HOUSE_SCENE_${address}")
        if(other)
            message(FATAL_ERROR "Both ${other} and ${owner} have a scene at \"${address}\"")
        endif()
        set_property(GLOBAL PROPERTY "HOUSE_SCENE_${address}" ${owner})
        set_property(TARGET ${owner} APPEND PROPERTY HOUSE_SCENES "${address}")
        if(file IN_LIST files) # Qt knows one alias a file
            string(MAKE_C_IDENTIFIER "${address}" copy)
            configure_file(${file} scenes/${copy}.qml COPYONLY)
            set(file ${CMAKE_CURRENT_BINARY_DIR}/scenes/${copy}.qml)
        endif()
        set_source_files_properties(${file} PROPERTIES QT_RESOURCE_ALIAS "${address}.qml" QT_QML_SKIP_QMLDIR_ENTRY TRUE)
        list(APPEND files ${file})
    endforeach()
    set(${variable} ${files} PARENT_SCOPE)
endfunction()

# A third of the sanitizers' time goes into memory that they hold back, and into long call stacks.
string(JOIN ":" house_sanitizers quarantine_size_mb=32 thread_local_quarantine_size_kb=64 malloc_context_size=12
    allocator_release_to_os_interval_ms=-1 max_uar_stack_size_log=16)

# Where QML is compiled, tests run what players get. Elsewhere Qt is told not to look for it.
set(house_qml "")
if(NOT HOUSE_COMPILE_QML)
    set(house_qml QML_DISABLE_DISK_CACHE=1)
endif()

# house_test(<name> <program> <class> [DISPLAY] [COST <seconds>] [ENVIRONMENT ..] [CONFIGURATIONS ..])
#
# DISPLAY: on a virtual one, for tests that draw what Qt's own software renderer can't.
# COST: about how long it takes, for the longest start first.
function(house_test name program class)
    cmake_parse_arguments(PARSE_ARGV 3 arg "DISPLAY" "COST" "ENVIRONMENT")
    set(sanitizers ${house_sanitizers})
    if(arg_DISPLAY)
        add_test(NAME ${name} ${arg_UNPARSED_ARGUMENTS}
            COMMAND xvfb-run -a -s "-screen 0 1280x720x24" $<TARGET_FILE:${program}> ${class})
        # Test machines run as root or in containers, where the web engine can't lock pages in.
        # The graphics driver leaks a little; all other tests look for leaks of ours.
        list(APPEND arg_ENVIRONMENT QTWEBENGINE_DISABLE_SANDBOX=1)
        string(APPEND sanitizers ":detect_leaks=0")
        # Drawing takes more than others do. CTest fills each place that gets free with a test that needs only one, so
        # those that need two would wait until the end if they weren't the first.
        set_tests_properties(${name} PROPERTIES PROCESSORS 2)
        set(arg_COST 100)
    else()
        add_test(NAME ${name} ${arg_UNPARSED_ARGUMENTS} COMMAND ${program} ${class})
        list(APPEND arg_ENVIRONMENT QT_QPA_PLATFORM=offscreen QT_QUICK_BACKEND=software)
    endif()
    if(arg_COST)
        set_tests_properties(${name} PROPERTIES COST ${arg_COST})
    endif()
    # A feature with a dozen roads takes minutes with the sanitizers.
    set_tests_properties(${name} PROPERTIES TIMEOUT 900 ENVIRONMENT "${house_qml};QTEST_FUNCTION_TIMEOUT=900000;ASAN_OPTIONS=${sanitizers};${arg_ENVIRONMENT}")
endfunction()

# Compiles test code; TEST_DATA is its folder, seen from the root, where tests run.
function(house_test_code target)
    cmake_path(RELATIVE_PATH CMAKE_CURRENT_SOURCE_DIR BASE_DIRECTORY ${PROJECT_SOURCE_DIR} OUTPUT_VARIABLE folder)
    target_compile_definitions(${target} PRIVATE TEST_DATA="${folder}/tests")
    target_link_libraries(${target} PUBLIC Qt6::Test Qt6::Quick ${ARGN})
    house_defaults(${target} test)
endfunction()

# house_tests(<room> [SOURCES <other files than tests/tst_*.cpp>] [LIBRARIES ..] [DISPLAY])
#
# One program a room; each file is a test of its own in CTest and registers its class with HOUSE_TEST.
function(house_tests room)
    cmake_parse_arguments(PARSE_ARGV 1 arg "DISPLAY" "" "SOURCES;LIBRARIES")
    if(NOT arg_SOURCES)
        house_find(arg_SOURCES tests/*.cpp)
    endif()
    add_executable(${room}_tests ${arg_SOURCES})
    house_test_code(${room}_tests testmain ${room} ${arg_LIBRARIES})
    if(arg_DISPLAY)
        set(display DISPLAY)
    endif()
    foreach(source IN LISTS arg_SOURCES)
        if(source MATCHES "tst_([a-z0-9]+)\\.cpp$")
            house_test(${room}.${CMAKE_MATCH_1} ${room}_tests ${CMAKE_MATCH_1} ${display})
        endif()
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
