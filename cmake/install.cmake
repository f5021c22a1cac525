# The game as its players get it: the program with everything that it shows, and what a desktop needs to offer it.
#   cmake --install build-release --prefix FOLDER      into a folder, after the content was built
#   cpack --config build-release/CPackConfig.cmake     a Debian package
include(GNUInstallDirs)
set(shipped ${CMAKE_INSTALL_DATADIR}/prismavow)
install(TARGETS prismavow DESTINATION games)
# What only the content is built from, samples for developers and what is left to a server stay behind.
install(DIRECTORY assets DESTINATION ${shipped}
  REGEX "assets/(design|sound|texts|videos|wardrobe)$" EXCLUDE
  REGEX "scenes/(ByteBufferTest|Effects|FittingRoom|Kit|OutfitTool|STD_LevelEditor|WordConnect(Cheats|Sample))" EXCLUDE)
install(DIRECTORY ${CONTENT_DIR} DESTINATION ${shipped}
  REGEX "content/(art|downloads|resources/Sounds/records|server|sets)$" EXCLUDE)

set(package ${CMAKE_SOURCE_DIR}/cmake/package)
install(FILES ${package}/prismavow.desktop DESTINATION ${CMAKE_INSTALL_DATADIR}/applications)
find_program(GZIP gzip REQUIRED)
set(PACKAGE_MAINTAINER "Prisma Vow <atelier@prismavow.example>" CACHE STRING
  "Who answers for the package: a name and an address that exists")
string(TIMESTAMP PACKAGE_DATE "%a, %d %b %Y %H:%M:%S +0000" UTC)
foreach(page prismavow.6 changelog)
  configure_file(${package}/${page} ${CMAKE_BINARY_DIR}/${page} @ONLY)
  execute_process(COMMAND ${GZIP} --best --no-name --keep --force ${CMAKE_BINARY_DIR}/${page} COMMAND_ERROR_IS_FATAL ANY)
endforeach()
install(FILES ${CMAKE_BINARY_DIR}/prismavow.6.gz DESTINATION ${CMAKE_INSTALL_MANDIR}/man6)
install(FILES ${CMAKE_BINARY_DIR}/changelog.gz DESTINATION ${CMAKE_INSTALL_DATADIR}/doc/prismavow)
install(FILES ${package}/copyright DESTINATION ${CMAKE_INSTALL_DATADIR}/doc/prismavow)
install(FILES ${CONTENT_DIR}/kit/mentor-happy.png DESTINATION ${CMAKE_INSTALL_DATADIR}/icons/hicolor/192x192/apps
  RENAME prismavow.png)

set(CPACK_GENERATOR DEB)
set(CPACK_PACKAGE_CONTACT ${PACKAGE_MAINTAINER})
set(CPACK_PACKAGE_DESCRIPTION_SUMMARY "game about bridal fashion")
set(CPACK_PACKAGE_DESCRIPTION "Dress brides, their companions and guests from a large wardrobe,
present the look and hear the verdict. With duels, events, challenges,
dresses of your own design and mini-games, in 26 languages.")
set(CPACK_PACKAGING_INSTALL_PREFIX /usr)
set(CPACK_STRIP_FILES ON)
set(CPACK_DEBIAN_FILE_NAME DEB-DEFAULT)
set(CPACK_DEBIAN_PACKAGE_SECTION games)
# The linked libraries are found when the package is made. Those that are loaded when they are needed nothing names: the
# packages that hold them are looked up here, by the names under which they were found for the build.
set(CPACK_PRE_BUILD_SCRIPTS ${package}/dependencies.cmake)
if(CMAKE_BUILD_TYPE STREQUAL "Release")
  set(CPACK_POST_BUILD_SCRIPTS ${package}/compress.cmake)  # takes minutes
endif()
set(late libegl1 libgl1-mesa-dri)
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
set(CPACK_DEBIAN_PACKAGE_RECOMMENDS "fonts-noto-cjk, libdecor-0-plugin-1-cairo, xdg-utils")
set(CPACK_DEBIAN_PACKAGE_SUGGESTS "zenity")  # under Wayland only this can tell that nothing can be drawn
include(CPack)
