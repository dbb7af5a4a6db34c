#include "artprovider.h"

#include "assets/paint/canvas.h"
#include "foundation/log.h"

#include <QQmlComponent>
#include <QQmlEngine>
#include <QUrl>

using namespace Qt::StringLiterals;

static constexpr QSize sizeOfChoice(128, 128);

ArtProvider::ArtProvider(const AssetManager &assets, const QString &folder, Flags flags)
    : QQuickImageProvider(Image, flags), m_assets(assets), m_folder(folder)
{
}

void ArtProvider::install(QQmlEngine &engine, const AssetManager &assets)
{
    engine.addImageProvider(u"art"_s, new ArtProvider(assets, {}, ForceAsynchronousImageLoading));
    // A text is laid out once: its icons must be there by then.
    engine.addImageProvider(u"icons"_s, new ArtProvider(assets, u"icons/"_s, {}));
}

void ArtProvider::keepPicturesOnThisThread(QQmlEngine &engine)
{
    QQmlComponent picture(&engine);
    picture.setData("import QtQuick; Image { source: 'image://icons/' }", {});
    delete picture.create();
}

QImage ArtProvider::requestImage(const QString &id, QSize *size, const QSize &requested)
{
    if (id.isEmpty())
        return QImage(1, 1, QImage::Format_ARGB32_Premultiplied);
    const auto tint = id.section(u"?color="_s, 1);
    const auto address = m_folder + QUrl::fromPercentEncoding(id.section(u"?color="_s, 0, 0).toUtf8());
    auto picture = m_assets.painter().picture(address, requested.isEmpty() ? sizeOfChoice : requested);
    if (picture.isNull())
        Log::warning(u"There is no picture at "_s + address, "skinables");
    else if (!tint.isEmpty())
        picture = Paint::tinted(picture, QColor(QUrl::fromPercentEncoding(tint.toUtf8())));
    *size = picture.size();
    return picture;
}
