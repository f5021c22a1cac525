# CPack runs this before it makes the package. It adds the packages of all linked libraries, as CPack itself would,
# but looks only at the program: CPack asks for the type of each of the game's 2,700 files.
file(GLOB program ${CPACK_TEMPORARY_DIRECTORY}/usr/games/prismavow)
set(scratch ${CPACK_TOPLEVEL_DIRECTORY}/dependencies)
file(WRITE ${scratch}/debian/control "")  # the tool insists on one
execute_process(COMMAND dpkg-shlibdeps -O ${program}
  WORKING_DIRECTORY ${scratch} OUTPUT_VARIABLE linked ERROR_VARIABLE complaint RESULT_VARIABLE result)
if(NOT result EQUAL 0)
  message(FATAL_ERROR "dpkg-shlibdeps: ${complaint}")
endif()
string(REGEX REPLACE ".*Depends=|\n" "" linked "${linked}")
string(PREPEND CPACK_DEBIAN_PACKAGE_DEPENDS "${linked}, ")
