# Tests that a client which cannot start ends with a line that says why.
set(folder ${CMAKE_BINARY_DIR}/false_starts)
file(CONFIGURE OUTPUT ${folder}/lost.json CONTENT [[{"game": "nowhere"}]])
file(CONFIGURE OUTPUT ${folder}/sound.json CONTENT [[{"game": "../game", "storage": "storage"}]])

function(false_start name settings line)
  add_test(NAME start_${name} WORKING_DIRECTORY ${folder}
           COMMAND env -u DISPLAY -u WAYLAND_DISPLAY -u XDG_RUNTIME_DIR -u SDL_VIDEODRIVER
                   $<TARGET_FILE:client> ${settings})
  set_tests_properties(start_${name} PROPERTIES PASS_REGULAR_EXPRESSION ${line} TIMEOUT 60)
endfunction()

false_start(with_a_folder_for_settings . "No settings in")
false_start(without_the_games_files lost.json "files are not in nowhere")
false_start(without_a_display sound.json "There is no display")
