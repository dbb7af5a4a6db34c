#pragma once

#include "app/app.h"

class DownloadJob;

/// Shows the player a download that is worth waiting for: what comes, how much of it is here, and when it fails.
class FeatureLoader : public QObject
{
    Q_OBJECT
    APP_SINGLETON(FeatureLoader)
    Q_PROPERTY(QString names READ names NOTIFY progressed)
    Q_PROPERTY(double progress READ progress NOTIFY progressed)
    Q_PROPERTY(QString percentText READ percentText NOTIFY progressed)
    Q_PROPERTY(QString megabytesText READ megabytesText NOTIFY progressed)
    Q_PROPERTY(bool failed READ hasFailed NOTIFY progressed)

public:
    explicit FeatureLoader(App &app);
    ~FeatureLoader() override;

    QString names() const;
    double progress() const;
    QString percentText() const;
    QString megabytesText() const;
    bool hasFailed() const;

Q_SIGNALS:
    void progressed();

private:
    void show(qint64 announcedBytes);
    void follow();
    void stopTrace();

    App &m_app;
    const DownloadJob &m_job;
    bool m_traced = false;
};
