#pragma once

#include <QMap>
#include <QObject>

/// The packages that are being downloaded, all together: what players see of a download.
class DownloadJob : public QObject
{
    Q_OBJECT
public:
    QStringList names() const { return m_parts.keys(); }
    qint64 totalBytes() const;
    qint64 receivedBytes() const;
    bool isDone() const;
    /// One of them couldn't be had.
    bool hasFailed() const;

    /// False when that one is under way already. The first after all others have ended begins a new list.
    bool begin(const QString &name, qint64 bytes);
    void receive(const QString &name, qint64 bytes);
    void end(const QString &name, bool complete);

Q_SIGNALS:
    void progressed();

private:
    enum class State { UnderWay, Complete, Failed };
    struct Part {
        qint64 total = 0;
        qint64 received = 0;
        State state = State::UnderWay;
    };
    QMap<QString, Part> m_parts;
};
