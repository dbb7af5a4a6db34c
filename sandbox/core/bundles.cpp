#include "sandbox/bundle.h"
#include "sandbox/server.h"

#include <QCryptographicHash>
#include <QMutex>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// The catalogue's pages are made on other threads.
class BundleCatalogue
{
public:
    struct Packed {
        QByteArray bytes;
        QString hash;
    };

    void add(const QString &address, std::function<BundleFiles()> make)
    {
        const QMutexLocker lock(&m_mutex);
        m_makers.insert(address, std::move(make));
    }
    QMap<QString, std::function<BundleFiles()>> makers() const
    {
        const QMutexLocker lock(&m_mutex);
        return m_makers;
    }

    /// Kept for all sandboxes of the process: tests start many.
    Packed packed(const QString &address) const
    {
        static QMutex packing;
        static QHash<QString, Packed> made;
        const auto make = makers().value(address);
        if (!make)
            return {};
        const QMutexLocker lock(&packing);
        auto &bundle = made[address];
        if (bundle.hash.isEmpty()) {
            bundle.bytes = bundleOf(make());
            bundle.hash
                = QString::fromLatin1(QCryptographicHash::hash(bundle.bytes, QCryptographicHash::Sha256).toHex());
        }
        return bundle;
    }

    Json toJson(int revision) const
    {
        const auto entry = [&](const QString &address) {
            const auto hash = packed(address).hash;
            const auto build = Json::object({{"version", "1.0.0"}, {"revision", revision}});
            return Json::object({{"address", address}, {"bundleHash", hash}, {"versions", Json::array({build})}});
        };
        return Json::object({{"bundles", arrayOf(makers().keys(), entry)}});
    }

private:
    mutable QMutex m_mutex;
    QMap<QString, std::function<BundleFiles()>> m_makers;
};

} // namespace

void Server::addBundle(const Name &address, std::function<BundleFiles()> make)
{
    shared<BundleCatalogue>().add(address, std::move(make));
}

void Core::bundles(Server &server)
{
    const auto &catalogue = server.shared<BundleCatalogue>();
    server.slowPage("app_production/dlc/Catalog.json", [&](const Request &) -> Reply {
        return {catalogue.toJson(server.contents.revision).toJson(), "application/json"};
    });
    // a folder for every kind of device, the same bundles in each
    server.slowPage("app_production/dlc/1-0-0/", [&](const Request &request) {
        const auto bytes = catalogue.packed(request.path.section(u'/', 4)).bytes;
        return bytes.isEmpty() ? Reply::missing() : Reply{bytes, "application/octet-stream"};
    });
    server.contents.addFiles([&](Contents::FileList &files) {
        files.add("dlc/Catalog.json", files.revision);
        for (const auto &address : catalogue.makers().keys()) {
            for (const QByteArray device : {"Android", "iOS", "WSAPlayer"})
                files.add("dlc/1-0-0/" + device + '/' + address.toUtf8(), files.revision);
        }
    });
}

} // namespace Backend
