#include "featureloader.h"

#include "assets/content/packagestore.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "services/performancemonitor.h"

#include <cmath>

using namespace Qt::StringLiterals;

static constexpr double megabyte = 1'000'000;
static const QString loaderScene = u"featureloader/scenes/featureloader"_s;
static const QString downloadTrace = u"app_package_download"_s;

FeatureLoader::FeatureLoader(App &app) : m_app(app), m_job(app.get<PackageStore>().job())
{
    connect(&app.get<PackageStore>(), &PackageStore::downloadAnnounced, this, &FeatureLoader::show);
    connect(&m_job, &DownloadJob::progressed, this, &FeatureLoader::follow);
    connect(&app.get<LocalizationManager>(), &LocalizationManager::changed, this, &FeatureLoader::progressed);
    connect(&app.get<ScenesManager>(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        if (address.compare(loaderScene, Qt::CaseInsensitive) == 0)
            stopTrace();
    });
}

FeatureLoader::~FeatureLoader()
{
    stopTrace();
}

void FeatureLoader::show(qint64 announcedBytes)
{
    auto &scenes = m_app.get<ScenesManager>();
    if (double(announcedBytes) <= megabyte || scenes.isSceneOpen(loaderScene))
        return;
    if (scenes.showPopupScene(loaderScene)) {
        m_app.get<PerformanceMonitor>().startTrace(downloadTrace);
        m_traced = true;
    }
}

void FeatureLoader::follow()
{
    Q_EMIT progressed();
    if (!m_job.isDone())
        return;
    stopTrace();
    // A failure stays to be read.
    if (!m_job.hasFailed() && m_app.get<ScenesManager>().isSceneOpen(loaderScene))
        m_app.get<ScenesManager>().closeScene(loaderScene);
}

void FeatureLoader::stopTrace()
{
    if (std::exchange(m_traced, false))
        m_app.get<PerformanceMonitor>().stopTrace(downloadTrace);
}

QString FeatureLoader::names() const
{
    return m_job.names().join(u' ');
}

double FeatureLoader::progress() const
{
    const auto total = m_job.totalBytes();
    return total > 0 ? double(m_job.receivedBytes()) / double(total) : m_job.isDone() ? 1 : 0;
}

QString FeatureLoader::percentText() const
{
    return u"%1%"_s.arg(int(std::nearbyint(progress() * 100)));
}

QString FeatureLoader::megabytesText() const
{
    const QLocale locale(m_app.get<LocalizationManager>().localeLong());
    const auto text = [&](qint64 bytes) { return locale.toString(double(bytes) / megabyte, 'f', 2); };
    return u"%1 / %2 MB"_s.arg(text(m_job.receivedBytes()), text(m_job.totalBytes()));
}

bool FeatureLoader::hasFailed() const
{
    return m_job.hasFailed();
}
