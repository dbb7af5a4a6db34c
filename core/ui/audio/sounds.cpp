#include "sounds.h"

#include "assets/assetmanager.h"
#include "foundation/log.h"
#include "framework/features/featurelist.h"
#include "speaker.h"

#include <QDeadlineTimer>
#include <QFile>
#include <QQmlFile>

using namespace Qt::StringLiterals;

Sounds::Sounds(App &app) : m_app(app), m_channels(app.get<AudioChannels>()), m_assets(app.get<AssetManager>())
{
    connect(&m_channels, &AudioChannels::changed, this, &Sounds::followChannels);
    followChannels();
}

Sounds::~Sounds()
{
    m_thread.quit();
    m_thread.wait();
}

void Sounds::followChannels()
{
    for (int channel = AudioChannels::Master; channel <= AudioChannels::Notifications; ++channel)
        m_mixer.setChannelGain(channel, float(m_channels.gain(AudioChannels::Channel(channel))));
}

void Sounds::playOneShot(const QString &address, AudioChannels::Channel channel, qreal volume, qreal pitch,
                         const QString &associatedFeature)
{
    const auto *audio = audioOf(associatedFeature);
    // Anything that isn't above 0 would never be heard, or never end.
    if (m_channels.isMuted() || (audio && audio->isMuted()) || !(volume > 0) || !(pitch > 0))
        return;
    volume *= featureVolume(audio, channel);
    // After a download that took so long nobody would know what the sound is about.
    const QDeadlineTimer stale(std::chrono::seconds(10));
    whenThere(address, this, [=, this] {
        if (!stale.hasExpired())
            playNow(address, channel, volume, pitch);
    });
}

void Sounds::whenThere(const QString &address, QObject *context, const std::function<void()> &then)
{
    if (!m_assets.comesLater(address))
        return then();
    connect(
        &m_assets, &AssetManager::catalogChanged, context, [=, this] { whenThere(address, context, then); },
        Qt::SingleShotConnection);
}

void Sounds::playNow(const QString &address, AudioChannels::Channel channel, qreal volume, qreal pitch)
{
    const auto sound = voice(address, channel);
    if (!sound)
        return;
    sound->volume = float(qMin(volume, 1.0));
    sound->speed = float(qBound(.1, pitch, 3.0));
    play(sound);
}

std::shared_ptr<Voice> Sounds::voice(const QString &address, AudioChannels::Channel channel)
{
    auto sound = recording(address);
    return sound ? std::make_shared<Voice>(std::move(sound), int(channel)) : nullptr;
}

void Sounds::play(const std::shared_ptr<Voice> &voice)
{
    m_mixer.play(voice);
    wake();
}

void Sounds::wake()
{
    if (!m_speaker) {
        m_speaker = new Speaker(m_mixer);
        m_speaker->moveToThread(&m_thread);
        connect(&m_thread, &QThread::finished, m_speaker, &QObject::deleteLater);
        m_thread.start(QThread::HighPriority);
    }
    QMetaObject::invokeMethod(m_speaker, &Speaker::wake, Qt::QueuedConnection);
}

FeatureAudio *Sounds::audioOf(const QString &feature) const
{
    const auto *features = feature.isEmpty() ? nullptr : m_app.find<FeatureList>();
    auto *found = features ? features->find(feature) : nullptr;
    return found ? found->audio() : nullptr;
}

qreal Sounds::featureVolume(const FeatureAudio *audio, AudioChannels::Channel channel)
{
    if (audio && channel == AudioChannels::Music)
        return audio->musicVolume();
    if (audio && (channel == AudioChannels::SFX || channel == AudioChannels::SFXReverb))
        return audio->sfxVolume();
    return 1;
}

std::shared_ptr<const Recording> Sounds::recording(const QString &address)
{
    const auto url = m_assets.url(address, Asset::Type::Sound);
    if (url.isEmpty())
        return nullptr;
    auto &known = m_recordings[url];
    if (known)
        return known;
    QFile file(QQmlFile::urlToLocalFileOrQrc(url));
    auto read = file.open(QIODevice::ReadOnly) ? Recording::fromWav(file.readAll()) : std::nullopt;
    if (read)
        known = std::make_shared<const Recording>(std::move(*read));
    else
        Log::error(u"This sound can't be played: "_s + address, "audio");
    return known;
}
