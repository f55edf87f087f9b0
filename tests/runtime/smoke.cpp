/*
 * Only checks that a newly made stage gets through a render.
 */
#include "runtime/Classes.h"
#include "runtime/Picture.h"
#include "runtime/Shape.h"
#include "runtime/Stage.h"
TEST(Smoke, x){ auto s=runtime::make<runtime::Stage>(10,10); s->render(); }
