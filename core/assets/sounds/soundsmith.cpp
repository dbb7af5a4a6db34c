// Makes a sound from its notes at build time: soundsmith win.notes win.wav
//
// A line is a note: timbre, start in seconds, pitch in Hz, length in seconds, loudness, and how far the pitch glides
// (2 is an octave up; 1 when there is nothing).
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <fstream>
#include <map>
#include <numbers>
#include <sstream>
#include <string>
#include <vector>

namespace {

constexpr int rate = 44100;
constexpr double attack = .002, release = .006; // without them a sound begins and ends with a crack

/// Shares of the note's pitch, loudness and length.
struct Partial {
    double pitch, loudness, length;
};

const std::map<std::string, std::vector<Partial>> timbres{
    {"wood", {{1, 1, 1}, {3.93, .22, .35}, {9.2, .06, .15}}},
    {"bell", {{1, 1, 1}, {2, .45, .7}, {3.01, .22, .5}, {5.4, .1, .25}}},
    {"drop", {{1, 1, 1}, {2, .12, .6}}},
};

struct Note {
    std::string timbre;
    double start = 0, pitch = 0, length = 0, loudness = 0, glide = 1;
};

std::vector<Note> readNotes(const char *path)
{
    std::vector<Note> notes;
    std::ifstream file(path);
    for (std::string line; std::getline(file, line);) {
        std::istringstream fields(line);
        Note note;
        if (!(fields >> note.timbre >> note.start >> note.pitch >> note.length >> note.loudness)
            || !timbres.contains(note.timbre))
            return {};
        if (double glide = 1; fields >> glide)
            note.glide = glide;
        notes.push_back(note);
    }
    return notes;
}

void play(const Note &note, std::vector<double> &samples)
{
    const auto first = size_t(note.start * rate), count = size_t(note.length * rate);
    samples.resize(std::max(samples.size(), first + count));
    for (const auto &partial : timbres.at(note.timbre)) {
        double phase = 0;
        for (size_t i = 0; i < count; ++i) {
            const double time = double(i) / rate, done = time / note.length;
            const double decay = std::exp(-6 * done / partial.length);
            const double edges = std::min({1.0, time / attack, (note.length - time) / release});
            samples[first + i] += note.loudness * partial.loudness * decay * edges * std::sin(phase);
            phase += 2 * std::numbers::pi * note.pitch * partial.pitch * std::pow(note.glide, done) / rate;
        }
    }
}

void writeNumber(std::ostream &file, uint32_t number, int bytes)
{
    for (int i = 0; i < bytes; ++i)
        file.put(char(number >> (8 * i)));
}

bool writeWav(const char *path, const std::vector<double> &samples)
{
    std::ofstream file(path, std::ios::binary);
    const auto size = uint32_t(samples.size() * 2);
    file << "RIFF";
    writeNumber(file, 36 + size, 4);
    file << "WAVEfmt ";
    writeNumber(file, 16, 4);
    writeNumber(file, 1, 2); // plain samples
    writeNumber(file, 1, 2); // one channel
    writeNumber(file, rate, 4);
    writeNumber(file, rate * 2, 4);
    writeNumber(file, 2, 2);
    writeNumber(file, 16, 2);
    file << "data";
    writeNumber(file, size, 4);
    for (const double sample : samples)
        writeNumber(file, uint32_t(int32_t(std::lround(std::clamp(sample, -1.0, 1.0) * 32767))), 2);
    return file.flush().good();
}

} // namespace

int main(int argc, char *argv[])
{
    const auto notes = argc == 3 ? readNotes(argv[1]) : std::vector<Note>();
    std::vector<double> samples;
    for (const auto &note : notes)
        play(note, samples);
    if (samples.empty() || !writeWav(argv[2], samples)) {
        std::fprintf(stderr, "No sound can be made from %s\n", argc > 1 ? argv[1] : "nothing");
        return 1;
    }
    return 0;
}
