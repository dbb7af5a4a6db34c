/*
 * Drives a FeatureList with two small features, the permanent Club and the event Race, and checks
 * when they start, stop, read data and show tiles. Each slot builds a Client, a whole App of its
 * own, and feeds it heartbeats as JSON, pushes through CasinoSocket and, where answers matter,
 * requests to a local Sandbox server. The features write what happens to them into static members,
 * which the slots compare and init() clears between them. A slot sets the switches among those
 * statics before the heartbeat that is to meet them, and uses the QTRY macros where the effect
 * needs the event loop.
 */
#include "app/core.h"
#include "app/player/datamanager.h"
#include "app/push/casinosocket.h"
#include "app/start/config.h"
#include "foundation/preferences.h"
#include "framework/features/featurelist.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "sandbox/server.h"
#include "tests/housetest.h"

#include <QSignalSpy>

using namespace Qt::StringLiterals;

namespace {

/// Tells in one text what happened to it.
class Club : public BaseFeature
{
    Q_OBJECT
public:
    explicit Club(App &app) : BaseFeature(app, u"club"_s)
    {
        onLineReturned(app, this, [this] { ++asked; });
    }
    // Static, because the FeatureList creates the Club itself and a slot must be able to set these
    // before there is an instance. They outlive every Client, so init() has to reset each of them.
    static inline QStringList story;
    static inline QByteArray failure;
    static inline bool refused = false;
    static inline std::optional<Later<>> answer; // that it waits for
    // The two types differ in when they show: the Lobby tile from the start of the feature, the
    // Tab tile only once it is unlocked as well.
    QList<Teaser> offered{{.type = Teaser::Type::Tab}, {.type = Teaser::Type::Lobby}};
    QList<PlacedView> placed;
    int heartbeats = 0;
    int asked = 0;
    using BaseFeature::act;
    using BaseFeature::load;
    using BaseFeature::read;
    using BaseFeature::send;
    using BaseFeature::setDirty;
    using BaseFeature::showIntro;

protected:
    // Leaves its mark before it waits, so the story tells that a start was tried, not that it
    // succeeded. A throw and a false are different ends: after the throw the feature is disabled,
    // after false the next heartbeat tries again.
    QCoro::Task<bool> initialize() override
    {
        story += u"init"_s;
        if (answer)
            co_await *answer;
        if (!failure.isEmpty())
            throw std::runtime_error(failure.toStdString());
        // A message with target "user" and type "club" belongs to this channel. The parser does
        // nothing; that the channel is the Club's is enough for such a push to make its readings
        // repeat.
        on(u"_user_club"_s, [](auto &) { });
        co_return !refused;
    }
    QList<Teaser> teasers() const override { return offered; }
    QList<PlacedView> views() const override { return placed; }
    // Adds 1 only for a heartbeat that knows of the deeds sent so far; one asked for before the
    // last deed adds 0.
    void onHeartbeat(const Heartbeat &heartbeat) override { heartbeats += knowsDeeds(heartbeat); }
};

// The event counterpart of Club: it runs while a heartbeat carries a configuration of type "race".
// Its story reads like "on:a off on:b", with the slug of the configuration after each start.
class Race : public BaseEvent
{
    Q_OBJECT
public:
    explicit Race(App &app) : BaseEvent(app, u"race"_s) { }
    static inline QStringList story;
    static inline bool fails = false;
    // While this is set and unfulfilled, activate() hangs after its "on:" entry, which lets a slot
    // change or end the event in the middle of its start.
    static inline std::optional<Later<>> answer;
    static inline QStringList heard;
    // Differs from the end that event() gives, 2, so a tile shows which of the two times it was
    // given.
    static inline const auto ownEnd = QDateTime::fromSecsSinceEpoch(99);
    void openMainScene(const QStringList &parameters) override { story += u"open:"_s + parameters.value(0); }

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == u"race"; }
    QCoro::Task<bool> activate() override
    {
        story += u"on:"_s + config().slug;
        if (answer)
            co_await *answer;
        // Registered only after the wait, so an event that ended meanwhile comes here too. The lap
        // parser must then stay silent, while the one from onAlways() still hears its prize.
        on(u"_user_lap"_s, [](auto &) { heard += u"lap"_s; });
        onAlways(u"_user_prize"_s, [](auto &) { heard += u"prize"_s; });
        // Read after the wait, so a slot may still decide on failure while the start hangs.
        co_return !fails;
    }
    void deactivate() override { story += u"off"_s; }
    QList<Teaser> teasers() const override
    {
        // Only the Bar tile brings an end time. The Lobby tile leaves it open and gets the end of
        // the event's configuration instead.
        return {{.type = Teaser::Type::Bar, .endTime = ownEnd}, {.type = Teaser::Type::Lobby}};
    }
};

} // namespace

// The slots share nothing but the static members of Club and Race and the stored Preferences;
// everything else lives in the Client or Sandbox that each creates.
class FeaturesTest : public QObject
{
    Q_OBJECT

    struct Client {
        App app;
        FeatureList *features;

        // Slots that need answers pass the address of their Sandbox; the others work without a
        // backend. The flag, if given, must outlive the start, as it is written when initialize()
        // has finished.
        explicit Client(bool *initialized = nullptr, const QString &server = u"http://127.0.0.1:9"_s)
        {
            addCore(app, {.server = server});
            app.add<TeaserManager>();
            app.add<Places>();
            app.add<ScenesManager>();
            features = &app.add<FeatureList>();
            features->add<Club>();
            features->add<Race>();
            // The list and the flag are parameters, not captures: a coroutine keeps its parameters
            // in its frame, but captures would die with the temporary lambda at the end of this
            // statement.
            start([](FeatureList &features, bool *initialized) -> QCoro::Task<> {
                co_await features.initialize();
                if (initialized)
                    *initialized = true;
            }(*features, initialized));
        }
        // Goes straight to the DataManager without any request, so most effects can be checked on
        // the next line. With no events a running Race ends, and with the empty feature list both
        // features are allowed at every level.
        void heartbeat(int level, const QList<Json> &events = {}, const Json &features = Json::object({}))
        {
            const auto user = Json::object({{"id", "u-1"}, {"level", level}});
            const auto answer
                = Json::object({{"user", user}, {"events", Json::array(events)}, {"featureList", features}});
            app.get<DataManager>().apply(HeartbeatApi::read(answer, app.get<Config>().appVersion()));
        }
        // Names the owners of the tiles in the TeaserManager's order, for example "club race"; an
        // empty text means that there is no tile of this type.
        QString teasers(Teaser::Type type) const
        {
            QStringList names;
            for (const auto &teaser : app.get<TeaserManager>().teasers(type))
                names += teaser.feature;
            return names.join(u' ');
        }
    };

    // The type "race" is what Race::isEvent() looks for. Start and end are the same for every
    // slug, so two events differ only in slug, settings and tiles.
    static Json event(const char *slug, const Json &settings = {}, const Json &teasers = {})
    {
        return Json::object({{"slug", slug},
                             {"event_type", "race"},
                             {"sub_type", ""},
                             {"start", 1},
                             {"end", 2},
                             {"outputData", Json()},
                             {"settings", settings},
                             {"mobileTeasers", teasers}});
    }
    // Mind the names: the level for activation travels as "unlockLevel" and the one for unlocking
    // as "flagLevel". With 10 and 20 a feature is active from level 10 and open from level 20.
    static Json unlock(const char *feature, bool enabled, int activateLevel = 0, int unlockLevel = 0)
    {
        return Json::object(
            {{feature,
              Json::object({{"enabled", enabled}, {"unlockLevel", activateLevel}, {"flagLevel", unlockLevel}})}});
    }

    // Counts the requests for club/get that have reached the server, repeated ones included. That
    // is how the slots see whether a reading was asked again.
    static qsizetype readings(Sandbox &sandbox)
    {
        qsizetype count = 0;
        sandbox.run([&](Backend::Server &server) { count = server.requests.count(u"club/get"_s); });
        return count;
    }

private Q_SLOTS:
    // Qt Test calls this before each slot. A forgotten answer would leave the next slot's feature
    // hanging, and a forgotten failure would switch it off.
    void init()
    {
        Club::story.clear();
        Race::story.clear();
        Club::failure.clear();
        Club::refused = false;
        Race::heard.clear();
        Race::fails = false;
        Club::answer.reset();
        Race::answer.reset();
    }

    void feature_startsWhenItsLevelIsReachedAndOpensLater()
    {
        Client client;
        const auto levels = unlock("club", true, 10, 20);
        auto *club = client.features->find(u"club"_s);
        client.heartbeat(5, {}, levels);
        QVERIFY(!club->isActive());
        // Level 12 lies between 10 and 20: the feature is active and shows its Lobby tile, but the
        // Tab tile has to wait for level 20.
        client.heartbeat(12, {}, levels);
        QVERIFY(club->isActive() && !club->isUnlocked());
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u"club"_s);
        QCOMPARE(client.teasers(Teaser::Type::Tab), u""_s);
        client.heartbeat(20, {}, levels);
        QCOMPARE(client.teasers(Teaser::Type::Tab), u"club"_s);
        client.heartbeat(20, {}, unlock("club", false));
        QVERIFY(!club->isActive());
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u""_s);
        // Four heartbeats, one start: neither the unlocking nor the switching off runs
        // initialize() again.
        QCOMPARE(Club::story, QStringList{u"init"_s});
    }

    void feature_hearsEachHeartbeatOnceFromItsStartOn()
    {
        Club::refused = true;
        Client client;
        const auto &club = client.app.get<Club>();
        client.heartbeat(1);
        QCOMPARE(club.heartbeats, 0);
        Club::refused = false;
        // The heartbeat that starts the feature is also the first it hears, and it hears it once,
        // not again for having started.
        client.heartbeat(1);
        QCOMPARE(club.heartbeats, 1);
        // The signal comes again with a new level but without a new heartbeat, so the count must
        // stay at 1.
        client.app.get<UserData>().setLevel(2);
        client.app.get<DataManager>().triggerHeartbeatReceived();
        QCOMPARE(club.heartbeats, 1);
        client.heartbeat(2);
        QCOMPARE(club.heartbeats, 2);
    }

    void tiles_hearWhenTheBackendSwitchesAFeatureOffAndOnAgain()
    {
        Client client;
        client.heartbeat(1);
        QSignalSpy changed(&client.app.get<TeaserManager>(), &TeaserManager::changed);
        QSignalSpy updated(client.features->find(u"club"_s), &BaseFeature::updated);
        // The same heartbeat again changes no tile and must not make the views rebuild.
        client.heartbeat(1);
        QCOMPARE(changed.size(), 0);
        client.heartbeat(1, {}, unlock("club", false));
        QCOMPARE(changed.size(), 1);
        client.heartbeat(1);
        QCOMPARE(changed.size(), 2);
        // Unlike changed, which is counted directly after each heartbeat, updated comes later from
        // the event loop.
        QTRY_VERIFY(!updated.isEmpty());
    }

    void feature_asksAgainWhenAPushMayHaveOvertakenTheAnswer()
    {
        Client client;
        client.heartbeat(5);
        auto &socket = client.app.get<CasinoSocket>();
        auto *club = qobject_cast<Club *>(client.features->find(u"club"_s));
        QTRY_VERIFY(club->isActive());
        const auto push = [&socket] { socket.onMessageReceived(Json::object({{"target", "user"}, {"type", "club"}})); };
        push(); // nothing is under way that it could overtake
        Q_EMIT socket.returned();
        QCOMPARE(club->asked, 1);
        // Now the push follows a returned line, and the line returns once more right after it.
        // Together they lead to one further asking, not two.
        push();
        Q_EMIT socket.returned();
        QTRY_COMPARE(club->asked, 2);
        // Gives a surplus third asking time to show up; without the wait the slot would pass
        // before it came.
        QTest::qWait(500);
        QCOMPARE(club->asked, 2);
    }

    void reading_isNoOlderThanTheLastDeed_andPushesRepeatItOnce()
    {
        Sandbox sandbox({});
        sandbox.start();
        sandbox.run([](Backend::Server &server) {
            // Shared by both handlers, which live on in the server after this lambda has returned.
            const auto deeds = std::make_shared<int>(0);
            server.answerAnyone(u"club/get"_s, [deeds](const Json &) { return Json::object({{"data", *deeds}}); });
            server.answerAnyone(u"club/collect"_s,
                                [deeds](const Json &) { return Json::object({{"data", ++*deeds}}); });
            // The delay keeps each reading on its way long enough for a deed or push to overtake
            // it.
            server.scripts.add(
                {.path = u"club/get"_s, .times = 9, .journey = {.delay = std::chrono::milliseconds(300)}});
        });
        Client client(nullptr, sandbox.url());
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        auto reading = club.read<Json>({"club/get"});
        // Reading 1 is overtaken by deed 1 and reading 2 by deed 2; only reading 3 knows both, so
        // the value is 2 after three requests.
        for (int deed = 1; deed <= 2; ++deed) { // each while an answer from before it is on its way
            QTRY_COMPARE(readings(sandbox), deed);
            QVERIFY(QCoro::waitFor(club.send({"club/collect"})));
        }
        QCOMPARE(QCoro::waitFor(std::move(reading)).value.toInteger(), 2);
        QCOMPARE(readings(sandbox), 3);

        reading = club.read<Json>({"club/get"});
        // Pushes are treated differently from deeds: the first repeats reading 4 as reading 5, but
        // the second, which overtakes reading 5, repeats nothing more. Otherwise a stream of
        // pushes could keep a reading from ever ending.
        for (int push = 1; push <= 2; ++push) {
            QTRY_COMPARE(readings(sandbox), 3 + push);
            client.app.get<CasinoSocket>().onMessageReceived(Json::object({{"target", "user"}, {"type", "club"}}));
        }
        QVERIFY(QCoro::waitFor(std::move(reading)));
        QCOMPARE(readings(sandbox), 5);
    }

    void readings_thatOvertakeEachOther_allEndWithTheNewestState()
    {
        Sandbox sandbox({});
        sandbox.start();
        const auto spins = std::make_shared<int>(10);
        sandbox.run([spins](Backend::Server &server) {
            server.answerAnyone(u"club/get"_s, [spins](const Json &) { return Json::object({{"data", *spins}}); });
            // One script for each request in turn: the first reading takes 100 ms, its repetition
            // 2500 ms and the second reading 2000 ms.
            for (const int delay : {100, 2500, 2000}) // those that come later are answered at once
                server.scripts.add({.path = u"club/get"_s, .journey = {.delay = std::chrono::milliseconds(delay)}});
        });
        Client client(nullptr, sandbox.url());
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        auto first = club.read<Json>({"club/get"});
        QTRY_COMPARE(readings(sandbox), 1);
        client.app.get<CasinoSocket>().onMessageReceived(Json::object({{"target", "user"}, {"type", "club"}}));
        QTRY_COMPARE(readings(sandbox), 2); // the push has repeated it, and now it is slow
        auto second = club.read<Json>({"club/get"});
        QTRY_COMPARE(readings(sandbox), 3);
        // From here on 10 is out of date. The third reading gets 0 at once, while the two slow
        // ones are still under way.
        sandbox.run([spins](Backend::Server &) { *spins = 0; });
        QCOMPARE(QCoro::waitFor(club.read<Json>({"club/get"})).value.toInteger(), 0);
        QCOMPARE(QCoro::waitFor(std::move(first)).value.toInteger(), 0);
        QCOMPARE(QCoro::waitFor(std::move(second)).value.toInteger(), 0);
        // Four requests were sent up to the third reading. The other two belong to the overtaken
        // readings, which asked once more instead of ending with an older state.
        QCOMPARE(readings(sandbox), 6);
    }

    void deed_whoseAnswerIsOvertaken_countsButTheStateIsReadAnew()
    {
        Sandbox sandbox({});
        sandbox.start();
        sandbox.run([](Backend::Server &server) {
            server.answerAnyone(u"club/get"_s, [](const Json &) { return Json::object({{"data", "newest"}}); });
            server.answerAnyone(u"club/collect"_s, [](const Json &) { return Json::object({{"data", "old"}}); });
            server.scripts.add({.path = u"club/collect"_s, .journey = {.delay = std::chrono::milliseconds(300)}});
        });
        Client client(nullptr, sandbox.url());
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        Json state("known");
        // Waits for the deed and then settles it. The last argument never finds the deed in the
        // state, so success can only come from the deed's own reply.
        const auto settled = [&](QCoro::Task<Reply> deed) {
            return QCoro::waitFor(settle(
                QCoro::waitFor(std::move(deed)), [&] { return club.load(state, {"club/get"}); }, [] { return false; }));
        };
        // The answer "old" takes 300 ms and the push arrives before it. The state must therefore
        // come from club/get, and settle() hands the outcome on as no longer overtaken.
        auto deed = club.act(state, {"club/collect"});
        client.app.get<CasinoSocket>().onMessageReceived(Json::object({{"target", "user"}, {"type", "club"}}));
        const auto outcome = settled(std::move(deed));
        QVERIFY(isDone(outcome) && !outcome.overtaken); // something newer is known
        QCOMPARE(state.toText(), u"newest"_s);
        QVERIFY(isDone(settled(club.act(state, {"club/collect"}))));
        QCOMPARE(state.toText(), u"old"_s); // nothing has come meanwhile

        state = "known"; // what is done counts all the same when nothing newer can be had
        sandbox.run([](Backend::Server &server) {
            server.scripts.add({.path = u"club/collect"_s, .journey = {.delay = std::chrono::milliseconds(300)}});
            // Both attempts to read the newer state fail. The deed stays done, and its own answer
            // "old" takes the place of "known".
            server.scripts.add({.path = u"club/get"_s, .times = 2, .status = 500});
        });
        deed = club.act(state, {"club/collect"});
        client.app.get<CasinoSocket>().onMessageReceived(Json::object({{"target", "user"}, {"type", "club"}}));
        QVERIFY(isDone(settled(std::move(deed))));
        QCOMPARE(state.toText(), u"old"_s);
    }

    void refusal_isAPaymentOnlyAfterALostAnswer()
    {
        Sandbox sandbox({});
        sandbox.start();
        sandbox.run([](Backend::Server &server) {
            server.answerAnyone(u"club/get"_s, [](const Json &) { return Json::object({{"data", "collected"}}); });
            server.answerAnyone(u"club/collect"_s, [](const Json &) {
                return Json::object({{"status", 400}, {"R", false}, {"Error", Json::object({{"Code", 12}})}});
            });
        });
        Client client(nullptr, sandbox.url());
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        Json state;
        // Sends the collecting and settles it by a look at the state. With a bad line the look
        // asks for data at a place the answer lacks, so it fails and leaves the state as it was.
        const auto collect = [&](bool isLineGood) {
            const auto reply
                = QCoro::waitFor(club.send({.path = "club/collect", .handleBadConnection = false, .repeatable = true}));
            const auto look = [&]() -> QCoro::Task<bool> {
                return isLineGood ? club.load(state, {"club/get"}) : club.load(state, {.path = "club/get", .at = "no"});
            };
            return QCoro::waitFor(settle(reply, look, [&] { return state.toText() == u"collected"; }));
        };
        // The server refuses, and no answer was lost before. The refusal stands, although club/get
        // would say "collected".
        QVERIFY(!isDone(collect(true)));
        sandbox.run([](Backend::Server &server) { server.scripts.add({.path = u"club/collect"_s, .status = 500}); });
        // A "collected" left over from before would count as proof, though the look that follows
        // cannot read anything.
        state = Json();
        QCOMPARE(collect(false).textKey, u"div.no_answer"_s);
        sandbox.run([](Backend::Server &server) { // which is busy, and books it later
            server.scripts.add({.path = u"club/collect"_s, .status = 500});
            // This look succeeds but finds "open", which proves nothing either way, so the lost
            // deed stays in doubt.
            server.scripts.add({.path = u"club/get"_s, .answer = Json::object({{"data", "open"}})});
        });
        QCOMPARE(collect(true).textKey, u"div.no_answer"_s);
        // The same refusal as in the first call, but now an answer has been lost before it and the
        // state reads "collected": it means that the earlier attempt went through.
        QVERIFY(isDone(collect(true)));
        QVERIFY(!isDone(collect(true))); // by now he knows how things stand
    }

    void lostDeed_thatNobodyCouldLookFor_isntSentAgainBefore()
    {
        Sandbox sandbox({});
        sandbox.start();
        int bought = 0;
        sandbox.run([&](Backend::Server &server) {
            server.answerAnyone(u"club/get"_s, [&](const Json &) { return Json::object({{"data", bought}}); });
            server.answerAnyone(u"club/buy"_s, [&](const Json &) { return Json::object({{"data", ++bought}}); });
            // Buying and the look after it each fail once, so the first call can't tell whether
            // anything was bought.
            for (const auto &path : {u"club/buy"_s, u"club/get"_s})
                server.scripts.add({.path = path, .status = 500});
        });
        Client client(nullptr, sandbox.url());
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        Json state(0);
        const auto buy = [&] {
            // Taken anew for each call. After the failed look the state is still 0, so a 1 found
            // by the second call counts as the purchase.
            const auto before = state.toInteger();
            const auto reply = QCoro::waitFor(club.send({.path = "club/buy", .handleBadConnection = false}));
            return QCoro::waitFor(settle(
                reply, [&] { return club.load(state, {"club/get"}); }, [&] { return state.toInteger() > before; }));
        };
        QCOMPARE(buy().textKey, u"div.no_answer"_s);
        QVERIFY(isDone(buy())); // it was there already
        // One purchase after two calls. If the second had simply been sent on top of a booked
        // first one, this would be 2.
        QCOMPARE(bought, 1);
        QVERIFY(isDone(buy()));
        QCOMPARE(bought, 2);
    }

    void heartbeat_fromBeforeADeed_isNoNews()
    {
        Client client;
        client.heartbeat(1);
        auto &club = client.app.get<Club>();
        const int heard = club.heartbeats;
        // This moment is drawn before the deed is sent, so a heartbeat asked for then can't know
        // of the deed, however late it arrives.
        const int asked = client.app.get<ApiManager>().nextMoment();
        // The reply is not looked at, and no Sandbox runs here: having sent the deed is enough to
        // make earlier heartbeats old.
        QCoro::waitFor(club.send({"club/collect"}));
        const auto tell = [&](int asked) {
            const auto answer
                = Json::object({{"user", Json::object({{"id", "u-1"}, {"level", 1}})}, {"events", Json::array({})}});
            client.app.get<DataManager>().apply(
                HeartbeatApi::read(answer, client.app.get<Config>().appVersion(), asked));
        };
        tell(asked);
        QCOMPARE(club.heartbeats, heard);
        // A moment drawn after the deed makes the same content count as news.
        tell(client.app.get<ApiManager>().nextMoment());
        QCOMPARE(club.heartbeats, heard + 1);
    }

    void feature_thatFailsIsSwitchedOffAlone()
    {
        // Has to be set before the heartbeat, which starts the feature. The exception must end
        // with the Club and not reach the Race beside it.
        Club::failure = "rubbish";
        Client client;
        client.heartbeat(1, {event("a")});
        QVERIFY(!client.features->find(u"club"_s)->isEnabled());
        QVERIFY(client.features->find(u"race"_s)->isActive());
    }

    void feature_whoseFirstRequestFailedTriesAgainWithTheNextHeartbeat()
    {
        Club::refused = true;
        Client client;
        client.heartbeat(1);
        QVERIFY(!client.features->find(u"club"_s)->isActive());
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u""_s);
        // A refused start leaves the feature enabled, so an ordinary heartbeat is all it takes to
        // try again.
        Club::refused = false;
        client.heartbeat(1);
        QVERIFY(client.features->find(u"club"_s)->isActive());
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u"club"_s);
    }

    void teasersAndViews_followSetDirty()
    {
        Client client;
        auto &club = client.app.get<Club>();
        const auto &places = client.app.get<Places>();
        QSignalSpy changed(&client.app.get<TeaserManager>(), &TeaserManager::changed);
        club.offered.clear();
        // Two views share the place "bar". The one with 1 as its third value comes before the one
        // without, whatever their order in this list; "menu" must not mix with them.
        club.placed = {{u"bar"_s, u"late"_s}, {u"menu"_s, u"other"_s}, {u"bar"_s, u"early"_s, 1}};
        // Nothing watches the two lists themselves; setDirty() announces the change, and the tiles
        // are collected again later from the event loop.
        club.setDirty();
        QTRY_COMPARE(changed.size(), 1);
        client.heartbeat(1);
        QCOMPARE(client.app.get<TeaserManager>().countTeaser(Teaser::Type::Lobby), 0);
        QCOMPARE(places.at(u"bar"_s), (QList{club.placed[2], club.placed[0]}));
        client.heartbeat(1, {}, unlock("club", false));
        // A feature that is switched off takes its views with it, though its own list still holds
        // them.
        QVERIFY(places.at(u"bar"_s).isEmpty());
    }

    void intro_comesOnceADayAndOnceARun()
    {
        const auto shows = [](Client &client, const char *key) {
            return client.app.get<Club>().showIntro(u"a"_s, QLatin1StringView(key));
        };
        // Preferences outlast a Client, so both keys get a known start: "one" was never shown,
        // "other" on a day long past.
        Preferences::remove(u"one"_s);
        Preferences::set(u"other"_s, u"01/01/2020"_s);
        Client first;
        QVERIFY(shows(first, "one"));
        // "other" is due by its day, but this run has already had an intro. The refusal must not
        // mark it as shown, because the second Client still expects it.
        QVERIFY(!shows(first, "other"));
        // Another App counts as a new run. "one" has had its turn today, so only "other" is left.
        Client second;
        QVERIFY(!shows(second, "one"));
        QVERIFY(shows(second, "other"));
        Client visitor;
        // Makes "one" due again, so that only noteVisit() can be the reason why it isn't shown.
        Preferences::remove(u"one"_s);
        visitor.app.get<Club>().noteVisit();
        QVERIFY(!shows(visitor, "one"));
    }

    void events_beginAfterTheFeaturesAndNobodyWaitsForThem()
    {
        // Both answers are made before the Client, so they can't use its App's scope as later
        // slots do.
        Scope scope;
        Club::answer.emplace(scope);
        Race::answer.emplace(scope);
        bool initialized = false;
        Client client(&initialized);
        client.heartbeat(1, {event("a")});
        // The event is already in the heartbeat, but it may not begin while the Club is still
        // starting.
        QCOMPARE(Race::story, QStringList());
        Club::answer->set();
        QTRY_VERIFY(initialized);
        QCOMPARE(Race::story, QStringList{u"on:a"_s});
        // The list has finished its initialization although the Race still waits for its answer.
        QVERIFY(!client.features->find(u"race"_s)->isActive());
        // Opened too early, while the event isn't active yet: the request is kept and carried out
        // after the start, with its parameters.
        client.features->open(u"race"_s, {u"link"_s});
        Race::answer->set();
        QTRY_COMPARE(Race::story.join(u' '), u"on:a open:link"_s);
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u"club race"_s);
    }

    void channel_thatAnotherHoldsStaysWithHim()
    {
        Client client;
        auto &socket = client.app.get<CasinoSocket>();
        int others = 0;
        // Takes both channels before the Race asks for them. Neither its start nor its end may
        // replace or remove these parsers, and that holds for onAlways() too.
        for (const auto &channel : {u"_user_lap"_s, u"_user_prize"_s})
            socket.addParser(channel, [&](auto &) { ++others; });
        client.heartbeat(1, {event("a")});
        QTRY_COMPARE(Race::story.join(u' '), u"on:a"_s);
        client.heartbeat(1);
        QCOMPARE(Race::story.join(u' '), u"on:a off"_s);
        for (const auto *type : {"lap", "prize"})
            socket.onMessageReceived(Json::object({{"target", "user"}, {"type", type}}));
        QCOMPARE(others, 2);
    }

    void event_thatEndsWhileItWaitsForItsDataStaysEnded()
    {
        Client client;
        Race::answer.emplace(client.app.scope());
        client.heartbeat(1, {event("a")});
        // The event vanishes while activate() hangs. When the answer comes, the start runs to its
        // end but must not make the event active again.
        client.heartbeat(1);
        Race::answer->set();
        QTRY_COMPARE(Race::story.join(u' '), u"on:a off"_s);
        for (const auto *type : {"lap", "prize"})
            client.app.get<CasinoSocket>().onMessageReceived(Json::object({{"target", "user"}, {"type", type}}));
        QCOMPARE(Race::heard, QStringList{u"prize"_s});
    }

    void event_thatChangesWhileItWaitsBeginsAnewAfterwards()
    {
        Client client;
        Race::answer.emplace(client.app.scope());
        client.heartbeat(1, {event("a")});
        client.heartbeat(1, {event("b")});
        Race::answer->set();
        // The start for "b" waits until the one for "a" is through and ended, so the two never
        // overlap.
        QTRY_COMPARE(Race::story.join(u' '), u"on:a off on:b"_s);
        const auto &teasers = client.app.get<TeaserManager>();
        // value(0) yields an empty teaser if there is none, so a missing tile fails the comparison
        // instead of reading past the list.
        QCOMPARE(teasers.teaserFromFeature(Teaser::Type::Bar, u"race"_s).value(0).endTime, Race::ownEnd);
        QCOMPARE(teasers.teaserFromFeature(Teaser::Type::Lobby, u"race"_s).value(0).endTime.toSecsSinceEpoch(), 2);
    }

    void event_followsItsConfigurations()
    {
        Client client;
        // Returns only what this one heartbeat caused. The cases build on each other, so their
        // order matters.
        const auto storyOf = [&client](const QList<Json> &events) {
            Race::story.clear();
            client.heartbeat(1, events);
            return Race::story.join(u' ');
        };
        QCOMPARE(storyOf({event("a")}), u"on:a"_s);
        QCOMPARE(storyOf({event("a")}), u""_s);
        // With two configurations the later one in the list is used. When "a" then drops out, "b"
        // begins anew although it was already running: the whole set counts, not only the one in
        // use.
        QCOMPARE(storyOf({event("a"), event("b")}), u"off on:b"_s);
        QCOMPARE(storyOf({event("b")}), u"off on:b"_s);
        // The same slug with other settings is a change as well.
        QCOMPARE(storyOf({event("b", Json::object({{"x", 1}}))}), u"off on:b"_s);
        QCOMPARE(storyOf({}), u"off"_s);
    }

    void event_thatChangesKeepsItsTilesUntilItHasBegunAnew()
    {
        Client client;
        client.heartbeat(1, {event("a")});
        // Set only now, so the first start went through and only the restart hangs. The old tiles
        // bridge that gap, so they don't flicker.
        Race::answer.emplace(client.app.scope());
        client.heartbeat(1, {event("a", Json::object({{"x", 1}}))});
        QVERIFY(!client.features->find(u"race"_s)->isActive());
        QCOMPARE(client.teasers(Teaser::Type::Bar), u"race"_s);
        // An event that is gone loses its tiles at once, even in the middle of a restart.
        client.heartbeat(1);
        QCOMPARE(client.teasers(Teaser::Type::Bar), u""_s);
    }

    void event_thatFailsToChangeLosesItsTiles()
    {
        Client client;
        client.heartbeat(1, {event("a")});
        Race::answer.emplace(client.app.scope());
        Race::fails = true;
        client.heartbeat(1, {event("b")});
        // The failure isn't known yet, so the tile of the old configuration is still there.
        QCOMPARE(client.teasers(Teaser::Type::Bar), u"race"_s);
        Race::answer->set();
        QTRY_COMPARE(client.teasers(Teaser::Type::Bar), u""_s);
    }

    void event_getsAnotherChanceWithTheNextHeartbeatAndTheNextLevel()
    {
        Race::fails = true;
        Client client;
        client.heartbeat(1, {event("a")});
        Race::fails = false;
        client.heartbeat(1, {event("a")});
        // The failed start is closed with "off" before the same, unchanged configuration is tried
        // again.
        QCOMPARE(Race::story.join(u' '), u"on:a off on:a"_s);
        QCOMPARE(client.teasers(Teaser::Type::Bar), u"race"_s);

        Race::story.clear();
        Client other;
        other.heartbeat(8, {event("a")}, unlock("race", true, 9));
        QCOMPARE(Race::story.join(u' '), u""_s);
        // A new level alone starts the event; the configuration from the last heartbeat is still
        // known.
        other.app.get<UserData>().setLevel(9);
        QCOMPARE(Race::story.join(u' '), u"on:a"_s);
    }

    void event_showsOnlyTheTeasersThatTheBackendAllows()
    {
        Client client;
        // Forbids the Bar tile only; types that aren't named stay allowed.
        client.heartbeat(1, {event("a", {}, Json::object({{"_barteaser", false}}))});
        QCOMPARE(client.teasers(Teaser::Type::Bar), u""_s);
        QCOMPARE(client.teasers(Teaser::Type::Lobby), u"club race"_s);
        // An empty array in place of the object means no restrictions, so the Bar tile returns.
        client.heartbeat(1, {event("a", {}, Json::array({}))});
        QCOMPARE(client.teasers(Teaser::Type::Bar), u"race"_s);
    }

    void updated_comesOnceForManyChanges()
    {
        Client client;
        client.heartbeat(1, {event("a")});
        int updates = 0;
        connect(client.features->find(u"race"_s), &BaseFeature::updated, this, [&] { ++updates; });
        client.heartbeat(1, {event("b")});
        client.heartbeat(1, {event("c")});
        // Both changes have happened, but the signal waits for the event loop and then speaks for
        // them together.
        QCOMPARE(updates, 0);
        QTRY_COMPARE(updates, 1);
    }
};

// The moc output is included below because classes with Q_OBJECT are defined in this source file
// rather than in a header.
HOUSE_TEST(FeaturesTest)
#include "tst_features.moc"
