#include "app/player/audiochannels.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QQmlEngine>
#include <QQuickItem>
#include <QQuickWindow>

using namespace Qt::StringLiterals;

/// What the player does around a game, and what that means for its page in the web engine.
class RealPageTest : public QObject
{
    Q_OBJECT

    static QQuickItem *pageIn(QQuickItem *item)
    {
        if (item->inherits("QQuickWebEngineView"))
            return item;
        for (auto *child : item->childItems()) {
            if (auto *page = pageIn(child))
                return page;
        }
        return nullptr;
    }
    static QQuickItem *pageOf(const Road &road) { return pageIn(road.window().contentItem()); }

    /// What a script on the page gives.
    static QString ask(Road &road, const QString &script)
    {
        auto *page = pageOf(road);
        if (!page)
            return u"no page"_s;
        auto *engine = qmlEngine(page);
        const auto answer = engine->newObject();
        engine->evaluate(u"((page, script, to) => page.runJavaScript(script, value => to.value = String(value)))"_s)
            .call({engine->newQObject(page), script, answer});
        road.waitUntil("the page answers", [&] { return answer.hasProperty(u"value"_s); });
        return answer.property(u"value"_s).toString();
    }

private Q_SLOTS:
    void panels_comeAndGo_withoutReloadingIt()
    {
        Road road({.switches = {"event.slot-race=on"}, .size = {844, 390}, .realPages = true});
        road.play("moon-owl");
        QCOMPARE(ask(road, u"window.mark = 'the same'"_s), u"the same"_s);

        road.tap("Derby");
        road.tap("Events");
        road.tap("Slot race");
        road.see("Join the race");
        road.seeNo("Ride for free");
        road.picture("panel");
        const auto area = pageOf(road)->mapRectToScene(pageOf(road)->boundingRect());
        for (const auto side : {area.left(), area.top(), area.right(), area.bottom()})
            QVERIFY2(qAbs(side - qRound(side)) < 0.01, "it stands between two pixels");
        QCOMPARE(ask(road, u"window.mark"_s), u"the same"_s);

        road.drag("Join the race", {110, 0});
        road.seeNo("Join the race");
        road.settle();
        QCOMPARE(ask(road, u"window.mark"_s), u"the same"_s);
        QCOMPARE(road.requests("slot/moon-owl"), 1);
    }

    void popup_letsItRest_untilItCloses()
    {
        Road road({.realPages = true});
        road.play("moon-owl");
        const auto isHidden = [&] { return ask(road, u"document.hidden"_s) == u"true"; };
        QVERIFY(!isHidden());
        road.open("confirmation/confirmation", R"({"layout":{"description":"Round finished!","confirm":"Great"}})");
        road.waitUntil("the page rests", isHidden);
        road.picture("rests");
        road.tap("Great");
        road.waitUntil("the page is awake", [&] { return !isHidden(); });
    }

    void soundOff_silencesItAfterARestart_untilItIsTurnedOn()
    {
        Road road({.realPages = true});
        road.tap("Menu");
        road.tap("Sound");
        road.get<AudioChannels>().setMuted(false); // as in a new process
        road.restart();
        road.play("moon-owl");
        const auto volume = [&] { return ask(road, u"document.getElementById('speaker').volume"_s); };
        QCOMPARE(volume(), u"0"_s);
        QVERIFY(pageOf(road)->property("audioMuted").toBool());

        road.tap("Menu");
        road.tap("Sound");
        road.waitUntil("the page has a volume", [&] { return volume().toDouble() > 0; });
        QVERIFY(!pageOf(road)->property("audioMuted").toBool());
    }
};

HOUSE_TEST(RealPageTest)
#include "tst_realpage.moc"
