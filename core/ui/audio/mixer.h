#pragma once

#include <QByteArray>

#include <array>
#include <atomic>
#include <memory>
#include <mutex>
#include <optional>
#include <span>
#include <vector>

/// A sound in memory, in one channel.
struct Recording {
    std::vector<float> samples;
    int rate = 0; // samples a second

    /// Of 16 bits and one channel; nothing for whatever else a file may hold.
    static std::optional<Recording> fromWav(const QByteArray &wav);
};

/// A sound while it plays. All but the last two members may be changed while the mixer works on another thread.
struct Voice {
    Voice(std::shared_ptr<const Recording> what, int where) : recording(std::move(what)), channel(where) { }

    const std::shared_ptr<const Recording> recording;
    const int channel;
    std::atomic<float> volume = 1;
    std::atomic<float> speed = 1; // raises the pitch as well
    std::atomic<bool> looping = false;
    std::atomic<bool> paused = false;
    /// Ends it, and tells that it has ended.
    std::atomic<bool> over = false;

    double position = 0;
    std::optional<float> gain; // that it was last heard with
};

/// Adds up all that sounds. Whatever changes in loudness does so without a crack.
class Mixer
{
public:
    void play(const std::shared_ptr<Voice> &voice);
    void setChannelGain(int channel, float gain) { m_channels.at(size_t(channel)) = gain; }
    /// Nothing will be heard until the next change.
    bool isIdle() const;
    /// The next moments, for the left and the right ear.
    void mix(std::span<qint16> stereo, int rate);

private:
    bool add(Voice &voice, int rate);

    mutable std::mutex m_mutex;
    std::vector<std::shared_ptr<Voice>> m_voices;
    std::vector<float> m_sum;
    std::array<std::atomic<float>, 6> m_channels{1, 1, 1, 1, 1, 1};
};
