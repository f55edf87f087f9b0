#pragma once

#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "support/Folders.h"
#include "support/ScreenTest.h"

namespace data {

/// Base of the tests that load files, with simple decoders in place of the real ones.
struct LoadTest : support::ScreenTest {
  /// ".txt" files are decoded at once, ".img" files when `finish` is called. The value is the text
  /// of the file, if that is not "broken".
  struct Decoder : runtime::Counted, IGroupDecoder {
    struct Waiting {
      std::string url;
      Value value;
      Decoded callback;
    };

    int getDecodeType(const std::string& fileType) const override { return fileType != ".txt"; }
    Value synDecode(const std::string&, const Ref<Bytes>& bytes) override {
      std::string text = bytes->content();
      bytes->clear();  // as real ones do, in their way
      return text == "broken" ? Value() : Value(text);
    }
    void asynDecode(const std::string& fileType, const std::string& url, const Ref<Bytes>& bytes,
                    Decoded callback) override {
      if (fileType != ".img") return callback(url, {});
      waiting.push_back({url, synDecode(fileType, bytes), callback});
    }
    void asynStop(const std::string&, const std::string& url, const Decoded& callback) override {
      std::erase_if(waiting,
                    [&](auto& known) { return known.url == url && known.callback == callback; });
    }
    void asynStopAll() override { waiting.clear(); }
    void destroy() override {}

    void finish() {
      for (const Waiting& done : std::exchange(waiting, {})) done.callback(done.url, done.value);
    }
    std::vector<Waiting> waiting;
  };

  /// Leads to the program's own files and to web addresses.
  struct Resolver : runtime::Counted, ITacticsMaker {
    struct Answer : runtime::Counted, ITacticsData {
      const std::string& path() const override { return name; }
      const FilePoints& filePoints() const override { return place; }
      const std::string& fileType() const override { return type; }
      void destroy() override {}
      std::string name, type;
      FilePoints place;
    };
    Ref<ITacticsData> getTactics(const std::string& path) override {
      auto answer = core::make<Answer>();
      answer->name = path;
      answer->type = path.substr(path.rfind('.'));
      if (path.starts_with("http")) {
        answer->place = path;
      } else {
        answer->place = runtime::File::application() / path;
      }
      return answer;
    }
    void destroy() override { destroyed = true; }

    bool destroyed = false;
  };

  LoadTest() {
    loaders.init(nullptr, decoder);
    loaders.setTacticsMaker(resolver);
    for (std::string name : {"a.txt", "b.txt", "c.txt", "end.txt", "p.img", "q.img"}) {
      folders.put("application/" + name, "<" + name + ">");
    }
    folders.put("application/broken.txt", "broken");
    folders.put("application/strange.bmv", "?");
  }

  void run() { steps.run(20); }

  support::Folders folders;
  LoaderMgr& loaders = core::Managers::loaders();
  ResourceMgr& resources = core::Managers::resources();
  Ref<Decoder> decoder = core::make<Decoder>();
  Ref<Resolver> resolver = core::make<Resolver>();
};

}  // namespace data
