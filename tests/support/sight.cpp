#include "sight.h"

#include "foundation/richtext.h"
#include "framework/scenes/scene.h"
#include "tests/support/written.h"
#include "tests/taparea.h"
#include "ui/buttons/tapplate.h"
#include "ui/images/remoteimage.h"
#include "ui/painted/skinableimage.h"

#include <QAccessible>
#include <QQuickWindow>
#include <QTextDocumentFragment>

#include <ranges>

using namespace Qt::StringLiterals;

namespace {

/// Visits what isn't hidden, faded or on its way out.
void visitShown(QQuickItem &item, const std::function<void(QQuickItem &)> &visit)
{
    const auto *scene = qobject_cast<Scene *>(&item);
    if (!item.isVisible() || item.opacity() < .1 || (scene && scene->isClosing()))
        return;
    visit(item);
    for (auto *child : item.childItems())
        visitShown(*child, visit);
}

bool answersToFinger(const QQuickItem &item)
{
    if (!item.isEnabled() || item.acceptedMouseButtons() == Qt::NoButton)
        return false;
    if (const auto *plate = qobject_cast<const TapPlate *>(&item))
        return plate->isInteractable() && !plate->isHidden() && !plate->property("disabled").toBool();
    if (item.inherits("QQuickMouseArea"))
        return item.property("enabled").toBool();
    if (item.inherits("QQuickTextInput") || item.inherits("QQuickTextEdit"))
        return true;
    if (item.keepMouseGrab() && !Sight::isList(item)) // it follows the finger by itself
        return true;
    return std::ranges::any_of(item.children(), [](const QObject *child) {
        return (child->inherits("QQuickTapHandler") || child->inherits("QQuickDragHandler"))
            && child->property("enabled").toBool();
    });
}

QString accessibleName(QQuickItem &item)
{
    // Asking makes an interface, which only those need that have said something of themselves.
    const bool speaks = std::ranges::any_of(
        item.children(), [](const QObject *child) { return child->inherits("QQuickAccessibleAttached"); });
    const auto *accessible = speaks ? QAccessible::queryAccessibleInterface(&item) : nullptr;
    return accessible ? accessible->text(QAccessible::Name).simplified() : QString();
}

/// Who gets a press at that place: the topmost that takes it.
QQuickItem *receiverAt(QQuickItem &item, QPointF place)
{
    if (!item.isVisible() || !item.isEnabled())
        return nullptr;
    const bool inside = item.contains(item.mapFromScene(place));
    if (item.clip() && !inside)
        return nullptr;
    const bool takes = inside && (answersToFinger(item) || Sight::isList(item) || qobject_cast<Scene *>(&item));
    if (takes && Sight::isList(item) && item.property("moving").toBool())
        return &item; // the press would only stop it
    auto children = item.childItems();
    if (!std::ranges::is_sorted(std::as_const(children), {}, &QQuickItem::z)) // most are, and there are thousands
        std::ranges::stable_sort(children, {}, &QQuickItem::z);
    for (auto child = children.crbegin(); child != children.crend() && !(takes && (*child)->z() < 0); ++child) {
        if (auto *receiver = receiverAt(**child, place))
            return receiver;
    }
    return takes ? &item : nullptr;
}

bool isUnseen(const QQuickItem &item)
{
    return item.opacity() < .1 || (item.parentItem() && isUnseen(*item.parentItem()));
}

/// A list neither draws nor touches the rows beyond its edge, also where something in them hangs over into view: a tile
/// that is still to slide in.
bool isBeyondList(const QQuickItem &item)
{
    const auto *row = &item, *parent = row->parentItem(), *list = parent ? parent->parentItem() : nullptr;
    for (; list; row = parent, parent = list, list = list->parentItem()) {
        if (!list->inherits("QQuickItemView"))
            continue;
        const auto area = row->mapRectToItem(list, {{}, row->size()});
        const qreal before = list->property("displayMarginBeginning").toReal();
        const qreal behind = list->property("displayMarginEnd").toReal();
        if (area.right() < -before || area.left() > list->width() + behind || area.bottom() < -before
            || area.top() > list->height() + behind)
            return true;
    }
    return false;
}

QString writtenOn(const QQuickItem &item)
{
    const auto kinds = {"QQuickText", "Caption", "LetteringItem", "QQuickTextEdit"};
    if (item.inherits("QQuickTextInput"))
        return item.property("displayText").toString();
    if (std::ranges::none_of(kinds, [&](const char *kind) { return item.inherits(kind); }))
        return {};
    const auto text = item.property("text").toString();
    if (RichText::hasTrustedTags(text))
        return RichText::plain(text).simplified();
    const bool hasMarkup = item.property("textFormat").toInt() != Qt::PlainText && text.contains(u'<');
    return (hasMarkup ? QTextDocumentFragment::fromHtml(text).toPlainText() : text).simplified();
}

/// One of the two directions in which lists move.
struct Axis {
    const char *position, *origin, *length, *view, *before, *behind;

    bool move(QQuickItem &list, qreal by) const
    {
        const auto value = [&](const char *name) { return list.property(name).toReal(); };
        const qreal first = value(origin) - value(before);
        const qreal last = value(origin) + value(length) + value(behind) - value(view);
        if (last <= first)
            return false;
        const qreal wanted = std::clamp(value(position) + by, first, last);
        return qAbs(wanted - value(position)) >= 1 && list.setProperty(position, wanted);
    }
};
constexpr Axis sideways{"contentX", "originX", "contentWidth", "width", "leftMargin", "rightMargin"};
constexpr Axis downwards{"contentY", "originY", "contentHeight", "height", "topMargin", "bottomMargin"};

} // namespace

QRectF Sight::partInView(const QQuickItem &item)
{
    return Written::partInView(item);
}

QQuickItem *Sight::receiverAt(QQuickWindow &window, QPointF place)
{
    return ::receiverAt(*window.contentItem(), place);
}

QList<Sight::Control> Sight::controls(QQuickWindow &window)
{
    QList<Control> found;
    visitShown(*window.contentItem(), [&](QQuickItem &item) {
        if (!answersToFinger(item) || item.size().isEmpty())
            return;
        const auto own = accessibleName(item);
        const bool fillsControl = own.isEmpty() && TapArea::is(item);
        found += {&item, fillsControl ? accessibleName(*item.parentItem()) : own};
    });
    std::ranges::stable_sort(found, {}, [](const Control &control) {
        const auto middle = Written::areaInWindow(*control.item).center().toPoint();
        return std::pair(middle.y(), middle.x());
    });
    return found;
}

std::optional<QPoint> Sight::placeOf(QQuickItem &control)
{
    const auto area = Written::partInView(control);
    if (area.isEmpty() || isBeyondList(control))
        return {};
    for (const QPointF share : {QPointF(.5, .5), {.5, .2}, {.5, .8}, {.15, .5}, {.85, .5}, {.05, .05}}) {
        const auto place = (area.topLeft() + QPointF(share.x() * area.width(), share.y() * area.height())).toPoint();
        const auto *met = receiverAt(*control.window(), place);
        if (met == &control)
            return place;
        if (met && isUnseen(*met))
            return {}; // a player would tap here, and wonder
    }
    return {};
}

QList<Sight::Control> Sight::reachable(QQuickWindow &window)
{
    auto found = controls(window);
    found.removeIf([](const Control &control) { return !placeOf(*control.item); });
    return found;
}

QList<Sight::Control> Sight::texts(QQuickWindow &window)
{
    QList<Control> found;
    visitShown(*window.contentItem(), [&](QQuickItem &item) {
        for (const auto &text : {writtenOn(item), accessibleName(item)}) {
            if (!text.isEmpty() && !Written::partInView(item).isEmpty())
                found += {&item, text};
        }
    });
    return found;
}

QStringList Sight::rawTexts(QQuickWindow &window)
{
    QStringList found;
    visitShown(*window.contentItem(), [&](QQuickItem &item) {
        if (const auto raw = Written::rawOn(item); !raw.isEmpty() && !Written::partInView(item).isEmpty())
            found += raw;
    });
    return found;
}

bool Sight::hasAllPictures(QQuickWindow &window)
{
    bool all = true;
    visitShown(*window.contentItem(), [&](QQuickItem &item) {
        const auto *own = qobject_cast<SkinableImage *>(&item);
        const auto *remote = qobject_cast<RemoteImage *>(&item);
        const bool waits = (own && own->isLoading())
            || (remote && !remote->url().isEmpty() && !remote->isReady() && !remote->hasFailed());
        all &= !waits || Written::partInView(item).isEmpty();
    });
    return all;
}

bool Sight::isList(const QQuickItem &item)
{
    return item.inherits("QQuickFlickable") && item.property("interactive").toBool();
}

QList<QQuickItem *> Sight::lists(QQuickWindow &window)
{
    QList<QQuickItem *> found;
    visitShown(*window.contentItem(), [&](QQuickItem &item) {
        if (!Sight::isList(item) || Written::partInView(item).isEmpty())
            return;
        const auto *met = receiverAt(window, Written::partInView(item).center());
        if (met && (met == &item || item.isAncestorOf(met)))
            found += &item;
    });
    return found;
}

bool Sight::scroll(QQuickItem &list, qreal share)
{
    return downwards.move(list, share * list.height()) || sideways.move(list, share * list.width());
}

void Sight::bringIntoView(QQuickItem &item)
{
    for (auto *list = item.parentItem(); list; list = list->parentItem()) {
        if (!Sight::isList(*list))
            continue;
        const auto away = item.mapToItem(list, QRectF({}, item.size()).center()) - QRectF({}, list->size()).center();
        sideways.move(*list, away.x());
        downwards.move(*list, away.y());
    }
}

Scene *Sight::sceneOf(QQuickItem *item)
{
    while (item && !qobject_cast<Scene *>(item))
        item = item->parentItem();
    return static_cast<Scene *>(item);
}
