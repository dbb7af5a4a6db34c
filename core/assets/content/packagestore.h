#pragma once

#include "assets/assetmanager.h"
#include "downloadjob.h"
#include "packfolder.h"

/// Art that comes from the content network in packages. AssetManager finds it at its addresses; what isn't here yet is
/// downloaded when somebody wants to show it.
class PackageStore : public QObject
{
    Q_OBJECT
public:
    PackageStore(Scope &scope, Downloads &downloads, AssetManager &assets);

    /// Learns which packages there are, and fetches those that every start needs.
    QCoro::Task<> initialize(ContentVersions versions);

    /// Ends when the art of these addresses is here, or can't be had. An announced download is shown to the player.
    QCoro::Task<bool> preload(QStringList addresses, bool announced);

    const DownloadJob &job() const { return m_job; }
    void setRetryPause(std::chrono::milliseconds pause) { m_packs.pause = pause; }

Q_SIGNALS:
    /// The player may have to wait, at most for so much at once. Other downloads may be under way in the same job.
    void downloadAnnounced(qint64 largest);

private:
    struct Package {
        QString file;
        QString sha256;
        qint64 bytes = 0;
    };
    struct PackagedAsset {
        QString skin;
        QString address;
        QString package;
        QString path;
        Asset::Type type = Asset::Type::Picture;
        bool isBase = false;
    };

    void read(const Json &catalog);
    QCoro::Task<bool> provide(QSet<QString> packages, bool announced);
    QCoro::Task<> show(QString package);
    QCoro::Task<> fetch(QString name);
    void publish();

    AssetManager &m_assets;
    const AssetCatalog m_builtIn;
    PackFolder m_packs;
    ContentVersions m_versions;
    QHash<QString, Package> m_packages;
    QList<PackagedAsset> m_packaged;
    QHash<QString, BundleLease> m_here;
    DownloadJob m_job;
};
