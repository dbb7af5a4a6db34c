#include "mixer.h"

#include <QtEndian>

#include <algorithm>
#include <cmath>

std::optional<Recording> Recording::fromWav(const QByteArray &wav)
{
    if (!wav.startsWith("RIFF") || wav.mid(8, 4) != "WAVE")
        return {};
    Recording recording;
    for (qsizetype at = 12; at + 8 <= wav.size();) {
        const auto name = wav.mid(at, 4);
        const qsizetype size = qFromLittleEndian<quint32>(wav.constData() + at + 4);
        const auto chunk = wav.mid(at + 8, size);
        if (name == "fmt " && chunk.size() >= 16) {
            const auto word = [&](int offset) { return qFromLittleEndian<quint16>(chunk.constData() + offset); };
            if (word(0) != 1 || word(2) != 1 || word(14) != 16)
                return {};
            recording.rate = qFromLittleEndian<qint32>(chunk.constData() + 4);
        } else if (name == "data") {
            for (qsizetype i = 0; i + 2 <= chunk.size(); i += 2)
                recording.samples.push_back(float(qFromLittleEndian<qint16>(chunk.constData() + i)) / 32768);
        }
        at += 8 + size + size % 2;
    }
    if (recording.rate <= 0 || recording.samples.empty())
        return {};
    return recording;
}

void Mixer::play(const std::shared_ptr<Voice> &voice)
{
    const std::lock_guard lock(m_mutex);
    m_voices.push_back(voice);
}

bool Mixer::isIdle() const
{
    const std::lock_guard lock(m_mutex);
    return std::ranges::all_of(m_voices, [](const auto &voice) { return voice->paused && !voice->over; });
}

void Mixer::mix(std::span<qint16> stereo, int rate)
{
    const std::lock_guard lock(m_mutex);
    m_sum.assign(stereo.size() / 2, 0);
    std::erase_if(m_voices, [&](const auto &voice) { return !add(*voice, rate); });
    for (size_t i = 0; i < m_sum.size(); ++i)
        stereo[2 * i] = stereo[2 * i + 1] = qint16(std::lround(std::clamp(m_sum[i], -1.0F, 1.0F) * 32767));
}

/// False when it was heard for the last time.
bool Mixer::add(Voice &voice, int rate)
{
    const bool last = voice.over;
    const float wanted = last || voice.paused ? 0 : voice.volume * m_channels.at(size_t(voice.channel));
    float gain = voice.gain.value_or(wanted);
    if (voice.paused && gain == 0)
        return !last;
    const float slope = (wanted - gain) / float(std::max<size_t>(1, m_sum.size()));
    const auto &samples = voice.recording->samples;
    const double step = double(voice.speed) * voice.recording->rate / rate;
    for (float &sum : m_sum) {
        if (voice.position >= double(samples.size())) {
            if (!voice.looping) {
                voice.over = true;
                return false;
            }
            voice.position = std::fmod(voice.position, double(samples.size()));
        }
        const auto at = size_t(voice.position);
        const float next = at + 1 < samples.size() ? samples[at + 1] : voice.looping ? samples[0] : 0;
        sum += gain * std::lerp(samples[at], next, float(voice.position - double(at)));
        gain += slope;
        voice.position += step;
    }
    voice.gain = wanted;
    return !last;
}
