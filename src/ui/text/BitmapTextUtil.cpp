/*
 * Collects the text fields of a container that bear consecutive numbers and wraps each in a bitmap
 * text. The finders share one search and differ in the class they return and in whether language
 * texts are written first. Results keep the order of the numbers, so entry i belongs to number i +
 * starIndex.
 */
#include "ui/text/BitmapTextUtil.h"

#include "core/views/DisplayRemover.h"
#include "data/tables/LanguageMgr.h"

namespace ui {

using runtime::Container;
using runtime::Ref;
using runtime::TextField;

namespace {

std::vector<Ref<TextField>> numberedFields(const Container& container, const std::string& name,
                                           int starIndex) {
  std::vector<Ref<TextField>> fields;
  // The number of children is merely an upper bound for the search; the fields are looked up by
  // name, not by their place in the container.
  for (int i = 0; i < container.numChildren(); ++i) {
    auto* field = container.child<TextField>(name + std::to_string(i + starIndex));
    // A gap ends the search: with txt1, txt2 and txt4, starting at 1, two fields come back.
    if (!field) break;
    fields.push_back(field);
  }
  return fields;
}

template <class Text>
std::vector<Ref<Text>> wrapped(const std::vector<Ref<TextField>>& fields) {
  std::vector<Ref<Text>> texts;
  texts.reserve(fields.size());
  for (const Ref<TextField>& field : fields) texts.push_back(runtime::make<Text>(field));
  return texts;
}

}  // namespace

BitmapTextUtil::Labels BitmapTextUtil::findTFInContainer(Container& container,
                                                         const std::string& txtName,
                                                         int starIndex) {
  return wrapped<StaticEmfontTF>(numberedFields(container, txtName, starIndex));
}

std::vector<Ref<EmfontTF>> BitmapTextUtil::findTFInContainer2(Container& container,
                                                              const std::string& txtName,
                                                              int starIndex) {
  return wrapped<EmfontTF>(numberedFields(container, txtName, starIndex));
}

BitmapTextUtil::Labels BitmapTextUtil::findTFAndSetText(Container& container,
                                                        const std::vector<int>& txtIds,
                                                        const std::string& txtName, int starIndex) {
  std::vector<Ref<TextField>> fields = numberedFields(container, txtName, starIndex);
  for (std::size_t i = 0; i < fields.size() && !txtIds.empty(); ++i) {
    // Fields beyond the end of the ids get the text of id 0: two ids for three fields leave the
    // third with it. Surplus ids are ignored.
    int id = i < txtIds.size() ? txtIds[i] : 0;
    fields[i]->setHtmlText(data::LanguageMgr::instance().getString(id));
  }
  // Wrapped only now, so that each bitmap text is made from a field that already holds its final
  // text.
  return wrapped<StaticEmfontTF>(fields);
}

void BitmapTextUtil::deleteText(const Ref<runtime::Node>& txt) {
  core::DisplayRemover::removeFromParent(txt);
}

}  // namespace ui
