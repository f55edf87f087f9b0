/*
 * Passes errors and missing names on to two replaceable functions that are held for the whole
 * process, each with the error stream as its default.
 */
#include "runtime/objects/Report.h"

#include <iostream>
#include <set>
#include <utility>

namespace runtime {
namespace {

std::function<void(const std::string&)>& installed() {
  static std::function<void(const std::string&)> report;
  return report;
}

MissingReport& missingReport() {
  // Never deleted, so it can still be called while other statics are being destroyed.
  static auto* report = new MissingReport(
      [told = std::set<std::string>()](const std::string& kind, const std::string& name) mutable {
        std::string line = "missing " + kind + ": " + name;
        // The set belongs to this default function, so a repeated kind and name stays silent.
        if (told.insert(line).second) std::cerr << line << '\n';
      });
  return *report;
}

}  // namespace

MissingReport setMissingReport(MissingReport report) {
  return std::exchange(missingReport(), std::move(report));
}

void reportMissing(const std::string& kind, const std::string& name) {
  if (missingReport()) missingReport()(kind, name);
}

void setErrorReport(std::function<void(const std::string&)> report) {
  installed() = std::move(report);
}

void reportError(const std::string& message) {
  if (installed()) {
    installed()(message);
  } else {
    std::cerr << "error in a handler: " << message << '\n';
  }
}

}  // namespace runtime
