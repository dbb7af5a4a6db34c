#pragma once

#include "app/player/audiochannels.h"

/// Mutes the whole app for as long as a screen wants it, and gives back what was before. It never makes a muted app
/// heard.
class Silence
{
public:
    explicit Silence(AudioChannels &channels) : m_channels(channels) { }
    ~Silence() { end(); }
    Q_DISABLE_COPY_MOVE(Silence)

    void begin(bool muted)
    {
        if (!m_before)
            m_before = m_channels.isMuted();
        m_channels.setMuted(*m_before || muted);
    }
    void end()
    {
        if (const auto before = std::exchange(m_before, {}))
            m_channels.setMuted(*before);
    }
    bool isOn() const { return m_before.has_value(); }

private:
    AudioChannels &m_channels;
    std::optional<bool> m_before;
};
