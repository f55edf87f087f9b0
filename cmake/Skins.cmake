# Puts the shared looks and the built-in skins into the runtime library, which has them before any
# file is read. Run as a script it writes the source file that holds them.
if(CMAKE_SCRIPT_MODE_FILE)
  file(READ ${FOLDER}/looks.xml looks)
  file(READ ${FOLDER}/builtin.xml builtin)
  file(WRITE ${OUTPUT} "#include \"runtime/symbols/Builtin.h\"\n"
       "namespace runtime::symbols {\n"
       "const std::string_view LooksXml = R\"xml(${looks})xml\";\n"
       "const std::string_view BuiltinXml = R\"xml(${builtin})xml\";\n"
       "}\n")
  return()
endif()

set(folder ${CMAKE_SOURCE_DIR}/assets/skins)
set(output ${CMAKE_BINARY_DIR}/BuiltinSkins.cpp)
add_custom_command(
  OUTPUT ${output}
  COMMAND ${CMAKE_COMMAND} -DFOLDER=${folder} -DOUTPUT=${output} -P ${CMAKE_CURRENT_LIST_FILE}
  DEPENDS ${folder}/looks.xml ${folder}/builtin.xml ${CMAKE_CURRENT_LIST_FILE})
target_sources(runtime PRIVATE ${output})
