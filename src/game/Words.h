#pragma once

// The everyday words of the game's code: all that the ground has goes by its plain name. Every file
// from game/state upwards includes this one; a change to any header named here compiles them all
// anew.

#include "core/Mobile.h"
#include "core/models/Controller.h"
#include "core/models/ModelMgr.h"
#include "core/sound/SoundManager.h"
#include "core/time/EnterFrameMgr.h"
#include "core/time/MaintimeMgr.h"
#include "core/time/SimpleTimer.h"
#include "core/time/TimeFormater.h"
#include "core/utilities/BitUtil.h"
#include "core/utilities/HashMap.h"
#include "core/utilities/Sort.h"
#include "core/utilities/StringUtil.h"
#include "core/views/Align.h"
#include "core/views/DisplayRemover.h"
#include "core/views/Page.h"
#include "data/LoaderMgr.h"
#include "data/tables/LanguageMgr.h"
#include "data/tables/LocalDataMgr.h"
#include "data/types/ColorType.h"
#include "data/types/ItemType.h"
#include "data/types/UpdateType.h"
#include "net/CmdReqMgr.h"
#include "net/SocketMgr.h"
#include "runtime/objects/Numbers.h"
#include "ui/Skin.h"
#include "ui/alert/AlertMgr.h"
#include "ui/alert/TipsView.h"
#include "ui/utilities/Countdown.h"

namespace records {}

namespace game {
using namespace runtime;
using namespace records;
using namespace core;
using namespace net;
using namespace data;
using namespace ui;
}  // namespace game

namespace fight {
using namespace game;
}
namespace features {
using namespace game;
}
namespace home {
using namespace game;
}
namespace app {
using namespace game;
}
