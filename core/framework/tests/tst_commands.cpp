#include "app/core.h"
#include "app/player/userdata.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"
#include "framework/links/appcommands.h"
#include "framework/links/mailboxcommands.h"
#include "framework/scenes/notifications.h"
#include "framework/scenes/shopscenes.h"
#include "framework/start/startup.h"
#include "tests/housetest.h"

#include <QQuickWindow>

using namespace Qt::StringLiterals;

namespace {

enum class Presence { Active, Inactive, Absent };

/// Stands in for the feature of a row.
struct RowTarget : BaseFeature {
    static inline QString nextName;
    static inline QString told;

    explicit RowTarget(App &app) : BaseFeature(app, nextName) { }
    void openMainScene(const QStringList &words) override { told += u"open("_s + words.join(u',') + u')'; }
};

/// A client with that one feature, and a popup in the place of the mailbox.
struct CommandRun {
    QQmlEngine engine;
    QQuickWindow window;
    App app;

    CommandRun(const QString &feature, Presence presence)
    {
        app.serve(&engine);
        addCore(app, {.server = u"http://127.0.0.1:9"_s});
        app.add<ScenesManager>().setStage(&engine, window.contentItem());
        app.get<UserData>().setLevel(1000);
        app.add<GamesManager>();
        app.add<TeaserManager>();
        app.add<Places>();
        auto &features = app.add<FeatureList>();
        RowTarget::nextName = feature;
        if (presence != Presence::Absent)
            features.add<RowTarget>();
        if (presence == Presence::Active)
            start(features.initialize());
        app.add<StartUp>();
        app.add<Notifications>();
        app.add<ShopScenes>();
        app.add<TeaserActions>().add(u"start_last_game_with_event"_s,
                                     [](const QStringList &p) { RowTarget::told += u"game("_s + p[0] + u')'; });
        app.add<AppCommands>();
        app.add<MailboxCommands>();
        app.get<ScenesManager>().showPopupScene(u"shop/scenes/purchased/purchased"_s);
        RowTarget::told.clear();
    }

    QString card(const QString &slug)
    {
        app.get<MailboxCommands>().run(u"open-feature-or-event"_s,
                                       Json::object({{"slug", slug}, {"category", "c"}, {"theme", "t"}}));
        const auto *popup = app.get<ScenesManager>().scenes().value(0);
        return (popup && !popup->isClosing() ? u"stays "_s : u"closed "_s).append(RowTarget::told).trimmed();
    }

    QString link(const QString &command, const QString &parameter)
    {
        app.get<AppCommands>().run(command, parameter);
        return RowTarget::told;
    }
};

} // namespace

class CommandsTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void card_data()
    {
        QTest::addColumn<QStringList>("activeInactiveAbsent");
        const auto rows = [](const QString &slugs, const QString &ends) {
            for (const auto &slug : slugs.split(u' '))
                QTest::newRow(qPrintable(slug)) << ends.split(u" / "_s);
        };
        rows(
            u"feature-achievements feature-league feature-personal-jackpots feature-journey feature-trophy-shop "
            "feature-road-to-vegas event-community-event feature-idle-slot feature-jackpot-symbols feature-payment-box "
            "feature-piggy-bank feature-clubs event-offer-chain event-board-game feature-magic-bonus-wheel "
            "hall-of-fame sticker-collection"_s,
            u"closed open() / closed / closed"_s);
        rows(u"event-plus-calendar event-dbc-event fortunas-wheel feature-profile feature-shop"_s,
             u"closed open(c) / closed / closed"_s);
        rows(u"event-plus-calendar2-ice"_s, u"closed open(event-plus-calendar2-ice,t,c) / closed / closed"_s);
        for (const auto &[slug, event] : {std::pair(u"event-competitions2-slot-race"_s, u"slotrace"_s),
                                          {u"event-competitions2-derby"_s, u"derby"_s},
                                          {u"event-competitions2-spin-cup"_s, u"spincup"_s},
                                          {u"event-competitions3-razo-digger"_s, u"dinodigger"_s},
                                          {u"event-fish-n-chips"_s, u"fishnchips"_s},
                                          {u"event-penthouse-party"_s, u"penthouseparty"_s}})
            rows(slug, u"closed game(%1) / closed game(%1) / stays"_s.arg(event));
        rows(u"event-cashcase event-bingo2 event-competitions3-battle-royale event-biggest-winner"_s,
             u"closed / closed / closed"_s);
        rows(
            u"event-match-three-deluxe event-match-three-extra-chance event-match-three-sale FEATURE-CLUBS x-hall-of-fame"_s,
            u"stays / stays / stays"_s);
    }
    void card()
    {
        const auto slug = QString::fromLatin1(QTest::currentDataTag());
        const auto row = FeatureSettings::links()["mailbox"][slug.endsWith(u"-ice") ? u"plus-calendar2-"_s : slug];
        QStringList ends;
        for (const auto presence : {Presence::Active, Presence::Inactive, Presence::Absent})
            ends += CommandRun(row["feature"].toText(), presence).card(slug);
        QTEST(ends, "activeInactiveAbsent");
    }

    void link_data()
    {
        QTest::addColumn<QString>("command");
        QTest::addColumn<QString>("parameter");
        QTest::addColumn<QStringList>("target");
        const auto links = FeatureSettings::links();
        for (const auto &[name, target] : links["commands"].members())
            QTest::newRow(qPrintable(name)) << name << u"ignored"_s << target.toTexts();
        for (const auto &[name, feature] : links["layers"].members())
            QTest::newRow(qPrintable(name)) << u"open-layer"_s << name << QStringList{feature.toText()};
    }
    void link()
    {
        QFETCH(QString, command);
        QFETCH(QString, parameter);
        QFETCH(QStringList, target);
        QCOMPARE(CommandRun(target[0], Presence::Active).link(command, parameter),
                 u"open(%1)"_s.arg(target.mid(1).join(u',')));
        QCOMPARE(CommandRun(target[0], Presence::Inactive).link(command, parameter), QString());
        QCOMPARE(CommandRun(target[0], Presence::Absent).link(command, parameter), QString());
    }

    void rowsWithoutTheirFeature_areNamed()
    {
        const CommandRun run(u"clubs"_s, Presence::Inactive);
        const auto lacking = linksWithoutFeature(run.app);
        QVERIFY(lacking.contains(u"event-competitions2-derby: derby"_s));
        QCOMPARE(lacking.filter(u"clubs"_s), QStringList());
    }

    void onlyOutsideLinks_areOpened()
    {
        for (const auto *url : {"https://example.org/a|b", "mailto:help@example.org", "market://details?id=x"})
            QVERIFY2(isOutsideLink(QUrl(QLatin1StringView(url))), url);
        for (const auto *url : {"", "example.org", "/etc/passwd", "FILE:///etc/passwd", "qrc:/config/client.json",
                                "data:text/html,x", "javascript:go()", "C:/run.exe", "https:run"})
            QVERIFY2(!isOutsideLink(QUrl(QLatin1StringView(url))), url);
    }
};

HOUSE_TEST(CommandsTest)
#include "tst_commands.moc"
