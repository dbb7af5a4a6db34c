#include "paw.h"

#include "framework/scenes/scene.h"
#include "tests/hand.h"

#include <QQuickWindow>
#include <QRegularExpression>
#include <QTest>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// The games of a lobby are one kind, or it would be all games; amounts and countdowns make no new kind either.
QString kindOf(const Sight::Control &control)
{
    static const QRegularExpression numbers(uR"([\d\s.,:]+)"_s);
    const auto *scene = Sight::sceneOf(control.item);
    const auto name = control.item->inherits("GameTile") ? u"game"_s : QString(control.name).remove(numbers);
    return (scene ? scene->address() : QString()) + u'|' + name;
}

} // namespace

QString Paw::touch(QQuickWindow &window)
{
    QMap<QString, QList<Sight::Control>> kinds;
    for (const auto &control : Sight::controls(window))
        kinds[kindOf(control)] += control;
    std::optional<QPoint> place;
    Sight::Control control;
    QString kind;
    while (!place && !kinds.isEmpty()) { // most of what there is may be covered
        const auto names = kinds.keys();
        const auto one = anyOf(names), other = anyOf(names);
        kind = m_touched[one] <= m_touched[other] ? one : other;
        control = kinds[kind].takeAt(m_dice.bounded(int(kinds[kind].size())));
        if (kinds[kind].isEmpty())
            kinds.remove(kind);
        place = Sight::placeOf(*control.item);
    }
    if (!place)
        return {};
    ++m_touched[kind];
    ++m_touches;
    const bool holds = m_dice.bounded(kind.endsWith(u"|game") ? 4 : 40) == 0;
    tell(u"%1 %2  (%3)"_s.arg(holds ? u"hold"_s : u"tap"_s, control.name, kind.section(u'|', 0, 0)));
    if (holds) {
        Hand::press(window, *place);
        m_wait(600ms);
        Hand::release(window, *place);
    } else {
        Hand::tap(window, *place);
    }
    if (control.item && control.item->flags().testFlag(QQuickItem::ItemAcceptsInputMethod)) {
        const QStringList texts{u"a"_s, u"Monkey 7"_s, u"me@example.org"_s, u"<b>ż%1</b>"_s, QString(80, u'W')};
        QTest::sendKeyEvent(QTest::Click, &window, Qt::Key_unknown, anyOf(texts), {});
    }
    return control.name;
}

void Paw::swipe(QQuickWindow &window)
{
    tell(u"swipe"_s);
    constexpr int moves = 6;
    const auto within = [&](qreal from, qreal to) { return from + m_dice.generateDouble() * (to - from); };
    QPointF from(within(.05, .3), within(.2, .8)), to(within(.7, .95), within(.2, .8));
    if (m_dice.bounded(2) == 0)
        std::swap(from, to);
    if (m_dice.bounded(4) == 0) {
        from = from.transposed();
        to = to.transposed();
    }
    const auto at = [&](qreal share) {
        const auto place = from + (to - from) * share;
        return QPoint(qRound(place.x() * window.width()), qRound(place.y() * window.height()));
    };
    Hand::press(window, at(0));
    for (int move = 1; move <= moves; ++move) {
        Hand::move(window, at(qreal(move) / moves));
        m_wait(1ms);
    }
    Hand::release(window, at(1));
}

void Paw::scroll(QQuickWindow &window)
{
    if (const auto lists = Sight::lists(window); !lists.isEmpty()) {
        tell(u"scroll"_s);
        Sight::scroll(*anyOf(lists), m_dice.bounded(3.0) - 1);
    }
}

void Paw::goBack(QQuickWindow &window)
{
    tell(u"back"_s);
    QTest::keyClick(&window, Qt::Key_Escape);
}
