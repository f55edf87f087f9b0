#pragma once

#include <string>

#include "runtime/display/Container.h"
#include "ui/pictures/Img.h"

namespace ui {

/// Shows a picture file by its path, as soon as it is loaded, and keeps it in the cache meanwhile.
///
///     icon->setSource(ImageResPathUtil::getAttributeImageByBaseID(1));
class SimpleImg : public runtime::Container, public core::IDestroy {
 public:
  SimpleImg();

  const std::string& source() const { return _source; }
  /// An empty path shows nothing. A file that failed to load is tried again after another path.
  virtual void setSource(const std::string& source);
  virtual void clear();
  void destroy() override;

  Img& img() const { return *_img; }
  const core::Ref<data::ImgData>& imgData() const { return _img->imgData(); }

  bool smoothing() const { return _img->smoothEnable(); }
  void setSmoothing(bool smoothing) { _img->setSmoothEnable(smoothing); }
  /// Whether a file that nobody shows any more is freed at once, and not with the next collection.
  bool autoCollect() const { return _autoCollect; }
  void setAutoCollect(bool collect) { _autoCollect = collect; }
  /// Whether each new picture raises a `ResizeEvent`, perhaps before `setSource` returns.
  bool launchResizeAble() const { return _launchResizeAble; }
  void setLaunchResizeAble(bool launch) { _launchResizeAble = launch; }

 protected:
  /// Shows a picture: the loaded one, or one that a subclass brings.
  virtual void updateData(const core::Ref<data::ImgData>& imgData);

 private:
  void loadComplete();
  void release();

  const core::Ref<Img> _img = core::make<Img>();
  std::string _source;
  bool _isHeld = false;  // a reference to the file in the cache
  bool _autoCollect = true, _launchResizeAble = false;
};

}  // namespace ui
