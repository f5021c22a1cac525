# CPack runs this on the finished package. Many bundles hold the same picture, and only a compressor that looks back far
# enough finds it again: the package gets a fifth smaller.
foreach(file ${CPACK_PACKAGE_FILES})
  set(content ${CPACK_TOPLEVEL_DIRECTORY}/content)
  execute_process(COMMAND dpkg-deb --raw-extract ${file} ${content} COMMAND_ERROR_IS_FATAL ANY)
  execute_process(COMMAND dpkg-deb --root-owner-group -Zxz -z9 --build ${content} ${file} OUTPUT_QUIET
    COMMAND_ERROR_IS_FATAL ANY)
  file(REMOVE_RECURSE ${content})
endforeach()
