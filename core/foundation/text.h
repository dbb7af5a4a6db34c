#pragma once

#include <QString>
#include <QUrl>
#include <QVariantMap>

/// Lenient readings of texts from the backend and from players, and the few texts that numbers turn into.
namespace Text {

/// The digits before the first point or comma: "12.9" is 12, "3 000" is 3000, "-5" is 5. 0 when there are none.
qint64 toLong(QStringView text);
/// All digits and points: "-2.5" is 2.5, "1,5" is 15. 0 when that is no number.
double toFloat(QStringView text);
/// With a point, whatever the player's language, and no more digits than it takes to read it back.
QString toStringInvariant(double value);

/// "21st" in the locale "en", "21." in others.
QString toPlace(qint64 number, QStringView locale);
/// Plain digits where Romans had none: below 1 and above 3999.
QString toRoman(qint64 number);

/// "{count|joker|jokery|jokerów}" becomes the form that follows this number, as Slavic languages count. Without a
/// number it is a name: the plain plural, with a capital where the text begins with it.
QString withForms(const QString &text, const QVariantMap &replacements = {});

/// What a search compares: letters a to z, digits and blanks, without the "s" of "Pharaoh's".
QString removeSpecialCharacters(QString text);

/// Letters and digits.
QString randomString(int length);

/// The page that plays a video inside ours. What can't be part of a video's id is left out of it.
QUrl embeddedVideo(const QString &host, const QString &videoId, bool autoPlay, bool fullscreen, bool controls,
                   int startAt);

/// Lower-case hexadecimal.
QString md5(const QString &text);
QString sha1(const QString &text);

} // namespace Text
