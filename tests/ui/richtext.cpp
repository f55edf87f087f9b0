/*
 * Checks a text field whose elements each stand on a placeholder character inside the text. The
 * helpers turn the field into two short strings, its characters with "#" for a placeholder and its
 * element names with their indexes, so that both can be compared after appending, replacing or
 * typing. Indexes count placeholders, and a change before an element must move it. Positions on
 * the screen are only brought up to date with the next frame, which the later tests step by hand.
 */
#include "ui/richtext/RichText.h"

#include <gmock/gmock.h>

#include "support/Box.h"
#include "support/ScreenTest.h"

namespace {

using namespace ui;
using core::make;
using core::Ref;
using runtime::KeyEvent;
using runtime::Node;

Ref<Node> face(double width = 30, double height = 30) {
  return support::box(width, height);
}

struct RichTexts : support::ScreenTest {
  RichTexts() {
    root->addChild(text);
    text->setSize(400, 200);
  }
  /// The text with its placeholders as "#".
  std::string content() const {
    std::string marked = text->content();
    for (std::size_t at; (at = marked.find("\u3000")) != std::string::npos;) {
      // The placeholder takes three bytes in UTF-8; as a single "#", the string's positions match
      // character indexes in plain Latin text.
      marked.replace(at, 3, "#");
    }
    return marked;
  }
  /// The elements that are named by a letter, each at its index.
  std::string elements() const {
    std::string found;
    // Looks one past the end as well, so an element left on an index that is too high shows up.
    for (int i = 0; i <= text->contentLength(); ++i) {
      if (Node* element = text->getElement(i)) found += element->name() + std::to_string(i) + " ";
    }
    return found;
  }
  static Ref<Node> named(const char* name) {
    Ref<Node> element = face();
    element->setName(name);
    return element;
  }
  const runtime::Container& layer() const {
    return dynamic_cast<runtime::Container&>(text->eleRender().render());
  }

  Ref<RichText> text = make<RichText>();
};

struct AppendCase {
  std::string_view first, second;
  std::vector<int> offsets;  // of the elements a, b, c in the second text
  std::string_view content, elements;
};

TEST_F(RichTexts, HaveTheirElementsBeforeTheCharacterAtTheOffset) {
  const AppendCase cases[] = {
      {"", "xy", {1}, "x#y", "a1 "},
      {"", "xyz", {1, 1}, "x##yz", "a1 b2 "},
      {"", "xyz", {9, 3, -1}, "xyz###", "b3 c4 a5 "},
      {"old", "xyz", {2, 0}, "old#xy#z", "b3 a6 "},
      {"old", "", {0}, "old#", "a3 "},
  };
  for (const AppendCase& c : cases) {
    for (bool html : {false, true}) {
      std::vector<RichElement> faces;
      for (int offset : c.offsets) {
        faces.push_back({named(std::string(1, char('a' + faces.size())).c_str()), offset});
      }
      text->clear();
      text->setHtml(html);
      text->append(std::string(c.first));
      text->append(std::string(c.second), faces);
      std::string expected(c.content), found = content(), places = elements();
      // In HTML two texts that are not empty become separate paragraphs. The break between them is
      // added to the expected text and taken off the indexes found.
      bool paragraphs = html && !c.first.empty() && !c.second.empty();
      if (paragraphs) {  // has one line break more, which moves the elements
        expected.insert(c.first.size(), "\n");
        places = "";
        for (int i = 0; i < text->contentLength(); ++i) {
          if (Node* e = text->getElement(i)) places += e->name() + std::to_string(i - 1) + " ";
        }
      }
      EXPECT_EQ(found, expected) << "html " << html;
      EXPECT_EQ(places, c.elements) << found;
      // textLength() leaves out the placeholders that contentLength() counts.
      EXPECT_EQ(text->textLength() + int(c.offsets.size()), text->contentLength());
    }
  }
}

TEST_F(RichTexts, EndTheirLinesWhenAsked) {
  // The carriage return becomes a line feed, and an offset beyond the text still puts the element
  // before the closing break.
  text->append("a\rb", {{face(), 9}}, true);
  text->append("c", {}, true);
  EXPECT_EQ(content(), "a\nb#\nc\n");
  EXPECT_EQ(text->text(), "a\nb\nc\n");
}

TEST_F(RichTexts, MoveTheElementsBehindAChange) {
  text->append("wxyz", {{named("a"), 0}, {named("b"), 2}});  // #wx#yz
  // An empty range inserts: two characters at 2 move b from 3 to 5, while a stays before the
  // change.
  text->replace(2, 2, "12");
  EXPECT_EQ(elements(), "a0 b5 ");
  // Removes indexes 1 to 5 and with them b. The placeholder in the new text is dropped, so offset
  // 1 lies behind "q", at index 2.
  text->replace(1, 6, "\u3000q", {{named("c"), 1}});
  EXPECT_EQ(content(), "#q#yz");
  EXPECT_EQ(elements(), "a0 c2 ");
  text->insertElement(named("d"), 0);
  text->insertElement(named("e"));
  EXPECT_EQ(elements(), "d0 a1 c3 e6 ");
  EXPECT_EQ(text->numElements(), 4);
}

TEST_F(RichTexts, FollowThePlayersTyping) {
  text->setType("input");
  text->append("xyz", {{named("a"), 2}});
  text->getFocus();
  // Typed text and keys go through the stage, so the rest of the test needs a field with focus.
  ASSERT_NE(stage->focus(), nullptr);
  text->setCaretIndex(1);
  // A typed full-width space must not pass for a placeholder; only "12" is entered, which moves a
  // from 2 to 4.
  stage->enterText("\u300012");
  EXPECT_EQ(content(), "x12y#z");
  EXPECT_EQ(elements(), "a4 ");
  text->setCaretIndex(6);
  stage->enterText("3");
  EXPECT_EQ(elements(), "a4 ");
  text->setCaretIndex(1);
  stage->pressKey(KeyEvent::Delete);
  EXPECT_EQ(elements(), "a3 ");
  text->insertElement(named("b"), 0);
  text->setCaretIndex(5);
  // With b in front, a stands at 4, so Backspace at 5 removes its placeholder and the element
  // together.
  stage->pressKey(KeyEvent::Backspace);
  EXPECT_EQ(content(), "#x2yz3");
  EXPECT_EQ(elements(), "b0 ");
  stage->pressKey(KeyEvent::Home);
  stage->pressKey(KeyEvent::ArrowRight, true);  // marks the element and types over it
  stage->enterText("!");
  EXPECT_EQ(text->numElements(), 0);
}

TEST_F(RichTexts, PutElementsOntoTheirPlaceholders) {
  text->setDefaultTextFormat({.size = 24, .color = 0xFFFFFF});
  text->setLineHeight(34);
  text->append("前后", {{face(68, 40), 1}, {face(20, 10), 2}});
  Node* tall = text->getElement(1);
  Node* low = text->getElement(3);
  // The 68 × 40 face is shrunk to the line height, 68 × 34 / 40 = 57.8, when it is added; its
  // place on the layer follows with the next frame.
  EXPECT_NEAR(tall->width(), 57.8, 1e-9);
  EXPECT_EQ(tall->height(), 34);
  EXPECT_EQ(layer().numChildren(), 0);
  steps.frame();
  EXPECT_EQ(layer().numChildren(), 2);
  for (Node* element : {tall, low}) {
    runtime::Rect cell = *text->txtRender().getCharBoundaries(element == tall ? 1 : 3);
    // The placeholder is 2 pixels wider than its element, which is centred on it within a pixel.
    EXPECT_NEAR(cell.width, element->width() + 2, 0.01);
    EXPECT_NEAR(element->x() + element->width() / 2, cell.x + cell.width / 2, 1);
    EXPECT_GE(element->y(), cell.y - 1);
    EXPECT_LE(element->y() + element->height(), cell.bottom() + 1);
  }
}

TEST_F(RichTexts, ShowTheElementsOfVisibleLinesOnly) {
  text->setType("input");
  text->setSize(400, 60);
  for (int line = 0; line < 10; ++line) text->append("line", {{face(), 0}}, true);
  steps.frame();
  EXPECT_EQ(text->numElements(), 10);
  // There is one element per line and the text is not scrolled, so the number of the last visible
  // line is also the number of elements on the layer.
  EXPECT_EQ(layer().numChildren(), text->txtRender().bottomScrollV());
  text->clear();
  text->append("none");
  text->destroy();
  // The append asked for an update that is still waiting; after destroy it must not put anything
  // on the layer.
  steps.frame();
  EXPECT_EQ(layer().numChildren(), 0);
}

TEST_F(RichTexts, MakeElementsByNameAndClass) {
  text->insertElement("CheckBoxBtn");
  text->insertElement(&runtime::classOf<runtime::Container>());
  EXPECT_EQ(text->numElements(), 2);
  // Neither an unknown name nor a class that is no display node may leave a placeholder behind, so
  // the length stays 2.
  EXPECT_THROW(text->insertElement("Missing"), std::invalid_argument);
  EXPECT_THROW(text->insertElement(&runtime::classOf<core::List>()), std::invalid_argument);
  EXPECT_EQ(text->contentLength(), 2);
}

}  // namespace
