#include "packfolder.h"

#include "foundation/localstorage.h"
#include "foundation/log.h"

#include <QDir>
#include <QSaveFile>
#include <QtConcurrentRun>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char folderTag[] = "asset-manager";
static constexpr Downloads::Limits catalogLimits{.silence = 5s, .bytes = 16'000'000};
static constexpr Downloads::Limits packLimits{.silence = 30s, .bytes = 256'000'000};

/// The sum becomes the name of a file.
static bool isSha256(const QString &text)
{
    return text.size() == 64 && QString::fromLatin1(QByteArray::fromHex(text.toLatin1()).toHex()) == text;
}

static bool savePack(const QString &path, const QByteArray &bytes)
{
    QDir().mkpath(QFileInfo(path).path());
    QSaveFile file(path);
    return file.open(QIODevice::WriteOnly) && file.write(bytes) == bytes.size() && file.commit();
}

PackFolder::PackFolder(Scope &scope, Downloads &downloads, const QString &name)
    : m_scope(scope), m_downloads(downloads), m_name(name), m_folder(LocalStorage::root() + u"/Cache/"_s + name)
{
}

QString PackFolder::path(const QString &sha256) const
{
    return m_folder + u'/' + sha256 + u".rcc"_s;
}

bool PackFolder::holds(const QString &sha256) const
{
    return isSha256(sha256) && QFile::exists(path(sha256));
}

void PackFolder::keepOnly(const QSet<QString> &sha256s) const
{
    for (const auto &file : QDir(m_folder).entryInfoList(QDir::Files)) {
        if (!sha256s.contains(file.baseName()))
            QFile::remove(file.filePath());
    }
}

QCoro::Task<BundleLease> PackFolder::get(Source source, Downloads::Progress progress)
{
    if (!isSha256(source.sha256)) {
        Log::error(u"There is no checksum for "_s + source.url.path(), folderTag);
        co_return {};
    }
    if (auto open = m_open.value(source.sha256).lock())
        co_return open;
    auto running = m_running.constFind(source.sha256);
    if (running == m_running.constEnd()) {
        running = m_running.insert(source.sha256, Later<BundleLease>(m_scope));
        start(share(source, std::move(progress), *running), folderTag);
    }
    const auto result = *running;
    co_return co_await result;
}

QCoro::Task<> PackFolder::share(Source source, Downloads::Progress progress, Later<BundleLease> result)
{
    BundleLease pack;
    if (holds(source.sha256))
        pack = co_await open(source);
    for (int failures = 0; !pack && failures <= source.retries; ++failures) {
        if (failures > 0) {
            Log::warning(u"Loading %1 has failed %2 times"_s.arg(source.url.path()).arg(failures), folderTag);
            co_await m_scope.delay(failures * pause);
        }
        pack = co_await fetch(source, progress);
    }
    if (pack)
        m_open[source.sha256] = pack;
    else
        Log::error(u"%1 couldn't be loaded"_s.arg(source.url.path()), folderTag);
    m_running.remove(source.sha256);
    result.set(pack);
}

QCoro::Task<BundleLease> PackFolder::open(Source source)
{
    co_return co_await m_scope.wait(QtConcurrent::run([file = path(source.sha256), source] {
        auto pack = DataPack::open(file, source.sha256, source.checked);
        if (!pack)
            QFile::remove(file);
        return pack;
    }));
}

QCoro::Task<BundleLease> PackFolder::fetch(Source source, Downloads::Progress progress)
{
    const auto answer = co_await m_downloads.get(source.url, packLimits, std::move(progress));
    if (!answer)
        co_return {};
    const bool saved = co_await m_scope.wait(QtConcurrent::run(savePack, path(source.sha256), answer.bytes));
    if (!saved)
        Log::error(u"Can't write a package"_s, folderTag);
    co_return saved ? co_await open(source) : nullptr;
}

QCoro::Task<Json> PackFolder::catalog(ContentVersions versions, QString address, const char *list)
{
    const auto url = versions.versioned(versions.resolved(address));
    const auto version = versions.versionOf(url);
    const auto copyName = u"catalog_"_s + m_name + versions.owner();
    const auto copy = LocalStorage::loadJson(copyName);
    if (!version.isEmpty() && copy["version"].toText() == version && copy["catalog"][list].isArray())
        co_return copy["catalog"];
    bool hasCome = false;
    for (int attempt = 1; attempt <= 2; ++attempt) {
        if (attempt > 1)
            co_await m_scope.delay(pause / 2);
        const auto answer = co_await m_downloads.get(url, catalogLimits);
        hasCome = hasCome || answer;
        if (answer.status == 404) // there is none, and asking again changes nothing
            break;
        const auto catalog = answer ? Json::parse(answer.bytes) : Json();
        if (catalog[list].isArray()) {
            LocalStorage::saveJson(Json::object({{"version", version}, {"catalog", catalog}}), copyName);
            co_return catalog;
        }
        Log::warning(u"%1 couldn't be read, status %2"_s.arg(url.toString(QUrl::RemoveQuery)).arg(answer.status),
                     folderTag);
    }
    co_return copy["catalog"] || !hasCome ? copy["catalog"] : Json::parse("{}");
}
