/*
 * Opens pages by name for walks and closes them again. Samples put their openers into one shared
 * map; open() looks there first and falls back to the page's own handle, which works for a page
 * that needs no arguments.
 */
#include "support/walking/Samples.h"

#include "game/state/rules/OpenPageUtil.h"
#include "home/parts/MenuMgr.h"

namespace walking {

namespace {

std::map<std::string, Samples::Opener>& sampleOpeners() {
  // Made at first use, since samples may be global objects, and the order in which globals of
  // several files are built isn't fixed.
  static std::map<std::string, Samples::Opener> openers;
  return openers;
}

template <class Page>
void openWithNothing(const Page& page) {
  const std::string name = page.name();
  if (!page.type()) throw Failure("missing page: " + name);
  // Decided when compiling: visit() goes before open() where a page has both without arguments,
  // and a page with neither fails when it is opened.
  if constexpr (requires { page.visit(); }) {
    page.visit();
  } else if constexpr (requires { page.open(); }) {
    page.open();
  } else {
    throw Failure("the page " + name + " needs a sample: see tests/support/walking/Samples.h");
  }
}

}  // namespace

Samples::Samples(std::initializer_list<std::pair<const std::string, Opener>> openers) {
  sampleOpeners().insert(openers);
}

void Samples::open(const std::string& name) {
  if (sampleOpeners().contains(name)) return sampleOpeners().at(name)();
#define PAGE(handle) \
  if (name == pages::handle.name()) return openWithNothing(pages::handle);
#include "PageNames.inc"
#undef PAGE
  throw Failure("there is no page or sample " + name);
}

std::vector<const PageBase*> Samples::pagesOfAPlayer() {
  std::vector<const PageBase*> all;
  for (const PageBase* page : PageBase::all()) {
    if (page != &pages::roleCreation) all.push_back(page);
  }
  return all;
}

void Samples::closeAll() {
  Managers::windows().closeAllWindow();  // first, since it takes the backdrop along
  for (const PageBase* page : PageBase::all()) {
    const Ref<Gui> view = page->view();
    if (view && !view.as<Scene>()) Managers::guis().close(view);
  }
  Managers::alerts().close();
  home::MenuMgr::instance().cleanPopMenuView();
  OpenPageUtil::openMainScene();
}

}  // namespace walking
