# The generated content (pictures, tables, bundles, sounds): one step that rebuilds only what changed.
find_program(SYSTEM_PYTHON NAMES python3 PATHS /usr/bin NO_DEFAULT_PATH)
if(SYSTEM_PYTHON AND EXISTS ${CMAKE_SOURCE_DIR}/tools/content/build.py)
  add_custom_target(content
    COMMAND ${SYSTEM_PYTHON} ${CMAKE_SOURCE_DIR}/tools/content/build.py --out ${CONTENT_DIR}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} USES_TERMINAL VERBATIM)
endif()

# The interface's pictures and icons: redrawn when a drawing or a colour changes.
file(GLOB_RECURSE kit_sources CONFIGURE_DEPENDS ${CMAKE_SOURCE_DIR}/tools/kit/*.py ${CMAKE_SOURCE_DIR}/tools/kit/*.json)
add_custom_command(
  OUTPUT ${CONTENT_DIR}/kit/kit.json
  COMMAND ${SYSTEM_PYTHON} ${CMAKE_SOURCE_DIR}/tools/kit/build.py --out ${CONTENT_DIR}/kit
  DEPENDS ${kit_sources} ${CMAKE_SOURCE_DIR}/assets/look/colours.json
  COMMENT "Drawing the interface's pictures" VERBATIM)
add_custom_target(kit ALL DEPENDS ${CONTENT_DIR}/kit/kit.json)
