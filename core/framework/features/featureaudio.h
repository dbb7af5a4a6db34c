#pragma once

#include "foundation/preferences.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// How loud a feature is. That it is muted is kept on the device, its volumes last as long as the run.
class FeatureAudio : public QObject
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(bool muted READ isMuted WRITE setMuted NOTIFY mutedChanged)
    Q_PROPERTY(double musicVolume READ musicVolume WRITE setMusicVolume NOTIFY musicVolumeChanged)
    Q_PROPERTY(double sfxVolume READ sfxVolume WRITE setSfxVolume NOTIFY sfxVolumeChanged)

public:
    explicit FeatureAudio(const QString &feature) : m_muteStateKey(feature + QStringLiteral(".muteState")) { }

    /// For a feature whose switch is stored in a way of its own: a flag that is true while it is heard.
    void keepSwitch(const QString &key) { m_switchKey = key; }

    bool isMuted() const
    {
        return m_switchKey.isEmpty() ? Preferences::get(m_muteStateKey, 0) != 0 : !Preferences::get(m_switchKey, true);
    }
    void setMuted(bool muted)
    {
        if (muted == isMuted())
            return;
        if (m_switchKey.isEmpty())
            Preferences::set(m_muteStateKey, muted ? 1 : 0);
        else
            Preferences::set(m_switchKey, !muted);
        Q_EMIT mutedChanged();
    }
    double musicVolume() const { return m_musicVolume; }
    void setMusicVolume(double volume) { set(m_musicVolume, volume, &FeatureAudio::musicVolumeChanged); }
    double sfxVolume() const { return m_sfxVolume; }
    void setSfxVolume(double volume) { set(m_sfxVolume, volume, &FeatureAudio::sfxVolumeChanged); }

Q_SIGNALS:
    void mutedChanged();
    void musicVolumeChanged();
    void sfxVolumeChanged();

private:
    void set(double &member, double volume, void (FeatureAudio::*changed)())
    {
        const double limited = qBound(0.0, volume, 1.0);
        if (std::exchange(member, limited) != limited)
            Q_EMIT(this->*changed)();
    }

    const QString m_muteStateKey;
    QString m_switchKey;
    double m_musicVolume = 1;
    double m_sfxVolume = 1;
};
