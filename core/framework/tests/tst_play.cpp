#include "core/app/tests/apptest.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"

#include <QQuickWindow>

static Game gameOf(const QString &slug, bool withoutBets = false)
{
    return {.id = u"id "_s + slug, .slug = slug, .disableBetSizeLayer = withoutBets, .publisher = slug};
}

class PlayTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void betPopup_followsBetsAndJackpots_data()
    {
        QTest::addColumn<bool>("withoutBets");
        QTest::addColumn<QList<qint64>>("bets");
        QTest::addColumn<QStringList>("jackpots"); // types; "joker*" when the player has spins for it
        QTest::addColumn<QString>("popup");
        const QList<qint64> bets{10, 50};
        const auto joker = u"jackpotbet-joker/scenes/jokerjackpotbetselect"_s;
        const auto plain = u"jackpotbet/scenes/betselect"_s;
        const auto jackpot = u"jackpotbet/scenes/jackpotbetselect"_s;
        QTest::newRow("nothing to choose") << false << QList<qint64>() << QStringList(u"internal"_s) << QString();
        QTest::newRow("bets") << false << bets << QStringList() << plain;
        QTest::newRow("no bet layer") << true << bets << QStringList() << QString();
        QTest::newRow("joker without bets") << false << QList<qint64>() << QStringList(u"joker"_s) << joker;
        QTest::newRow("joker with spins, without bets")
            << false << QList<qint64>() << QStringList(u"joker*"_s) << QString();
        QTest::newRow("joker without bet layer") << true << bets << QStringList(u"joker"_s) << joker;
        QTest::newRow("joker second") << true << bets << QStringList{u"internal"_s, u"joker"_s} << QString();
        QTest::newRow("one jackpot") << false << bets << QStringList(u"internal"_s) << jackpot;
        QTest::newRow("three") << false << bets << QStringList{u"joker"_s, u"internal"_s, u"internal"_s}
                               << u"jackpotbet/scenes/triplejackpotbetselect"_s;
        QTest::newRow("of two the first")
            << false << bets << QStringList{u"club-jackpot"_s, u"joker"_s} << u"clubs/scenes/clubjackpotbetselect"_s;
    }
    void betPopup_followsBetsAndJackpots()
    {
        QFETCH(bool, withoutBets);
        QFETCH(QList<qint64>, bets);
        QFETCH(QStringList, jackpots);
        PlaySession session;
        session.suggestedBetSizes = bets;
        for (const auto &type : jackpots)
            session.jackpots += Jackpot{.type = type.section(u'*', 0, 0), .joker = {.activated = type.endsWith(u'*')}};
        QTEST(betPopup(gameOf(u"a"_s, withoutBets), session), "popup");
    }

    void page_tellsWhetherItMaySound_data()
    {
        QTest::addColumn<QString>("url");
        QTest::addColumn<QString>("page");
        const auto row = [](const char *url, const char *page) {
            QTest::newRow(url) << QString::fromLatin1(url) << QString::fromLatin1(page);
        };
        row("https://x.example/a?token=%2F+1", "https://x.example/a?token=%2F+1&sound=1&music=1");
        row("http://x.example/a", "http://x.example/a?sound=1&music=1");
        row("https://x.example/a#lobby?", "https://x.example/a?sound=1&music=1#lobby?");
        row("file:///etc/passwd", "");
        row("javascript:alert(1)", "");
        row("chrome://gpu", "");
        row("", "");
    }
    void page_tellsWhetherItMaySound()
    {
        QFETCH(QString, url);
        PlaySession session;
        session.url = url;
        QTEST(session.page(true).toString(QUrl::FullyEncoded), "page");
    }

    void lastGame_ofWhoHasPlayedNone_isNotLocked()
    {
        QDir(LocalStorage::root()).removeRecursively();
        App app;
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        app.add<ScenesManager>();
        auto &games = app.add<GamesManager>();
        games.setGames({{.slug = u"fox"_s, .unlockLevel = 10}, {.slug = u"owl"_s}});
        QCOMPARE(games.lastPlayedGame()->slug, u"owl"_s);
    }

    void aspectRatio_comesFromTheBackendOrTheKindOfPage_data()
    {
        QTest::addColumn<QString>("ratio");
        QTest::addColumn<QString>("integration");
        QTest::addColumn<double>("onPhone");
        QTest::newRow("told") << u" 16:9 "_s << u"html5"_s << 16.0 / 9;
        QTest::newRow("not told") << u""_s << u"html5_gamomat"_s << 1.77;
        QTest::newRow("malformed") << u"16/9"_s << u"html5"_s << 1.6;
        QTest::newRow("no height") << u"16:0"_s << u"html5"_s << 1.6;
        QTest::newRow("negative") << u"-16:9"_s << u"html5"_s << 1.6;
        QTest::newRow("unknown") << u""_s << u"paper"_s << 0.0;
    }
    void aspectRatio_comesFromTheBackendOrTheKindOfPage()
    {
        Game game;
        QFETCH(QString, ratio);
        QFETCH(QString, integration);
        game.mobileRatio = ratio;
        game.mobileIntegrationType = integration;
        QTEST(game.aspectRatio(true), "onPhone");
    }
};

HOUSE_TEST(PlayTest)
#include "tst_play.moc"
