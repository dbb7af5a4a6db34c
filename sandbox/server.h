#pragma once

#include "contents.h"
#include "dice.h"
#include "events.h"
#include "gallery.h"
#include "games/catalogue.h"
#include "line.h"
#include "otherhand.h"
#include "people.h"
#include "players.h"
#include "sandbox.h"
#include "script.h"
#include "slot/table.h"
#include "till.h"

class QTcpServer;
class QThreadPool;

/// The local backend as its parts see it. How a feature writes its part is told in docs/sandbox.md.
namespace Backend {

class HttpServer;

/// A round of a slot game, played and booked.
struct Round {
    QString game; // its slug
    qint64 bet = 0;
    qint64 win = 0;
    qint64 jackpot = 0; // its amount, if one fell: a wheel decides how much of it is paid
    QString jackpotSlug;
};

/// Something that a player did, for those who count it.
struct Deed {
    QString name;
    qint64 amount = 1;
    Json details;
};

/// What the backend keeps for a player, by key: a count, an object or a list of objects.
struct Inventory {
    QMap<QString, Json> active;
    QMap<QString, Json> available;
    SAVED_AS("inventory", active, available)

    qint64 count(const Name &key) const { return available.value(key).toInteger(); }
    Json toJson() const;
};

using BundleFiles = QMap<QString, QByteArray>;

class Server : public QObject
{
public:
    explicit Server(const Sandbox::Options &options);
    ~Server() override;

    /// Answers everyone who comes to this port.
    void serve(std::unique_ptr<QTcpServer> port);
    QString url() const { return m_url; }

    /// POST requests: what is returned stands beside the envelope. Each success is a deed named like the path.
    using Answer = std::function<Json(Player &, const Json &request)>;
    void answer(const Name &path, Answer answer);
    /// For a path that parts share: takes the requests that are its own, before the plain answer.
    void answerIf(const Name &path, std::function<bool(const Json &request)> isMine, Answer answer);
    /// Changes what another part answers.
    using Amend = std::function<Json(Player &, const Json &request, const Json &answer)>;
    void amend(const Name &path, Amend amend);
    /// The same for requests that need no session.
    void answerAnyone(const Name &path, std::function<Json(const Json &request)> answer);
    /// The same for all paths that begin with this one.
    void answerBelow(const Name &folder, std::function<Json(const QString &path, const Json &request)> answer);

    /// GET requests. A path that ends with "/" stands for all that begin with it.
    void page(const Name &path, std::function<Reply(const Request &)> page);
    /// The same for what takes a while: made on other threads, several at once.
    void slowPage(const Name &path, std::function<Reply(const Request &)> page);
    /// Makes a slow page that will soon be asked for.
    void prepare(const Name &path);

    /// Adds members to every heartbeat, and to the player in it.
    using AddToHeartbeat = std::function<void(Player &, Members &heartbeat, Members &user)>;
    void addToHeartbeat(AddToHeartbeat add) { m_heartbeat += std::move(add); }
    Json heartbeat(Player &player) const;

    /// To one player or to everyone. The channel is the name that the client listens to, "_user_derby".
    void push(const Player &player, const Name &channel, const Json &payload);
    void push(const Name &channel, const Json &payload);
    void pushAsItIs(const Json &message, const QString &userId = {});

    bool isConnected(const Player &player) const;
    /// By the other hand, until a client is back.
    bool isLineBroken() const { return m_lineIsBroken; }
    /// A further socket at this path.
    Line &socket(const Name &path);
    void cutSockets();
    /// What leaves the house at this path or channel: much of it, by another hand or spoiled, if those switches are on.
    Json asSent(const Json &content, const QString &place);
    QByteArray asSent(const QByteArray &bytes);

    /// Books rewards of any kind and tells the client. A kind that nobody books is a fault.
    void grant(Player &player, const Rewards &rewards);
    /// Makes a kind of reward this part's own, in any case of its letters. The part pushes what changes.
    void book(const Name &kind, std::function<void(Player &, const Reward &)> book);
    /// Gives chips, or takes them, and tells the client.
    void pay(Player &player, qint64 chips);
    /// These refuse when the player has too few, and tell the client otherwise.
    void spendChips(Player &player, qint64 chips);
    void spendJokers(Player &player, qint64 jokers);
    /// After a change of `player.state<Inventory>()`.
    void pushInventory(const Player &player);

    void onRound(std::function<void(Player &, const Round &)> played);
    void played(Player &player, const Round &round);
    /// Plays and books a round as the slot page does.
    Round playRound(Player &player, const Name &game, qint64 bet);

    void tell(Player &player, const Name &deed, qint64 amount = 1, const Json &details = {});
    /// Without a name it hears all deeds.
    void onDeed(const Name &deed, std::function<void(Player &, const Deed &)> hear);

    /// Missing when no part provides the answer, so that the fallback holds: ask(player, "booster", "xp").toReal(1)
    Json ask(Player &player, const Name &question, const Json &about = {}) const;
    void provide(const Name &question, Answer answer);

    /// What a part keeps that belongs to no player: a struct with SAVED_AS.
    template <class State>
    State &state()
    {
        return players.house.get<State>();
    }
    /// The one object of its type, for what isn't saved. Made at the first call, with the server if it takes one.
    template <class Object>
    Object &shared()
    {
        static char type;
        auto &object = m_shared[&type];
        if (!object) {
            if constexpr (requires { Object{*this}; })
                object = std::shared_ptr<Object>(new Object{*this});
            else
                object = std::make_shared<Object>();
        }
        return *static_cast<Object *>(object.get());
    }

    /// Saved with the player, one of each name. "draw#7" and "draw#8" are two that ring at "draw".
    void setAlarm(Player &player, const Name &name, qint64 due, const Json &data = {});
    void cancelAlarm(Player &player, const Name &name);
    void onAlarm(const Name &name, std::function<void(Player &, const Alarm &)> ring);
    /// For everyone who is here, and after each jump of the clock.
    void everySecond(std::function<void(Player &)> tick);
    /// What happens by itself, as long as the backend is lively.
    void every(std::chrono::milliseconds interval, std::function<void()> happen);
    /// Runs what no request has asked for: there is nobody to hear of a refusal.
    void unasked(const std::function<void()> &happen);

    /// The player as others see him, and his place among some of them.
    Person personOf(Player &player) const;
    QList<Rank> ranking(Player &player, qint64 score, const Rivals &rivals) const;

    /// Enters a bundle in the catalogue. It is made once in a process, on another thread, from constants alone.
    void addBundle(const Name &address, std::function<BundleFiles()> make);

    /// Switches that do something to the player who was seen last.
    Switches::Switch &button(const Name &name, const Name &title, std::function<void(Player &)> pressed);
    Switches::Switch &choice(const Name &name, const Name &title, const Names &choices,
                             std::function<void(Player &, const QString &choice)> chosen);
    QString turnAtStart(const QStringList &settings);
    bool deliverPushes();
    void seed(quint64 seed);

    /// Told of a mistake in a part: an error in the log, and the end of a test.
    std::function<void(const QString &mistake)> fault = reportFault;
    /// Told of the chips and jokers that a player gets, for who looks whether they are what the client shows.
    std::function<void(const QString &kind, qint64 amount)> paid = [](const QString &, qint64) { };

    const Sandbox::Options options;
    OtherHand hand;
    const Gallery gallery;
    Players players;
    Switches switches;
    Clock clock;
    Dice dice;
    Events events;
    Contents contents{hand};
    Scripts scripts;
    Till till{*this};
    QHash<QString, Journey> journeys; // how the answers of single paths travel
    /// While they are held, a test can see which requests wait for each other.
    bool holdsAnswers = false;
    std::vector<std::function<void()>> heldAnswers;
    QHash<QString, QString> editions; // of the apps that have said hello, by their device
    QStringList requests; // the paths asked for, in order
    QList<QByteArray> bodies; // of these requests
    PushSockets sockets; // the main ones

private:
    using Page = std::function<void(const Request &, const std::function<void(const Reply &)> &)>;
    using Respond = std::function<void(const Reply &, const Journey &)>;
    struct Route {
        Answer usual;
        QList<std::pair<std::function<bool(const Json &)>, Answer>> special;
        QList<Amend> amends;
    };

    static void reportFault(const QString &mistake);
    Json unlessBooked(const Player &player, const QString &request, const std::function<Json()> &respond);
    Route &route(const QString &path);
    Player &playerOf(const Json &request);
    QString kindOf(const Reward &reward) const;
    double spoilShare() const;
    void catchUp(Player &player);
    void tick();
    void turnWaitingSwitches();
    void handle(const Request &request, const Respond &respond);
    Journey journey(const Request &request);
    Reply answerTo(const Request &request);
    void acceptSocket();

    std::unique_ptr<HttpServer> m_http;
    bool m_lateTurn = false;
    QString m_url;
    std::unique_ptr<QThreadPool> m_makers;
    QHash<QString, std::function<Json(const QString &, const Json &)>> m_answers;
    QHash<QString, Page> m_pages;
    QList<AddToHeartbeat> m_heartbeat;
    QList<std::function<void(Player &, const Round &)>> m_onRound;
    QHash<QString, Route> m_routes;
    QHash<QString, std::function<void(Player &, const Reward &)>> m_kinds;
    QHash<QString, QList<std::function<void(Player &, const Deed &)>>> m_onDeed;
    QHash<QString, Answer> m_provided;
    QHash<QString, std::function<void(Player &, const Alarm &)>> m_onAlarm;
    QList<std::function<void(Player &)>> m_everySecond;
    bool m_ticking = false;
    std::map<QString, Line> m_lines;
    std::map<const void *, std::shared_ptr<void>> m_shared;
    Dice m_spoilDice{0}; // its own, so that spoiling changes no outcome
    Dice m_lineDice{0}; // the same for answers that take their time
    int m_bookings = 0;
    int m_pushes = 0;
    bool m_lineIsBroken = false;
    QHash<QString, Json> m_booked; // requests by which something was booked, and their answers
    QStringList m_waitingSwitches; // for the first player
    bool m_holdsPushes = false;
    QList<std::pair<Json, QString>> m_heldPushes;
};

/// The parts of the backend that every client needs.
namespace Core {
void account(Server &server);
void heartbeat(Server &server);
void contents(Server &server);
void people(Server &server);
void cosmetics(Server &server);
void news(Server &server);
void packages(Server &server);
void bundles(Server &server);
void games(Server &server);
void wallet(Server &server);
void pictures(Server &server);
void play(Server &server);
void slotPage(Server &server, const std::shared_ptr<Tables> &tables);
void progress(Server &server);
void control(Server &server);
} // namespace Core

/// The jackpots of a game as they stand now, for everyone or for one player.
Json jackpotsOf(const Server &server, const Game &game, Player *player = nullptr);
/// What is in it, for who wins it now. It begins anew.
qint64 emptyJackpot(Server &server, const Jackpot &jackpot);
/// Left of those that the player has bought for the game's jackpot.
int jackpotSpinsOf(const Server &server, Player &player, const Game &game);

/// Adds the parts of all features.
void addFeatures(Server &server);

} // namespace Backend
