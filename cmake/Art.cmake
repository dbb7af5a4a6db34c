# The drawings of all art/ folders, baked into drawings.rcc, which the programs find in a folder above their own.
# The target "drawings" makes it; tools/bake keeps what it has baked for all presets and working trees.

find_program(NODE NAMES node nodejs REQUIRED)

file(GLOB drawing_scripts CONFIGURE_DEPENDS
    ${PROJECT_SOURCE_DIR}/assets/drawings/*.js
    ${PROJECT_SOURCE_DIR}/features/*/*/art/*.js)
# Scripts read their palettes from the art tables.
file(GLOB drawing_inputs CONFIGURE_DEPENDS
    ${PROJECT_SOURCE_DIR}/assets/paint/*.js
    ${PROJECT_SOURCE_DIR}/features/*/*/art/*.json)

add_custom_command(OUTPUT ${PROJECT_BINARY_DIR}/drawings.rcc
    COMMAND ${NODE} ${PROJECT_SOURCE_DIR}/tools/bake --pack ${PROJECT_BINARY_DIR}/drawings.rcc
        $<TARGET_FILE:Qt6::rcc> ${drawing_scripts}
    DEPENDS ${drawing_scripts} ${drawing_inputs}
        ${PROJECT_SOURCE_DIR}/tools/bake ${PROJECT_SOURCE_DIR}/assets/package-lock.json
    COMMENT "Baking drawings"
    VERBATIM)
add_custom_target(drawings DEPENDS ${PROJECT_BINARY_DIR}/drawings.rcc)
