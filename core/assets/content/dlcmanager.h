#pragma once

#include "packfolder.h"

#include <QVersionNumber>

/// Bundles that features fetch when they need them: what avatars wear, offers, maps of journeys.
class DlcManager
{
public:
    /// Bundles are made for each kind of device, and for the versions of the app that can show them.
    struct Device {
        QVersionNumber appVersion;
        QString folder;
    };
    struct Build {
        QVersionNumber version;
        qint64 revision = 0;
        QString sha256; // empty where the catalogue has none
    };
    /// The folder for a platform's word, such as "ios".
    static QString folderOf(const QString &platform);

    DlcManager(Scope &scope, Downloads &downloads, Device device);

    /// Learns which bundles there are. Throws when nothing tells it, neither the network nor an earlier start.
    QCoro::Task<> checkForUpdates(ContentVersions versions);

    /// Null when there is no such bundle for this app, or it can't be loaded; the next request tries again.
    QCoro::Task<BundleLease> load(QString address);
    /// Has it on disk from now on.
    QCoro::Task<bool> preload(QString address);

    /// The newest build that isn't newer than the app; of equal ones the first.
    std::optional<Build> newestCompatibleBuild(const QString &address) const;

private:
    const Device m_device;
    PackFolder m_packs;
    ContentVersions m_versions;
    Json m_catalog;
};
