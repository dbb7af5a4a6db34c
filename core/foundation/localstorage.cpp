#include "localstorage.h"

#include "log.h"

#include <QCryptographicHash>
#include <QDir>
#include <QImageReader>
#include <QSaveFile>
#include <QStandardPaths>
#include <QStringDecoder>
#include <QUrl>
#include <QtConcurrentRun>

using namespace Qt::StringLiterals;

namespace {

constexpr char imageTag[] = "remoteAsset";

QString imageFolder()
{
    return LocalStorage::root() + u"/Cache/Images"_s;
}

/// Names come from the backend too: only letters, digits, "-", "_" and "." stay as they are.
QString fileName(const QString &name)
{
    constexpr qsizetype longest = 200; // file systems take 255 bytes, ending included
    const auto encoded = QUrl::toPercentEncoding(name, {}, "~");
    if (encoded.size() <= longest)
        return QString::fromLatin1(encoded);
    const auto digest = QCryptographicHash::hash(encoded, QCryptographicHash::Sha1).toHex();
    return QString::fromLatin1(encoded.first(longest - digest.size()) + digest);
}

QString savePath(const QString &name, const QString &ending)
{
    return LocalStorage::root() + u"/Saves/"_s + fileName(name) + ending;
}

QString binaryPath(const QString &name)
{
    return LocalStorage::root() + u'/' + fileName(name) + u".bin"_s;
}

QString imagePath(const QString &name)
{
    return imageFolder() + u'/' + fileName(name) + u".bin"_s;
}

bool holds(const QString &path, const QByteArray &bytes)
{
    QFile file(path);
    return file.size() == bytes.size() && file.open(QIODevice::ReadOnly) && file.readAll() == bytes;
}

bool writeFile(const QString &path, const QByteArray &bytes)
{
    if (holds(path, bytes)) // the same again isn't worth the wait for the disk
        return true;
    QDir().mkpath(QFileInfo(path).path());
    QSaveFile file(path);
    if (file.open(QIODevice::WriteOnly)) {
        file.setPermissions(QFile::ReadOwner | QFile::WriteOwner);
        file.write(bytes);
        if (file.commit())
            return true;
    }
    Log::error(u"Can't write \"%1\": %2"_s.arg(QFileInfo(path).fileName(), file.errorString()));
    return false;
}

bool writeNew(const QString &path, const QByteArray &bytes, const QString &name, bool overwrite)
{
    if (overwrite || !QFile::exists(path))
        return writeFile(path, bytes);
    Log::error(u"File \"%1\" already exists!"_s.arg(name));
    return false;
}

std::optional<QByteArray> readFile(const QString &path)
{
    QFile file(path);
    if (file.open(QIODevice::ReadOnly))
        return file.readAll();
    if (file.exists())
        Log::error(u"Can't read \"%1\": %2"_s.arg(QFileInfo(path).fileName(), file.errorString()));
    return {};
}

void setAside(const QString &path)
{
    const auto aside = path + u".unreadable"_s;
    QFile::remove(aside);
    QFile::rename(path, aside);
    Log::error(u"\"%1\" is unreadable and was set aside"_s.arg(QFileInfo(path).fileName()));
}

} // namespace

QString LocalStorage::root()
{
    return QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
}

bool LocalStorage::saveJson(const Json &json, const QString &name, bool overwrite)
{
    return writeNew(savePath(name, u".json"_s), json.toJson(true), name, overwrite);
}

bool LocalStorage::saveText(const QString &text, const QString &name, bool overwrite)
{
    return writeNew(savePath(name, u".txt"_s), text.toUtf8(), name, overwrite);
}

bool LocalStorage::saveBinary(const QByteArray &bytes, const QString &name)
{
    return writeFile(binaryPath(name), bytes);
}

Json LocalStorage::loadJson(const QString &name)
{
    const auto path = savePath(name, u".json"_s);
    const auto bytes = readFile(path);
    if (!bytes)
        return {};
    const auto json = Json::parse(*bytes);
    if (json.isObject() || json.isArray())
        return json;
    setAside(path);
    return {};
}

LocalStorage::Version LocalStorage::versionOfJson(const QString &name)
{
    const QFileInfo file(savePath(name, u".json"_s));
    return {file.filePath(), file.lastModified(), file.size()};
}

std::optional<QString> LocalStorage::loadText(const QString &name)
{
    const auto path = savePath(name, u".txt"_s);
    const auto bytes = readFile(path);
    if (!bytes)
        return {};
    QStringDecoder decoder(QStringDecoder::Utf8);
    QString text = decoder(*bytes);
    if (!decoder.hasError())
        return text;
    setAside(path);
    return {};
}

std::optional<QByteArray> LocalStorage::loadBinary(const QString &name)
{
    return readFile(binaryPath(name));
}

void LocalStorage::removeBinary(const QString &name)
{
    QFile::remove(binaryPath(name));
}

bool LocalStorage::saveImage(const QByteArray &encoded, const QString &name)
{
    const auto path = imagePath(name);
    Log::print(u"Save Texture to cache: "_s + path, imageTag);
    return writeFile(path, encoded);
}

bool LocalStorage::hasImage(const QString &name)
{
    return QFile::exists(imagePath(name));
}

QByteArray LocalStorage::loadImageBytes(const QString &name)
{
    QFile file(imagePath(name));
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

QImage LocalStorage::loadImage(const QString &name)
{
    const auto path = imagePath(name);
    if (!QFile::exists(path)) {
        Log::error(u"Cache entry not found: "_s + path, imageTag);
        return {};
    }
    QImageReader reader(path);
    auto image = reader.read();
    if (image.isNull())
        Log::error(u"Texture load error: "_s + reader.errorString() + u" file://"_s + path, imageTag);
    return image;
}

QFuture<QImage> LocalStorage::loadImageLater(const QString &name)
{
    return QtConcurrent::run(loadImage, name);
}

void LocalStorage::trimImages(qint64 most)
{
    // The newest first
    for (const auto &file : QDir(imageFolder()).entryInfoList(QDir::Files, QDir::Time)) {
        most -= file.size();
        if (most < 0)
            QFile::remove(file.filePath());
    }
}

void LocalStorage::removeImage(const QString &name)
{
    QFile::remove(imagePath(name));
}

void LocalStorage::removeImages()
{
    QDir(imageFolder()).removeRecursively();
}
