/*
 * Sends the client each command from the leads table and checks where the player ends up. For a
 * line, leave() first clears the screen, go() hands the command to the service for its way, and
 * places() is polled until something matches the expected end, or looked at once if nothing may
 * happen. The lines run in the table's order, so what one leaves open would count for the next. A
 * last test compares the table with the names that the client knows, so that none goes untried.
 */
#include "features/progress/levelroadmap/levelroadmap.h"
#include "features/slots/play/playscene.h"
#include "framework/features/featurelist.h"
#include "framework/features/teaseractions.h"
#include "framework/games/clusters.h"
#include "framework/games/gamesmanager.h"
#include "framework/links/appcommands.h"
#include "framework/links/mailboxcommands.h"
#include "sandbox/server.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

// The order counts: ways[] in everyWay_leadsToItsScreen_data() is read by these values, so Tile,
// which is 2, gives "tile".
enum class Way { Link, Letter, Tile, Milestone };

/// What the backend may send, and where it leads the player.
struct Lead {
    Way way;
    // For a letter this is either an action key of the mailbox or, failing that, the slug of a
    // feature or event.
    const char *name;
    const char *words; // with "|" between them; a letter has a slug, a category and a theme
    /// The address of a scene, "game …", "panel …" or "row …", with "*" for any letters. Empty: nothing happens.
    const char *end;
};

using enum Way;
/// Offers come first, for a visit to the shop holds them back; panels last, for the player stays in the game.
const Lead leads[]{
    {Link, "trigger_offer", "royal-deal", "nativeoffers/*"},
    {Letter, "trigger-offer", "royal-deal", "nativeoffers/*"},
    {Tile, "trigger_offer_gametabteaser", "royal-deal", "nativeoffers/*"},
    {Tile, "trigger_offer", "royal-deal", "nativeoffers/*"},
    {Link, "open_pluscalendarinfo", "", "pluscalendar*/scenes/helpscene"},
    {Link, "open_booster_shop", "", "boosterinventoryv2/scenes/boosterinventory"},
    {Link, "show_favorites", "", "row favorite"},
    {Link, "open_personaljackpot", "", "personaljackpot/scenes/wheel"},
    {Link, "open_personaljackpot_all", "", "personaljackpot/scenes/wheel"},
    {Link, "coupon", "SUN-7", "shop/v2/scenes/redeemcoupon"},
    {Link, "register", "", "singlesignonlayer/ssolayer"},
    {Link, "open_fortunachest", "", "fortunachest/scenes/fortunaschestmain"},
    {Link, "open_collection", "", "symbols/scenes/symbols"},
    {Link, "open_clubs", "", "clubs/scenes/clubs"},
    {Link, "collect_magicbonus", "", "magicbonuswheel/scenes/magicbonuswheel"},
    {Link, "open_league", "", "league/scenes/league"},
    {Link, "open_premiumshop", "", "premiumshop/trophyshop"},
    {Link, "watch_video", "", "outside/advert"},
    {Link, "show_support_chat", "", "outside/chat"},
    {Link, "open_shop", "joker", "shop/v2/scenes/shopv2"},
    {Link, "open_shop", "coupon", "shop/v2/scenes/redeemcoupon"},
    {Link, "action", "", ""},
    {Link, "no_action", "", ""},
    {Link, "open-layer", "piggy-bank", "piggybank*/scenes/*"},
    {Link, "open-layer", "fortunachest", "fortunachest/scenes/fortunaschestmain"},
    {Link, "open-layer", "sticker-collection", "stickercollection/scenes/mainscene"},
    {Link, "open-layer", "clubs", "clubs/scenes/clubs"},
    {Link, "open-layer", "shop", "shop/v2/scenes/shopv2"},
    {Link, "open-layer", "symbols", "symbols/scenes/symbols"},
    {Link, "open-layer", "personaljackpot", "personaljackpot/scenes/wheel"},
    {Link, "open-layer", "achievement", "achievements/scenes/achievementscene"},
    {Link, "open-layer", "premiumshop", "premiumshop/trophyshop"},
    {Link, "open-layer", "magicbonus", "magicbonuswheel/scenes/magicbonuswheel"},
    {Link, "open-layer", "video", ""},

    {Letter, "no_action", "", ""},
    {Letter, "open-external-link", "", ""},
    {Letter, "feature-achievements", "", "achievements/scenes/achievementscene"},
    {Letter, "feature-league", "", "league/scenes/league"},
    {Letter, "feature-personal-jackpots", "", "personaljackpot/scenes/wheel"},
    {Letter, "feature-journey", "", "jackpotjourney/scenes/journeymapselection"},
    {Letter, "feature-trophy-shop", "", "premiumshop/trophyshop"},
    {Letter, "feature-road-to-vegas", "", "levelroadmap/scenes/levelroadmap"},
    {Letter, "event-community-event", "", "communityevent/scenes/*"},
    {Letter, "feature-jackpot-symbols", "", "symbols/scenes/symbols"},
    {Letter, "feature-payment-box", "", "paymentbox/scenes/mainlayer"},
    {Letter, "feature-piggy-bank", "", "piggybank*/scenes/*"},
    {Letter, "feature-clubs", "", "clubs/scenes/clubs"},
    {Letter, "event-offer-chain", "", "offerchain/scenes/*"},
    {Letter, "event-board-game", "", "treasurequest/scenes/*"},
    {Letter, "feature-magic-bonus-wheel", "", "magicbonuswheel/scenes/magicbonuswheel"},
    {Letter, "event-plus-calendar", "plus", "pluscalendar*/scenes/*plusscene"},
    {Letter, "event-dbc-event", "", "dailybonuscalendar*/scenes/mainscene"},
    {Letter, "event-dbc-event", "plus", "dailybonuscalendar*/scenes/*plusscene"},
    {Letter, "fortunas-wheel", "", "fortunaswheel/scenes/mainscene"},
    {Letter, "feature-profile", "Avatar", "profile/v2/scenes/profilev2"},
    {Letter, "feature-shop", "chips", "shop/v2/scenes/shopv2"},
    {Letter, "hall-of-fame", "", "halloffame/scenes/halloffame scene"},
    {Letter, "plus-calendar2-reef", "mainscene|reef", "pluscalendar2/scenes/mainscene*"},
    {Letter, "sticker-collection", "", "stickercollection/scenes/mainscene"},
    {Letter, "event-match-three-deluxe", "", ""},
    {Letter, "event-match-three-extra-chance", "", ""},
    {Letter, "event-match-three-sale", "", ""},

    {Tile, "no_action", "", ""},
    {Tile, "open_feature", "clubs|jackpot", "clubs/scenes/clubs"},
    {Tile, "open_overlay_scene", "loyalty/scenes/loyalty", "loyalty/scenes/loyalty"},
    {Tile, "open_popup_scene", "goldenslot/scenes/info", "goldenslot/scenes/info"},
    {Tile, "open_shop", "spins", "shop/v2/scenes/shopv2"},
    {Tile, "show_video_ad", "", "outside/advert"},
    {Tile, "watch_video", "", "outside/advert"},
    {Tile, "show_interstitial", "", "outside/advert"},
    {Tile, "close_current_scene", "", ""},
    {Tile, "symbols_open_goto", "history", "symbols/scenes/symbols"},
    {Tile, "open_trophyshop_goto", "goldenslot", "premiumshop/trophyshop"},
    {Tile, "openmatch3deluxe", "", "threeluckysymbolsdeluxe/scenes/threeluckysymbolsdeluxebuyscene"},
    {Tile, "open_pluscalendar2", "plus-calendar2-reef|reef|plusscene", "pluscalendar2/scenes/ultimatescene"},

    {Milestone, "magic-wheel", "", "magicbonuswheel/scenes/magicbonuswheel"},
    {Milestone, "piggy-bank", "", "piggybank*/scenes/*"},
    {Milestone, "joker-jackpot", "", "row joker-jackpot"},
    {Milestone, "extra-jackpots", "", "row joker-jackpot"},
    {Milestone, "trophy-shop", "", "premiumshop/trophyshop"},
    {Milestone, "symbols", "", "symbols/scenes/symbols"},
    {Milestone, "treasure-hunt", "", "fortunachest/scenes/fortunaschestmain"},
    {Milestone, "journey3", "", "jackpotjourney/scenes/journeymapselection"},
    {Milestone, "journey3-new-map", "", "jackpotjourney/scenes/journeymapselection"},
    {Milestone, "clubs", "", "clubs/scenes/clubs"},
    {Milestone, "daily-login-bonus", "", "dailyloginbonus/scenes/mainlayer"},
    {Milestone, "dailyloginbonusv2", "", "dailyloginbonusv2/scenes/mainscene"},
    {Milestone, "league2", "", "league/scenes/league"},
    {Milestone, "personal-jackpots", "", "personaljackpot/scenes/wheel"},
    {Milestone, "idle-slot", "", ""},
    {Milestone, "highroller", "", "highroller/scenes/highrollerinfo"},

    {Link, "start_game", "moon-owl", "game moon-owl"},
    {Letter, "start_last_game", "", "game *"},
    {Letter, "start_game", "dino-derby", "game dino-derby"},
    {Letter, "feature-idle-slot", "", "game *"},
    {Letter, "event-cashcase", "", "game *"},
    {Letter, "event-bingo2", "", "game *"},
    {Letter, "event-competitions3-battle-royale", "", "game *"},
    {Letter, "event-biggest-winner", "", "game *"},
    {Tile, "start_last_game", "", "game *"},
    {Tile, "start_game", "moon-owl", "game moon-owl"},
    {Link, "start_game_with_journey", "", "panel journey3"},
    {Link, "start_game_with_pluscalendar", "", "panel plus-calendar"},
    {Link, "open-layer", "bet-roulette", "panel bet-roulette"},
    {Letter, "event-competitions2-slot-race", "", "panel slotrace"},
    {Letter, "event-competitions2-derby", "", "panel derby"},
    {Letter, "event-competitions2-spin-cup", "", "panel spincup"},
    {Letter, "event-competitions3-razo-digger", "", "panel dinodigger"},
    {Letter, "event-fish-n-chips", "", "panel fishnchips"},
    {Letter, "event-penthouse-party", "", "panel penthouseparty"},
    {Tile, "start_last_game_with_event", "derby", "panel derby"},
    {Tile, "start_last_game_width_event", "slotrace", "panel slotrace"},
};

} // namespace

/// Everything that the backend may send to lead the player somewhere, with the real features: one client for all.
class DestinationsTest : public QObject
{
    Q_OBJECT

    std::unique_ptr<Road> m_road;
    // Filled by the signal from Clusters and emptied by leave(). A row is no scene, so the list of
    // scenes would not show that it was reached.
    QString m_row; // of the lobby

    QStringList places() const
    {
        // Several places can be open at once, and all are listed: a lead to a screen needs one
        // match, a lead to nowhere needs the list to be empty.
        QStringList all;
        for (const auto *scene : m_road->get<ScenesManager>().scenes()) {
            // Closing scenes don't count, or a lead could pass because of the scene before it.
            if (scene->kind() != Scene::Kind::Base && !scene->isClosing())
                all += scene->address().toLower();
        }
        const auto &play = m_road->get<PlayScene>();
        // A game counts from the moment it is starting; it need not have opened.
        if (const auto starting = m_road->get<GamesManager>().startingGame(); !starting.isEmpty())
            all += u"game "_s + starting;
        if (!play.panelTeaser().feature.isEmpty())
            all += u"panel "_s + play.panelTeaser().feature;
        if (!m_row.isEmpty())
            all += u"row "_s + m_row;
        return all;
    }

    /// Before a game with a jackpot.
    void answerBetQuestions() const
    {
        for (auto *scene : m_road->get<ScenesManager>().scenes()) {
            // This runs in each round of a wait, so a scene that is already closing is passed over
            // and not closed twice.
            if (!scene->isClosing() && scene->address().endsWith(u"betselect", Qt::CaseInsensitive))
                scene->closeScene(500);
        }
    }

    /// An offer that nobody has asked for comes in its turn, after what greets the player.
    void closeGreetings(const QRegularExpression &offer) const
    {
        for (auto *scene : m_road->get<ScenesManager>().scenes()) {
            // The offer that the test waits for matches the expression and is spared. Only popups
            // go; overlays stay.
            if (scene->kind() == Scene::Kind::Popup && !scene->isClosing() && !scene->address().contains(offer))
                scene->closeScene();
        }
    }

    /// Until all has gone: an advert, a shop or a panel that still closes holds others back.
    void leave()
    {
        auto &scenes = m_road->get<ScenesManager>();
        auto &play = m_road->get<PlayScene>();
        play.closeGameTeaser();
        const auto isBase = [](const Scene *scene) { return scene->kind() == Scene::Kind::Base; };
        QVERIFY(m_road->runUntil(
            [&] {
                // Closing is asked for again in each round, since another popup may come up once
                // the one before it has gone.
                scenes.closeAllPopupScenes();
                scenes.closeCurrentOverlayScene(false);
                // A game that is still starting would turn up in places() for the next lead, so
                // its start is waited out too.
                return std::ranges::all_of(scenes.scenes(), isBase)
                    && m_road->get<GamesManager>().startingGame().isEmpty() && !play.property("panelMoves").toBool();
            },
            60s));
        // Last, so that a row reported while the rest was closing is dropped as well.
        m_row.clear();
    }

    void go(const Lead &lead) const
    {
        const QString name = QString::fromLatin1(lead.name);
        // Without words the split still gives one empty string, so words[0] exists for each lead.
        // "clubs|jackpot" gives two.
        const auto words = QString::fromLatin1(lead.words).split(u'|');
        if (lead.way == Way::Link) {
            // Links take the first word alone, while tiles get the whole list.
            m_road->get<AppCommands>().run(name, words[0]);
        } else if (lead.way == Way::Milestone) {
            // A milestone takes no words; its name is the feature to open.
            m_road->get<LevelRoadmap>().openFeature(name);
        } else if (lead.way == Way::Tile) {
            m_road->get<TeaserActions>().run(name, words);
        } else if (const auto &letters = m_road->get<MailboxCommands>(); letters.allActionKeys().contains(name)) {
            // An action key goes out under its own name, with the first word as its slug.
            letters.run(name, Json::object({{"slug", words[0]}}));
        } else {
            // Other names travel as the slug of one common command. "mainscene|reef" becomes
            // category "mainscene" and theme "reef"; with one word alone, value(1) leaves the
            // theme empty.
            letters.run(u"open-feature-or-event"_s,
                        Json::object({{"slug", name}, {"category", words[0]}, {"theme", words.value(1)}}));
        }
    }

private Q_SLOTS:
    void initTestCase()
    {
        m_road
            = std::make_unique<Road>(RoadOptions{.switches = {"personaljackpot.numbers=6", "journey.tutorial=off",
                                                              "account.adverts=on", "feature.daily-login-bonus=on"}});
        m_road->inSandbox([](Backend::Server &server) {
            // The names are gathered first, so no switch is turned while the list of switches is
            // being walked.
            QStringList events;
            for (const auto &one : server.switches.all()) {
                // Only event switches that offer choices are turned on; those for teasers are left
                // as they are.
                if (one.name.startsWith(u"event.") && !one.choices.isEmpty() && !one.name.contains(u"teaser"))
                    events += one.name;
            }
            for (const auto &event : events)
                server.switches.turn(event, "on");
        });
        // This comes after the loop, so that its heartbeat finds the other events already switched
        // on.
        m_road->turn("event.derby=on"); // with a heartbeat
        // A lead to a feature that is still starting could fail for that reason alone, so no test
        // runs before this.
        QVERIFY(m_road->waitUntil("all features run", [this] { return !m_road->get<FeatureList>().isAnyStarting(); }));
        connect(&m_road->get<Clusters>(), &Clusters::categoryWanted, this, [this](auto &row) { m_row = row; });
    }
    void cleanupTestCase()
    {
        // What has been complained about along the way and not yet taken fails the run here.
        QCOMPARE(m_road->takeComplaints().join(u'\n'), QString());
        m_road.reset();
    }

    void everyWay_leadsToItsScreen_data()
    {
        QTest::addColumn<int>("lead");
        // The column holds the lead's index in the table, counted up in the same order as the
        // rows.
        int number = 0;
        for (const auto &lead : leads) {
            static const char *const ways[]{"link", "letter", "tile", "milestone"};
            // The words are part of the row's name, as "open-layer" stands in the table many times
            // and would not tell the rows apart.
            QTest::addRow("%s %s %s", ways[int(lead.way)], lead.name, lead.words) << number++;
        }
    }
    void everyWay_leadsToItsScreen()
    {
        QFETCH(int, lead);
        const auto &way = leads[lead];
        // Goes before the command and not after it, so a lead that failed half-way doesn't spoil
        // the next.
        leave();
        go(way);
        // Nothing may happen here, which gives a wait nothing to wait for, so the list is looked
        // at right after the command.
        if (!*way.end) {
            QCOMPARE(places(), QStringList());
            return;
        }
        const auto end = QRegularExpression::fromWildcard(QString::fromLatin1(way.end));
        QVERIFY2(m_road->runUntil(
                     [&] {
                         // A panel needs the game itself, so the question in front of the game
                         // must be answered. For a "game" lead the start is enough.
                         if (QLatin1StringView(way.end).startsWith("panel"_L1))
                             answerBetQuestions();
                         // Done in each round, as an offer waits behind these popups and more than
                         // one may come.
                         if (QLatin1StringView(way.end).startsWith("nativeoffers"_L1))
                             closeGreetings(end);
                         // One match is enough, whatever else is open.
                         return !places().filter(end).isEmpty();
                     },
                     60s),
                 qPrintable(places().join(u", "_s)));
    }

    void everyNameInTheTables_isTried()
    {
        QStringList tried, missing;
        // Name and words are joined by a space, the form in which the layers are added below:
        // "open-layer clubs".
        for (const auto &lead : leads)
            tried += QLatin1StringView(lead.name) + u' ' + QLatin1StringView(lead.words);
        const auto links = FeatureSettings::links();
        QStringList names = m_road->get<AppCommands>().names() + m_road->get<TeaserActions>().names()
            + m_road->get<MailboxCommands>().allActionKeys();
        // All layers share the one command, so each is looked for together with its word.
        for (const auto &[name, feature] : links["layers"].members())
            names += u"open-layer "_s + name;
        for (const auto *table : {"mailbox", "roadmap"}) {
            for (const auto &[name, row] : links[table].members())
                names += name;
        }
        for (const auto &name : names) {
            // This command is what go() uses for letters that name a feature, so it has no line of
            // its own in the table. Any other name must occur in a lead; a new entry in the tables
            // fails here until one holds it.
            if (name != u"open-feature-or-event" && tried.filter(name).isEmpty())
                missing += name;
        }
        QCOMPARE(missing, QStringList());
        QCOMPARE(linksWithoutFeature(m_road->app()), QStringList());
    }
};

HOUSE_TEST(DestinationsTest)
#include "tst_destinations.moc"
