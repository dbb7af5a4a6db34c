#pragma once

#include <QDateTime>
#include <QTimer>
#include <QtQml/qqml.h>

class ServerClock;

/// The seconds until a moment on the backend's clock. All countdowns on a screen turn at the same time.
class Countdown : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QDateTime until READ until WRITE setUntil NOTIFY changed)
    Q_PROPERTY(int left READ left NOTIFY changed)
    Q_PROPERTY(bool running READ isRunning NOTIFY changed)
    /// A clock below one day, else days and hours. For other words: Format.readable(countdown.left, 1)
    Q_PROPERTY(QString text READ text NOTIFY changed)

public:
    explicit Countdown(QObject *parent = nullptr);

    QDateTime until() const { return m_until; }
    void setUntil(const QDateTime &until);
    int left() const { return m_left; }
    bool isRunning() const { return m_left > 0; }
    QString text() const;

Q_SIGNALS:
    void changed();
    void ended();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    void tick();

    const ServerClock *m_clock = nullptr;
    QDateTime m_until;
    int m_left = 0;
    QTimer m_timer;
};
