#include "text.h"

#include <QCryptographicHash>
#include <QLocale>
#include <QRandomGenerator>
#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace {

bool isDigit(QChar c)
{
    return c >= u'0' && c <= u'9';
}

QString digest(const QString &text, QCryptographicHash::Algorithm algorithm)
{
    return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), algorithm).toHex());
}

} // namespace

qint64 Text::toLong(QStringView text)
{
    QString digits;
    bool fraction = false;
    for (const auto c : text) {
        fraction = c != u'\n' && (fraction || c == u'.' || c == u',');
        if (!fraction && isDigit(c))
            digits += c;
    }
    return digits.toLongLong();
}

double Text::toFloat(QStringView text)
{
    QString digits;
    for (const auto c : text) {
        if (isDigit(c) || c == u'.')
            digits += c;
    }
    return digits.toDouble();
}

QString Text::toStringInvariant(double value)
{
    return QString::number(value, 'f', QLocale::FloatingPointShortest); // 'g' would make 1e+06 of a million
}

QString Text::toPlace(qint64 number, QStringView locale)
{
    if (locale != u"en")
        return u"%1."_s.arg(number);
    const auto tens = number / 10 % 10;
    const auto ones = tens == 1 ? 0 : number % 10;
    return QString::number(number) + (ones == 1 ? u"st"_s : ones == 2 ? u"nd"_s : ones == 3 ? u"rd"_s : u"th"_s);
}

QString Text::toRoman(qint64 number)
{
    if (number < 1 || number > 3999)
        return QString::number(number);
    static constexpr std::pair<int, QStringView> symbols[]
        = {{1000, u"M"}, {900, u"CM"}, {500, u"D"}, {400, u"CD"}, {100, u"C"}, {90, u"XC"}, {50, u"L"},
           {40, u"XL"},  {10, u"X"},   {9, u"IX"},  {5, u"V"},    {4, u"IV"},  {1, u"I"}};
    QString roman;
    for (const auto &[value, symbol] : symbols) {
        for (; number >= value; number -= value)
            roman += symbol;
    }
    return roman;
}

QString Text::removeSpecialCharacters(QString text)
{
    static const QRegularExpression special(u"[^a-z0-9 ]|(?<=['\"])s"_s, QRegularExpression::CaseInsensitiveOption);
    return text.remove(special);
}

QString Text::randomString(int length)
{
    constexpr QStringView characters = u"abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ1234567890";
    QString text;
    for (int i = 0; i < length; ++i)
        text += characters[QRandomGenerator::global()->bounded(characters.size())];
    return text;
}

QUrl Text::embeddedVideo(const QString &host, const QString &videoId, bool autoPlay, bool fullscreen, bool controls,
                         int startAt)
{
    static const QRegularExpression foreign(u"[^A-Za-z0-9_-]"_s);
    const auto id = QString(videoId).remove(foreign);
    return QUrl(u"https://%1/embed/%2?modestbranding=1&playsinline=%3&autoplay=%4&start=%5&controls=%6"_s.arg(
        host, id, QString::number(!fullscreen), QString::number(autoPlay), QString::number(startAt),
        QString::number(controls)));
}

QString Text::md5(const QString &text)
{
    return digest(text, QCryptographicHash::Md5);
}

QString Text::sha1(const QString &text)
{
    return digest(text, QCryptographicHash::Sha1);
}

QString Text::withForms(const QString &text, const QVariantMap &replacements)
{
    static const QRegularExpression choice(uR"(\{([\w-]+)\|([^{}|]*)\|([^{}|]*)\|([^{}|]*)\})"_s);
    enum Form { One = 2, Few, Many }; // as they stand in the choice
    const auto formFor = [](QString number) {
        number.removeIf([](QChar c) { return c.isSpace(); });
        bool isWhole = true;
        const auto count = number.isEmpty() ? 2 : number.toLongLong(&isWhole);
        if (!isWhole) // "25 mln"
            return Many;
        const bool isFew = count % 10 >= 2 && count % 10 <= 4 && count / 10 % 10 != 1;
        return count == 1 ? One : isFew ? Few : Many;
    };
    QString chosen;
    qsizetype behind = 0;
    for (const auto &match : choice.globalMatch(text)) {
        QString number;
        for (auto it = replacements.begin(); it != replacements.end(); ++it) {
            if (match.capturedView(1).compare(it.key(), Qt::CaseInsensitive) == 0)
                number = it->toString();
        }
        auto word = match.captured(formFor(number));
        if (number.isEmpty() && match.capturedStart() == 0)
            word = word.left(1).toUpper() + word.mid(1);
        chosen += text.sliced(behind, match.capturedStart() - behind) + word;
        behind = match.capturedEnd();
    }
    return chosen + text.sliced(behind);
}
