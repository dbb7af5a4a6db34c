#include "assets/assetmanager.h"
#include "framework/features/featureaudio.h"
#include "tests/housetest.h"
#include "ui/audio/jukebox.h"

#include <QFile>
#include <QQmlComponent>

using namespace Qt::StringLiterals;

class AudioTest : public QObject
{
    Q_OBJECT

    App m_app;
    QQmlEngine m_engine;

    /// Its tracks: "song" (music, at 0.8) and "tap" (an effect).
    std::unique_ptr<Jukebox> jukebox()
    {
        QQmlComponent component(&m_engine, u"qrc:/scenes/Jukebox.qml"_s);
        std::unique_ptr<Jukebox> jukebox(qobject_cast<Jukebox *>(component.create()));
        if (!jukebox)
            qFatal("%s", qPrintable(component.errorString()));
        return jukebox;
    }
    /// A recording of the same loudness all along.
    static std::shared_ptr<Voice> tone(size_t length)
    {
        return std::make_shared<Voice>(std::make_shared<Recording>(std::vector(length, .5F), 100), 3);
    }
    /// The loudness of each moment, in percent of the loudest possible.
    static QList<int> listen(Mixer &mixer, size_t moments, int rate = 100)
    {
        std::vector<qint16> stereo(moments * 2);
        mixer.mix(stereo, rate);
        QList<int> heard;
        for (size_t i = 0; i < stereo.size(); i += 2)
            heard += qRound(stereo[i] / 327.67);
        return heard;
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        m_app.add<AudioChannels>();
        m_app.add<AssetManager>();
        m_app.add<Sounds>();
    }

    void mutedChannel_keepsItsVolumeForLater()
    {
        auto &channels = m_app.get<AudioChannels>();
        const auto gain = [&] { return channels.gain(AudioChannels::SFX); };
        const double before = gain();
        channels.muteChannel(AudioChannels::SFX);
        channels.muteChannel(AudioChannels::SFX);
        channels.setVolume(AudioChannels::SFX, .5);
        QVERIFY(gain() < .001);
        channels.muteChannel(AudioChannels::SFX, false);
        QCOMPARE(gain(), before / 2);
        channels.setMuted(true);
        QCOMPARE(gain(), 0.0);
        channels.setMuted(false);
        channels.setVolume(AudioChannels::SFX, 7);
        QCOMPARE(gain(), before);
    }

    void trackOfAPackage_playsWhenThatHasCome()
    {
        auto &assets = m_app.get<AssetManager>();
        const auto before = *assets.catalog();
        const auto withSong = [&](const Asset &song) {
            auto catalog = before;
            catalog.add(SkinManager::activeSkin(), u"later/song"_s, song);
            assets.setCatalog(catalog);
        };
        withSong({.type = Asset::Type::Sound, .package = u"later"_s});
        Track track;
        track.setProperty("address", u"later/song"_s);
        track.setLoop(true);
        track.play(m_app.get<Sounds>());
        withSong(
            *before.find(u"sounds/sfx/click_button"_s, {}, SkinManager::activeSkin(), SkinManager::fallbackSkin()));
        QVERIFY(track.isPlaying());
    }

    void mixer_playsToTheEnd_data()
    {
        QTest::addColumn<double>("speed");
        QTest::addColumn<bool>("looping");
        QTest::addColumn<int>("length");
        QTest::newRow("as recorded") << 1.0 << false << 40;
        QTest::newRow("slow and deep") << .5 << false << 80;
        QTest::newRow("quick and high") << 2.0 << false << 20;
        QTest::newRow("again and again") << 1.0 << true << 200;
    }
    void mixer_playsToTheEnd()
    {
        QFETCH(double, speed);
        QFETCH(bool, looping);
        Mixer mixer;
        const auto voice = tone(40);
        voice->speed = float(speed);
        voice->looping = looping;
        mixer.play(voice);
        const auto heard = listen(mixer, 200);
        QTEST(int(200 - heard.count(0)), "length");
        QCOMPARE(voice->over.load(), !looping);
        QCOMPARE(mixer.isIdle(), !looping);
    }

    void loudness_changesWithoutACrack()
    {
        Mixer mixer;
        const auto voice = tone(1000);
        mixer.play(voice);
        QCOMPARE(listen(mixer, 1), QList{50});
        const auto isSmooth = [&](int end) {
            const auto heard = listen(mixer, 50);
            for (int i = 1; i < heard.size(); ++i) {
                if (qAbs(heard[i] - heard[i - 1]) > 2)
                    return false;
            }
            return qAbs(heard.last() - end) <= 2;
        };
        mixer.setChannelGain(3, .5);
        QVERIFY(isSmooth(25));
        voice->paused = true;
        QVERIFY(isSmooth(0));
        voice->paused = false;
        QVERIFY(isSmooth(25));
        voice->over = true;
        QVERIFY(isSmooth(0));
        QVERIFY(mixer.isIdle());
    }

    void brokenFile_isNoRecording()
    {
        QFile file(u":/assets/dravo/sounds/sfx/click_button.wav"_s);
        QVERIFY(file.open(QIODevice::ReadOnly));
        const auto wav = file.readAll();
        QVERIFY(Recording::fromWav(wav));
        for (qsizetype length = 0; length <= 44; ++length)
            QVERIFY(!Recording::fromWav(wav.left(length)));
        auto endless = wav;
        endless.replace(40, 4, "\xff\xff\xff\xff");
        QCOMPARE(Recording::fromWav(endless)->samples.size(), Recording::fromWav(wav)->samples.size());
    }

    void builtInSounds_areShortAndQuiet()
    {
        const auto &assets = m_app.get<AssetManager>();
        for (const auto *name : {"click_button", "button_game", "popup", "slot_pling", "win", "ww_spin_stop"}) {
            const auto voice
                = m_app.get<Sounds>().voice(u"sounds/sfx/"_s + QLatin1StringView(name), AudioChannels::SFX);
            QVERIFY2(voice, name);
            const auto &samples = voice->recording->samples;
            QVERIFY2(samples.size() < size_t(voice->recording->rate) * 3 / 2, name);
            QVERIFY2(std::ranges::max(samples) < .7F, name);
        }
        QVERIFY(assets.url(u"sounds/sfx/nothing"_s).isEmpty());
    }

    void jukebox_followsItsFeature()
    {
        const auto box = jukebox();
        FeatureAudio audio(u"audiotest"_s);
        const auto *song = box->track(u"song"_s), *tap = box->track(u"tap"_s);
        box->follow(&audio);
        audio.setMusicVolume(.5);
        QCOMPARE(song->loudness(), .4);
        QCOMPARE(tap->loudness(), 1.0);

        box->setMute(true);
        audio.setMuted(true);
        audio.setMuted(false);
        QCOMPARE(tap->loudness(), 0.0);
        box->unMuteTrack(u"tap"_s);
        QCOMPARE(tap->loudness(), 1.0);
        audio.setMuted(true);
        box->setMute(false);
        box->unMuteTrack(u"tap"_s);
        QCOMPARE(tap->loudness(), 0.0);
        audio.setMuted(false);
        QCOMPARE(tap->loudness(), 1.0);
    }

    void fade_isNotDisturbedAndKeepsTheTrackGoing()
    {
        const auto box = jukebox();
        const auto *song = box->track(u"song"_s);
        box->setVolume(u"song"_s, 2);
        QCOMPARE(song->loudness(), .8);
        box->playTrack(u"song"_s);
        box->fadeOut(u"song"_s, .05);
        box->setVolume(u"song"_s, 1);
        QTRY_COMPARE(song->loudness(), 0.0);
        QVERIFY(box->isPlaying(u"song"_s));
        box->fadeIn(u"song"_s, .05);
        QTRY_COMPARE(song->loudness(), .8);
    }

    void jukeboxInTheMaking_playsWhenItIsComplete()
    {
        QQmlComponent component(&m_engine, u"qrc:/scenes/Jukebox.qml"_s);
        const std::unique_ptr<QObject> object(component.beginCreate(m_engine.rootContext()));
        auto *box = qobject_cast<Jukebox *>(object.get());
        QVERIFY(box);
        box->fadeIn(u"song"_s);
        box->playTrack(u"tap"_s);
        box->stopTrack(u"tap"_s);
        component.completeCreate();
        QVERIFY(box->isPlaying(u"song"_s));
        QVERIFY(!box->isPlaying(u"tap"_s));
    }

    /// Also where there is no sound device.
    void track_endsByItself()
    {
        const auto box = jukebox();
        box->playTrack(u"tap"_s);
        QVERIFY(box->isPlaying(u"tap"_s));
        QTRY_VERIFY(!box->isPlaying(u"tap"_s));
    }

    void player_playsWhenItComesIntoSight()
    {
        QQmlComponent component(&m_engine, u"qrc:/scenes/JukeboxPlayer.qml"_s);
        const std::unique_ptr<QObject> screen(component.create());
        QVERIFY2(screen, qPrintable(component.errorString()));
        const auto *box = screen->findChild<Jukebox *>();
        QVERIFY(!box->isPlaying(u"song"_s));
        screen->setProperty("visible", true);
        QTRY_VERIFY(box->isPlaying(u"song"_s));
    }

    void unknownTrack_isIgnored()
    {
        const auto box = jukebox();
        for (const auto *name : {"playTrack", "stopTrack", "pauseTrack", "unPauseTrack", "muteTrack", "playAsOneShot"})
            QVERIFY(QMetaObject::invokeMethod(box.get(), name, Q_ARG(QString, u"nothing"_s)));
        QVERIFY(!box->isPlaying(u"nothing"_s));
        Jukebox().playRandomTrack();
    }
};

HOUSE_TEST(AudioTest)
#include "tst_audio.moc"
