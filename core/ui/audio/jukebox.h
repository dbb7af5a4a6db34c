#pragma once

#include "track.h"

#include <QQmlListProperty>
#include <QQmlParserStatus>

/// The named sounds of a screen. They follow the volumes of the feature they belong to. A name that it doesn't know is
/// a line in the log.
class Jukebox : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QQmlListProperty<Track> tracks READ tracks CONSTANT)
    Q_CLASSINFO("DefaultProperty", "tracks")
    /// Its name; empty for none.
    Q_PROPERTY(QString associatedFeature MEMBER m_associatedFeature NOTIFY changed)
    Q_PROPERTY(bool mute READ isMute WRITE setMute NOTIFY changed)

public:
    using QObject::QObject;

    QQmlListProperty<Track> tracks() { return {this, &m_tracks}; }
    bool isMute() const { return m_mute; }
    void setMute(bool mute);
    /// For screens that belong to no feature of the list.
    void follow(FeatureAudio *audio);

    Q_INVOKABLE QStringList trackNames() const;
    /// Null when there is none of that name.
    Q_INVOKABLE Track *track(const QString &trackName) const;
    Q_INVOKABLE bool isPlaying(const QString &trackName) const;

    Q_INVOKABLE void playTrack(const QString &trackName);
    Q_INVOKABLE void playTrackWithVolume(const QString &trackName, qreal volume);
    Q_INVOKABLE void playRandomTrack();
    /// Once more, on top of what plays.
    Q_INVOKABLE void playAsOneShot(const QString &trackName);
    Q_INVOKABLE void pauseTrack(const QString &trackName);
    Q_INVOKABLE void unPauseTrack(const QString &trackName);
    Q_INVOKABLE void stopTrack(const QString &trackName);

    /// A share of the track's own volume. A fade that runs goes on instead.
    Q_INVOKABLE void setVolume(const QString &trackName, qreal volume);
    Q_INVOKABLE void setNewVolumeBaseline(const QString &trackName, qreal maxVolume);
    Q_INVOKABLE void resetAllVolumes();
    /// Until the whole jukebox or its feature is muted or heard again.
    Q_INVOKABLE void muteTrack(const QString &trackName);
    Q_INVOKABLE void unMuteTrack(const QString &trackName);

    /// A track that is silent goes on playing: the next fade takes it up where it is, unless it is to restart.
    Q_INVOKABLE void fadeIn(const QString &trackName, qreal duration = 1, bool restart = false);
    Q_INVOKABLE void fadeOut(const QString &trackName, qreal duration = 1);
    Q_INVOKABLE void fadeAllIn(qreal duration = 1, bool restart = false);
    Q_INVOKABLE void fadeAllOut(qreal duration = 1);

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void changed();

private:
    Track *known(const QString &trackName) const;
    void begin(Track &track);
    void play(Track &track, qreal level);
    void fadeIn(Track &track, qreal duration, bool restart);
    void applyMute();
    void applyVolumes();

    QList<Track *> m_tracks;
    QList<Track *> m_early; // wanted before it was complete
    QString m_associatedFeature;
    QPointer<FeatureAudio> m_audio;
    Sounds *m_sounds = nullptr;
    bool m_mute = false;
};
