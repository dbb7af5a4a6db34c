#pragma once

#include "app/app.h"
#include "assets/content/dlcmanager.h"
#include "assets/content/packagestore.h"
#include "foundation/localstorage.h"
#include "sandbox/bundle.h"
#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QDir>
#include <QSignalSpy>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

/// The content network, and a client that uses it. Each client finds what earlier ones have kept on disk.
struct ContentNetwork {
    Sandbox sandbox{{.lively = false}};

    ContentNetwork() { sandbox.start(); }

    /// What the next requests of a file meet.
    void script(const QString &path, QString text, int times = 1, int status = 200)
    {
        sandbox.run([&](Backend::Server &server) {
            server.scripts.add({.path = u"app_production/"_s + path, .times = times, .text = text, .status = status});
        });
    }
    qsizetype requests(const QString &path)
    {
        qsizetype count = 0;
        sandbox.run([&](Backend::Server &server) { count = server.requests.count(u"app_production/"_s + path); });
        return count;
    }
    /// A version for every file, as after something new was published.
    ContentVersions versions(const char *version) const
    {
        return {QUrl(sandbox.url() + u"/app_production"_s),
                Json::object(
                    {{"app_production/assets/catalog.json", version}, {"app_production/dlc/Catalog.json", version}})};
    }
};

inline QString sha256Of(const QByteArray &bytes)
{
    return QString::fromLatin1(QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex());
}

inline void forgetContents()
{
    QDir(LocalStorage::root()).removeRecursively();
}
