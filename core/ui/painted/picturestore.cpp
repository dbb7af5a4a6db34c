#include "picturestore.h"

#include <QCache>
#include <QCoreApplication>
#include <QCryptographicHash>
#include <QDir>
#include <QFileInfo>
#include <QPointer>
#include <QSaveFile>
#include <QStandardPaths>
#include <QThreadPool>
#include <QTimer>

#include <malloc.h>

using namespace Qt::StringLiterals;

namespace {

constexpr int paintedKilobytes = 48 * 1024;
constexpr int passingKilobytes = 12 * 1024; // some screens of games
constexpr std::chrono::seconds restTime(1);
constexpr qint64 diskBytes = 128 * 1024 * 1024;

struct Waiting {
    QPointer<QObject> receiver;
    std::function<void(const QImage &)> answer;
};

struct Pictures {
    Pictures()
    {
        // Painters need the application until the last picture.
        qAddPostRoutine([] { all().pool.waitForDone(); });
        // Pictures that came and went leave holes in the heaps, which the system gets back only when it is told.
        rest->setSingleShot(true);
        rest->setInterval(restTime);
        QObject::connect(rest, &QTimer::timeout, rest, [this] { pool.start([] { malloc_trim(0); }); });
    }
    static Pictures &all()
    {
        static Pictures pictures;
        return pictures;
    }

    QCache<QString, QImage> painted{paintedKilobytes};
    QCache<QString, QImage> passing{passingKilobytes};
    QHash<QString, QList<Waiting>> waiting;
    QImage standIn;
    QThreadPool pool;
    QTimer *rest = new QTimer(qApp); // after the last passing picture
};

QString pictureFolder()
{
    return QStandardPaths::writableLocation(QStandardPaths::CacheLocation) + u"/pictures"_s;
}

/// Another program may paint the same recipe differently.
const QByteArray &programVersion()
{
    static const auto version
        = QFileInfo(QCoreApplication::applicationFilePath()).lastModified().toString(Qt::ISODateWithMs).toUtf8();
    return version;
}

/// The oldest files go when all together are too large.
void tidyFolder()
{
    qint64 sum = 0;
    for (const auto &file : QDir(pictureFolder()).entryInfoList(QDir::Files, QDir::Time)) {
        sum += file.size();
        if (sum > diskBytes)
            QFile::remove(file.filePath());
    }
}

/// A backdrop that nothing shines through says so: what lies below it isn't drawn then.
QImage withoutNeedlessAlpha(QImage image)
{
    static constexpr int backdropPixels = 250'000;
    if (image.format() != QImage::Format_ARGB32_Premultiplied || image.width() * image.height() < backdropPixels)
        return image;
    for (int y = 0; y < image.height(); ++y) {
        const auto *line = reinterpret_cast<const QRgb *>(image.constScanLine(y));
        if (!std::all_of(line, line + image.width(), [](QRgb pixel) { return qAlpha(pixel) == 255; }))
            return image;
    }
    image.reinterpretAsFormat(QImage::Format_RGB32);
    return image;
}

/// As it lies in memory, for unpacking one would take the longer part of a start.
struct FileHead {
    qint32 width = 0, height = 0, format = 0;
};

QImage loadPicture(const QString &path)
{
    QFile file(path);
    FileHead head;
    if (!file.open(QIODevice::ReadOnly) || file.read(reinterpret_cast<char *>(&head), sizeof head) != sizeof head)
        return {};
    const bool isOurs = head.format == QImage::Format_RGB32 || head.format == QImage::Format_ARGB32_Premultiplied;
    if (!isOurs || head.width <= 0 || head.height <= 0
        || file.size() != qint64(sizeof head) + qint64(4) * head.width * head.height)
        return {};
    QImage image(head.width, head.height, QImage::Format(head.format));
    const auto size = image.sizeInBytes();
    return !image.isNull() && file.read(reinterpret_cast<char *>(image.bits()), size) == size ? image : QImage();
}

void savePicture(const QImage &image, const QString &path)
{
    const FileHead head{image.width(), image.height(), image.format()};
    QSaveFile file(path);
    if (file.open(QIODevice::WriteOnly)) {
        file.write(reinterpret_cast<const char *>(&head), sizeof head);
        file.write(reinterpret_cast<const char *>(image.constBits()), image.sizeInBytes());
        file.commit();
    }
}

QImage paintOrLoad(const PictureStore::Recipe &recipe)
{
    if (!recipe.costly)
        return withoutNeedlessAlpha(recipe.paint());
    static std::once_flag tidied;
    std::call_once(tidied, [] {
        QDir().mkpath(pictureFolder());
        tidyFolder();
    });
    const auto hash = QCryptographicHash::hash(recipe.key.toUtf8() + programVersion(), QCryptographicHash::Sha1);
    const auto path = pictureFolder() + u'/' + QString::fromLatin1(hash.toHex());
    auto image = loadPicture(path);
    if (!image.isNull())
        return image;
    image = withoutNeedlessAlpha(recipe.paint().convertToFormat(QImage::Format_ARGB32_Premultiplied));
    if (!image.isNull())
        savePicture(image, path);
    return image;
}

void keep(QCache<QString, QImage> &cache, const QString &key, const QImage &image)
{
    if (!image.isNull())
        cache.insert(key, new QImage(image), image.sizeInBytes() / 1024 + 1);
}

void deliver(const QString &key, bool passing, const QImage &image)
{
    auto &store = Pictures::all();
    keep(passing ? store.passing : store.painted, key, image);
    if (passing)
        store.rest->start();
    for (const auto &waiting : store.waiting.take(key)) {
        if (waiting.receiver)
            waiting.answer(image);
    }
}

} // namespace

QImage PictureStore::find(const QString &key)
{
    for (const auto *cache : {&Pictures::all().painted, &Pictures::all().passing}) {
        if (const auto *image = cache->object(key))
            return *image;
    }
    return {};
}

QImage PictureStore::paintNow(const QString &key, const std::function<QImage()> &paint)
{
    auto image = find(key);
    if (image.isNull()) {
        image = paint();
        keep(Pictures::all().painted, key, image);
    }
    return image;
}

void PictureStore::request(const Recipe &recipe, QObject *receiver, std::function<void(const QImage &)> answer)
{
    auto &store = Pictures::all();
    auto &waiting = store.waiting[recipe.key];
    waiting.append({receiver, std::move(answer)});
    if (waiting.size() > 1)
        return;
    store.pool.start([recipe, standIn = store.standIn] {
        const auto image = standIn.isNull() ? paintOrLoad(recipe) : standIn;
        QMetaObject::invokeMethod(
            qApp, [key = recipe.key, passing = recipe.passing, image] { deliver(key, passing, image); },
            Qt::QueuedConnection);
    });
}

bool PictureStore::isBusy()
{
    return !Pictures::all().waiting.isEmpty();
}

void PictureStore::setStandIn(const QImage &picture)
{
    Pictures::all().standIn = picture;
}
