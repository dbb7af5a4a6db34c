#pragma once

#include <QImage>
#include <QObject>

/// Paints pictures on worker threads, each once, and keeps them: in memory up to a limit, the costly ones on disk.
namespace PictureStore {

struct Recipe {
    QString key; // names all that the picture depends on
    std::function<QImage()> paint; // on a worker thread
    bool costly = false; // worth a file
    bool passing = false; // one of thousands, such as the art of a game: those push only each other out of memory
};

/// Null when it has to be painted first.
QImage find(const QString &key);
/// For small pictures that the first frame needs.
QImage paintNow(const QString &key, const std::function<QImage()> &paint);
/// The answer comes on the main thread, unless the receiver is gone by then.
void request(const Recipe &recipe, QObject *receiver, std::function<void(const QImage &)> answer);
/// Some request has no answer yet.
bool isBusy();

/// From now on every request gets this one, unpainted: for who uses the client without looking at it.
void setStandIn(const QImage &picture);

} // namespace PictureStore
