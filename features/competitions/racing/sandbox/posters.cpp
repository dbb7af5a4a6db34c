#include "posters.h"

#include <QImage>
#include <QPainter>
#include <QPainterPath>

namespace Backend::RacingPart {

constexpr auto folder = "events/slot-race-helmets/";
constexpr auto version = "1";

static const QStringList &themes()
{
    static const QStringList all{QStringLiteral("night"), QStringLiteral("ice")};
    return all;
}

/// A helmet above the road, in the colours of the season.
static QImage poster(const QString &theme, QSize size, const QString &words)
{
    const bool ice = theme == u"ice";
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    const double w = size.width(), h = size.height();
    QLinearGradient sky(0, 0, 0, h);
    sky.setColorAt(0, ice ? QColor(0x1F6FD0) : QColor(0x14104E));
    sky.setColorAt(0.65, ice ? QColor(0xBFF0FF) : QColor(0x8A2FD0));
    sky.setColorAt(1, ice ? QColor(0x5FB8E8) : QColor(0x10205E));
    painter.fillRect(image.rect(), sky);
    painter.setBrush(ice ? QColor(0x2A5A8E) : QColor(0x1C1746));
    painter.drawPolygon(QPolygonF{{w * 0.3, h * 0.62}, {w * 0.4, h * 0.62}, {w * 0.95, h}, {-w * 0.1, h}});
    painter.setPen(QPen(ice ? QColor(0xFFFFFF) : QColor(0x35E0FF), h / 60));
    painter.drawLine(QPointF(w * 0.3, h * 0.62), QPointF(-w * 0.1, h));
    painter.drawLine(QPointF(w * 0.4, h * 0.62), QPointF(w * 0.95, h));
    painter.setPen(Qt::NoPen);
    const double r = h * 0.33;
    painter.translate(w * 0.27, h * 0.52);
    QRadialGradient shell(QPointF(-r * 0.3, -r * 0.4), r * 1.6);
    shell.setColorAt(0, ice ? QColor(0xFFFFFF) : QColor(0xFFE08A));
    shell.setColorAt(0.5, ice ? QColor(0x6FC8FF) : QColor(0xFF7A2E));
    shell.setColorAt(1, ice ? QColor(0x1C4FA0) : QColor(0x8A1430));
    QPainterPath helmet;
    helmet.addRoundedRect(QRectF(-r, -r, 2 * r, 1.75 * r), r, r * 0.95);
    painter.fillPath(helmet, shell);
    painter.setBrush(QColor(0x0B0630));
    painter.drawRoundedRect(QRectF(-r * 0.2, -r * 0.42, r * 1.25, r * 0.62), r * 0.3, r * 0.3);
    painter.setBrush(QColor(255, 255, 255, 90));
    painter.drawRoundedRect(QRectF(0, -r * 0.34, r * 0.8, r * 0.14), r * 0.07, r * 0.07);
    painter.resetTransform();
    QFont font(QStringLiteral("Lilita One"));
    font.setPixelSize(int(h * 0.24));
    painter.setFont(font);
    const QRectF room(w * 0.46, h * 0.1, w * 0.52, h * 0.8);
    painter.setPen(QColor(0x14083C));
    painter.drawText(room.translated(0, h * 0.02), Qt::AlignCenter | Qt::TextWordWrap, words);
    painter.setPen(QColor(0xFFE27A));
    painter.drawText(room, Qt::AlignCenter | Qt::TextWordWrap, words);
    return image;
}

static QString wordsIn(const QString &language)
{
    return language == u"de" ? QStringLiteral("SLOT-RENNEN")
        : language == u"pl"  ? QStringLiteral("WYŚCIG SLOTÓW")
                             : QStringLiteral("SLOT RACE");
}

void servePosters(Server &server)
{
    server.slowPage(QStringLiteral("app_production/%1").arg(QLatin1StringView(folder)),
                    [&server](const Request &request) {
                        const auto parts = request.path.section(QLatin1StringView(folder), 1).split(u'/');
                        if (parts.size() != 3 || !themes().contains(parts[0]))
                            return Reply::missing();
                        const auto language = parts[2].section(u'_', -1).left(2);
                        const auto size = parts[1] == u"bigteaser" ? QSize(1130, 368) : QSize(400, 400);
                        return server.gallery.picture(request.path + QLatin1StringView(version), "png",
                                                      [&] { return poster(parts[0], size, wordsIn(language)); });
                    });
    server.contents.addFiles([](Contents::FileList &files) {
        for (const auto &theme : themes()) {
            const auto at = QByteArray(folder) + theme.toLatin1();
            for (const auto *language : {"en", "de", "pl"})
                files.add(at + "/bigteaser/bigteaser_" + language + ".png", version);
            files.add(at + "/lobbyteaser/lobbyteaser_en.png", version);
        }
    });
}

} // namespace Backend::RacingPart
