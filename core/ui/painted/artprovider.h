#pragma once

#include "assets/assetmanager.h"

#include <QQuickImageProvider>

/// Pictures by address for Qt's own items: "image://art/icons/chips", and "image://icons/chips" within texts.
/// Behind "?color=" stands what they are seen through.
class ArtProvider : public QQuickImageProvider
{
public:
    static void install(QQmlEngine &engine, const AssetManager &assets);
    /// Qt keeps the pictures of texts in a store that belongs to the thread which first asks for one, and empties it by
    /// a timer. The thread that draws has no timers, so an empty picture is asked for before it begins.
    static void keepPicturesOnThisThread(QQmlEngine &engine);

    QImage requestImage(const QString &id, QSize *size, const QSize &requested) override;

private:
    ArtProvider(const AssetManager &assets, const QString &folder, Flags flags);

    const AssetManager &m_assets;
    QString m_folder;
};
