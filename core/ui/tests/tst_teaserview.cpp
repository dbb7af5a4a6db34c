#include "app/core.h"
#include "app/player/userdata.h"
#include "assets/assetmanager.h"
#include "assets/content/downloads.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/texts/localization.h"
#include "tests/hand.h"
#include "tests/housetest.h"
#include "ui/teasers/teaserview.h"

#include <QQmlComponent>
#include <QQuickWindow>
#include <QScopeGuard>
#include <QSignalSpy>

using namespace Qt::StringLiterals;

namespace {

class WheelFeature : public BaseFeature
{
    Q_OBJECT
public:
    explicit WheelFeature(App &app) : BaseFeature(app, u"wheel"_s) { }
    int unlockLevel() const override { return 20; }

protected:
    QCoro::Task<bool> initialize() override { co_return true; }
};

/// Its start takes as long as the test wants.
class GardenFeature : public BaseFeature
{
    Q_OBJECT
public:
    explicit GardenFeature(App &app) : BaseFeature(app, u"garden"_s) { }
    static inline std::optional<Later<bool>> answer;

protected:
    QCoro::Task<bool> initialize() override
    {
        if (!answer)
            co_return false;
        co_return co_await *answer;
    }
};

} // namespace

class TeaserViewTest : public QObject
{
    Q_OBJECT

    QQmlEngine m_engine;
    App m_app;
    QStringList m_heard;

    std::unique_ptr<TeaserView> tile(const QVariantMap &properties = {}, const QString &feature = u"wheel"_s)
    {
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nTeaserView { }", {});
        auto all = properties;
        all[u"teaser"_s] = QVariant::fromValue(Teaser{.feature = feature});
        auto *view = qobject_cast<TeaserView *>(component.createWithInitialProperties(all));
        connect(view, &TeaserView::clicked, this, [this] { m_heard += u"clicked"_s; });
        connect(view, &TeaserView::clickedInLobbyScene, this, [this] { m_heard += u"lobby"_s; });
        connect(view, &TeaserView::clickedInPlayScene, this, [this] { m_heard += u"play"_s; });
        connect(view, &TeaserView::unlocked, this, [this] { m_heard += u"unlocked"_s; });
        return std::unique_ptr<TeaserView>(view);
    }
    QString tapped(TeaserView &view)
    {
        m_heard.clear();
        Q_EMIT view.tapped();
        return m_heard.join(u' ');
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_app.serve(&m_engine);
        addCore(m_app, {.server = u"http://127.0.0.1:9"_s});
        m_app.add<AssetManager>();
        m_app.add<Downloads>(m_app.scope());
        m_app.add<LocalizationManager>();
        m_app.add<ScenesManager>();
        m_app.add<GamesManager>();
        m_app.add<GameBadges>();
        m_app.add<TeaserManager>();
        auto &features = m_app.add<FeatureList>();
        m_app.add<BaseScenes>();
        m_app.add<TeaserActions>().add(u"spin"_s, [this](auto &p) { m_heard += u"spin "_s + p[0]; });
        features.add<WheelFeature>();
        features.add<GardenFeature>();
        m_app.get<UserData>().setLevel(5);
        start(features.initialize());
    }

    void list_hearsOfATileWithAnAction()
    {
        struct Source : TeaserSource {
            QString name() const override { return u"club"_s; }
            bool isEnabled() const override { return true; }
            QList<Teaser> shownTeasers() const override { return {{Teaser::Type::Bar, u"tests/tile"_s}}; }
        } source;
        m_app.get<TeaserManager>().add(&source);
        const auto tidyUp = qScopeGuard([&] { m_app.get<TeaserManager>().remove(&source); });
        QQmlComponent component(&m_engine);
        component.setData("import Casino.Ui\nTeaserList { type: TeaserType.Bar; height: 100; property int heard\n"
                          "onTeaserClicked: ++heard }",
                          {});
        const std::unique_ptr<QObject> list(component.create());
        QQuickWindow window;
        qobject_cast<QQuickItem *>(list.get())->setParentItem(window.contentItem());
        window.show();
        const auto shown = [&] {
            auto *place = list->property("currentItem").value<QObject *>();
            return place ? place->findChild<TeaserView *>() : nullptr;
        };
        QTRY_VERIFY(shown());
        shown()->setProperty("teaserAction", u"spin"_s);
        Q_EMIT shown()->tapped();
        QCOMPARE(list->property("heard").toInt(), 1);
    }

    void tileThatHasJustMovedUnderTheFinger_isNotOpened()
    {
        struct Source : TeaserSource {
            Source(const QString &name, int priority) : slug(name), priority(priority) { }
            QString slug;
            int priority;
            QString name() const override { return slug; }
            bool isEnabled() const override { return true; }
            QList<Teaser> shownTeasers() const override
            {
                return {{.type = Teaser::Type::Bar, .view = u"tests/tile"_s, .priority = priority}};
            }
        } late(u"late"_s, 1), early(u"early"_s, 2);
        auto &teasers = m_app.get<TeaserManager>();
        teasers.add(&early);
        const auto tidyUp = qScopeGuard([&] {
            teasers.remove(&early);
            teasers.remove(&late);
        });
        QQmlComponent component(&m_engine);
        component.setData(
            "import Casino.Ui\nTeaserList { type: TeaserType.Bar; width: 300; height: 300; property int heard\n"
            "onTeaserClicked: ++heard }",
            {});
        const std::unique_ptr<QObject> list(component.create());
        QQuickWindow window;
        window.resize(300, 300);
        qobject_cast<QQuickItem *>(list.get())->setParentItem(window.contentItem());
        window.show();
        const auto tapped = [&] {
            Hand::tap(window, {150, 50});
            return list->property("heard").toInt();
        };
        QTRY_VERIFY(tapped() > 0);
        const auto before = list->property("heard").toInt();
        teasers.add(&late);
        QTRY_COMPARE(list->property("count").toInt(), 2);
        QCOMPARE(tapped(), before);
        QTRY_VERIFY(tapped() > before);

        // One that takes another place while it still comes in is seen whole all the same.
        teasers.remove(&late);
        late.priority = 3;
        teasers.add(&late);
        QTest::qWait(50);
        const auto *comingIn = list->property("contentItem").value<QQuickItem *>()->childAt(150, 160);
        QVERIFY(comingIn);
        late.priority = 1;
        teasers.refresh(&late);
        QTRY_COMPARE(comingIn->opacity(), 1);
    }

    void lockedTile_runsItsActionOnlyWhenAllowed()
    {
        const QVariantMap action{{u"teaserAction"_s, u"spin"_s}, {u"parameters"_s, QStringList{u"gold"_s}}};
        auto waiting = tile(action);
        QVERIFY(waiting->isLocked());
        QCOMPARE(tapped(*waiting), u""_s);
        auto eager = action;
        eager[u"actionWhileLocked"_s] = true;
        QCOMPARE(tapped(*tile(eager)), u"spin gold"_s);
        QCOMPARE(tapped(*tile()), u"lobby clicked"_s);

        m_heard.clear();
        m_app.get<UserData>().setLevel(20);
        QTRY_VERIFY(!waiting->isLocked());
        m_app.get<UserData>().setLevel(21);
        QTest::qWait(10);
        QCOMPARE(m_heard, QStringList{u"unlocked"_s});
        QCOMPARE(tapped(*waiting), u"spin gold"_s);
    }

    void tapDuringAStartThatFails_isNotAnsweredLater()
    {
        const auto *garden = m_app.get<FeatureList>().find(u"garden"_s);
        const auto view = tile({}, u"garden"_s);
        const auto startsAtLevel = [&](int level, bool tapsMeanwhile, bool well) {
            GardenFeature::answer.emplace(m_app.scope());
            m_app.get<UserData>().setLevel(level);
            if (!QTest::qWaitFor([&] { return garden->isStarting(); }, HouseTest::patience))
                return u"no start"_s;
            m_heard.clear();
            if (tapsMeanwhile)
                Q_EMIT view->tapped();
            GardenFeature::answer->set(well);
            QTest::qWait(20);
            return m_heard.join(u' ');
        };
        QCOMPARE(startsAtLevel(31, true, false), QString());
        QCOMPARE(startsAtLevel(32, false, true), u"unlocked"_s);
    }
};

HOUSE_TEST(TeaserViewTest)
#include "tst_teaserview.moc"
