#pragma once

#include "mixer.h"

#include <QAudioSink>
#include <QBasicTimer>
#include <QIODevice>

/// Takes sound from a mixer to the device, while there is any. It lives on a thread of its own: finding the device may
/// take long, and a busy screen must not make the sound stutter. Without a device the sounds pass unheard.
class Speaker : public QIODevice
{
    Q_OBJECT
public:
    explicit Speaker(Mixer &mixer) : m_mixer(mixer) { }

    /// To be called on its own thread after the mixer has got something to play.
    void wake();

    bool isSequential() const override { return true; }
    qint64 bytesAvailable() const override;

protected:
    void timerEvent(QTimerEvent *) override;
    qint64 readData(char *data, qint64 size) override;
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    void findDevice();
    void sleep();

    Mixer &m_mixer;
    std::unique_ptr<QAudioSink> m_sink;
    QBasicTimer m_watch;
    int m_rate = 44100;
    int m_idleTicks = 0;
};
