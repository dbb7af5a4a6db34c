#pragma once

#include "contents.h"
#include "events.h"
#include "gallery.h"
#include "games/catalogue.h"
#include "http.h"
#include "players.h"
#include "pushsocket.h"
#include "sandbox.h"
#include "script.h"
#include "slot/table.h"

#include <QThreadPool>

/// The local backend as its parts see it. A feature brings its part in a file sandbox.cpp of its folder:
///
///     void derby(Server& server) // in namespace Backend::Features, named like the folder
///     {
///         server.events.add({.slug = u"derby-cup"_s, .type = u"derby"_s});
///         server.answer(u"derby/get"_s, [](Player& player, const Json& request) {
///             return Json::object({{"data", player.state("derby")}});
///         });
///         server.onRound([&server](Player& player, const Round& round) {
///             server.push(player, u"_user_derby"_s, Json::object({{"points", round.bet / 100}}));
///         });
///     }
namespace Backend {

/// Thrown while answering: the client gets it as the error of its request.
struct Refusal {
    int code = 0;
    QString message;
    int status = 400;
};

/// A round of a slot game, played and booked.
struct Round {
    QString game; // its slug
    qint64 bet = 0;
    qint64 win = 0;
};

class Server : public QObject
{
public:
    explicit Server(const Sandbox::Options &options);
    ~Server() override;

    /// Answers everyone who comes to this port.
    void serve(std::unique_ptr<QTcpServer> port);
    QString url() const { return m_url; }

    /// POST requests: what is returned stands beside the envelope.
    void answer(const QString &path, std::function<Json(Player &, const Json &request)> answer);
    /// The same for requests that need no session.
    void answerAnyone(const QString &path, std::function<Json(const Json &request)> answer);
    /// The same for all paths that begin with this one.
    void answerBelow(const QString &folder, std::function<Json(const QString &path, const Json &request)> answer);

    /// GET requests. A path that ends with "/" stands for all that begin with it.
    void page(const QString &path, std::function<Reply(const Request &)> page);
    /// The same for what takes a while: made on other threads, several at once.
    void slowPage(const QString &path, std::function<Reply(const Request &)> page);
    /// Makes a slow page that will soon be asked for.
    void prepare(const QString &path);

    /// Adds members to every heartbeat, and to the player in it.
    using AddToHeartbeat = std::function<void(Player &, Members &heartbeat, Members &user)>;
    void addToHeartbeat(AddToHeartbeat add) { m_heartbeat += std::move(add); }
    Json heartbeat(Player &player) const;

    /// To one player or to everyone. The channel is the name that the client listens to, "_user_derby".
    void push(const Player &player, const QString &channel, const Json &payload);
    void push(const QString &channel, const Json &payload);
    void pushAsItIs(const Json &message, const QString &userId = {});

    /// Gives chips, or takes them, and tells the client.
    void pay(Player &player, qint64 chips);

    void onRound(std::function<void(Player &, const Round &)> played) { m_onRound += std::move(played); }
    void played(Player &player, const Round &round);

    /// What happens by itself, as long as the backend is lively.
    void every(std::chrono::milliseconds interval, std::function<void()> happen);

    const Sandbox::Options options;
    const Gallery gallery;
    Players players;
    Switches switches;
    Clock clock;
    Events events;
    Contents contents;
    Scripts scripts;
    QHash<QString, Journey> journeys; // how the answers of single paths travel
    QHash<QString, QString> editions; // of the apps that have said hello, by their device
    QStringList requests; // the paths asked for, in order
    std::vector<std::unique_ptr<PushSocket>> sockets;

private:
    using Page = std::function<void(const Request &, const std::function<void(const Reply &)> &)>;

    void handle(const Request &request, const HttpServer::Respond &respond);
    Journey journey(const Request &request);
    Reply answerTo(const Request &request);
    void acceptSocket();

    HttpServer m_http;
    bool m_lateTurn = false;
    QString m_url;
    QThreadPool m_makers;
    QHash<QString, std::function<Json(const QString &, const Json &)>> m_answers;
    QHash<QString, Page> m_pages;
    QList<AddToHeartbeat> m_heartbeat;
    QList<std::function<void(Player &, const Round &)>> m_onRound;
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
void outside(Server &server);
void games(Server &server);
void jackpotSpins(Server &server);
void pictures(Server &server);
void play(Server &server);
void slotPage(Server &server, const std::shared_ptr<Tables> &tables);
void progress(Server &server);
void control(Server &server);
} // namespace Core

/// The jackpots of a game as they stand now, for everyone or for one player.
Json jackpotsOf(const Server &server, const Game &game, const Player *player = nullptr);
/// Left of those that the player has bought for the game's jackpot.
int jackpotSpinsOf(const Player &player, const Game &game);

/// Adds the parts of all features.
void addFeatures(Server &server);

} // namespace Backend
