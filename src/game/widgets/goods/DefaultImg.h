#pragma once

#include <map>

#include "game/Words.h"

namespace game {

/// A picture file, for which a picture of the skins can stand in.
class DefaultImg : public SimpleImg {
 public:
  /// Takes the place of the file, also of one that is still loading.
  void setDefaultBmp(const std::string& defaultClass, int offsetX, int offsetY);
  void destroy() override;

  Callback<> shown;  ///< told of every new picture

 protected:
  void updateData(const Ref<ImgData>& imgData) override;

 private:
  std::map<std::string, Ref<ImgData>> _defaults;
};

}  // namespace game
