#include "app/core.h"
#include "app/player/userdata.h"
#include "framework/features/featurelist.h"
#include "framework/links/appcommands.h"
#include "framework/links/deeplinks.h"
#include "framework/scenes/shopscenes.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

namespace {

/// Tells what was opened, and with which words.
class Place : public BaseFeature
{
    Q_OBJECT
public:
    using BaseFeature::BaseFeature;
    static inline QStringList opened;
    void openMainScene(const QStringList &words) override { opened += name() + u'(' + words.join(u',') + u')'; }

protected:
    QCoro::Task<bool> initialize() override { co_return true; }
};
struct Clubs : Place {
    explicit Clubs(App &app) : Place(app, u"clubs"_s) { }
};
struct Shop : Place {
    explicit Shop(App &app) : Place(app, u"shopv2"_s) { }
};

} // namespace

class LinksTest : public QObject
{
    Q_OBJECT

    static QString wrapped(const QString &url, int times)
    {
        return times == 0 ? url
                          : wrapped(u"app://x?af_dp="_s + QString::fromLatin1(QUrl::toPercentEncoding(url)), times - 1);
    }

private Q_SLOTS:
    void pairs_data()
    {
        QTest::addColumn<QString>("url");
        QTest::addColumn<QString>("pairs");
        QTest::newRow("no query") << u"app://x"_s << u""_s;
        QTest::newRow("in their order") << u"app://x?app_cmd=shop&dl=abc"_s << u"app_cmd=shop dl=abc"_s;
        QTest::newRow("only up to the next '='") << u"app://x?a=b=c"_s << u"a=b"_s;
        QTest::newRow("twice") << u"app://x?a=1&a=2"_s << u"malformed"_s;
        QTest::newRow("an empty part") << u"app://x?a=1&"_s << u"malformed"_s;
        QTest::newRow("wrapped") << wrapped(u"app://y?app_cmd=x"_s, 1) + u"&source=y"_s << u"app_cmd=x source=y"_s;
        QTest::newRow("wrapped three times") << wrapped(u"app://y?a=1"_s, 3) << u"a=1"_s;
        QTest::newRow("wrapped without end") << wrapped(u"app://y?a=1"_s, 4) << u"malformed"_s;
    }
    void pairs()
    {
        QFETCH(QString, url);
        const auto pairs = linkPairs(url);
        QStringList texts;
        for (const auto &[key, value] : pairs.value_or(LinkPairs()))
            texts += key + u'=' + value;
        QTEST(pairs ? texts.join(u' ') : u"malformed"_s, "pairs");
    }

    void links_waitUntilTheClientIsReady()
    {
        QObject application;
        DeepLinkManager links(&application);
        QStringList heard;
        connect(&links, &DeepLinkManager::deepLinkActivated, this,
                [&](auto &key, auto &value) { heard += key + value; });
        links.open(u"app://x?a=1&b=1"_s);
        links.open(u"app://x?a=2"_s);
        QCOMPARE(heard, QStringList());
        links.activate();
        QCOMPARE(heard, (QStringList{u"a2"_s, u"b1"_s}));
        links.open(u"app://x?c=3"_s);
        QCOMPARE(heard.last(), u"c3"_s);
        links.deactivate();
        links.open(u"app://x?d=4"_s);
        QCOMPARE(heard.last(), u"c3"_s);
    }

    void commands_leadIntoTheFeaturesThatLinksMayOpen()
    {
        App app;
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        app.get<UserData>().setLevel(1000);
        app.add<TeaserManager>();
        auto &features = app.add<FeatureList>();
        features.add<Clubs>();
        features.add<Shop>();
        app.add<ShopScenes>();
        start(features.initialize());
        const auto &commands = app.add<AppCommands>();
        const auto opened = [&](const QString &name, const QString &parameter = {}) {
            Place::opened.clear();
            commands.run(name, parameter);
            return Place::opened.join(u' ');
        };
        QCOMPARE(opened(u"open_clubs"_s), u"clubs()"_s);
        QCOMPARE(opened(u"open_shop"_s, u"chips"_s), u"shopv2(chips)"_s);
        QCOMPARE(opened(u"open_shop"_s, u"coupon"_s), u"shopv2(coupon,coupon)"_s);
        QCOMPARE(opened(u"coupon"_s, u"SUN-7"_s), u"shopv2(coupon,SUN-7)"_s);
        QCOMPARE(opened(u"open-layer"_s, u"shop"_s), u"shopv2()"_s);
        QCOMPARE(opened(u"open-layer"_s, u"shopv2"_s), u""_s);
        QCOMPARE(opened(u"open-layer"_s), u""_s);
        QCOMPARE(opened(u"open_league"_s), u""_s); // there is none
    }
};

HOUSE_TEST(LinksTest)
#include "tst_links.moc"
