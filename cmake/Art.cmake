# The drawings of all art/ folders, baked into one file that is linked with the assets.
# tools/bake keeps what it has baked for all presets and working trees.

file(GLOB drawings CONFIGURE_DEPENDS
    ${PROJECT_SOURCE_DIR}/assets/drawings/*.js ${PROJECT_SOURCE_DIR}/assets/art/dravo/*.json
    ${PROJECT_SOURCE_DIR}/features/*/*/art/*.js ${PROJECT_SOURCE_DIR}/features/*/*/art/dravo.json)
file(GLOB brushes CONFIGURE_DEPENDS ${PROJECT_SOURCE_DIR}/assets/paint/*.js)
set(bake ${PROJECT_SOURCE_DIR}/tools/bake)

add_custom_command(OUTPUT drawings.rcc
    COMMAND ${NODE} ${bake} --pack drawings.rcc $<TARGET_FILE:Qt6::rcc> ${drawings}
    DEPENDS ${drawings} ${brushes} ${bake} ${PROJECT_SOURCE_DIR}/assets/package-lock.json
    COMMENT "Baking drawings"
    VERBATIM)
house_embed(assets drawings.rcc)

add_test(NAME tools.bake COMMAND ${NODE} ${PROJECT_SOURCE_DIR}/assets/paint/bake.test.js)
set_tests_properties(tools.bake PROPERTIES ENVIRONMENT RCC=$<TARGET_FILE:Qt6::rcc>)
