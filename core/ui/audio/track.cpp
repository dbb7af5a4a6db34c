#include "track.h"

void Track::setVolume(qreal volume)
{
    m_volume = volume > 0 ? qMin(volume, 1.0) : 0;
    setLevel(m_volume);
    Q_EMIT changed();
}

void Track::setLoop(bool loop)
{
    m_loop = loop;
    apply();
    Q_EMIT changed();
}

void Track::setPlaybackRate(qreal rate)
{
    m_playbackRate = rate > .1 ? qMin(rate, 3.0) : .1;
    apply();
    Q_EMIT changed();
}

void Track::play(Sounds &sounds)
{
    stop();
    m_waiting = std::make_unique<QObject>();
    sounds.whenThere(m_address, m_waiting.get(), [this, &sounds] {
        m_waiting.release()->deleteLater();
        m_voice = sounds.voice(m_address, m_channel);
        if (!m_voice)
            return;
        m_voice->paused = m_paused;
        apply();
        sounds.play(m_voice);
    });
}

void Track::pause(bool paused, Sounds &sounds)
{
    if (std::exchange(m_paused, paused) == paused || !m_voice || m_voice->over)
        return;
    m_voice->paused = paused;
    if (!paused)
        sounds.wake();
}

void Track::stop()
{
    if (m_voice)
        m_voice->over = true;
    m_voice.reset();
    m_waiting.reset();
    m_paused = false;
}

void Track::setLevel(qreal level)
{
    m_level = level > 0 ? qMin(level, 1.0) : 0;
    apply();
}

void Track::fade(qreal from, qreal to, qreal seconds)
{
    m_fade.stop();
    m_fade.disconnect(this);
    setLevel(from);
    connect(&m_fade, &QVariantAnimation::valueChanged, this, [this](const QVariant &now) { setLevel(now.toReal()); });
    m_fade.setStartValue(from);
    m_fade.setEndValue(to);
    m_fade.setDuration(int(qMax(0.0, seconds) * 1000));
    m_fade.setEasingCurve(QEasingCurve::OutQuad);
    m_fade.start();
}

void Track::setMuted(bool muted)
{
    m_muted = muted;
    apply();
}

void Track::setFeatureVolume(qreal volume)
{
    m_featureVolume = volume;
    apply();
}

void Track::apply()
{
    if (!m_voice)
        return;
    m_voice->volume = float(loudness());
    m_voice->speed = float(m_playbackRate);
    m_voice->looping = m_loop;
}
