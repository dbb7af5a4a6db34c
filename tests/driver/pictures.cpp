#include "assets/paint/fonts.h"
#include "assets/skin/skin.h"
#include "commands.h"
#include "tests/support/exhibits.h"

#include <QDir>
#include <QPainter>

using namespace Qt::StringLiterals;

namespace {

constexpr QSize cell(640, 360);
constexpr int captionHeight = 26;
constexpr int gap = 8;
constexpr int sheetHeight = 1200; // more would have to shrink to be seen whole
const auto phone = u"phone"_s;
constexpr QSize phoneSize(667, 375);

QString fileOf(const QString &folder, const Exhibit &exhibit, const QString &variant)
{
    return u"%1/%2.%3.png"_s.arg(folder, exhibit.fileName(), variant);
}

int photograph(const QList<Exhibit> &exhibits, const RoadOptions &options, const QString &folder,
               const QString &variant)
{
    Showroom room(options, Showroom::Behind::Lobby);
    int failures = 0;
    for (const auto &exhibit : exhibits) {
        if (room.show(exhibit) && !room.picture().save(fileOf(folder, exhibit, variant), "png", 80))
            return Driver::refuse(u"Nothing can be written to "_s + folder);
        if (const auto faults = room.clear(); !faults.isEmpty())
            failures += Driver::refuse(u"%1, %2: %3"_s.arg(exhibit.name, variant, faults.join(u'\n')));
    }
    return failures;
}

/// An exhibit in all its variants, as high as it needs to be.
QImage rowOf(const Exhibit &exhibit, const QString &folder)
{
    auto variants = Skin::names();
    if (!QDir(folder).entryList({u"*."_s + phone + u".png"_s}).isEmpty())
        variants += phone;
    QImage row(int(variants.size()) * (cell.width() + gap) + gap, captionHeight + cell.height() + gap,
               QImage::Format_RGB32);
    row.fill(QColor(32, 32, 36));
    QPainter painter(&row);
    painter.setPen(Qt::white);
    painter.setFont(Fonts::font(u"Nunito ExtraBold"_s, 17));
    int left = gap, height = 0;
    for (const auto &variant : variants) {
        QImage picture(fileOf(folder, exhibit, variant));
        if (picture.width() > cell.width() || picture.height() > cell.height())
            picture = picture.scaled(cell, Qt::KeepAspectRatio, Qt::SmoothTransformation);
        const auto caption = (picture.isNull() ? u"%1 (%2): no picture"_s : u"%1 (%2)"_s).arg(exhibit.name, variant);
        painter.drawText(QRect(left, 0, cell.width(), captionHeight), Qt::AlignVCenter, caption);
        painter.drawImage(left, captionHeight, picture);
        left += cell.width() + gap;
        height = qMax(height, picture.height());
    }
    return row.copy(0, 0, row.width(), captionHeight + height + gap);
}

} // namespace

/// Without a size the first skin is also seen on a small phone. That always speaks the language with the longest words.
int Driver::takePictures(const QString &skin, const QString &feature, const QString &folder, QSize size)
{
    const auto exhibits = Exhibit::of(feature);
    if (exhibits.isEmpty())
        return refuse(u"No feature \"%1\" has scenes"_s.arg(feature));
    QDir().mkpath(folder);
    const Words locale = size == phoneSize ? "de_DE" : RoadOptions().locale;
    int failures = photograph(
        exhibits, {.locale = locale, .skin = skin, .size = size.isEmpty() ? QSize(1280, 720) : size}, folder, skin);
    if (size.isEmpty() && skin == Skin::names().first())
        failures += photograph(exhibits, {.locale = "de_DE", .skin = skin, .size = phoneSize}, folder, phone);
    return qMin(failures, 1);
}

int Driver::makeSheets(const QString &feature, const QString &folder)
{
    Fonts::load();
    auto exhibits = Exhibit::of(feature);
    for (int number = 1; !exhibits.isEmpty(); ++number) {
        auto row = rowOf(exhibits.first(), folder);
        QImage sheet(row.width(), sheetHeight, row.format());
        QPainter painter(&sheet);
        int filled = 0;
        while (!row.isNull() && filled + row.height() <= sheetHeight) {
            painter.drawImage(0, filled, row);
            filled += row.height();
            exhibits.removeFirst();
            row = exhibits.isEmpty() ? QImage() : rowOf(exhibits.first(), folder);
        }
        const auto file = u"%1/sheet-%2.png"_s.arg(folder).arg(number);
        if (!sheet.copy(0, 0, sheet.width(), filled).save(file))
            return refuse(file + u" can't be written"_s);
        std::puts(qUtf8Printable(file));
    }
    return 0;
}
