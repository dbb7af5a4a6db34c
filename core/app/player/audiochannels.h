#pragma once

#include "app/app.h"

/// The volumes of slots, music, effects and notifications. Players of sound take their gain from here and follow
/// changed(). Settings live as long as the process, also beyond a reload.
class AudioChannels : public QObject
{
    Q_OBJECT
    APP_SINGLETON(AudioChannels)
    Q_PROPERTY(bool muted READ isMuted WRITE setMuted NOTIFY changed)

public:
    enum Channel { Master, Slots, Music, SFX, SFXReverb, Notifications };
    Q_ENUM(Channel)

    explicit AudioChannels(App &) { }

    /// Of everything at once.
    bool isMuted() const;
    void setMuted(bool muted);

    /// 1 is the level at which the channel was mixed.
    Q_INVOKABLE double volume(AudioChannels::Channel channel) const;
    /// On a muted channel it holds from the moment the channel is heard again.
    Q_INVOKABLE void setVolume(AudioChannels::Channel channel, double volume);
    Q_INVOKABLE bool isChannelMuted(AudioChannels::Channel channel) const;
    Q_INVOKABLE void muteChannel(AudioChannels::Channel channel, bool mute = true);

    /// What a player of that channel multiplies its sound with.
    Q_INVOKABLE double gain(AudioChannels::Channel channel) const;

Q_SIGNALS:
    void changed();
};
