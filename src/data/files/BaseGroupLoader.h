#pragma once

#include <deque>
#include <vector>

#include "data/files/IAsynLoader.h"
#include "runtime/objects/OrderedMap.h"

namespace data {

/// Some readers that share the work. Reads wait for a free reader in the order of asking; who asks
/// for a file that is already on its way joins that read and gets the very same bytes.
class BaseGroupLoader : public runtime::Counted, public core::IDestroy {
 public:
  explicit BaseGroupLoader(int threads = 3) : _threads(threads) {}
  void onMade();

  /// Nothing happens when a wish for this file with the same callbacks is already there.
  void add(const LoadMand& mand);
  /// Withdraws the wishes for this file with these callbacks; those left out match any. A read that
  /// nobody wants any more is stopped.
  void stop(const LoadMand& mand);
  /// Drops all wishes. New readers take the place of those that are still busy.
  void stopAll();
  void destroy() override;

 protected:
  virtual Ref<IAsynLoader> creatAsynLoader() = 0;
  /// Lets free readers start what waits.
  void exeQueue();

 private:
  using Mands = std::vector<LoadMand>;

  void completed(const std::string& url, const Ref<Bytes>& bytes);
  void failed(const std::string& url, const std::string& error);
  void progress(const std::string& url, double loaded, double total);
  Mands take(const std::string& url);

  const int _threads;
  std::vector<Ref<IAsynLoader>> _loaderList;
  runtime::OrderedMap<std::string, Mands> _mandDepot;  // by location
  std::deque<FilePoints> _mandQueue;                   // each location once
};

}  // namespace data
