#pragma once

#include "app/app.h"
#include "assets/content/contentversions.h"
#include "assets/content/downloads.h"

#include <QCache>
#include <QFuture>
#include <QImage>

/// Pictures of the content network, such as the art of games. What was loaded once is on disk as long as its version
/// stands, and is there without a network.
class RemoteAssets : public QObject
{
    Q_OBJECT
public:
    explicit RemoteAssets(App &app);

    /// Loads the versions of all files, once for each checksum. Without them files go without a version.
    QCoro::Task<> loadContentVersions(QString cdnUrl, QString checksum);
    const ContentVersions &versions() const { return m_versions; }

    /// The picture at a path of the content network or at a full address, scaled down to what is needed; null when
    /// there is none. Whoever asks for the same one meanwhile gets the same load.
    QCoro::Task<QImage> load(QString address, QSize atMost = {});
    /// The same still encoded; empty when there is none.
    QCoro::Task<QByteArray> loadBytes(QString address);
    /// Its name among the images of LocalStorage; empty when it isn't there.
    QString keptFile(const QString &address) const;
    /// What came can't be drawn: it is fetched anew when it is asked for again.
    void forget(const QString &address);
    /// Scaled down to what is needed, ready to be drawn; null for a placeholder. For any thread.
    static QImage decoded(const QByteArray &bytes, QSize atMost);

private:
    struct Load {
        Later<QByteArray> bytes;
        int wish = 0; // the number of the latest one
    };

    QCoro::Task<QByteArray> fetch(QUrl url);
    QCoro::Task<> share(QUrl url, Later<QByteArray> result);
    QCoro::Task<Download> download(QUrl url);
    void startNext();
    QString fileOf(const QUrl &url) const;

    App &m_app;
    const QString m_owner; // the server and edition that the copies on disk belong to
    const QString m_versionsName;
    ContentVersions m_versions;
    QFuture<ContentVersions> m_lastVersions; // read while the client still asks for the newest
    QHash<QUrl, Load> m_running;
    int m_wishes = 0;
    QCache<QUrl, QByteArray> m_unversioned; // kept for this run only: nobody tells when they change
    int m_downloads = 0;
    QHash<QUrl, Later<>> m_waiting; // for another download to end
};
