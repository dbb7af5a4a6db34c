#include "markup.h"

#include "foundation/texticons.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

QString Markup::heldTogether(QString text)
{
    static const QRegularExpression oneLetter(uR"(((?<!\p{L})\p{L}-)(?=\p{L}))"_s);
    if (text.contains(u'-'))
        text.replace(oneLetter, u"\\1\u2060"_s);
    return text;
}

QString Markup::icon(const QString &name)
{
    return TextIcons::icon(name);
}

void Markup::show(QQuickItem *label, const QString &text, int pixelSize)
{
    constexpr int styledText = 4; // of Text alone: it has links
    // The label's own "text" hides that of Text.
    const auto *base = label->metaObject();
    while (base->superClass()->indexOfProperty("text") >= 0)
        base = base->superClass();
    const auto shown = base->property(base->indexOfProperty("text"));

    const int format = label->property("textFormat").toInt();
    if (label->property("links").toBool()) {
        if (format != styledText)
            label->setProperty("textFormat", styledText);
        shown.write(label, RichText::asWritten(text));
    } else if (RichText::hasTrustedTags(text)) {
        shown.write(label, RichText::toHtml(RichText::markupOf(heldTogether(text)), pixelSize));
        label->setProperty("textFormat", int(Qt::RichText));
    } else {
        if (format != Qt::PlainText)
            label->setProperty("textFormat", int(Qt::PlainText));
        shown.write(label, heldTogether(text));
    }
}
