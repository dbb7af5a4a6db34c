#pragma once

#include "app/app.h"

#include <QElapsedTimer>
#include <QPointF>
#include <QPointer>

class QQuickWindow;
class TelemetryJournal;

/// What developers see and do in a running client. Four fingers that swipe up, or Alt, F and 4 held together, open and
/// close its page; builds for players don't have it.
class DevTools : public QObject
{
    Q_OBJECT
    APP_SINGLETON(DevTools)
    /// The newest lines first.
    Q_PROPERTY(QString console READ console NOTIFY consoleChanged)
    Q_PROPERTY(QString scenes READ scenes NOTIFY scenesChanged)
    /// What outside services were told last.
    Q_PROPERTY(QString telemetry READ telemetry NOTIFY telemetryChanged)
    /// The one service whose lines are shown; empty for all.
    Q_PROPERTY(QString telemetryOf MEMBER m_telemetryOf NOTIFY telemetryChanged)
    /// The time of a frame, smoothed, and the memory in use.
    Q_PROPERTY(QString performance READ performance NOTIFY performanceChanged)
    Q_PROPERTY(bool showsPerformance READ showsPerformance WRITE showPerformance NOTIFY performanceChanged)
    /// How the local store behaves: works, slow, unreachable, one product missing.
    Q_PROPERTY(int storeCondition READ storeCondition WRITE setStoreCondition NOTIFY storeConditionChanged)

public:
    DevTools(App &app, QQuickWindow &window);
    ~DevTools() override;

    QString console() const;
    QString scenes() const;
    QString telemetry() const;
    QString performance() const;
    bool showsPerformance() const { return m_display != nullptr; }
    void showPerformance(bool show);
    int storeCondition() const;
    void setStoreCondition(int condition);

    Q_INVOKABLE void clearConsole();
    Q_INVOKABLE void reload();
    Q_INVOKABLE void closeOverlay();
    Q_INVOKABLE void closePopup();
    Q_INVOKABLE void removePictures();
    /// The client starts anew and downloads them again.
    Q_INVOKABLE void removePackages();
    /// The next start is that of a new player.
    Q_INVOKABLE void removePreferences();
    Q_INVOKABLE void openLink(const QString &url);
    Q_INVOKABLE void failForTest();

Q_SIGNALS:
    void consoleChanged();
    void scenesChanged();
    void telemetryChanged();
    void performanceChanged();
    void storeConditionChanged();

protected:
    bool eventFilter(QObject *window, QEvent *event) override;

private:
    void toggle();
    void follow(const QList<QPointF> &fingers);

    App &m_app;
    const TelemetryJournal *m_telemetry; // null when the services are real
    QString m_telemetryOf;
    QSet<int> m_keys;
    QList<QPointF> m_fingers; // where four of them began
    QElapsedTimer m_frame;
    double m_frameTime = 0; // smoothed, in milliseconds
    int m_frameCount = 0;
    QPointer<QObject> m_display;
};
