/*
 * Synthesizes the sounds of a table and encodes them as MP3. Rows with the same name make one
 * sound: play adds each of them into one buffer from time zero, so that they sound together, each
 * with its own voice and beat. Then finish trims and tames the sum, and encoded turns it into
 * bytes. packSounds gives the cells of these rows to the tree as the source, so all this runs only
 * for sounds that do not stand there already.
 */
#include <algorithm>
#include <cmath>
#include <lame/lame.h>
#include <sstream>
#include <stdexcept>

#include "Pack.h"
#include "Sheet.h"

namespace {

constexpr int Rate = 44100;
constexpr double Longest = 2.5;  // seconds that a note can be heard

double wave(double turns) {
  return std::sin(2 * M_PI * turns);
}

/// What an instrument sounds like `t` seconds after a note of `f` hertz was struck.
using Voice = double (*)(double f, double t);

double pluck(double f, double t) {  // a silk string
  double sum = 0;
  // Overtone k starts at 1/k of the loudness and fades at 1.8 + 1.3k: 3.1 for the first, 10.9 for
  // the seventh, so the tone grows duller as it dies.
  for (int k = 1; k <= 7; ++k) sum += wave(f * k * t) / k * std::exp(-t * (1.8 + 1.3 * k));
  return sum * std::min(1.0, t * 400);
}
double bell(double f, double t) {
  return wave(f * t) * std::exp(-t * 2) + wave(f * 2.76 * t) * std::exp(-t * 4) / 2 +
         wave(f * 5.4 * t) * std::exp(-t * 8) / 4;
}
double drum(double f, double t) {
  // The phase runs ahead by up to 1.5 turns, quickest at the strike, so the pitch starts about 45
  // hertz above f and drops to it.
  return wave(f * t + 1.5 * (1 - std::exp(-t * 30))) * std::exp(-t * 9) * 1.6;
}
double flute(double f, double t) {
  double breath = std::min(1.0, t * 12) * std::exp(-t * 1.6);
  return (wave(f * t + 0.004 * f / 440 * wave(5 * t)) + wave(f * 2 * t) / 6) * breath;
}
double wind(double f, double t) {  // noise around the note
  double noise = wave(f * t + 9 * wave(f * 0.37 * t) + 7 * wave(f * 0.71 * t + 0.3));
  return noise * std::min(1.0, t * 15) * std::exp(-t * 7);
}

const std::map<std::string, Voice> Voices = {
    {"pluck", pluck}, {"bell", bell}, {"drum", drum}, {"flute", flute}, {"wind", wind}};

/// Hertz of "A4" or "F#3".
double pitch(const std::string& note) {
  constexpr int Steps[] = {9, 11, 0, 2, 4, 5, 7};  // from C up, for A to G
  bool isSharp = note.size() == 3 && note[1] == '#';
  // The size is tested first, so an empty note, as between the signs of "C4++E4", throws before
  // its first letter is read.
  if (note.size() != (isSharp ? 3u : 2u) || note[0] < 'A' || note[0] > 'G') {
    throw std::runtime_error("\"" + note + "\" is no note");
  }
  // "A4" gives 9 + 0 + 0 and so 440 hertz; "F#3" gives 5 + 1 - 12 = -6, 15 semitones lower, about
  // 185.
  int step = Steps[note[0] - 'A'] + isSharp + 12 * (note.back() - '4');
  return 440 * std::pow(2, (step - 9) / 12.0);
}

/// Adds the notes of a row; each lasts a beat, "." is a pause, "C4+E4" sound together.
void play(const Sheet& sheet, const Sheet::Row& row, std::vector<float>& samples) {
  auto voice = Voices.find(sheet.cell(row, "voice"));
  if (voice == Voices.end()) {
    throw std::runtime_error("\"" + sheet.cell(row, "voice") + "\" is no instrument");
  }
  double beat = sheet.number(row, "beat", 0.25), volume = sheet.number(row, "volume", 1);
  std::istringstream beats(sheet.cell(row, "notes"));
  double start = 0;
  for (std::string chord; beats >> chord; start += beat) {
    // A pause leaves nothing to split, so no note is added, but the loop still moves start on by a
    // beat.
    std::istringstream notes(chord == "." ? "" : chord);
    for (std::string note; std::getline(notes, note, '+');) {
      double f = pitch(note);
      auto from = std::size_t(start * Rate);
      // Grows but never shrinks, as an earlier row may reach further; the new samples are zero. A
      // note at 0.5 seconds starts at sample 22050 and needs 110250 from there.
      samples.resize(std::max(samples.size(), from + std::size_t(Longest * Rate)));
      for (std::size_t i = from; i < from + std::size_t(Longest * Rate); ++i) {
        samples[i] += float(volume * 0.2 * voice->second(f, double(i - from) / Rate));
      }
    }
  }
}

/// Cuts the silence at the end and softens what is too loud.
void finish(std::vector<float>& samples) {
  auto loudness = [](float sample) { return std::abs(sample); };
  while (!samples.empty() && loudness(samples.back()) < 0.002f) samples.pop_back();
  constexpr float Loudest = 0.9f;
  float peak = samples.empty() ? 0 : loudness(*std::ranges::max_element(samples, {}, loudness));
  if (peak <= Loudest) return;
  // One factor for all keeps the balance: a peak of 1.8 halves every sample.
  for (float& sample : samples) sample *= Loudest / peak;
}

std::string encoded(const std::vector<float>& samples) {
  lame_t lame = lame_init();
  lame_set_in_samplerate(lame, Rate);
  lame_set_num_channels(lame, 1);
  lame_set_brate(lame, 48);
  lame_init_params(lame);
  std::string mp3(samples.size() * 5 / 4 + 7200, '\0');
  auto* bytes = reinterpret_cast<unsigned char*>(mp3.data());
  int size = lame_encode_buffer_ieee_float(lame, samples.data(), samples.data(),
                                           int(samples.size()), bytes, int(mp3.size()));
  // The flush writes behind what is there already. A negative size is an error code and must not
  // serve as an offset; it goes on to the throw, after lame_close has freed the encoder.
  if (size >= 0) size += lame_encode_flush(lame, bytes + size, int(mp3.size()) - size);
  lame_close(lame);
  if (size <= 0) throw std::runtime_error("the sound cannot be encoded");
  mp3.resize(std::size_t(size));
  return mp3;
}

}  // namespace

void packSounds(const std::filesystem::path& assets, Tree& tree) {
  Sheet sheet = Sheet::read(assets / "sounds" / "sounds");
  std::map<std::string, std::vector<Sheet::Row>> sounds;
  for (const Sheet::Row& row : sheet.rows) sounds[sheet.cell(row, "name")].push_back(row);
  for (const auto& sound : sounds) {
    const std::string& name = sound.first;
    const std::vector<Sheet::Row>& rows = sound.second;
    std::string source;
    for (const Sheet::Row& row : rows) {
      for (const std::string& cell : row) source += cell + "\n";
    }
    tree.add(source, [&] {
      std::vector<float> samples;
      for (const Sheet::Row& row : rows) play(sheet, row, samples);
      finish(samples);
      return Tree::Files{{"resource/music/" + name + ".mp3", encoded(samples)}};
    });
  }
}
