#include "features/lobby/gamelist/gameicons.h"

#include "app/core.h"
#include "app/player/userdata.h"
#include "framework/games/gamesmanager.h"
#include "framework/games/loyaltylevel.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"
#include "tests/housetest.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;
using Place = GameBadge::Place;

class GameIconsTest : public QObject
{
    Q_OBJECT

    struct Client {
        App app;
        GameBadges &badges;
        GameIcons &icons;

        Client() : badges(prepared(app).add<GameBadges>()), icons(finished(app).add<GameIcons>()) { }

        static App &prepared(App &app)
        {
            addCore(app, {.server = u"http://127.0.0.1:9"_s});
            app.add<ScenesManager>();
            app.add<LocalizationManager>();
            app.add<GamesManager>();
            return app;
        }
        static App &finished(App &app)
        {
            app.add<LoyaltyLevel>();
            app.get<GamesManager>().setGames({{.slug = u"fox"_s, .unlockLevel = 10}, {.slug = u"owl"_s}});
            return app;
        }
    };

    static GameBadges::Source always(Place place, const QString &text, bool takesTaps, QStringList &heard)
    {
        return {.badge = [=](auto &, auto &) { return GameBadge{.place = place, .text = text}; },
                .tapped =
                    [=, &heard](auto &, auto &) {
                        heard += text;
                        return takesTaps;
                    }};
    }

private Q_SLOTS:
    void jackpots_data()
    {
        QTest::addColumn<QList<Jackpot>>("jackpots");
        QTest::addColumn<QString>("shown");
        const auto jackpot = [](qint64 amount, qint64 bet = 0, bool active = true) {
            return Jackpot{.active = active, .type = u"internal"_s, .amount = amount, .minBetAmount = bet};
        };
        QTest::newRow("none") << QList<Jackpot>{} << u"||"_s;
        QTest::newRow("one") << QList{jackpot(500)} << u"500||"_s;
        QTest::newRow("one that needs a bet") << QList{jackpot(500, 20)} << u"500|bet 20|"_s;
        QTest::newRow("closed") << QList{jackpot(500, 20, false)} << u"- - - - - - - - -||"_s;
        QTest::newRow("two have no plate") << QList{jackpot(5), jackpot(6)} << u"||"_s;
        QTest::newRow("three, as the backend orders them")
            << QList{jackpot(900), jackpot(70), jackpot(5)} << u"||900 70 5"_s;
        QTest::newRow("three that need bets")
            << QList{jackpot(900, 50), jackpot(70, 20), jackpot(5, 10)} << u"|bet 50bet 20bet 10|900 70 5"_s;
    }
    void jackpots()
    {
        QFETCH(QList<Jackpot>, jackpots);
        const auto info = gameIconInfo({.jackpots = jackpots}, {},
                                       {.chips = [](qint64 amount) { return QString::number(amount); },
                                        .bet = [](qint64 amount) { return u"bet %1"_s.arg(amount); }});
        QTEST(QStringList({info.plate, info.bet + info.bets.join(QString()), info.jackpots.join(u' ')}).join(u'|'),
              "shown");
    }

    void jackpot_thatIsGone_changesTheIcon()
    {
        Client client;
        auto &games = client.app.get<GamesManager>();
        games.setJackpots(u"owl"_s, {{.type = u"internal"_s, .amount = 500}});
        QSignalSpy changed(&client.icons, &GameIcons::changed);
        games.setJackpots(u"owl"_s, {});
        QCOMPARE(changed.size(), 1);
    }

    void badges_standInTheirOrder_andAllHearATap()
    {
        Client client;
        QStringList heard;
        client.badges.add(u"extra-bets"_s, always(Place::Corner, u"bets"_s, false, heard));
        client.badges.add(u"live-rtp"_s, always(Place::Corner, u"rtp"_s, true, heard));
        client.badges.add(u"golden-slot"_s, always(Place::Side, u"gold"_s, false, heard));
        const auto info = client.icons.info(u"owl"_s, {});
        QCOMPARE(info.corner, u"rtp"_s);
        QCOMPARE(info.side, u"gold"_s);
        QVERIFY(client.badges.tap(*client.app.get<GamesManager>().game(u"owl"_s), {}));
        QCOMPARE(heard, (QStringList{u"rtp"_s, u"gold"_s, u"bets"_s}));
    }

    void lock_opensWithTheLevel()
    {
        Client client;
        auto &user = client.app.get<UserData>();
        const auto isLocked = [&] { return !client.icons.info(u"fox"_s, {}).lock.isEmpty(); };
        QSignalSpy changed(&client.icons, &GameIcons::changed);
        user.setLevel(9);
        QVERIFY(isLocked());
        QVERIFY(client.badges.tap(*client.app.get<GamesManager>().game(u"fox"_s), {}));
        changed.clear();
        user.setLevel(10);
        QCOMPARE(changed.size(), 1);
        QVERIFY(!isLocked());
        QVERIFY(!client.badges.tap(*client.app.get<GamesManager>().game(u"fox"_s), {}));
    }
};

HOUSE_TEST(GameIconsTest)
#include "tst_gameicons.moc"
