#include "remoteassets.h"

#include "app/start/config.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "services/performancemonitor.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QImageReader>
#include <QThreadPool>
#include <QUuid>
#include <QtConcurrentRun>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char remoteTag[] = "remoteAsset";
static constexpr Downloads::Limits pictureLimits{.silence = 15s, .bytes = 16'000'000};
/// More would share the line without being faster, and what the player looks at now would wait for what he has passed.
static constexpr int downloadsAtOnce = 6;
static constexpr qint64 keptOnDisk = 256'000'000;
static constexpr qsizetype keptInMemory = 16'000'000;
/// Smaller ones stand for "there is none".
static constexpr int leastSide = 10;

QImage RemoteAssets::decoded(const QByteArray &bytes, QSize atMost)
{
    QBuffer buffer;
    buffer.setData(bytes);
    QImageReader reader(&buffer);
    const auto size = reader.size();
    if (atMost.isValid() && size.width() > atMost.width() && size.height() > atMost.height())
        reader.setScaledSize(size.scaled(atMost, Qt::KeepAspectRatioByExpanding));
    const auto image = reader.read();
    const auto whole = size.isValid() ? size : image.size();
    return qMax(whole.width(), whole.height()) < leastSide ? QImage()
                                                           : image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

static bool isPicture(const QByteArray &bytes)
{
    QBuffer buffer;
    buffer.setData(bytes);
    return QImageReader(&buffer).canRead();
}

static QString ownerOf(App &app)
{
    const auto *config = app.find<Config>();
    return config ? config->storageSuffix() : QString();
}

RemoteAssets::RemoteAssets(App &app)
    : m_app(app), m_owner(ownerOf(app)), m_versionsName(u"contentversions"_s + m_owner), m_unversioned(keptInMemory)
{
    m_lastVersions
        = QtConcurrent::run([name = m_versionsName] { return ContentVersions({}, LocalStorage::loadJson(name)); });
    QThreadPool::globalInstance()->start([] { LocalStorage::trimImages(keptOnDisk); });
}

QCoro::Task<> RemoteAssets::loadContentVersions(QString cdnUrl, QString checksum)
{
    const QUrl base(cdnUrl + u"/app_production"_s);
    if (checksum.isEmpty())
        Log::warning(u"cv.json checksum empty! You may get wrong versions!"_s);
    const auto checksumKey = u"cv.checksum"_s + m_owner;
    m_versions = {base, {}};
    m_versions.setOwner(m_owner);
    auto known = co_await m_app.scope().wait(m_lastVersions);
    known.setBase(base);
    known.setOwner(m_owner);
    if (!checksum.isEmpty() && Preferences::get<QString>(checksumKey) == checksum && !known.isEmpty()) {
        m_versions = std::move(known);
        co_return;
    }
    const QUrl address(base.toString() + u"/cv.json?__cv="_s + checksum);
    for (int attempt = 1; attempt <= 2; ++attempt) {
        Log::print(u"Downloading cv.json: %1 Attempt: %2"_s.arg(address.toString()).arg(attempt));
        const auto answer = co_await m_app.get<Downloads>().get(address, {.silence = 7s, .bytes = 32'000'000});
        const auto map = answer ? Json::parse(answer.bytes) : Json();
        if (map.isObject()) {
            m_versions = {base, map};
            m_versions.setOwner(m_owner);
            if (LocalStorage::saveJson(map, m_versionsName))
                Preferences::set(checksumKey, checksum);
            co_return;
        }
        if (attempt == 1) {
            Log::warning(u"Failed to load cv.json, retrying.."_s);
            co_await m_app.scope().delay(500ms);
        }
    }
    Log::error(u"All retries failed for loading content versions."_s);
    m_versions = std::move(known); // what was loaded once is there without a network
}

QCoro::Task<QImage> RemoteAssets::load(QString address, QSize atMost)
{
    const auto bytes = co_await loadBytes(address);
    if (bytes.isEmpty())
        co_return {};
    co_return co_await m_app.scope().wait(QtConcurrent::run(&RemoteAssets::decoded, bytes, atMost));
}

QCoro::Task<QByteArray> RemoteAssets::loadBytes(QString address)
{
    if (address.isEmpty()) {
        Log::error(u"RemoteAssets load address is not valid!"_s, remoteTag);
        co_return {};
    }
    co_return co_await fetch(m_versions.resolved(address));
}

QCoro::Task<QByteArray> RemoteAssets::fetch(QUrl url)
{
    if (const auto *known = m_unversioned.object(url))
        co_return *known;
    auto load = m_running.find(url);
    const bool isNew = load == m_running.end();
    if (isNew)
        load = m_running.insert(url, {Later<QByteArray>(m_app.scope())});
    load->wish = ++m_wishes;
    const auto bytes = load->bytes;
    if (isNew)
        start(share(url, bytes), remoteTag);
    co_return co_await bytes;
}

QCoro::Task<Download> RemoteAssets::download(QUrl url)
{
    if (m_downloads < downloadsAtOnce) {
        ++m_downloads;
    } else {
        const Later<> turn(m_app.scope());
        m_waiting.insert(url, turn);
        co_await turn;
    }
    auto *performance = m_app.find<PerformanceMonitor>();
    const auto metric = QUuid::createUuid().toString(QUuid::WithoutBraces);
    if (performance)
        performance->startMetric(metric, url.toString(QUrl::RemoveQuery), u"GET"_s);
    auto answer = co_await m_app.get<Downloads>().get(m_versions.versioned(url), pictureLimits);
    if (performance)
        performance->stopMetric(metric,
                                {answer.status > 0 ? answer.status : -1, answer.contentType, 0, answer.bytes.size()});
    startNext();
    co_return answer;
}

/// What was asked for last comes first: that is what the player looks at.
void RemoteAssets::startNext()
{
    if (m_waiting.isEmpty()) {
        --m_downloads;
        return;
    }
    const auto urls = m_waiting.keys();
    const auto next
        = std::ranges::max_element(urls, {}, [this](const QUrl &url) { return m_running.constFind(url)->wish; });
    m_waiting.constFind(*next)->set();
    m_waiting.remove(*next);
}

QCoro::Task<> RemoteAssets::share(QUrl url, Later<QByteArray> result)
{
    const auto file = fileOf(url);
    QByteArray bytes;
    if (!file.isEmpty())
        bytes = co_await m_app.scope().wait(QtConcurrent::run([file] { return LocalStorage::loadImageBytes(file); }));
    if (bytes.isEmpty()) {
        const auto answer = co_await download(url);
        if (answer && isPicture(answer.bytes)) {
            bytes = answer.bytes;
            if (file.isEmpty() || answer.redirected) // the version says nothing about where it was led
                m_unversioned.insert(url, new QByteArray(bytes), bytes.size());
            else
                QThreadPool::globalInstance()->start([bytes, file] { LocalStorage::saveImage(bytes, file); });
        } else if (answer.timedOut) {
            Log::breadcrumb(u"Remote Image Timeout: "_s + url.toString(QUrl::RemoveQuery));
        } else {
            Log::error(u"Remote image loading failed: Url '%1' Status '%2'"_s.arg(url.toString(QUrl::RemoveQuery),
                                                                                  QString::number(answer.status)),
                       remoteTag);
        }
    }
    m_running.remove(url);
    result.set(bytes);
}

QString RemoteAssets::keptFile(const QString &address) const
{
    const auto file = fileOf(m_versions.resolved(address));
    return !file.isEmpty() && LocalStorage::hasImage(file) ? file : QString();
}

void RemoteAssets::forget(const QString &address)
{
    const auto url = m_versions.resolved(address);
    m_unversioned.remove(url);
    if (const auto file = fileOf(url); !file.isEmpty())
        LocalStorage::removeImage(file);
}

/// The version is part of the name, so a new one is simply another file. Empty: no version, not kept.
QString RemoteAssets::fileOf(const QUrl &url) const
{
    const auto version = m_versions.versionOf(url);
    if (version.isEmpty())
        return {};
    const auto hash = [](const QString &text) {
        return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5).toHex());
    };
    return hash(url.host() + url.path()) + u'-' + hash(version).left(8);
}
