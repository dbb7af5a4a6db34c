/*
 * Reads what a player sees on an item, as plain text, and works out how much of the item is in
 * view. The search for raw markup starts from the rendered text, so tags that a label has turned
 * into formatting don't count.
 */
#include "written.h"

#include <QQuickWindow>
#include <QRegularExpression>
#include <QTextDocument>
#include <QTextDocumentFragment>

using namespace Qt::StringLiterals;

QString Written::on(const QQuickItem &item)
{
    const bool isText = item.inherits("QQuickText");
    if (!isText && !item.inherits("Caption") && !item.inherits("LetteringItem"))
        return {};
    if (!isText)
        return item.property("text").toString().simplified();
    // The label's own "text" hides what it has made of it.
    const auto *base = item.metaObject();
    // Climbs to the class that first declares "text" and reads the property there, past any
    // redeclaration in a derived label.
    while (base->superClass()->indexOfProperty("text") >= 0)
        base = base->superClass();
    const auto text = base->property(base->indexOfProperty("text")).read(&item).toString();
    const int format = item.property("textFormat").toInt();
    const bool isPlain = format == Qt::PlainText || (format == Qt::AutoText && !Qt::mightBeRichText(text));
    return (isPlain ? text : QTextDocumentFragment::fromHtml(text).toPlainText()).simplified();
}

QString Written::rawOn(const QQuickItem &item)
{
    // What labels make of markup, what our translations hold, and keys without a text. A name may hold other tags.
    static const QRegularExpression raw(uR"(</?(span|img|font|sprite|nobr|br|size|color)\b[^<>]*>|###\w)"_s,
                                        QRegularExpression::CaseInsensitiveOption);
    const auto text = on(item);
    return text.contains(raw) ? text.left(200) : QString();
}

QRectF Written::areaInWindow(const QQuickItem &item)
{
    return item.mapRectToScene({{}, item.size()});
}

QRectF Written::partInView(const QQuickItem &item)
{
    // The item must be in a window. Ancestors that don't clip cut nothing off. 100 wide at x = -20
    // leaves 80.
    auto area = areaInWindow(item) & QRectF({}, item.window()->size());
    for (const auto *around = item.parentItem(); around; around = around->parentItem()) {
        if (around->clip())
            area &= areaInWindow(*around);
    }
    return area;
}
