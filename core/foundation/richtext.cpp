#include "richtext.h"

#include <QColor>
#include <QMap>
#include <QRandomGenerator>
#include <QRegularExpression>
#include <QUrl>

using namespace Qt::StringLiterals;

namespace {

constexpr double iconScale = 1.15; // icons look smaller than letters of their size

const QRegularExpression &tagPattern()
{
    // The possessive "++" keeps a tag without end from being searched again and again.
    static const QRegularExpression tag(
        u"<(/?)(sprite|size|color|br|b|s|nobr|cspace|voffset|indent)\\b(?:=\"?+([^\"<>]*+)\"?+)?([^<>]*+)>"_s,
        QRegularExpression::CaseInsensitiveOption);
    return tag;
}

/// Stands before a trusted tag: invisible characters, drawn by lot at each start, so that nobody can write them.
const QString &seal()
{
    static const auto characters = [] {
        QString drawn;
        for (int i = 0; i < 20; ++i)
            drawn += QChar(0x2061 + QRandomGenerator::system()->bounded(4));
        return drawn;
    }();
    return characters;
}

/// "#RRGGBBAA", "#RRGGBB" or a name, as CSS has it; nothing when it is no colour.
std::optional<QString> cssColor(const QString &text)
{
    const bool transparent = text.size() == 9 && text.startsWith(u'#');
    const QColor color(transparent ? u'#' + text.last(2) + text.sliced(1, 6) : text);
    if (!color.isValid())
        return {};
    return u"rgba(%1,%2,%3,%4)"_s.arg(color.red()).arg(color.green()).arg(color.blue()).arg(color.alphaF(), 0, 'f', 2);
}

/// "150%" and "-.2em" of a size, or pixels.
std::optional<QString> pixels(QString text, double whole)
{
    double unit = 1;
    for (const auto &[name, size] : {std::pair(u"%"_s, whole / 100), std::pair(u"em"_s, whole)}) {
        if (text.endsWith(name)) {
            text.chop(name.size());
            unit = size;
        }
    }
    bool number = false;
    const auto value = text.toDouble(&number) * unit;
    if (!number || !(std::abs(value) < 1000))
        return {};
    return QString::number(qRound(value));
}

QString attribute(const QString &attributes, const QString &name)
{
    const QRegularExpression pattern(u"\\b%1=\"?([^\"]*)"_s.arg(name), QRegularExpression::CaseInsensitiveOption);
    return pattern.match(attributes).captured(1).trimmed();
}

class MarkupReader
{
public:
    explicit MarkupReader(int pixelSize) : m_pixelSize(pixelSize) { }

    QString toHtml(const QString &markup)
    {
        qsizetype behind = 0;
        for (auto tags = tagPattern().globalMatch(markup); tags.hasNext();) {
            const auto match = tags.next();
            addText(markup.sliced(behind, match.capturedStart() - behind));
            behind = match.capturedEnd();
            const auto name = match.captured(2).toLower();
            const bool understood = match.capturedLength(1) == 0
                ? open(name, match.captured(3), match.captured(4).trimmed())
                : close(name);
            if (!understood)
                addText(match.captured());
        }
        addText(markup.sliced(behind));
        endIndent();
        return m_html;
    }

private:
    bool open(const QString &name, const QString &value, const QString &attributes)
    {
        if (name == u"sprite") {
            addIcon(value, attributes);
            return true;
        }
        if (name == u"br") {
            endLine();
            return true;
        }
        if (name == u"indent") {
            startIndent(value);
            return true;
        }
        const auto read = name == u"size" ? pixels(value, m_pixelSize)
            : name == u"cspace"           ? pixels(value, size())
            : name == u"color"            ? cssColor(value)
                                          : QString();
        if (!read || !attributes.isEmpty())
            return false;
        m_open[name] += *read;
        return true;
    }

    bool close(const QString &name)
    {
        if (name == u"indent")
            endIndent();
        else if (!m_open[name].isEmpty())
            m_open[name].removeLast();
        return true;
    }

    int size() const
    {
        const auto sizes = m_open.value(u"size"_s);
        return sizes.isEmpty() ? m_pixelSize : sizes.last().toInt();
    }

    void addText(const QString &text)
    {
        const auto lines = text.split(u'\n');
        for (qsizetype i = 0; i < lines.size(); ++i) {
            if (i > 0)
                endLine();
            addRun(lines[i]);
        }
    }

    void addRun(QString text)
    {
        if (text.isEmpty())
            return;
        text = text.replace(u"&lt;"_s, u"<"_s).replace(u"&amp;"_s, u"&"_s).toHtmlEscaped();
        if (!m_open.value(u"nobr"_s).isEmpty())
            text.replace(u' ', QChar::Nbsp);
        static const std::pair<QString, QString> styles[] = {{u"size"_s, u"font-size:%1px;"_s},
                                                             {u"color"_s, u"color:%1;"_s},
                                                             {u"cspace"_s, u"letter-spacing:%1px;"_s},
                                                             {u"b"_s, u"font-weight:bold;"_s},
                                                             {u"s"_s, u"text-decoration:line-through;"_s}};
        QString css;
        for (const auto &[name, style] : styles) {
            const auto open = m_open.value(name);
            if (!open.isEmpty())
                css += open.last().isEmpty() ? style : style.arg(open.last());
        }
        m_html += css.isEmpty() ? text : u"<span style=\"%1\">%2</span>"_s.arg(css, text);
    }

    void addIcon(const QString &atlas, const QString &attributes)
    {
        const auto name = attribute(attributes, u"name"_s);
        auto path
            = QString::fromLatin1(QUrl::toPercentEncoding(name.isEmpty() ? attribute(attributes, u"index"_s) : name));
        if (!atlas.isEmpty() && atlas != u"common")
            path.prepend(QString::fromLatin1(QUrl::toPercentEncoding(atlas)) + u'/');
        const auto tint = attribute(attributes, u"color"_s);
        if (QColor::isValidColor(tint))
            path += u"?color="_s + QString::fromLatin1(QUrl::toPercentEncoding(tint));
        const auto pixels = QString::number(qRound(size() * iconScale));
        m_html += u"<img src=\"image://icons/%1\" width=\"%2\" height=\"%2\" style=\"vertical-align:middle\">"_s.arg(
            path, pixels);
    }

    void endLine()
    {
        if (!endIndent() && m_html.size() != m_tableEnd)
            m_html += u"<br>"_s;
        m_lineStart = m_html.size();
    }

    /// What stands before the indent, a bullet for example, keeps a column of its own, so that long texts wrap beside
    /// it.
    void startIndent(const QString &width)
    {
        if (m_indented)
            return;
        m_html.insert(m_lineStart, u"<table width=\"100%\"><tr><td width=\"%1\">"_s.arg(width.toHtmlEscaped()));
        m_html += u"</td><td>"_s;
        m_indented = true;
    }

    bool endIndent()
    {
        if (!std::exchange(m_indented, false))
            return false;
        m_html += u"</td></tr></table>"_s;
        m_tableEnd = m_lineStart = m_html.size();
        return true;
    }

    const int m_pixelSize;
    QString m_html;
    qsizetype m_lineStart = 0;
    qsizetype m_tableEnd = -1; // the line ends with the table
    bool m_indented = false;
    QMap<QString, QStringList> m_open; // what each tag is set to, innermost last
};

} // namespace

QString RichText::toHtml(const QString &markup, int pixelSize)
{
    return MarkupReader(pixelSize).toHtml(markup);
}

QString RichText::escape(const QString &text)
{
    return QString(text).replace(u'&', u"&amp;"_s).replace(u'<', u"&lt;"_s);
}

QString RichText::trusted(const QString &markup)
{
    if (!markup.contains(u'<'))
        return markup;
    auto text = markup;
    qsizetype added = 0;
    for (const auto &tag : tagPattern().globalMatch(markup)) {
        text.insert(tag.capturedStart() + added, seal());
        added += seal().size();
    }
    return text;
}

bool RichText::hasTrustedTags(const QString &text)
{
    return text.contains(seal());
}

QString RichText::markupOf(const QString &text)
{
    return escape(text).replace(seal() + u"&lt;"_s, u"<"_s);
}

QString RichText::plain(const QString &text, QChar lineBreak)
{
    if (!hasTrustedTags(text))
        return text;
    static const QRegularExpression lineEnd(seal() + u"<br\\b[^<>]*+>"_s, QRegularExpression::CaseInsensitiveOption);
    static const QRegularExpression anyTag(seal() + u"<[^<>]*+>"_s);
    return QString(text).replace(lineEnd, lineBreak).remove(anyTag).trimmed();
}

QString RichText::asWritten(const QString &text)
{
    return QString(text).remove(seal());
}
