# Texts, settings, art tables, kit pictures and sounds of all features and of the shared folders, as one resource file.

get_property(features GLOBAL PROPERTY HOUSE_FEATURES)
foreach(name IN LISTS features)
    foreach(property FOLDER URI USES SCENES)
        get_property(${property} TARGET ${name} PROPERTY HOUSE_${property})
    endforeach()
    list(JOIN USES "," USES)
    list(JOIN SCENES "," SCENES)
    string(APPEND manifest "${name}\t${FOLDER}\t${URI}\t${USES}\t${SCENES}\n")
endforeach()
set(gathered ${PROJECT_BINARY_DIR}/gathered)

set(root ${PROJECT_SOURCE_DIR})
file(GLOB inputs CONFIGURE_DEPENDS ${root}/config/*.json
    ${root}/features/*/*/*.json ${root}/features/*/*/tests/scenes.json)
file(GLOB_RECURSE art CONFIGURE_DEPENDS ${root}/assets/art/* ${root}/assets/sounds/* ${root}/features/*)
list(FILTER art INCLUDE REGEX "/(art|sounds)/.*\\.(json|svg|notes)$")
# With the names of the files, so that one that goes is noticed too.
file(CONFIGURE OUTPUT ${gathered}/inputs.txt CONTENT "${inputs};${art}")
file(CONFIGURE OUTPUT ${gathered}/features.tsv CONTENT "${manifest}")

add_custom_command(OUTPUT ${gathered}/shipped.rcc ${gathered}/testing.rcc
    COMMAND ${NODE} ${root}/tools/gather.js ${gathered} $<TARGET_FILE:soundsmith>
    COMMAND Qt6::rcc --binary --no-compress ${gathered}/shipped.qrc -o ${gathered}/shipped.rcc
    COMMAND Qt6::rcc --binary --no-compress ${gathered}/testing.qrc -o ${gathered}/testing.rcc
    DEPENDS ${root}/tools/gather.js ${root}/tools/features.js ${gathered}/features.tsv ${gathered}/inputs.txt
        soundsmith ${inputs} ${art}
    COMMENT "Gathering texts, settings, art and sounds")
add_custom_target(gather DEPENDS ${gathered}/shipped.rcc ${gathered}/testing.rcc)
add_library(gathered INTERFACE)
house_embed(gathered ${gathered}/shipped.rcc)
add_library(gathered_for_tests INTERFACE)
house_embed(gathered_for_tests ${gathered}/testing.rcc)
add_dependencies(gathered_shipped_embedded gather)
add_dependencies(gathered_for_tests_testing_embedded gather)

add_test(NAME house.layers COMMAND ${NODE} ${root}/tools/layers.js ${gathered})
add_test(NAME house.docs COMMAND ${NODE} ${root}/tools/docs.js ${gathered})
