#pragma once

#include "sounds.h"

#include <QVariantAnimation>

/// One sound of a jukebox.
class Track : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    /// What the jukebox calls it. It answers to its address as well.
    Q_PROPERTY(QString name MEMBER m_name NOTIFY changed)
    Q_PROPERTY(QString address MEMBER m_address NOTIFY changed)
    Q_PROPERTY(AudioChannels::Channel channel MEMBER m_channel NOTIFY changed)
    /// The level at which it was meant to be heard, up to 1.
    Q_PROPERTY(qreal volume READ volume WRITE setVolume NOTIFY changed)
    Q_PROPERTY(bool loop READ isLoop WRITE setLoop NOTIFY changed)
    /// Raises the pitch as well. Up to 3.
    Q_PROPERTY(qreal playbackRate READ playbackRate WRITE setPlaybackRate NOTIFY changed)

public:
    using QObject::QObject;
    ~Track() override { stop(); }

    QString name() const { return m_name; }
    QString address() const { return m_address; }
    AudioChannels::Channel channel() const { return m_channel; }
    qreal volume() const { return m_volume; }
    void setVolume(qreal volume);
    bool isLoop() const { return m_loop; }
    void setLoop(bool loop);
    qreal playbackRate() const { return m_playbackRate; }
    void setPlaybackRate(qreal rate);

    bool isPlaying() const { return !m_paused && (m_voice ? !m_voice->over : m_waiting != nullptr); }
    /// From the start, as soon as its package is there.
    void play(Sounds &sounds);
    void pause(bool paused, Sounds &sounds);
    void stop();

    /// The level of the moment; a fade sets its own.
    void setLevel(qreal level);
    bool isFading() const { return m_fade.state() == QAbstractAnimation::Running; }
    void fade(qreal from, qreal to, qreal seconds);
    void stopFade() { m_fade.stop(); }
    void setMuted(bool muted);
    void setFeatureVolume(qreal volume);
    /// With the feature's volume, before its channel.
    qreal loudness() const { return m_muted ? 0 : m_level * m_featureVolume; }
    qreal level() const { return m_level; }

Q_SIGNALS:
    void changed();

private:
    void apply();

    QString m_name;
    QString m_address;
    AudioChannels::Channel m_channel = AudioChannels::SFX;
    qreal m_volume = 1;
    qreal m_level = 1;
    qreal m_featureVolume = 1;
    qreal m_playbackRate = 1;
    bool m_loop = false;
    bool m_muted = false;
    bool m_paused = false;
    std::unique_ptr<QObject> m_waiting; // for its package
    QVariantAnimation m_fade;
    std::shared_ptr<Voice> m_voice;
};
