#include "jukebox.h"

#include "foundation/log.h"
#include "framework/features/featureaudio.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

void Jukebox::componentComplete()
{
    m_sounds = &App::of(qmlEngine(this)).get<Sounds>();
    follow(m_sounds->audioOf(m_associatedFeature));
    for (auto *track : std::exchange(m_early, {}))
        track->play(*m_sounds);
}

/// A screen may ask for music while it is still being built: its tracks don't know their addresses yet.
void Jukebox::begin(Track &track)
{
    if (m_sounds)
        track.play(*m_sounds);
    else if (!m_early.contains(&track))
        m_early += &track;
}

void Jukebox::follow(FeatureAudio *audio)
{
    if (m_audio)
        m_audio->disconnect(this);
    m_audio = audio;
    if (m_audio) {
        connect(m_audio, &FeatureAudio::mutedChanged, this, &Jukebox::applyMute);
        connect(m_audio, &FeatureAudio::musicVolumeChanged, this, &Jukebox::applyVolumes);
        connect(m_audio, &FeatureAudio::sfxVolumeChanged, this, &Jukebox::applyVolumes);
    }
    applyMute();
    applyVolumes();
}

void Jukebox::setMute(bool mute)
{
    m_mute = mute;
    applyMute();
    Q_EMIT changed();
}

void Jukebox::applyMute()
{
    for (auto *track : std::as_const(m_tracks))
        track->setMuted(m_mute || (m_audio && m_audio->isMuted()));
}

void Jukebox::applyVolumes()
{
    for (auto *track : std::as_const(m_tracks))
        track->setFeatureVolume(Sounds::featureVolume(m_audio, track->channel()));
}

QStringList Jukebox::trackNames() const
{
    QStringList names;
    for (const auto *track : m_tracks)
        names += track->name();
    return names;
}

Track *Jukebox::track(const QString &trackName) const
{
    for (auto *track : m_tracks) {
        if (track->name() == trackName)
            return track;
    }
    const auto same = std::ranges::find(m_tracks, trackName, &Track::address);
    return same == m_tracks.end() ? nullptr : *same;
}

Track *Jukebox::known(const QString &trackName) const
{
    auto *found = track(trackName);
    if (!found)
        Log::warning(u"The jukebox has no track \"%1\""_s.arg(trackName), "audio");
    return found;
}

bool Jukebox::isPlaying(const QString &trackName) const
{
    const auto *track = known(trackName);
    return track && track->isPlaying();
}

void Jukebox::play(Track &track, qreal level)
{
    track.stopFade();
    track.setLevel(level);
    begin(track);
}

void Jukebox::playTrack(const QString &trackName)
{
    if (auto *track = known(trackName))
        play(*track, track->volume());
}

void Jukebox::playTrackWithVolume(const QString &trackName, qreal volume)
{
    if (auto *track = known(trackName))
        play(*track, volume);
}

void Jukebox::playRandomTrack()
{
    if (m_tracks.isEmpty())
        return Log::warning(u"The jukebox is empty"_s, "audio");
    auto *track = m_tracks[QRandomGenerator::global()->bounded(m_tracks.size())];
    play(*track, track->volume());
}

void Jukebox::playAsOneShot(const QString &trackName)
{
    const auto *track = known(trackName);
    if (track && m_sounds && !m_mute && !(m_audio && m_audio->isMuted()))
        m_sounds->playOneShot(track->address(), track->channel(),
                              track->volume() * Sounds::featureVolume(m_audio, track->channel()),
                              track->playbackRate());
}

void Jukebox::pauseTrack(const QString &trackName)
{
    if (auto *track = known(trackName); track && m_sounds)
        track->pause(true, *m_sounds);
}

void Jukebox::unPauseTrack(const QString &trackName)
{
    if (auto *track = known(trackName); track && m_sounds)
        track->pause(false, *m_sounds);
}

void Jukebox::stopTrack(const QString &trackName)
{
    auto *track = known(trackName);
    if (!track)
        return;
    track->stop();
    m_early.removeAll(track);
}

void Jukebox::setVolume(const QString &trackName, qreal volume)
{
    if (auto *track = known(trackName); track && !track->isFading())
        track->setLevel(qBound(0.0, volume, 1.0) * track->volume());
}

void Jukebox::setNewVolumeBaseline(const QString &trackName, qreal maxVolume)
{
    if (auto *track = known(trackName))
        track->setVolume(maxVolume);
}

void Jukebox::resetAllVolumes()
{
    for (auto *track : std::as_const(m_tracks))
        track->setLevel(track->volume());
}

void Jukebox::muteTrack(const QString &trackName)
{
    if (auto *track = known(trackName))
        track->setMuted(true);
}

void Jukebox::unMuteTrack(const QString &trackName)
{
    if (auto *track = known(trackName); track && !(m_audio && m_audio->isMuted()))
        track->setMuted(false);
}

void Jukebox::fadeIn(Track &track, qreal duration, bool restart)
{
    track.fade(0, track.volume(), duration);
    if (restart || !track.isPlaying())
        begin(track);
}

void Jukebox::fadeIn(const QString &trackName, qreal duration, bool restart)
{
    if (auto *track = known(trackName))
        fadeIn(*track, duration, restart);
}

void Jukebox::fadeOut(const QString &trackName, qreal duration)
{
    if (auto *track = known(trackName))
        track->fade(track->level(), 0, duration);
}

void Jukebox::fadeAllIn(qreal duration, bool restart)
{
    for (auto *track : std::as_const(m_tracks))
        fadeIn(*track, duration, restart);
}

void Jukebox::fadeAllOut(qreal duration)
{
    for (auto *track : std::as_const(m_tracks))
        track->fade(track->level(), 0, duration);
}
