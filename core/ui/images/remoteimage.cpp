#include "remoteimage.h"

#include "app/app.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "framework/content/remoteassets.h"
#include "framework/texts/localization.h"

#include <QPainter>
#include <QPainterPath>

using namespace Qt::StringLiterals;

RemoteImage::RemoteImage(QQuickItem *parent) : PaintedItem(parent)
{
    m_wait.setSingleShot(true);
    connect(&m_wait, &QTimer::timeout, this, &RemoteImage::load);
}

void RemoteImage::componentComplete()
{
    m_app = &App::of(qmlEngine(this));
    if (auto *texts = m_app->find<LocalizationManager>()) {
        connect(texts, &LocalizationManager::changed, this, [this] {
            if (followsLanguage())
                markDirty();
        });
    }
    PaintedItem::componentComplete();
}

void RemoteImage::setUrl(const QString &url)
{
    change(m_url, url, &RemoteImage::urlChanged);
}

void RemoteImage::itemChange(ItemChange change, const ItemChangeData &data)
{
    PaintedItem::itemChange(change, data);
    if (change == ItemVisibleHasChanged && data.boolValue && m_failed)
        markDirty();
}

QString RemoteImage::localizedAddress(const QString &url, const QString &locale)
{
    const auto nameStart = url.lastIndexOf(u'/') + 1;
    auto name = url.mid(nameStart);
    const auto dot = name.lastIndexOf(u'.');
    if (dot < 0)
        Log::warning(u"File extension in '%1' missing! Adding .png"_s.arg(url), "remoteAsset");
    const auto extension = dot < 0 ? u".png"_s : name.mid(dot);
    if (dot >= 0)
        name.truncate(dot);
    if (const auto language = name.lastIndexOf(u'_'); language >= 0)
        name.truncate(language);
    return url.left(nameStart) + name + u'_' + locale + extension;
}

bool RemoteImage::followsLanguage() const
{
    return m_localized || m_url.contains(u"{locale}");
}

/// The addresses to be tried, one after the other.
QStringList RemoteImage::candidates() const
{
    if (!followsLanguage())
        return {m_url};
    const auto *texts = m_app->find<LocalizationManager>();
    QStringList addresses;
    for (const auto &locale : {texts ? texts->locale() : QString(), u"en"_s}) {
        const auto address = QString(m_url).replace(u"{locale}"_s, locale);
        if (!locale.isEmpty())
            addresses += address != m_url ? address : localizedAddress(m_url, locale);
    }
    addresses.removeDuplicates();
    return addresses;
}

QString RemoteImage::keyOf(const QString &address) const
{
    return u"%1|%2x%3|%4|%5%6%7"_s.arg(address)
        .arg(m_pixels.width())
        .arg(m_pixels.height())
        .arg(m_radius)
        .arg(m_fills)
        .arg(m_keepsSides)
        .arg(m_whole);
}

void RemoteImage::paint()
{
    // An invalid size stands for the picture's own.
    m_pixels = widthValid() && heightValid() ? (size() * density()).toSize().expandedTo({0, 0}) : QSize();
    if (std::exchange(m_shownUrl, m_url) != m_url) {
        show({});
        setFailed(false);
    }
    m_loading.clear();
    m_wait.stop();
    if (m_url.isEmpty() || (m_pixels.isValid() && m_pixels.isEmpty()))
        return;
    if (const auto known = PictureStore::find(keyOf(candidates().first())); !known.isNull())
        finish(known);
    else if (m_patience > 0)
        m_wait.start(m_patience);
    else
        load();
}

void RemoteImage::load()
{
    if (m_url.isEmpty() || (m_pixels.isValid() && m_pixels.isEmpty()))
        return;
    const auto address = candidates().first();
    if (std::exchange(m_loading, keyOf(address)) == keyOf(address))
        return;
    // What is on disk is read by the thread that decodes it, and so needn't wait for the main thread in between.
    if (const auto file = assets().keptFile(address); !file.isEmpty())
        decode(address, [file] { return LocalStorage::loadImageBytes(file); }, [this] { fetch(); });
    else
        fetch();
}

void RemoteImage::fetch()
{
    const auto tryEach = [](QPointer<RemoteImage> image, QStringList candidates, QString key) -> QCoro::Task<> {
        for (const auto &address : candidates) {
            const auto bytes = co_await image->assets().loadBytes(address);
            if (!image || image->m_loading != key)
                co_return;
            if (bytes.isEmpty())
                continue;
            image->decode(address, [bytes] { return bytes; }, [image] { image->finish({}); });
            co_return;
        }
        image->finish({});
    };
    start(tryEach(this, candidates(), m_loading), "remoteAsset");
}

RemoteAssets &RemoteImage::assets() const
{
    return m_app->get<RemoteAssets>();
}

/// The middle of the picture, in the proportions of the size.
static QImage filling(const QImage &picture, const QSize &size)
{
    const auto part = size.scaled(picture.size(), Qt::KeepAspectRatio);
    return picture.copy({QPoint(picture.width() - part.width(), picture.height() - part.height()) / 2, part});
}

/// All of its width. What is missing at its foot takes on the colour there.
static QImage grown(const QImage &picture, const QSize &size)
{
    const auto scaled = picture.scaledToWidth(size.width(), Qt::SmoothTransformation);
    const int height = scaled.height(), missing = size.height() - height;
    if (missing <= size.height() / 50 || missing > size.height() / 4)
        return filling(picture, size);
    const int seam = std::max(2, height / 14);
    const QRect middle(size.width() / 4, height - seam, size.width() / 2, seam); // its corners may be round
    const auto foot = scaled.copy(middle).scaled(1, 1, {}, Qt::SmoothTransformation).pixelColor(0, 0);
    QLinearGradient ground(0, height - seam, 0, height);
    ground.setStops({{0, QColor(foot.red(), foot.green(), foot.blue(), 0)}, {1, foot}});
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(foot);
    QPainter painter(&image);
    painter.drawImage(0, 0, scaled);
    painter.fillRect(0, height - seam, size.width(), seam, ground);
    return image;
}

/// All of it, in the middle. The colours at its ends go on to those of the size, and it fades into them.
static QImage extended(const QImage &picture, const QSize &size)
{
    auto scaled = picture.scaled(size, Qt::KeepAspectRatio, Qt::SmoothTransformation)
                      .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    const int width = scaled.width(), height = scaled.height();
    const bool beside = width < size.width();
    const int missing = beside ? size.width() - width : size.height() - height;
    if (missing <= 2)
        return filling(picture, size);
    const int seam = std::max(2, std::min(width, height) / 14);
    const int corner = std::min(width, height) / 5; // they may be round: the ground shows there
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    for (const bool isFar : {false, true}) {
        const QRect edge = beside ? QRect(isFar ? width - seam : 0, corner, seam, height - 2 * corner)
                                  : QRect(corner, isFar ? height - seam : 0, width - 2 * corner, seam);
        const QRect half = beside
            ? QRect(isFar ? size.width() / 2 : 0, 0, size.width() - size.width() / 2, size.height())
            : QRect(0, isFar ? size.height() / 2 : 0, size.width(), size.height() - size.height() / 2);
        const auto colours = scaled.copy(edge).scaled(beside ? QSize(1, 3) : QSize(3, 1), {}, Qt::SmoothTransformation);
        painter.drawImage(half, colours);
    }
    QLinearGradient fading(0, 0, beside ? width : 0, beside ? 0 : height);
    const qreal share = qreal(seam) / (beside ? width : height);
    fading.setStops({{0, Qt::transparent}, {share, Qt::black}, {1 - share, Qt::black}, {1, Qt::transparent}});
    QPainter mask(&scaled);
    mask.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    mask.fillRect(scaled.rect(), fading);
    mask.end();
    painter.drawImage((size.width() - width) / 2, (size.height() - height) / 2, scaled);
    return image;
}

/// A transparent pixel all around, without which a turned picture has stairs for edges.
static constexpr int border = 1;

static QImage framed(const QImage &picture, qreal radius)
{
    if (picture.isNull())
        return picture;
    QImage image(picture.size() + 2 * QSize(border, border), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.translate(border, border);
    if (radius <= 0) {
        painter.drawImage(0, 0, picture);
        return image;
    }
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(picture);
    painter.drawRoundedRect(QRectF({0, 0}, picture.size()), radius, radius);
    return image;
}

void RemoteImage::decode(const QString &address, std::function<QByteArray()> bytes, std::function<void()> unreadable)
{
    const auto paint = [bytes, pixels = m_pixels, fills = m_fills && m_pixels.isValid(),
                        fill = m_whole     ? extended
                            : m_keepsSides ? grown
                                           : filling,
                        radius = m_radius * density()] {
        const auto picture = RemoteAssets::decoded(bytes(), pixels);
        return framed(fills && !picture.isNull() ? fill(picture, pixels) : picture, radius);
    };
    request({.key = m_loading, .paint = paint, .passing = true},
            [this, address, unreadable, key = m_loading](const QImage &image) {
                if (image.isNull())
                    assets().forget(address);
                if (m_loading == key)
                    image.isNull() ? unreadable() : finish(image);
            });
}

void RemoteImage::finish(const QImage &image)
{
    m_loading.clear();
    const int edge = image.isNull() ? 0 : border;
    const auto picture = image.size() - 2 * QSize(edge, edge);
    if (!m_pixels.isValid() && !image.isNull()) {
        const qreal scale = widthValid() ? width() / picture.width() : heightValid() ? height() / picture.height() : 1;
        setImplicitSize(picture.width() * scale, picture.height() * scale);
    }
    const QSizeF drawn = QSizeF(picture).scaled(size(), Qt::KeepAspectRatio);
    const qreal rim = edge > 0 ? edge * drawn.width() / picture.width() : 0;
    const qreal side = (drawn.width() - width()) / 2 + rim, above = (drawn.height() - height()) / 2 + rim;
    show(image, {side, above, side, above});
    setFailed(image.isNull());
    Q_EMIT loaded(!image.isNull());
}

void RemoteImage::setFailed(bool failed)
{
    if (std::exchange(m_failed, failed) != failed)
        Q_EMIT hasFailedChanged();
}
