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
constexpr int rowsOnSheet = 4;
const auto phone = u"phone"_s;

QString fileOf(const QString &folder, const Exhibit &exhibit, const QString &variant)
{
    return u"%1/%2.%3.png"_s.arg(folder, QString(exhibit.name).replace(u'/', u'-').replace(u' ', u'-'), variant);
}

int photograph(const QList<Exhibit> &exhibits, const RoadOptions &options, const QString &folder,
               const QString &variant)
{
    Showroom room(options);
    int failures = 0;
    for (const auto &exhibit : exhibits) {
        if (room.show(exhibit) && !room.picture().save(fileOf(folder, exhibit, variant), "png", 80))
            return Driver::refuse(u"Nothing can be written to "_s + folder);
        if (const auto faults = room.clear(); !faults.isEmpty())
            failures += Driver::refuse(u"%1, %2: %3"_s.arg(exhibit.name, variant, faults.join(u'\n')));
    }
    return failures;
}

void drawCell(QPainter &painter, QPoint corner, const QString &caption, QImage picture)
{
    painter.drawText(QRect(corner, QSize(cell.width(), captionHeight)), Qt::AlignVCenter,
                     picture.isNull() ? caption + u": no picture"_s : caption);
    if (picture.width() > cell.width() || picture.height() > cell.height())
        picture = picture.scaled(cell, Qt::KeepAspectRatio, Qt::SmoothTransformation);
    painter.drawImage(corner + QPoint(0, captionHeight), picture);
}

} // namespace

/// The first skin is also seen on a small phone, in the language with the longest words.
int Driver::takePictures(const QString &skin, const QString &feature, const QString &folder)
{
    const auto exhibits = Exhibit::of(feature);
    if (exhibits.isEmpty())
        return refuse(u"No feature \"%1\" has scenes"_s.arg(feature));
    QDir().mkpath(folder);
    int failures = photograph(exhibits, {.skin = skin, .size = {1280, 720}}, folder, skin);
    if (skin == Skin::names().first())
        failures += photograph(exhibits, {.locale = "de_DE", .skin = skin, .size = {667, 375}}, folder, phone);
    return qMin(failures, 1);
}

int Driver::makeSheets(const QString &feature, const QString &folder)
{
    Fonts::load();
    const auto exhibits = Exhibit::of(feature);
    const auto variants = Skin::names() << phone;
    const QPoint step(cell.width() + gap, cell.height() + captionHeight + gap);
    for (qsizetype first = 0; first < exhibits.size(); first += rowsOnSheet) {
        const auto rows = exhibits.mid(first, rowsOnSheet);
        QImage sheet(int(variants.size()) * step.x() + gap, int(rows.size()) * step.y(), QImage::Format_RGB32);
        sheet.fill(QColor(32, 32, 36));
        QPainter painter(&sheet);
        painter.setPen(Qt::white);
        painter.setFont(Fonts::font(u"Nunito ExtraBold"_s, 17));
        for (int row = 0; row < rows.size(); ++row) {
            for (int column = 0; column < variants.size(); ++column)
                drawCell(painter, {gap + column * step.x(), row * step.y()},
                         u"%1 (%2)"_s.arg(rows[row].name, variants[column]),
                         QImage(fileOf(folder, rows[row], variants[column])));
        }
        const auto file = u"%1/sheet-%2.png"_s.arg(folder).arg(first / rowsOnSheet + 1);
        if (!sheet.save(file))
            return refuse(file + u" can't be written"_s);
        std::puts(qUtf8Printable(file));
    }
    return 0;
}
