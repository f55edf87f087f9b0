# What plays walks (tests/walks/README.md): the library that game tests have too, the program, and a
# test for every walk.
set(names ${CMAKE_BINARY_DIR}/names)
file(MAKE_DIRECTORY ${names})
file(GLOB groups CONFIGURE_DEPENDS src/net/commands/*Cmd.h)
add_custom_command(
  OUTPUT ${names}/CommandNames.inc
  COMMAND awk [[/^struct /{group=$2} /^ +[A-Za-z0-9_]+ = -?[0-9]+,/{print "{\"" group "::" $1 "\", " $3+0 "},"}]]
          ${groups} > ${names}/CommandNames.inc
  DEPENDS ${groups} VERBATIM)
set(pages ${CMAKE_SOURCE_DIR}/src/game/state/Pages.h)
add_custom_command(
  OUTPUT ${names}/PageNames.inc
  COMMAND sed "s://.*::" ${pages} | grep -oE [[\w+\{("|$)]] | sed -E [[s/(\w+).*/PAGE(\1)/]]
          > ${names}/PageNames.inc
  DEPENDS ${pages} VERBATIM)

set(links core/Links.h net/Links.h game/state/Links.h)
list(TRANSFORM links PREPEND ${CMAKE_SOURCE_DIR}/src/)
add_custom_command(
  OUTPUT ${names}/LinkNames.inc
  COMMAND grep -oE [["\w+"\}]] ${links} | sed -E [[s:.*/src/(\w+)/.*"(\w+)".*:LINK(\1, \2):]]
          > ${names}/LinkNames.inc
  DEPENDS ${links} VERBATIM)

file(GLOB_RECURSE describers CONFIGURE_DEPENDS src/data/tables/*.cpp src/game/state/*.cpp
     src/features/*.cpp)
add_custom_command(
  OUTPUT ${names}/TableNames.inc
  COMMAND grep -ohE [[("com\.dat\.lo\.|\bconfig<\w+>\(")\w+"]] ${describers} | sed -E [[s/.*[."](\w+)"/"\1",/]]
          > ${names}/TableNames.inc
  DEPENDS ${describers} VERBATIM)

set(lists ${names}/CommandNames.inc ${names}/PageNames.inc ${names}/LinkNames.inc
    ${names}/TableNames.inc)
add_custom_target(generated_names DEPENDS ${lists})  # for tools/lint

# Linked as a whole, because nothing refers to the samples.
add_library(walking STATIC ${lists})
compile(walking game tests/support/walking tests/walks)
target_include_directories(walking PUBLIC ${names})
target_link_libraries(walking PUBLIC app server)
program(walk game tools/walk.cpp "$<LINK_LIBRARY:WHOLE_ARCHIVE,walking>")
add_dependencies(walk resources)

function(walk_test name)
  add_test(NAME ${name} COMMAND ${ARGN} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
endfunction()

file(GLOB walks CONFIGURE_DEPENDS tests/walks/*.walk)
foreach(file ${walks})
  cmake_path(GET file STEM name)
  walk_test(walk_${name} walk ${name})
  set_tests_properties(walk_${name} PROPERTIES FIXTURES_SETUP walks)
endforeach()
walk_test(walks_open_every_page walk --pages)
# CTest begins with what others wait for, so this one waits for the long tests too.
set_tests_properties(walks_open_every_page PROPERTIES FIXTURES_REQUIRED walks
                     DEPENDS "${long_tests}")
# What a day uses up; `tools/soak days` plays them all.
foreach(name campaign estateCards shop)
  walk_test(days_${name} walk --days ${name})
endforeach()
# What a player sends again; `tools/soak lost` loses every answer.
walk_test(lost_purchase walk --lost BUY_VIP_GIFTBAG shop)
walk_test(lost_souls walk --lost STRENG_MUHON souls)
walk_test(random_veteran walk --random 3 --faulty)
walk_test(random_late walk --random 2 --late)
walk_test(random_newcomer walk --random 2 --faulty --as newcomer)
walk_test(random_from_icon walk --random 2 --faulty --from icon)
walk_test(real_sockets ${CMAKE_SOURCE_DIR}/tools/launch ${CMAKE_BINARY_DIR} --walk=sockets)
set_tests_properties(real_sockets PROPERTIES ENVIRONMENT "http_proxy=http://127.0.0.1:9")
