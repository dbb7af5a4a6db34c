#pragma once

#include "contentversions.h"
#include "datapack.h"
#include "downloads.h"

/// Packs of data on disk, each known by the SHA-256 of its bytes: fetched once and there without a network from then
/// on. A new version of a pack is simply another one.
class PackFolder
{
public:
    struct Source {
        QUrl url;
        QString sha256;
        int retries = 0;
        bool checked = true; // else the sum is that of its name, and the connection vouches for its bytes
    };

    PackFolder(Scope &scope, Downloads &downloads, const QString &name);

    /// Null when it can't be had. Whoever asks for the same one meanwhile gets the same load.
    QCoro::Task<BundleLease> get(Source source, Downloads::Progress progress = {});
    bool holds(const QString &sha256) const;
    /// Drops all others.
    void keepOnly(const QSet<QString> &sha256s) const;

    /// The list of what there is: the newest, else the last good copy; without any it is empty when something else
    /// has come in its place, and missing when nothing has.
    QCoro::Task<Json> catalog(ContentVersions versions, QString address, const char *list);

    /// Between two attempts, and once more for each that has failed.
    std::chrono::milliseconds pause{1000};

private:
    QCoro::Task<> share(Source source, Downloads::Progress progress, Later<BundleLease> result);
    QCoro::Task<BundleLease> open(Source source);
    QCoro::Task<BundleLease> fetch(Source source, Downloads::Progress progress);
    QString path(const QString &sha256) const;

    Scope &m_scope;
    Downloads &m_downloads;
    const QString m_name;
    const QString m_folder;
    QHash<QString, std::weak_ptr<const DataPack>> m_open;
    QHash<QString, Later<BundleLease>> m_running;
};
