#pragma once

#include "app/player/audiochannels.h"
#include "mixer.h"

#include <QThread>

class AssetManager;
class FeatureAudio;
class FeatureList;
class Speaker;

/// Plays sounds by their address, each on a channel that the player can turn down.
class Sounds : public QObject
{
    Q_OBJECT
    APP_SINGLETON(Sounds)

public:
    explicit Sounds(App &app);
    ~Sounds() override;

    /// Once, to its end. The feature's own volume counts as well.
    Q_INVOKABLE void playOneShot(const QString &address, AudioChannels::Channel channel = AudioChannels::SFX,
                                 qreal volume = 1, qreal pitch = 1, const QString &associatedFeature = {});

    /// For whoever wants to change a sound while it plays. Null for an unknown address, which is then in the log.
    std::shared_ptr<Voice> voice(const QString &address, AudioChannels::Channel channel);
    void play(const std::shared_ptr<Voice> &voice);
    /// Calls at once, or when the package of that sound has come, if the context is still there by then.
    void whenThere(const QString &address, QObject *context, const std::function<void()> &then);
    /// Something is to be heard again.
    void wake();

    /// Null when there is no such feature.
    FeatureAudio *audioOf(const QString &feature) const;
    /// How loud a feature is on a channel, apart from being muted.
    static qreal featureVolume(const FeatureAudio *audio, AudioChannels::Channel channel);

private:
    void playNow(const QString &address, AudioChannels::Channel channel, qreal volume, qreal pitch);
    void followChannels();
    std::shared_ptr<const Recording> recording(const QString &address);

    App &m_app;
    const AudioChannels &m_channels;
    const AssetManager &m_assets;
    QHash<QUrl, std::shared_ptr<const Recording>> m_recordings;
    Mixer m_mixer;
    QThread m_thread;
    Speaker *m_speaker = nullptr; // from the first sound on
};
