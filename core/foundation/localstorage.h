#pragma once

#include "json.h"

#include <QDateTime>
#include <QFuture>
#include <QImage>

#include <optional>

/// The client's own files: callers give a bare name, folder and ending are added here.
///
/// A file is written whole or not at all, whenever the process ends. One that can't be understood is set aside under
/// ".unreadable" and reads as absent. Every function may be called from any thread.
namespace LocalStorage {

/// The folder of everything that outlives the process.
QString root();

/// False, with a log line, when the file exists and may not be replaced, or can't be written.
bool saveJson(const Json &json, const QString &name, bool overwrite = true);
bool saveText(const QString &text, const QString &name, bool overwrite = true);
bool saveBinary(const QByteArray &bytes, const QString &name);

/// An object or a list; missing when there is none.
Json loadJson(const QString &name);
/// Where it lies, when it was written and how long it is: as long as this stays, it reads the same.
using Version = std::tuple<QString, QDateTime, qint64>;
Version versionOfJson(const QString &name);
std::optional<QString> loadText(const QString &name);
std::optional<QByteArray> loadBinary(const QString &name);
void removeBinary(const QString &name);

/// Pictures are kept as they came, in a folder that may be emptied at any time.
bool saveImage(const QByteArray &encoded, const QString &name);
bool hasImage(const QString &name);
/// As it came; empty when there is none.
QByteArray loadImageBytes(const QString &name);
/// Null when there is none or it is no picture.
QImage loadImage(const QString &name);
/// The same on another thread: co_await scope.wait(LocalStorage::loadImageLater(name))
QFuture<QImage> loadImageLater(const QString &name);
void removeImage(const QString &name);
/// Drops the oldest ones above so many bytes.
void trimImages(qint64 most);
void removeImages();

} // namespace LocalStorage
