#include "speaker.h"

#include "foundation/log.h"

#include <QAudioDevice>
#include <QFile>
#include <QMediaDevices>
#include <QStandardPaths>

using namespace Qt::StringLiterals;

namespace {

constexpr int tick = 20; // milliseconds
constexpr int ticksUntilSleep = 100; // taps often come in a row: the device stays open between them
constexpr int frameSize = 2 * sizeof(qint16);

/// Servers and containers have neither a sound card nor a sound server, and no device is opened there.
bool hasSound()
{
#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
    const auto shared = QStandardPaths::writableLocation(QStandardPaths::RuntimeLocation) + u"/pulse/native"_s;
    return qEnvironmentVariableIsSet("PULSE_SERVER") || QFile::exists(u"/dev/snd"_s) || QFile::exists(shared);
#else
    return true;
#endif
}

} // namespace

void Speaker::wake()
{
    m_idleTicks = 0;
    if (m_watch.isActive())
        return;
    m_watch.start(tick, Qt::PreciseTimer, this);
    findDevice();
}

void Speaker::findDevice()
{
    const auto device = hasSound() ? QMediaDevices::defaultAudioOutput() : QAudioDevice();
    if (device.isNull())
        return;
    QAudioFormat format;
    format.setSampleRate(device.preferredFormat().sampleRate());
    format.setChannelCount(2);
    format.setSampleFormat(QAudioFormat::Int16);
    if (!device.isFormatSupported(format))
        return Log::warning(u"The sound device takes no plain stereo: "_s + device.description(), "audio");
    m_rate = format.sampleRate();
    QIODevice::open(ReadOnly | Unbuffered);
    m_sink = std::make_unique<QAudioSink>(device, format);
    m_sink->setBufferSize(m_rate * frameSize * 3 * tick / 1000);
    m_sink->start(this);
}

void Speaker::sleep()
{
    m_watch.stop();
    m_sink.reset();
    close();
}

void Speaker::timerEvent(QTimerEvent *)
{
    m_idleTicks = m_mixer.isIdle() ? m_idleTicks + 1 : 0;
    if (m_idleTicks > ticksUntilSleep)
        return sleep();
    if (m_sink && m_sink->state() != QAudio::StoppedState)
        return;
    std::vector<qint16> unheard(size_t(m_rate * 2 * tick / 1000));
    m_mixer.mix(unheard, m_rate);
}

qint64 Speaker::bytesAvailable() const
{
    return qint64(m_rate) * frameSize; // silence never ends
}

qint64 Speaker::readData(char *data, qint64 size)
{
    const auto frames = size / frameSize;
    m_mixer.mix({reinterpret_cast<qint16 *>(data), size_t(frames * 2)}, m_rate);
    return frames * frameSize;
}
