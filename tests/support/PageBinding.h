#pragma once

namespace support {

/// Gives a page back its binding when a test that bound it to a class of its own ends.
template <class Page>
class PageBinding {
 public:
  explicit PageBinding(Page& page) : _page(page), _before(page) {}
  ~PageBinding() { _page = _before; }

 private:
  Page& _page;
  const Page _before;
};

}  // namespace support
