#include "sandbox/bundle.h"
#include "sandbox/server.h"

#include <QCryptographicHash>
#include <QDir>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// All heroes of the games as stickers: more than a megabyte, so that a download can be watched.
struct StickerPackage {
    QMap<QString, QByteArray> files;
    QByteArray bytes;

    static const StickerPackage &get()
    {
        static const auto package = [] {
            StickerPackage package;
            const QDir pictures(u":/sandbox/pictures"_s);
            for (const auto &name : pictures.entryList(QDir::Files)) {
                QFile file(pictures.filePath(name));
                if (file.open(QFile::ReadOnly))
                    package.files.insert(name, file.readAll());
            }
            package.bytes = bundleOf(package.files);
            return package;
        }();
        return package;
    }
};

Json packageCatalog()
{
    const auto &[files, bytes] = StickerPackage::get();
    const auto hash = QCryptographicHash::hash(bytes, QCryptographicHash::Sha256).toHex();
    QList<Json> assets;
    for (auto file = files.keyBegin(); file != files.keyEnd(); ++file) {
        for (const auto *skin : {"dravo", "tovrin"})
            assets += Json::object({{"address", u"stickers/"_s + file->section(u'.', 0, 0)},
                                    {"type", "image"},
                                    {"skin", skin},
                                    {"labels", Json::array({"stickers"})},
                                    {"package", "stickers"},
                                    {"path", *file}});
    }
    const auto package = Json::object({{"name", "stickers"},
                                       {"file", "stickers.rcc"},
                                       {"bytes", bytes.size()},
                                       {"sha256", QString::fromLatin1(hash)}});
    return Json::object({{"packages", Json::array({package})}, {"assets", Json::array(assets)}});
}

} // namespace

void Core::packages(Server &server)
{
    server.slowPage(u"app_production/assets/catalog.json"_s,
                    [](const Request &) -> Reply { return {packageCatalog().toJson(), "application/json"}; });
    server.slowPage(u"app_production/assets/stickers.rcc"_s,
                    [](const Request &) -> Reply { return {StickerPackage::get().bytes, "application/octet-stream"}; });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto *file : {"assets/catalog.json", "assets/stickers.rcc"})
            files.add(file, files.revision);
    });
}

} // namespace Backend
