# The generated content (pictures, tables, bundles, sounds): one step that rebuilds only what changed.
find_program(SYSTEM_PYTHON NAMES python3 PATHS /usr/bin NO_DEFAULT_PATH)
if(SYSTEM_PYTHON AND EXISTS ${CMAKE_SOURCE_DIR}/tools/content/build.py)
  add_custom_target(content
    COMMAND ${SYSTEM_PYTHON} ${CMAKE_SOURCE_DIR}/tools/content/build.py --out ${CONTENT_DIR}
    WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} USES_TERMINAL VERBATIM)
endif()
