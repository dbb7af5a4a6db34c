# house_feature(URI Casino.Regatta [CREATES <class> ..] [USES <feature> ..] [ADDRESS <first part of its scenes' addresses>]
#               [SCENES <address>=<file> ..] [SINGLETONS <file> ..] [LIBRARIES <target> ..] [DISPLAY <test> ..])
#
# All of a feature lies in its folder and is found there; docs/house.md has the map.
# CREATES: what every run makes of it, in this order. Each class has a header of its name in lower case.
# USES: the features whose headers it includes or whose modules it imports. They stand above it in features/list.txt.
# DISPLAY: those of its tests that need real graphics or the web engine; a build without it leaves them out.
function(house_feature)
    cmake_parse_arguments(PARSE_ARGV 0 arg "" "URI;ADDRESS" "CREATES;USES;SCENES;SINGLETONS;LIBRARIES;DISPLAY")
    cmake_path(RELATIVE_PATH CMAKE_CURRENT_SOURCE_DIR BASE_DIRECTORY ${PROJECT_SOURCE_DIR} OUTPUT_VARIABLE folder)
    cmake_path(GET folder FILENAME name)
    if(folder MATCHES "^features/(.+)/common$" AND NOT CMAKE_MATCH_1 STREQUAL "common")
        set(name ${CMAKE_MATCH_1}common) # what the features of an area share
    endif()
    if(NOT arg_ADDRESS)
        set(arg_ADDRESS ${name})
    endif()

    get_property(earlier GLOBAL PROPERTY HOUSE_FEATURES)
    foreach(used IN LISTS arg_USES)
        if(NOT used IN_LIST earlier)
            message(FATAL_ERROR "${name} uses ${used}, which has to stand before it in features/list.txt")
        endif()
        get_target_property(module ${used} HOUSE_URI)
        list(APPEND modules ${module})
    endforeach()
    set_property(GLOBAL APPEND PROPERTY HOUSE_FEATURES ${name})

    house_creation(creation ${name} ${arg_CREATES})
    house_module(${name} URI ${arg_URI} ADDRESS ${arg_ADDRESS}
        EXCEPT "sandbox(/.*|\\.cpp|\\.h)"
        SOURCES ${creation}
        SCENES ${arg_SCENES}
        SINGLETONS ${arg_SINGLETONS}
        IMPORTS Casino.Ui
        DEPENDENCIES ${modules} # so that qmllint knows their records inside ours
        LIBRARIES ui ${arg_USES} ${arg_LIBRARIES})
    if(creation)
        set_source_files_properties(${creation} PROPERTIES UNITY_GROUP in_)
    endif()
    set_target_properties(${name} PROPERTIES HOUSE_FOLDER ${folder} HOUSE_URI ${arg_URI} HOUSE_USES "${arg_USES}")
    house_sandbox_part(${name} ${folder})
    house_feature_tests(${name} ${arg_DISPLAY})
endfunction()

function(house_creation variable name)
    set(${variable} "" PARENT_SCOPE)
    if(NOT ARGN)
        return()
    endif()
    foreach(class IN LISTS ARGN)
        string(TOLOWER "#include \"${class}.h\"\n" include)
        string(APPEND code "${include}")
    endforeach()
    list(JOIN ARGN ", " classes)
    file(CONFIGURE OUTPUT creation.cpp CONTENT "${code}#include \"features/creation.h\"

void create_${name}(App &app) { createInOrder<${classes}>(app); }\n")
    set_property(GLOBAL APPEND PROPERTY HOUSE_CREATED ${name})
    set(${variable} ${CMAKE_CURRENT_BINARY_DIR}/creation.cpp PARENT_SCOPE)
endfunction()

# Its part of the local backend, as one file that the sandbox compiles. It begins at Backend::Features::<name>().
function(house_sandbox_part name folder)
    file(GLOB sources RELATIVE ${PROJECT_SOURCE_DIR} CONFIGURE_DEPENDS sandbox.cpp sandbox/*.cpp)
    if(NOT sources)
        return()
    endif()
    list(TRANSFORM sources REPLACE ".+" "#include \"\\0\"\n")
    list(JOIN sources "" includes)
    file(CONFIGURE OUTPUT ${name}_sandbox.cpp CONTENT "#include \"sandbox/server.h\"

namespace Backend::Features { void ${name}(Server &server); }

${includes}")
    set_property(GLOBAL APPEND PROPERTY HOUSE_SANDBOX_PARTS ${CMAKE_CURRENT_BINARY_DIR}/${name}_sandbox.cpp)
endfunction()

# The tests of all features are one program, for each link takes the whole client. <name>_tests holds only its own,
# is built on demand, and is what CTest's configuration "alone" runs.
function(house_feature_tests name)
    house_find(sources tests/*.cpp)
    if(sources)
        set(checks ${name}_checks)
        add_library(${checks} OBJECT ${sources})
        house_test_code(${checks} testsupport)
        if(TARGET ${name}_schemas)
            target_link_libraries(${checks} PRIVATE schemas)
        endif()
        set_property(GLOBAL APPEND PROPERTY HOUSE_FEATURE_CHECKS ${checks})
    endif()
    house_features_program(${name}_tests EXCLUDE_FROM_ALL ${checks})

    foreach(source IN LISTS sources)
        if(NOT source MATCHES "tst_([a-z0-9]+)\\.cpp$")
            continue()
        endif()
        set(class ${CMAKE_MATCH_1})
        get_property(other GLOBAL PROPERTY HOUSE_TEST_${class})
        if(other)
            message(FATAL_ERROR "Both ${other} and ${name} have a test named ${class}")
        endif()
        set_property(GLOBAL PROPERTY HOUSE_TEST_${class} ${name})
        set(display "")
        if(class IN_LIST ARGN)
            set(display DISPLAY)
        endif()
        house_feature_test(${name} ${class} ${display})
        if(display AND NOT HOUSE_WEB)
            set_tests_properties(${name}.${class} alone.${name}.${class} PROPERTIES DISABLED ON)
        endif()
    endforeach()
    get_target_property(scenes ${name} HOUSE_SCENES)
    if(scenes)
        list(LENGTH scenes count)
        math(EXPR cost "5 + ${count} / 3")
        house_feature_test(${name} scenes COST ${cost} ENVIRONMENT HOUSE_FEATURE=${name})
    endif()
    # Each folder of roads is a test: a feature with many has folders below tests/.
    house_find(roads tests/*.road)
    set(folders "")
    foreach(road IN LISTS roads)
        cmake_path(GET road PARENT_PATH folder)
        list(APPEND folders ${folder})
    endforeach()
    list(REMOVE_DUPLICATES folders)
    foreach(folder IN LISTS folders)
        file(GLOB here ${folder}/*.road)
        list(LENGTH here count)
        math(EXPR cost "4 * ${count}")
        string(REGEX REPLACE "^tests/?" "" group ${folder})
        house_feature_test(${name} roads GROUP "${group}" COST ${cost}
            ENVIRONMENT HOUSE_ROADS=${CMAKE_CURRENT_SOURCE_DIR}/${folder} CASINO_SWITCHES=${HOUSE_SWITCHES})
    endforeach()
endfunction()

function(house_feature_test name class)
    cmake_parse_arguments(PARSE_ARGV 2 arg "" "GROUP" "")
    set(test ${class})
    if(arg_GROUP)
        set(test ${class}.${arg_GROUP})
    endif()
    house_test(${name}.${test} features_tests ${class} ${arg_UNPARSED_ARGUMENTS})
    house_test(alone.${name}.${test} ${name}_tests ${class} CONFIGURATIONS alone ${arg_UNPARSED_ARGUMENTS})
    set_property(TEST ${name}.${test} alone.${name}.${test} APPEND PROPERTY ENVIRONMENT
        LSAN_OPTIONS=print_suppressions=0:suppressions=${PROJECT_SOURCE_DIR}/tests/leaks.txt)
endfunction()

function(house_features_program program)
    cmake_parse_arguments(PARSE_ARGV 1 arg "EXCLUDE_FROM_ALL" "" "")
    add_executable(${program} $<TARGET_OBJECTS:scenewalk>)
    target_link_libraries(${program} PRIVATE ${arg_UNPARSED_ARGUMENTS} testmain testsupport)
    set_target_properties(${program} PROPERTIES AUTOMOC OFF EXCLUDE_FROM_ALL ${arg_EXCLUDE_FROM_ALL}
        RUNTIME_OUTPUT_DIRECTORY ${PROJECT_BINARY_DIR}/features)
endfunction()
