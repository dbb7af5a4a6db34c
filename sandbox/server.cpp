#include "server.h"

#include "foundation/records.h"
#include "httpserver.h"
#include "pace.h"
#include "plenty.h"
#include "spoil.h"

#include <QRandomGenerator>
#include <QTcpServer>
#include <QThreadPool>
#include <QTimer>
#include <QWebSocket>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend {

namespace {

constexpr auto apiType = "application/json; charset=utf-8";
constexpr qsizetype requestsKept = 1000;
constexpr int pushesUntilTheLineBreaks = 15; // in the other hand
constexpr int usedReceipt = 421; // for good: with most other codes the client would send it at every start

Json errorOf(const Refusal &refusal)
{
    return Json::object({{"status", refusal.status},
                         {"R", false},
                         {"Error", Json::object({{"Code", refusal.code}, {"Message", refusal.message}})}});
}

/// "suite_user_wallet" is the type "wallet" for the target "user" in the scope "suite".
Json messageOf(const QString &channel, const Json &payload)
{
    const auto scope = channel.section(u'_', 0, 0);
    Members members;
    if (!scope.isEmpty())
        members.emplaceBack("s", scope);
    members.emplaceBack("target", channel.section(u'_', 1, 1));
    members.emplaceBack("type", channel.section(u'_', 2));
    members.emplaceBack("payload", payload);
    return Json::object(members);
}

/// Of members with the same name the last one counts, so that a feature can replace what the core answers.
Json objectOf(const Members &members)
{
    Members once;
    for (const auto &member : members) {
        const auto same = std::ranges::find(once, member.first, &Json::Member::first);
        if (same == once.end())
            once += member;
        else
            *same = member;
    }
    return Json::object(once);
}

/// What is known under a path, or under the nearest folder above it.
template <class Value>
const Value *findByPath(const QHash<QString, Value> &known, QString path)
{
    for (;;) {
        if (const auto found = known.find(path); found != known.end())
            return &*found;
        const auto slash = path.lastIndexOf(u'/', -2);
        if (slash < 0)
            return nullptr;
        path.truncate(slash + 1);
    }
}

} // namespace

Server::Server(const Sandbox::Options &options)
    : options(options), gallery(options.folder), players(options.saved ? options.folder : QString()),
      clock(players.house, [this] { tick(); }), dice(QRandomGenerator::global()->generate64()),
      events(switches, clock, players.house),
      m_http(std::make_unique<HttpServer>(clock,
                                          [this](const Request &request, const Respond &respond) {
                                              handle(switches.isOn("network.full") ? Plenty::asKnown(request) : request,
                                                     respond);
                                          })),
      m_makers(std::make_unique<QThreadPool>())
{
    m_makers->setThreadPriority(QThread::LowPriority);
    connect(m_http.get(), &HttpServer::newWebSocketConnection, this, &Server::acceptSocket);
    Core::control(*this);
    Core::account(*this);
    Core::heartbeat(*this);
    till.serve();
    Core::contents(*this);
    Core::games(*this);
    Core::pictures(*this);
    Core::progress(*this);
    Core::play(*this);
    Core::people(*this);
    Core::cosmetics(*this);
    Core::news(*this);
    Core::packages(*this);
    Core::wallet(*this);
    Core::bundles(*this);
    addFeatures(*this);
    switches.beginPart({});

    auto *second = new QTimer(this);
    connect(second, &QTimer::timeout, this, &Server::tick);
    second->start(1s);
}

Server::~Server()
{
    m_makers->clear();
    m_makers->waitForDone();
}

void Server::serve(std::unique_ptr<QTcpServer> port)
{
    m_url = u"http://127.0.0.1:%1"_s.arg(port->serverPort());
    m_http->bind(port.release());
}

Player &Server::playerOf(const Json &request)
{
    auto *player = players.bySession(request["sessionId"].toText());
    if (!player)
        throw Refusal{6, u"Session expired"_s, 403};
    players.seen(*player);
    turnWaitingSwitches();
    if (player->status != u"active"_s && player->status != u"pending"_s)
        throw Refusal{player->status == u"banned"_s ? 115 : 4, u"The account is "_s + player->status};
    catchUp(*player);
    return *player;
}

void Server::answer(const Name &path, Answer answer)
{
    route(path).usual = std::move(answer);
}

void Server::answerIf(const Name &path, std::function<bool(const Json &)> isMine, Answer answer)
{
    route(path).special.emplaceBack(std::move(isMine), std::move(answer));
}

void Server::amend(const Name &path, Amend amend)
{
    m_routes[path].amends += std::move(amend);
}

Server::Route &Server::route(const QString &path)
{
    answerAnyone(path, [this, path](const Json &request) {
        auto &player = playerOf(request);
        const auto route = m_routes.value(path);
        const auto special = std::ranges::find_if(route.special, [&](const auto &one) { return one.first(request); });
        const auto &answer = special == route.special.end() ? route.usual : special->second;
        if (!answer)
            throw Refusal{1, u"Nobody answers such a request"_s, 404};
        const auto respond = [&] {
            auto result = answer(player, request);
            for (const auto &amend : route.amends)
                result = amend(player, request, result);
            return result;
        };
        const auto result = hand.writes ? unlessBooked(player, path + u' ' + request.toText(), respond) : respond();
        tell(player, path, 1, request);
        return result;
    });
    return m_routes[path];
}

/// Some backends refuse a request that comes again instead of repeating their answer. This one does so when the
/// repetition has changed nothing.
Json Server::unlessBooked(const Player &player, const QString &request, const std::function<Json()> &respond)
{
    const auto state = [&] { return Records::write(player).toJson() + player.shelf.toText(true); };
    const bool isKnown = m_booked.contains(request);
    const auto before = isKnown ? state() : QByteArray();
    const auto bookings = m_bookings;
    auto answer = respond();
    if (m_bookings != bookings)
        m_booked.insert(request, answer);
    else if (isKnown && answer == m_booked[request] && state() == before)
        throw Refusal{request.startsWith(u"purchase/"_s) ? usedReceipt : 1, "This is booked already"};
    return answer;
}

void Server::answerAnyone(const Name &path, std::function<Json(const Json &)> answer)
{
    answerBelow(path, [answer = std::move(answer)](const QString &, const Json &request) { return answer(request); });
}

void Server::answerBelow(const Name &folder, std::function<Json(const QString &, const Json &)> answer)
{
    m_answers.insert(folder, std::move(answer));
}

void Server::page(const Name &path, std::function<Reply(const Request &)> page)
{
    m_pages.insert(path,
                   [page = std::move(page)](const Request &request, const auto &respond) { respond(page(request)); });
}

void Server::slowPage(const Name &path, std::function<Reply(const Request &)> page)
{
    m_pages.insert(path, [this, page = std::move(page)](const Request &request, const auto &respond) {
        m_makers->start([this, page, request, respond] {
            auto reply = page(request);
            QMetaObject::invokeMethod(this, [respond, reply = std::move(reply)] { respond(reply); });
        });
    });
}

void Server::handle(const Request &request, const Respond &respond)
{
    if (!request.path.startsWith(u"sandbox/"_s)) {
        requests += request.path;
        bodies += request.body;
        if (requests.size() > requestsKept) {
            requests.removeFirst();
            bodies.removeFirst();
        }
    }
    const auto script = scripts.take(request.path);
    const auto way
        = script.path.isEmpty() && !request.path.startsWith(u"sandbox/"_s) ? journey(request) : script.journey;
    // What gets no answer is repeated by Qt, too.
    if (const auto complaint = way.lost ? QString() : shared<Pace>().complaintOf(request, options.lively);
        !complaint.isEmpty())
        qWarning("%s", qPrintable(complaint));
    const auto finish = [this, respond, script, way](const Reply &reply) {
        const auto send = [respond, reply = script.applyTo(reply), way] { respond(reply, way); };
        if (holdsAnswers)
            heldAnswers.emplace_back(send);
        else
            send();
    };
    if (request.post && way.arrival > 0ms)
        QTimer::singleShot(way.arrival, this, [this, finish, request] { finish(answerTo(request)); });
    else if (request.post)
        finish(answerTo(request));
    else if (hand.lacks(request.path.section(u"app_production/"_s, 1).toUtf8()))
        finish(Reply::missing());
    else if (const auto *page = findByPath(m_pages, request.path))
        (*page)(request, finish);
    else
        finish(Reply::missing());
}

void Server::prepare(const Name &path)
{
    if (const auto *page = findByPath(m_pages, path))
        (*page)({.path = path}, [](const Reply &) { });
}

/// The way that the switches give to an answer.
Journey Server::journey(const Request &request)
{
    auto journey = journeys.value(request.path);
    const auto speed = switches.value(u"network.speed"_s);
    journey.bytesPerSecond = speed == u"3G"_s ? 200'000 : speed == u"thin"_s ? 20'000 : 0;
    const auto answers = switches.value(u"network.answers"_s);
    if (!request.post || answers == u"at once"_s)
        return journey;
    m_lateTurn = !m_lateTurn;
    journey.lost = answers == u"none"_s;
    if (answers == u"late"_s || (answers == u"out of order"_s && m_lateTurn))
        journey.delay = 1500ms;
    if (answers == u"at any time"_s)
        journey.delay = std::chrono::milliseconds(m_lineDice.between(0, 5000));
    return journey;
}

Reply Server::answerTo(const Request &request)
{
    const auto *answer = findByPath(m_answers, request.path);
    if (!answer)
        return Reply::missing();
    Json result;
    try {
        result = (*answer)(request.path, Json::parse(request.body));
        if (!Names{"sandbox", "slot", "native"}.contains(request.path.section(u'/', 0, 0)))
            result = asSent(result, request.path);
    } catch (const Refusal &refusal) {
        result = errorOf(refusal);
    } catch (const Breakdown &breakdown) {
        return breakdown.page;
    }
    players.save();
    return {.body = inEnvelope(result), .type = apiType};
}

Json Server::heartbeat(Player &player) const
{
    Members heartbeat;
    Members user;
    for (const auto &add : m_heartbeat)
        add(player, heartbeat, user);
    heartbeat.prepend({"user", objectOf(user)});
    return objectOf(heartbeat);
}

void Server::acceptSocket()
{
    while (auto socket = m_http->nextPendingWebSocketConnection()) {
        auto push = std::make_unique<PushSocket>(std::move(socket));
        if (const auto line = m_lines.find(push->path()); line != m_lines.end()) {
            line->second.accept(std::move(push));
            continue;
        }
        connect(push.get(), &PushSocket::opened, this, [this, id = push->userId()] {
            m_lineIsBroken = false;
            if (auto *player = players.byId(id))
                unasked([&] { tell(*player, "connected"); });
        });
        keepUntilClosed(sockets, std::move(push));
    }
}

Line &Server::socket(const Name &path)
{
    const QString folder = path.endsWith(u'/') ? QString(path) : path + u'/';
    return m_lines.try_emplace(folder, *this, folder).first->second;
}

void Server::cutSockets()
{
    for (auto &[path, line] : m_lines)
        line.cut();
}

bool Server::isConnected(const Player &player) const
{
    return std::ranges::any_of(sockets, [&](const auto &one) { return one->isOpen() && one->userId() == player.id; });
}

Json Server::asSent(const Json &content, const QString &place)
{
    const auto share = spoilShare();
    const auto whole = switches.isOn("network.full") ? Plenty::of(content, place) : content;
    const auto written = hand.writes ? hand.written(whole, place) : whole;
    return share > 0 ? spoiled(written, share, m_spoilDice) : written;
}

QByteArray Server::asSent(const QByteArray &bytes)
{
    return spoiled(bytes, spoilShare(), m_spoilDice);
}

double Server::spoilShare() const
{
    return switches.value("network.spoil").toDouble() / 100;
}

void Server::seed(quint64 seed)
{
    dice = Dice(seed);
    m_spoilDice = Dice(~seed);
    hand.seed = seed;
}

void Server::unasked(const std::function<void()> &happen)
{
    try {
        happen();
    } catch (const Refusal &refusal) {
        qInfo("The sandbox refuses: %s", qPrintable(refusal.message));
    }
}

void Server::push(const Player &player, const Name &channel, const Json &payload)
{
    pushAsItIs(messageOf(channel, asSent(payload, channel)), player.id);
}

void Server::push(const Name &channel, const Json &payload)
{
    pushAsItIs(messageOf(channel, asSent(payload, channel)));
}

void Server::pushAsItIs(const Json &message, const QString &userId)
{
    if (m_holdsPushes) {
        m_heldPushes.emplaceBack(message, userId);
        return;
    }
    // What goes to everybody is written once, and sent as a text.
    const auto sent
        = userId.isEmpty() && message.isObject() ? Json(QString::fromUtf8(OtherHand::toText(message))) : message;
    for (const auto &socket : sockets) {
        if (userId.isEmpty() || socket->userId() == userId)
            socket->send(u"message"_s, sent);
    }
    if (hand.writes && ++m_pushes % pushesUntilTheLineBreaks == 0)
        QTimer::singleShot(200ms, this, [this] {
            m_lineIsBroken |= !sockets.empty(); // many pushes at once break it more than once
            for (const auto &socket : sockets)
                socket->close();
        });
}

void Server::every(std::chrono::milliseconds interval, std::function<void()> happen)
{
    if (!options.lively)
        return;
    auto *timer = new QTimer(this);
    connect(timer, &QTimer::timeout, this, [this, happen = std::move(happen)] {
        unasked(happen);
        players.save();
    });
    timer->start(interval);
}

} // namespace Backend
