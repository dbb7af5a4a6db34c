#include "layout.h"

#include "framework/scenes/scene.h"
#include "sight.h"
#include "tests/taparea.h"

#include <QAccessible>
#include <QFontMetricsF>
#include <QJSValue>
#include <QMetaEnum>
#include <QQuickWindow>

#include <array>
#include <tuple>

using namespace Qt::StringLiterals;

namespace Layout {
namespace {

constexpr qreal slack = 3; // in pixels, for edges that are drawn and not felt

struct Seen {
    QQuickItem *item;
    QRectF letters; // in the window
    QString text;
};

QRectF inWindow(const QQuickItem &item, const QRectF &area)
{
    return item.mapRectToScene(area);
}

QString textOf(const QQuickItem &item)
{
    const bool isText = item.inherits("QQuickText") || item.inherits("Caption") || item.inherits("LetteringItem");
    return isText ? item.property("text").toString().simplified() : QString();
}

/// A text may be smaller than its item, and larger too.
QRectF lettersOf(const QQuickItem &text)
{
    QSizeF size(text.implicitWidth(), text.implicitHeight());
    if (text.inherits("QQuickText"))
        size = {text.property("contentWidth").toReal(), text.property("contentHeight").toReal()};
    else if (size.width() > text.width() && text.width() > 0)
        size *= text.width() / size.width();
    const auto room = text.size() - size;
    const bool isLabel = text.inherits("QQuickText");
    const int across = isLabel ? text.property("effectiveHorizontalAlignment").toInt() : int(Qt::AlignHCenter);
    const int down = isLabel ? text.property("verticalAlignment").toInt() : int(Qt::AlignVCenter);
    const auto share = [](int alignment, int middle, int end) {
        return alignment == end ? 1. : alignment == middle ? .5 : 0.;
    };
    return {{room.width() * share(across, Qt::AlignHCenter, Qt::AlignRight),
             room.height() * share(down, Qt::AlignVCenter, Qt::AlignBottom)},
            size};
}

/// A word that is wider than its room goes on in the next line. After a hyphen it may.
bool breaksAWord(const QQuickItem &item, const QString &text)
{
    if (!item.inherits("QQuickText") || item.property("lineCount").toInt() < 2 || text.contains(u'<'))
        return false;
    auto font = item.property("font").value<QFont>();
    font.setPixelSize(item.property("fontInfo").value<QJSValue>().property(u"pixelSize"_s).toInt());
    return std::ranges::any_of(QString(text).replace(u'-', u"- "_s).replace(QChar::SoftHyphen, u' ').split(u' '),
                               [&, letters = QFontMetricsF(font)](const QString &word) {
                                   return letters.horizontalAdvance(word) > item.width() + 1;
                               });
}

/// What turns needs more room than it takes.
bool isUpright(const QQuickItem &item)
{
    const auto edge = item.mapToScene({100, 0}) - item.mapToScene({0, 0});
    return edge.x() > 0 && qAbs(edge.y()) < edge.x() / 50;
}

QString placeOf(const QRectF &area)
{
    const auto whole = area.toRect();
    return u"[%1,%2 %3x%4] "_s.arg(whole.x()).arg(whole.y()).arg(whole.width()).arg(whole.height());
}

/// How far a list can move its contents towards where an area would be in view, along one direction.
qreal pull(qreal from, qreal to, qreal view, qreal least, qreal most)
{
    const qreal wanted = from < 0 ? from : to > view ? qMin(from, to - view) : 0;
    return std::clamp(wanted, qMin(0., least), qMax(0., most));
}

/// What is longer than the view of its list is scrolled through, so the whole view counts as its place.
void fitIn(qreal view, qreal contents, qreal &from, qreal &to)
{
    if (to - from > view && to - from <= contents + slack)
        std::tie(from, to) = std::pair(0., view);
}

/// Where an area of a list stands once it has been brought into view as far as it can be.
QRectF scrolledTo(const QQuickItem &list, QRectF area)
{
    const auto value = [&](const char *name) { return list.property(name).toReal(); };
    if (list.inherits("QQuickItemView")) { // they know how long they are only when all rows are made
        const auto flow = list.metaObject()->indexOfEnumerator("Flow"); // a grid has one
        const bool isSideways = flow < 0
            ? list.property("orientation").toInt() == Qt::Horizontal
            : list.property("flow").toInt() == list.metaObject()->enumerator(flow).keyToValue("FlowTopToBottom");
        area.moveTopLeft(isSideways ? QPointF(0, area.y()) : QPointF(area.x(), 0));
        return area;
    }
    const qreal left = value("originX") - value("leftMargin") - value("contentX");
    const qreal top = value("originY") - value("topMargin") - value("contentY");
    const qreal right
        = value("originX") + value("contentWidth") + value("rightMargin") - list.width() - value("contentX");
    const qreal bottom
        = value("originY") + value("contentHeight") + value("bottomMargin") - list.height() - value("contentY");
    area.translate(-pull(area.left(), area.right(), list.width(), left, right),
                   -pull(area.top(), area.bottom(), list.height(), top, bottom));
    auto [x, y, x2, y2] = std::array{area.left(), area.top(), area.right(), area.bottom()};
    fitIn(list.width(), value("contentWidth"), x, x2);
    fitIn(list.height(), value("contentHeight"), y, y2);
    return {QPointF(x, y), QPointF(x2, y2)};
}

struct Covered {
    const QQuickItem *control;
    const QQuickItem *by;
    QString fault;
};

class Survey
{
public:
    explicit Survey(QQuickItem &screen) : m_screen(screen), m_window(*screen.window()) { }

    QStringList faults()
    {
        collect(m_screen);
        for (const auto &text : m_texts) {
            const auto what = u"'%1'"_s.arg(text.text.left(60));
            checkPlace(*text.item, text.letters, what);
            if (breaksOff(*text.item))
                m_faults += placeOf(text.letters) + what + u" breaks off without a sign"_s;
            if (runsOver(text))
                m_faults += placeOf(text.letters) + what + u" runs over the edge of what it stands on"_s;
            if (breaksAWord(*text.item, text.text))
                m_faults += placeOf(text.letters) + what + u" breaks a word in two"_s;
        }
        checkControls();
        checkTexts();
        checkHead();
        checkLists();
        m_faults.removeDuplicates();
        return m_faults;
    }

private:
    void collect(QQuickItem &item)
    {
        const auto *scene = qobject_cast<Scene *>(&item);
        if (!item.isVisible() || item.opacity() < .5 || (scene && scene->isClosing()))
            return;
        if (const auto text = textOf(item); !text.isEmpty() && !item.size().isEmpty() && isUpright(item))
            m_texts += {&item, inWindow(item, lettersOf(item)), text};
        auto children = item.childItems();
        std::ranges::stable_sort(children, {}, &QQuickItem::z);
        for (auto *child : children)
            collect(*child);
    }

    /// A text without an ellipsis that has lost words: nothing tells the player that they are missing.
    static bool breaksOff(const QQuickItem &text)
    {
        return text.property("truncated").toBool() && text.property("elide").toInt() == Qt::ElideNone;
    }

    /// Over that of the card or panel that it is part of.
    static bool runsOver(const Seen &text)
    {
        const auto *ground = text.item->parentItem();
        while (ground && !ground->inherits("PlateItem"))
            ground = ground->parentItem();
        if (!ground || !isUpright(*ground))
            return false;
        const auto area = inWindow(*ground, ground->boundingRect());
        return area.contains(text.letters.center())
            && (text.letters.left() < area.left() - slack || text.letters.right() > area.right() + slack);
    }

    /// Where it can be brought to by moving the lists that it stands in, and what is cut off all the same.
    void checkPlace(QQuickItem &item, QRectF area, const QString &what)
    {
        const auto place = placeOf(area);
        for (auto *outer = item.parentItem(); outer; outer = outer->parentItem()) {
            const auto view = inWindow(*outer, outer->boundingRect());
            if (Sight::isList(*outer))
                area = outer->mapRectToScene(scrolledTo(*outer, outer->mapRectFromScene(area)));
            if (!outer->clip())
                continue;
            if (!view.intersects(area))
                return; // on another page, which is looked at in its turn
            if (!view.adjusted(-slack, -slack, slack, slack).contains(area)) {
                m_faults += place + what
                    + (Sight::isList(*outer) ? u" can't be scrolled into view whole"_s
                                             : u" is cut by what it lies in"_s);
                return;
            }
        }
        const QRectF whole({}, m_window.size());
        if (!whole.intersects(area) && isParked(item))
            return;
        if (!whole.intersects(area))
            m_faults += place + what + u" lies outside the screen"_s;
        else if (!whole.adjusted(-slack, -slack, slack, slack).contains(area))
            m_faults += place + what + u" is cut by the edge of the screen"_s;
    }

    /// Beside the screen on purpose, until it has something to say.
    bool isParked(const QQuickItem &item) const
    {
        const QRectF whole({}, m_window.size());
        const auto *ground = item.parentItem();
        while (ground && !whole.intersects(inWindow(*ground, ground->boundingRect())))
            ground = ground->parentItem();
        return !ground
            || whole.adjusted(-slack, -slack, slack, slack).contains(inWindow(*ground, ground->boundingRect()));
    }

    /// A shield that fills a pane is called like that.
    static bool isPane(QQuickItem &item)
    {
        const auto *pane = QAccessible::queryAccessibleInterface(item.parentItem());
        return TapArea::is(item) && pane && pane->role() == QAccessible::Pane;
    }

    void checkControls()
    {
        auto controls = Sight::controls(m_window);
        // One without a name is a shield, or a surface to swipe on.
        controls.removeIf([&](const auto &control) {
            const auto size = control.item->size().toSize();
            return control.name.isEmpty() || size.isEmpty() || !m_screen.isAncestorOf(control.item)
                || isPane(*control.item);
        });
        const auto isCover = [&](const QQuickItem &item) {
            const auto size = inWindow(item, item.boundingRect()).size();
            return size.width() * size.height() > m_window.width() * m_window.height() * .45;
        };
        for (const auto &control : controls) {
            auto &item = *control.item;
            if (isCover(item))
                continue;
            const auto name = u"the control '%1'"_s.arg(control.name.left(60));
            checkPlace(item, inWindow(item, item.boundingRect()), name);
            checkCovered(controls, control, isCover);
        }
        // What covers many controls at once, such as a question, is answered first and then goes. Those below it wait
        // for that.
        QSet<const QQuickItem *> waiting;
        for (const auto &one : std::as_const(m_covered)) {
            if (std::ranges::count(m_covered, one.by, &Covered::by) > 3)
                waiting += one.control;
        }
        for (const auto &one : std::as_const(m_covered)) {
            if (!waiting.contains(one.control))
                m_faults += one.fault;
        }
    }

    /// What lies over a list or a map, such as an arrow or a card: the rest can be scrolled free of it.
    static bool isOverList(const QQuickItem &item, const QQuickItem &taker)
    {
        const auto *list = item.parentItem();
        while (list && !Sight::isList(*list))
            list = list->parentItem();
        return list && !list->isAncestorOf(&taker)
            && taker.width() * taker.height() < list->width() * list->height() / 8;
    }

    /// By another control that isn't part of it, nor it of that, where a finger would aim at. Small ones reach out a
    /// little, also over each other.
    void checkCovered(const QList<Sight::Control> &controls, const Sight::Control &control, const auto &isCover)
    {
        auto &item = *control.item;
        const auto seen = Sight::partInView(item);
        if (seen.width() < 8 || seen.height() < 8)
            return;
        constexpr int steps = 5;
        QHash<QQuickItem *, int> takers;
        for (int i = 0; i < steps * steps; ++i) {
            const QPointF share((i % steps + .5) / steps, (double(i / steps) + .5) / steps);
            const auto place = seen.topLeft() + QPointF(share.x() * seen.width(), share.y() * seen.height());
            auto *taker = Sight::receiverAt(m_window, place);
            if (taker && taker != &item && !item.isAncestorOf(taker) && !taker->isAncestorOf(&item))
                ++takers[taker];
        }
        for (const auto &[taker, times] : takers.asKeyValueRange()) {
            const auto other = std::ranges::find(controls, taker, [](const auto &one) { return one.item.data(); });
            if (other == controls.end() || other->name == control.name || times <= steps || isCover(*taker))
                continue;
            if (isOverList(item, *taker))
                continue;
            // Cards held like a hand: each sticks out far enough to be taken.
            const bool isFan = taker->parentItem() == item.parentItem() && taker->metaObject() == item.metaObject();
            if (isFan && times <= steps * steps / 2)
                continue;
            const auto fault = placeOf(seen)
                + u"%1 % of the control '%2' lie under '%3'"_s.arg(times * 100 / (steps * steps))
                      .arg(control.name.left(60), other->name.left(60));
            m_covered += {&item, taker, fault};
        }
    }

    /// Which pixels of an area are its letters, found by taking them away.
    QImage inkOf(QQuickItem &text, const QRect &area)
    {
        const qreal opacity = text.opacity();
        text.setOpacity(0);
        const auto without = m_window.grabWindow().copy(area);
        text.setOpacity(opacity);
        const auto with = m_picture.copy(area);
        QImage ink(area.size(), QImage::Format_Grayscale8);
        ink.fill(0);
        for (int y = 0; y < area.height(); ++y) {
            for (int x = 0; x < area.width(); ++x) {
                const auto before = with.pixel(x, y), after = without.pixel(x, y);
                const int change = qAbs(qRed(before) - qRed(after)) + qAbs(qGreen(before) - qGreen(after))
                    + qAbs(qBlue(before) - qBlue(after));
                if (change > 60)
                    ink.scanLine(y)[x] = 255;
            }
        }
        return ink;
    }

    static QRect extentOf(const QImage &ink)
    {
        QRect extent;
        for (int y = 0; y < ink.height(); ++y) {
            for (int x = 0; x < ink.width(); ++x) {
                if (ink.constScanLine(y)[x])
                    extent |= QRect(x, y, 1, 1);
            }
        }
        return extent;
    }

    /// They may run over their item, but not over the edge of what cuts it off.
    QRectF lettersInView(const Seen &text) const
    {
        auto area = text.letters & QRectF({}, m_window.size());
        for (const auto *around = text.item; around; around = around->parentItem()) {
            if (around->clip())
                area &= inWindow(*around, around->boundingRect());
        }
        return area;
    }

    /// Two that stand in each other's place, if a player really sees both there.
    void checkTexts()
    {
        for (qsizetype i = 0; i < m_texts.size(); ++i) {
            for (qsizetype j = i + 1; j < m_texts.size(); ++j) {
                const auto &one = m_texts[i], &other = m_texts[j];
                const auto common = lettersInView(one) & lettersInView(other);
                if (common.width() < 4 || common.height() < 4 || one.text == other.text)
                    continue;
                if (m_picture.isNull())
                    m_picture = m_window.grabWindow();
                const auto area = common.toAlignedRect() & m_picture.rect();
                const auto both = extentOf(inkOf(*one.item, area)) & extentOf(inkOf(*other.item, area));
                if (both.width() >= 4 && both.height() >= 3)
                    m_faults += placeOf(both.translated(area.topLeft()))
                        + u"'%1' and '%2' lie on each other"_s.arg(one.text.left(60), other.text.left(60));
            }
        }
    }

    /// One skin lays a bar over the head of every world, and hides what reaches up there. Lists scroll below it.
    void checkHead()
    {
        const auto parts = m_screen.findChildren<QQuickItem *>();
        const auto isBar = [](const auto *part) {
            return part->inherits("PlateItem") && part->property("look").toString() == u"top bar" && part->isVisible();
        };
        const auto found = std::ranges::find_if(parts, isBar);
        if (found == parts.end())
            return;
        const auto *bar = *found;
        const auto isInList = [](const QQuickItem *item) {
            while (item && !Sight::isList(*item))
                item = item->parentItem();
            return item != nullptr;
        };
        for (const auto &text : std::as_const(m_texts)) {
            const auto hidden = text.letters & inWindow(*bar, bar->boundingRect()) & QRectF({}, m_window.size());
            if (hidden.height() < text.letters.height() / 3 || bar->isAncestorOf(text.item) || isInList(text.item))
                continue;
            if (m_picture.isNull())
                m_picture = m_window.grabWindow();
            if (extentOf(inkOf(*text.item, hidden.toAlignedRect() & m_picture.rect())).isEmpty())
                m_faults += placeOf(text.letters) + u"'%1' lies under the bar"_s.arg(text.text.left(60));
        }
    }

    /// By the name of its QML file.
    static bool isOfType(const QQuickItem &item, const char *name)
    {
        const auto *type = item.metaObject();
        while (type && !QByteArrayView(type->className()).startsWith(name))
            type = type->superClass();
        return type;
    }

    /// A mark, dots or arrows say how far a list goes.
    static bool hasSign(const QQuickItem &item, int depth)
    {
        static const QStringList arrows{u"back"_s, u"next"_s, u"up"_s, u"down"_s};
        return item.isVisible()
            && (isOfType(item, "ScrollMark") || isOfType(item, "PageDots")
                || arrows.contains(item.property("glyph").toString())
                || (depth > 0 && std::ranges::any_of(item.childItems(), [depth](const auto *child) {
                        return hasSign(*child, depth - 1);
                    })));
    }

    /// Something in it stands across one end of the view. What is longer than that is a ground.
    static bool isCut(const QQuickItem &item, const QRectF &view, bool sideways)
    {
        if (!item.isVisible() || item.opacity() < .1)
            return false;
        const auto area = inWindow(item, item.boundingRect());
        const auto crosses = [&](qreal edge) {
            return (sideways ? area.left() : area.top()) < edge - slack
                && (sideways ? area.right() : area.bottom()) > edge + slack;
        };
        if ((item.flags() & QQuickItem::ItemHasContents) && view.intersects(area)
            && crosses(sideways ? view.left() : view.top()) != crosses(sideways ? view.right() : view.bottom()))
            return true;
        return std::ranges::any_of(item.childItems(), [&](const auto *child) { return isCut(*child, view, sideways); });
    }

    /// A list that ends between two rows looks complete. Maps, and what is turned page by page, are none.
    void checkLists()
    {
        for (auto *list : Sight::lists(m_window)) {
            const auto value = [list](const char *name) { return list->property(name).toReal(); };
            if (!m_screen.isAncestorOf(list) || isOfType(*list, "MapCamera") || value("snapMode") > 0
                || hasSign(*list->parentItem(), 2))
                continue;
            QRectF view({}, m_window.size());
            for (const auto *outer = list; outer; outer = outer->parentItem()) {
                if (outer->clip())
                    view &= inWindow(*outer, outer->boundingRect());
            }
            const qreal right = value("originX") + value("contentWidth") - list->width() - value("contentX");
            const qreal bottom = value("originY") + value("contentHeight") - list->height() - value("contentY");
            constexpr qreal leastRow = 40;
            const auto *rows = list->property("contentItem").value<QQuickItem *>();
            if ((right > leastRow && !isCut(*rows, view, true)) || (bottom > leastRow && !isCut(*rows, view, false)))
                m_faults += placeOf(inWindow(*list, list->boundingRect()))
                    + u"a list goes on by %1, and nothing shows it"_s.arg(qRound(qMax(right, bottom)));
        }
    }

    QQuickItem &m_screen;
    QQuickWindow &m_window;
    QImage m_picture;
    QList<Seen> m_texts; // as they are painted
    QList<Covered> m_covered;
    QStringList m_faults;
};

} // namespace

QStringList faultsOf(QQuickItem &screen)
{
    return Survey(screen).faults();
}

} // namespace Layout
