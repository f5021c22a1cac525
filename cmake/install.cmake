# The game as its players get it: the program with everything that it shows, and what a desktop needs to offer it.
#   cmake --install build-release --prefix FOLDER      into a folder, after the content was built
#   cpack --config build-release/CPackConfig.cmake     a Debian package
include(GNUInstallDirs)
set(shipped ${CMAKE_INSTALL_DATADIR}/prismavow)
install(TARGETS prismavow)
install(DIRECTORY assets DESTINATION ${shipped}
  PATTERN "developer" EXCLUDE
  REGEX "scenes/(ByteBufferTest|Effects|FittingRoom|Kit|OutfitTool|STD_LevelEditor|WordConnect(Cheats|Sample))" EXCLUDE)
install(DIRECTORY ${CONTENT_DIR} DESTINATION ${shipped} PATTERN "art" EXCLUDE PATTERN "server" EXCLUDE)

set(package ${CMAKE_SOURCE_DIR}/cmake/package)
install(FILES ${package}/prismavow.desktop DESTINATION ${CMAKE_INSTALL_DATADIR}/applications)
install(FILES ${package}/prismavow.6 DESTINATION ${CMAKE_INSTALL_MANDIR}/man6)
install(FILES ${package}/copyright DESTINATION ${CMAKE_INSTALL_DATADIR}/doc/prismavow)
install(FILES ${CONTENT_DIR}/kit/mentor-happy.png DESTINATION ${CMAKE_INSTALL_DATADIR}/icons/hicolor/192x192/apps
  RENAME prismavow.png)

set(CPACK_GENERATOR DEB)
set(CPACK_PACKAGE_CONTACT "Prisma Vow <atelier@prismavow.example>")
set(CPACK_PACKAGE_DESCRIPTION_SUMMARY "game about bridal fashion")
set(CPACK_PACKAGE_DESCRIPTION "Dress brides, their companions and guests from a large wardrobe, present the look and hear the
verdict. With duels, events, challenges, dresses of your own design and mini-games, in 26 languages.")
set(CPACK_PACKAGING_INSTALL_PREFIX /usr)
set(CPACK_STRIP_FILES ON)
set(CPACK_DEBIAN_FILE_NAME DEB-DEFAULT)
set(CPACK_DEBIAN_PACKAGE_SECTION games)
# The linked libraries are found by the packager. Those that are loaded when they are needed it cannot know: the
# packages that hold them are looked up here, by the names under which they were found for the build.
set(CPACK_DEBIAN_PACKAGE_SHLIBDEPS ON)
set(late libegl1 libgles2 libgl1-mesa-dri)
find_program(DPKG_QUERY dpkg-query)
foreach(library ${LATE_LINK_LIBRARIES})
  file(REAL_PATH ${library} file)
  if(DPKG_QUERY)
    execute_process(COMMAND ${DPKG_QUERY} -S ${file} OUTPUT_VARIABLE holder ERROR_QUIET)
    string(REGEX REPLACE ":.*" "" holder "${holder}")
    list(APPEND late ${holder})
  endif()
endforeach()
list(JOIN late ", " CPACK_DEBIAN_PACKAGE_DEPENDS)
set(CPACK_DEBIAN_PACKAGE_RECOMMENDS "fonts-noto-cjk, libdecor-0-plugin-1-cairo")
include(CPack)
