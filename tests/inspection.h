#pragma once

#include "tests/contrast.h"
#include "tests/taparea.h"

#include <QAccessible>
#include <QJSValue>
#include <QQuickItem>
#include <QQuickWindow>
#include <QTest>

#include <tuple>

using namespace Qt::StringLiterals;

/// Looks over a screen as players meet it, and says what they would stumble over: things to tap that have no name for
/// those who can't see them or are smaller than a fingertip, texts that don't fit, and texts that can hardly be read.
class Inspection
{
public:
    /// It may still be on its way in: what is wrong has to stay wrong.
    static QStringList faultsOf(QQuickItem *screen)
    {
        QStringList faults;
        std::ignore = QTest::qWaitFor(
            [&] {
                faults = faultsNowOf(screen);
                return faults.isEmpty();
            },
            10'000);
        return faults;
    }
    static QStringList faultsNowOf(QQuickItem *screen)
    {
        Inspection inspection(screen->window()->grabWindow());
        inspection.look(*screen);
        inspection.m_faults.removeDuplicates();
        return inspection.m_faults;
    }

private:
    /// The smallest letters, in units, and how high the smallest phone is. What no player has, such as amounts of
    /// thirteen digits, may be smaller.
    const qreal leastLetters = qEnvironmentVariable("CASINO_SWITCHES").contains(u"network.full=on") ? 9 : 12;
    static constexpr qreal smallPhone = 375;

    explicit Inspection(const QImage &picture) : m_picture(picture) { }

    void look(QQuickItem &item)
    {
        if (!item.isVisible() || !item.isEnabled() || item.opacity() < .5)
            return;
        if (isTouchable(item) && !item.size().isEmpty())
            checkTouch(item);
        if (isText(item) && !item.property("text").toString().trimmed().isEmpty() && item.width() > 0)
            checkText(item);
        for (auto *child : item.childItems())
            look(*child);
    }

    static bool isText(const QQuickItem &item) { return item.inherits("QQuickText") || item.inherits("Caption"); }

    static bool isTouchable(const QQuickItem &item)
    {
        if (item.inherits("TapPlate"))
            return item.property("interactable").toBool() && !TapArea::isGround(item);
        if (item.inherits("QQuickMouseArea") || item.inherits("QQuickTextInput"))
            return item.acceptedMouseButtons() != Qt::NoButton;
        return std::ranges::any_of(item.children(),
                                   [](const QObject *child) { return child->inherits("QQuickTapHandler"); });
    }

    static QString nameOf(QQuickItem &item)
    {
        const auto *accessible = QAccessible::queryAccessibleInterface(&item);
        return accessible ? accessible->text(QAccessible::Name) : QString();
    }

    void checkTouch(QQuickItem &item)
    {
        constexpr qreal fingertip = 44;
        // An area belongs to the control that it fills.
        const auto name = nameOf(TapArea::is(item) && nameOf(item).isEmpty() ? *item.parentItem() : item);
        const auto what = u"%1 '%2' of %3 x %4"_s.arg(QString::fromLatin1(item.metaObject()->className()), name)
                              .arg(item.width())
                              .arg(item.height());
        if (name.isEmpty())
            m_faults += what + u" has no name"_s;
        const QPointF middle(item.width() / 2, item.height() / 2);
        const qreal reach = fingertip / 2 - .5;
        if (!item.contains(middle - QPointF(reach, 0)) || !item.contains(middle - QPointF(0, reach)))
            m_faults += what + u" is smaller than a fingertip"_s;
    }

    static qreal shrinking(const QQuickItem &caption, qreal lines = 1)
    {
        return qMin(1.0, lines * caption.width() / caption.implicitWidth());
    }

    /// Where the letters are, for a text may be smaller than its item.
    static QRectF letters(const QQuickItem &text)
    {
        if (text.inherits("Caption")) {
            QRectF area(0, 0, text.implicitWidth() * shrinking(text), text.implicitHeight() * shrinking(text));
            area.moveCenter(text.boundingRect().center());
            return area;
        }
        const QSizeF size(text.property("contentWidth").toReal(), text.property("contentHeight").toReal());
        const auto room = text.size() - size;
        const int across = text.property("effectiveHorizontalAlignment").toInt();
        const int down = text.property("verticalAlignment").toInt();
        return {QPointF(across == Qt::AlignRight         ? room.width()
                            : across == Qt::AlignHCenter ? room.width() / 2
                                                         : 0,
                        down == Qt::AlignBottom        ? room.height()
                            : down == Qt::AlignVCenter ? room.height() / 2
                                                       : 0),
                size};
    }

    /// As large as a phone shows it, whatever has made it smaller: its room, or a popup that shrinks as a whole. A
    /// tablet's units are larger.
    static qreal shownSize(const QQuickItem &text)
    {
        const qreal lines = text.property("wraps").toBool() ? 1.8 : 1; // halves are seldom alike
        const bool isRich = text.property("textFormat").toInt() != Qt::PlainText; // its letters have sizes of their own
        const qreal own = isRich && text.inherits("QQuickText") ? text.property("font").value<QFont>().pixelSize()
            : text.inherits("Caption")
            ? text.property("size").toReal() * (text.property("elides").toBool() ? 1 : shrinking(text, lines))
            : text.property("fontInfo").value<QJSValue>().property(u"pixelSize"_s).toNumber();
        const auto across = text.mapToScene({1, 0}) - text.mapToScene({0, 0});
        return own * std::hypot(across.x(), across.y()) * 720 / qMin(qreal(text.window()->height()), smallPhone);
    }

    void checkText(const QQuickItem &text)
    {
        const auto area = letters(text);
        const auto what = u"'%1'"_s.arg(text.property("text").toString().left(60));
        if (area.width() * qMin(1., text.scale()) > text.width() + 1) // one with icons is made smaller as a whole
            m_faults += what + u" is wider than its room"_s;
        if (const qreal size = shownSize(text); size < leastLetters - .4)
            m_faults += what + u" has letters of %1 where a phone can show %2"_s.arg(size, 0, 'f', 1).arg(leastLetters);
        const auto *ground = text.parentItem();
        while (ground && !ground->inherits("PlateItem") && !ground->clip())
            ground = ground->objectName() == u"beside the plate" ? nullptr : ground->parentItem();
        // What stands beside the screen, such as the next door of a street, has left the street's plate.
        const bool isSeen = text.mapRectToScene(area).intersects(QRectF(m_picture.rect()));
        if (ground && isSeen && !ground->clip()
            && !ground->boundingRect().adjusted(-1, -1, 1, 1).contains(text.mapRectToItem(ground, area)))
            m_faults += what + u" stands out of its plate"_s;
        checkContrast(text, area, what);
    }

    /// As a list does with what is scrolled out of it: the picture shows something else there.
    static bool isCutOff(const QQuickItem &item, const QRect &area)
    {
        for (const auto *outer = item.parentItem(); outer; outer = outer->parentItem()) {
            if (outer->clip() && !outer->mapRectToScene(outer->boundingRect()).contains(area.center()))
                return true;
        }
        return false;
    }

    /// Against what is seen around the letters.
    void checkContrast(const QQuickItem &text, const QRectF &area, const QString &what)
    {
        const auto seen = text.mapRectToScene(area).toAlignedRect().adjusted(-2, -1, 2, 1);
        const auto own = text.property("color").value<QColor>();
        const bool isOutlined = text.property("style").toInt() == 1; // which is what makes it readable
        if (isOutlined || !m_picture.rect().contains(seen) || isCutOff(text, seen))
            return;
        double shown = 1; // how much of the ground doesn't show through
        for (const auto *item = &text; item; item = item->parentItem())
            shown *= item->opacity();
        QList<double> ratios;
        const auto compareWith = [&](int x, int y) {
            const auto ground = m_picture.pixelColor(x, y);
            const auto mixed = [shown](int letters, int below) { return int(letters * shown + below * (1 - shown)); };
            ratios += contrast(QColor(mixed(own.red(), ground.red()), mixed(own.green(), ground.green()),
                                      mixed(own.blue(), ground.blue())),
                               ground);
        };
        // Not at the corners, for the ground may be round.
        const auto middle = seen.center();
        for (int x = middle.x() - seen.width() / 4; x <= middle.x() + seen.width() / 4; ++x) {
            compareWith(x, seen.top());
            compareWith(x, seen.bottom());
        }
        std::ranges::sort(ratios);
        const bool isLarge
            = qMax(text.property("font").value<QFont>().pixelSize(), text.property("size").toInt()) >= 24;
        if (const double ratio = ratios[ratios.size() / 2]; ratio < (isLarge ? 3 : 4.5))
            m_faults += what + u" has a contrast of %1"_s.arg(ratio, 0, 'f', 1);
    }

    const QImage m_picture;
    QStringList m_faults;
};
