/*
 * Starts the tweens of the animation manager one by one, from a table, and photographs what each
 * makes of a button or a number. A table entry only starts its tween; the frames stepped
 * afterwards carry it on. The pictures are of the ground, which itself is not tweened, so they
 * show the change against something at rest.
 */
#include "Gallery.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Shape.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/text/TextFieldUtil.h"
#include "ui/tween/AnimationMgr.h"

using namespace runtime;
using namespace ui;

namespace {

/// A button and a number on a piece of ground that stays as it is.
struct Scene {
  // The members below are built before this body runs, so it can already arrange them. The number
  // starts at 100, where its count begins as well.
  explicit Scene(Gallery& gallery) {
    auto field = make<Shape>();
    field->fillRect({0, 0, 260, 120}, 0x1A2338);
    ground->addChild(field);
    // Keeps the view at 260 by 120 when the button moves or grows.
    ground->setScrollRect(Rect{0, 0, 260, 120});
    button->setPosition(28, 8);
    number->setPosition(10, 80);
    number->setText("100");
    ground->addChild(button);
    ground->addChild(number);
    gallery.put(ground);
  }

  Ref<Container> ground = make<Container>();
  Ref<Clip> button = SymbolLibrary::program().create<Clip>("Btn3");
  Ref<TextField> number = TextFieldUtil::getTextField(0xF4ECD8, 24);
};

struct Kind {
  const char* name;
  std::function<void(AnimationMgr&, const Scene&)> start;
};

const Kind Kinds[] = {
    {"fade out", [](AnimationMgr& tweens, const Scene& s) { tweens.fadeout(s.button); }},
    {"move, fast to slow",
     [](AnimationMgr& tweens, const Scene& s) {
       tweens.move(s.button, {92, 48}, {}, {}, 4, AnimationType::MOVE_FAST_TO_SLOW);
     }},
    {"scale around the middle",
     [](AnimationMgr& tweens, const Scene& s) { tweens.scale(s.button, 60, 24, {}, {}, 8, true); }},
    {"loom",
     [](AnimationMgr& tweens, const Scene& s) { tweens.looming(s.button, {90, 60}, 0.2, 0.3); }},
    {"shake",
     [](AnimationMgr& tweens, const Scene& s) {
       tweens.shake(s.button, {}, {}, 3, 8, AnimationType::SHAKE_BOTH);
     }},
    {"sharpen",
     [](AnimationMgr& tweens, const Scene& s) { tweens.blur(s.button, 12, 12, 0, 0, {}, {}, 1); }},
    {"brighten",
     [](AnimationMgr& tweens, const Scene& s) { tweens.bright(s.button, 0, 0.9, {}, {}, 0.08); }},
    {"glint", [](AnimationMgr& tweens, const Scene& s) { tweens.glint(s.button, 100); }},
    {"count and blink",
     [](AnimationMgr& tweens, const Scene& s) {
       // Two tweens on the same field at once: the count from 100 to 9000 and the blinking.
       tweens.tfNumber(s.number, 100, 9000);
       tweens.tfGlint(s.number, 100);
     }},
};

const Exhibition tweens("tweens", [](Gallery& gallery) {
  for (const Kind& kind : Kinds) {
    // A fresh scene for each kind, so that none starts from what the last one left.
    Scene scene(gallery);
    kind.start(core::Managers::animations(), scene);
    gallery.newRow();
    // Pictures of frames 0, 4, 8 and 12, the first before any step.
    for (int frame = 0; frame <= 12; ++frame) {
      if (frame % 4 == 0)
        gallery.take(kind.name + (", frame " + std::to_string(frame)), *scene.ground);
      gallery.steps.frame();
    }
    scene.ground->removeFromParent();
  }
});

}  // namespace
