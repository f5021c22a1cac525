# The program with everything that it shows: cmake --install build --prefix FOLDER, after the content was built.
install(TARGETS prismavow)
install(DIRECTORY ${CMAKE_SOURCE_DIR}/assets DESTINATION share/prismavow PATTERN "scenes/Kit*" EXCLUDE PATTERN "scenes/FittingRoom*" EXCLUDE
  PATTERN "developer/console" EXCLUDE)
install(DIRECTORY ${CONTENT_DIR} DESTINATION share/prismavow PATTERN art EXCLUDE PATTERN server EXCLUDE)
