#include "api.h"

#include "app/start/config.h"
#include "foundation/log.h"
#include "masking.h"
#include "openend.h"
#include "serverclock.h"
#include "services/kpimanager.h"
#include "services/performancemonitor.h"

#include <QCryptographicHash>
#include <QNetworkReply>
#include <QScopeGuard>
#include <QUuid>
#include <QtConcurrentRun>

using namespace Qt::StringLiterals;

namespace {

constexpr char serverClosed[] = "Request Server closing the connection";
constexpr char connectTimedOut[] = "Request Connection TimedOut";
constexpr char answerTimedOut[] = "Request TimedOut";
constexpr char requestFailed[] = "Request Error";
constexpr char requestAborted[] = "Request Aborted";

constexpr int maintenance = 406;
/// Reading more than this would hold up a frame.
constexpr qsizetype longAnswer = 100'000;
constexpr int sessionGone = 6;

/// In seconds. The date of an answer that took longer says little about the time now, and so does one after our clock
/// was set.
constexpr qint64 atOnce = 10;

/// When the answer was written, in Unix seconds; 0 when it doesn't say so.
qint64 dateOf(const QNetworkReply &reply)
{
    auto date
        = QLocale::c().toDateTime(QString::fromLatin1(reply.rawHeader("Date")), u"ddd, dd MMM yyyy hh:mm:ss 'GMT'"_s);
    date.setTimeSpec(Qt::UTC);
    return date.isValid() ? date.toSecsSinceEpoch() : 0;
}

/// Qt sends a request again by itself when the server hangs up without an answer. It can't do so with this one.
class BodyForOnce : public QIODevice
{
public:
    explicit BodyForOnce(QByteArray body) : m_left(std::move(body)) { open(ReadOnly); }
    bool isSequential() const override { return true; }
    bool seek(qint64) override { return false; }
    qint64 bytesAvailable() const override { return m_left.size() + QIODevice::bytesAvailable(); }

protected:
    qint64 readData(char *data, qint64 maxSize) override
    {
        const auto size = std::min<qint64>(maxSize, m_left.size());
        std::copy_n(m_left.cbegin(), size, data);
        m_left.remove(0, size);
        return size;
    }
    qint64 writeData(const char *, qint64) override { return -1; }

private:
    QByteArray m_left;
};

struct DeleteLater {
    void operator()(QObject *object) const { object->deleteLater(); }
};

/// Why no answer came; none when one did, whatever it says.
const char *failureOf(const QNetworkReply &reply)
{
    switch (reply.error()) {
    case QNetworkReply::NoError:
    case QNetworkReply::ProtocolInvalidOperationError: // status 400
        return nullptr;
    case QNetworkReply::RemoteHostClosedError:
    case QNetworkReply::ContentReSendError:
        return serverClosed;
    case QNetworkReply::OperationCanceledError:
        return requestAborted;
    default:
        const int kind = reply.error() / 100;
        return kind == 2 || kind == 4 ? nullptr : requestFailed;
    }
}

} // namespace

struct ApiManager::Request {
    Endpoint endpoint;
    QString path;
    QString url;
    QByteArray body;
    QByteArray id;
    QString maskedBody;
    QString sessionId; // empty when it was sent without
};

struct ApiManager::Exchange {
    int httpStatus = -1;
    QByteArray answer;
    const char *failure = nullptr;
    bool isRepeated = false;

    bool isBadConnection() const
    {
        return failure == serverClosed || failure == connectTimedOut || failure == answerTimedOut;
    }
};

void Reply::fail(const QString &message)
{
    error = {200, message, 200};
}

Json Reply::at(QByteArrayView path) const
{
    auto value = json;
    for (const auto &name : path.toByteArray().split('/')) {
        if (!name.isEmpty())
            value = value[name.constData()];
    }
    return value;
}

ApiManager::ApiManager(App &app, const ApiTimes &times)
    : m_app(app), m_config(app.get<Config>()), m_kpi(app.get<KpiManager>()),
      m_performance(app.get<PerformanceMonitor>()), m_times(times)
{
    connect(&m_once, &QNetworkAccessManager::finished, this, [this] { m_lastOnce = QDateTime::currentDateTime(); });
}

static qsizetype waiting(const QNetworkAccessManager &network)
{
    return network.findChildren<QNetworkReply *>(Qt::FindDirectChildrenOnly).size();
}

bool ApiManager::isWaiting() const
{
    return std::ranges::any_of(m_networks, waiting) || waiting(m_once) > 0;
}

/// The first one while it has a free line, because opening another line takes a moment.
QNetworkAccessManager &ApiManager::leastBusy()
{
    static constexpr qsizetype lines = 6;
    return *std::ranges::min_element(m_networks, {}, [](const auto &one) { return waiting(one) / lines; });
}

/// Without Qt's repetition a call is lost that meets a line which the server is just closing, as it does with quiet
/// ones.
QNetworkReply *ApiManager::postOnce(QNetworkRequest post, const QByteArray &body)
{
    const std::chrono::milliseconds quiet(std::abs(m_lastOnce.msecsTo(QDateTime::currentDateTime())));
    if (waiting(m_once) == 0 && quiet > m_times.quietLine)
        m_once.clearConnectionCache();
    post.setHeader(QNetworkRequest::ContentLengthHeader, body.size());
    post.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    post.setAttribute(QNetworkRequest::Http2AllowedAttribute, false); // there the same error means: nobody has read it
    auto *device = new BodyForOnce(body);
    auto *reply = m_once.post(post, device);
    device->setParent(reply); // which reads it to its own end
    return reply;
}

QCoro::Task<Reply> ApiManager::send(Endpoint endpoint, QList<Json::Member> fields)
{
    auto request = prepared(std::move(endpoint), fields);
    if (const auto last = m_openEnds.value(request.id); last && last->isOpen() && !request.endpoint.repeatable) {
        Log::breadcrumb(u"Not sent, because nobody knows how the last one ended: "_s + request.path);
        co_return {.error = {200, u"The last answer was lost"_s, 0},
                   .repeated = true,
                   .doubt = m_doubts.value(request.id),
                   .openEnd = last};
    }
    const bool guarded = !request.endpoint.force;
    while (guarded && m_active.contains(request.id)) {
        const auto text = u"Async Request already started: "_s + request.path;
        Log::warning(text);
        Log::breadcrumb(text);
        const auto same = *m_active.constFind(request.id);
        auto reply = co_await same;
        // What is under way next was sent later than this was asked.
        if (!std::exchange(request.endpoint.latest, false)) {
            reply.sent = false;
            co_return reply;
        }
    }
    const Later<Reply> answered(m_app.scope());
    if (guarded)
        m_active.insert(request.id, answered);
    const auto done = qScopeGuard([&] {
        if (guarded)
            m_active.remove(request.id);
    });

    const auto exchange = co_await exchangeWithRetries(request);
    Reply reply;
    if (exchange.failure)
        reply = unanswered(request, exchange);
    else if (exchange.answer.size() < longAnswer)
        reply = read(request, exchange.httpStatus, Json::parse(exchange.answer));
    else
        reply = read(request, exchange.httpStatus,
                     co_await m_app.scope().wait(QtConcurrent::run(&Json::parse, exchange.answer)));
    reply.repeated = exchange.isRepeated;
    if (!request.sessionId.isEmpty() && reply.error.code == sessionGone && reply.json["status"].toInteger() == 403) {
        if (request.sessionId == m_context.sessionId) // once, although several requests fail with it
            Q_EMIT sessionLost();
        co_await Later<>(m_app.scope()); // never ends: the client starts anew
    }
    const bool told = exchange.failure && exchange.failure != requestFailed;
    if (reply.error && request.endpoint.showErrorToUser && !told && reply.error.code != maintenance)
        co_await showError(u"connection.service_not_available"_s, exchange.failure ? u"Error"_s : reply.error.message);
    noteDoubt(request.id, reply);
    if (!isLost(reply))
        m_lastAnswer = nextMoment();
    else if (auto &end = m_openEnds[request.id]; end)
        reply.openEnd = end;
    else
        reply.openEnd = end = std::make_shared<OpenEnd>(*this);
    answered.set(reply);
    co_return reply;
}

/// Who sends the same again after a lost answer may be refused because it was done the first time.
void ApiManager::noteDoubt(const QByteArray &request, Reply &reply)
{
    auto doubt = m_doubts.value(request);
    reply.repeated |= doubt && *doubt;
    if (reply) {
        m_doubts.remove(request);
    } else if (isLost(reply) || reply.repeated) {
        if (!doubt)
            doubt = m_doubts[request] = std::make_shared<bool>();
        *doubt = true;
        reply.doubt = doubt;
    }
}

bool isLost(const Reply &reply)
{
    const auto &error = reply.error;
    return error && (error.httpStatus < 200 || error.httpStatus > 299 || error.code == error.httpStatus);
}

ApiManager::Request ApiManager::prepared(Endpoint endpoint, const QList<Json::Member> &fields) const
{
    auto body = m_context.deviceId.isEmpty() ? Json::parse("{}") : Json::object({{"deviceId", m_context.deviceId}});
    const auto sessionId = endpoint.addSession ? m_context.sessionId : QString();
    if (!sessionId.isEmpty())
        body = body.with("sessionId", sessionId);
    for (const auto &[name, value] : fields) {
        if (value.type() != Json::Type::Missing)
            body = body.with(name, value);
    }
    Request request{
        .endpoint = std::move(endpoint), .body = body.toJson(), .maskedBody = masked(body), .sessionId = sessionId};
    request.path = QLatin1StringView(request.endpoint.path);
    if (!request.path.startsWith(u'/'))
        request.path.prepend(u'/');
    request.url = m_config.apiUrl() + request.path;
    // Who buys the same again wants the same, though his jokers have become fewer.
    const auto wish = body.contains("currentJokers") ? body.with("currentJokers", nullptr).toJson() : request.body;
    request.id = QCryptographicHash::hash(request.path.toUtf8() + wish, QCryptographicHash::Sha256);
    return request;
}

QCoro::Task<ApiManager::Exchange> ApiManager::exchangeWithRetries(Request request)
{
    const bool isSilent = request.endpoint.inBackground || request.endpoint.unasked;
    for (int failures = 1;; ++failures) {
        auto result = co_await exchange(request);
        result.isRepeated |= failures > 1;
        if (!request.endpoint.handleBadConnection) {
            if (result.failure == serverClosed)
                result.failure = requestFailed;
            co_return result;
        }
        if (!result.isBadConnection())
            co_return result;

        const auto error = QString::fromLatin1(result.failure);
        if (failures > 1)
            m_kpi.track(KpiManager::ServerConnectionFailed,
                        {.analytics = {{"endpoint", request.path}, {"error", error}}});
        const auto next = failures == 1 ? u"Retrying in 2sec..."_s
            : failures == 2             ? u"Retrying in 5sec..."_s
                                        : u"Aborting with error."_s;
        Log::warning(u"Request network error. "_s + next);
        Log::breadcrumb(u"Request network error. "_s + next);
        if (failures > 2) {
            if (!isSilent)
                co_await showError(u"connection.check_connection"_s, error);
            co_return result;
        }
        if (failures == 2 && !isSilent)
            Q_EMIT connectionBad();
        co_await m_app.scope().delay(failures == 1 ? m_times.firstRetry : m_times.secondRetry);
    }
}

QCoro::Task<ApiManager::Exchange> ApiManager::exchange(Request request)
{
    Log::print(u"Request: %1 => \n %2"_s.arg(request.url, request.maskedBody), "mapi");
    Log::breadcrumb(u"Mapi-request: "_s + request.url, Json::object({{"post-data", request.maskedBody}}));
    const auto metric = QUuid::createUuid().toString(QUuid::WithoutBraces);
    m_performance.startMetric(metric, request.url, u"POST"_s);

    QNetworkRequest post{QUrl(request.url)};
    post.setRawHeader("Content-Type", "application/json; charset=UTF-8");
    // No redirects: a backend that has moved answers so itself, and anybody else would get the player's secrets.
    post.setAttribute(QNetworkRequest::RedirectPolicyAttribute, QNetworkRequest::ManualRedirectPolicy);
    auto &network = request.endpoint.inBackground ? m_background : leastBusy();
    const std::unique_ptr<QNetworkReply, DeleteLater> reply(
        request.endpoint.repeatable ? network.post(post, request.body) : postOnce(post, request.body));
    const Later<const char *> ended(m_app.scope());
    QTimer timer;
    bool connected = false;
    Exchange result;
    QObject::connect(&timer, &QTimer::timeout, &timer,
                     [&] { ended.set(connected ? answerTimedOut : connectTimedOut); });
    QObject::connect(reply.get(), &QNetworkReply::requestSent, &timer, [&] {
        result.isRepeated = connected; // Qt sends it again by itself when the server hangs up
        connected = true;
        timer.start(m_times.answer);
    });
    QObject::connect(reply.get(), &QNetworkReply::finished, &timer, [&] { ended.set(failureOf(*reply)); });
    timer.start(m_times.connect);

    const auto asked = QDateTime::currentSecsSinceEpoch();
    result.failure = co_await ended;
    PerformanceMonitor::NetworkResult measured;
    if (!result.failure) {
        const auto date = dateOf(*reply), took = QDateTime::currentSecsSinceEpoch() - asked;
        if (date > 0 && took >= 0 && took < atOnce)
            m_app.get<ServerClock>().follow(date);
        result.httpStatus = reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
        result.answer = reply->readAll();
        measured = {result.httpStatus, reply->header(QNetworkRequest::ContentTypeHeader).toString(),
                    request.body.size(), result.answer.size()};
    }
    m_performance.stopMetric(metric, measured);
    co_return result;
}

QCoro::Task<> ApiManager::showError(QString textKey, QString code)
{
    struct Proceed {
        Later<> later;
        ~Proceed() { later.set(); }
    };
    // Calls that fail for the same reason at the same time share one message.
    if (const auto open = m_shown.constFind(textKey); open != m_shown.cend() && !open->isSet()) {
        const auto shared = *open;
        co_await shared;
        co_return;
    }
    const Later<> later(m_app.scope());
    m_shown.insert(textKey, later);
    auto proceed = std::make_shared<Proceed>(later);
    Q_EMIT errorToShow(textKey, code, [proceed] { proceed->later.set(); });
    proceed.reset();
    co_await later;
}

Reply ApiManager::unanswered(const Request &request, const Exchange &exchange) const
{
    const auto message = QString::fromLatin1(exchange.failure);
    Log::warning(described(request, message, {}), "mapi");
    if (exchange.failure == requestFailed || exchange.failure == requestAborted) {
        Log::breadcrumb(u"Request Error: "_s + request.url, Json::object({{"url", request.url}}));
        Log::error(message);
    }
    return {.error = {-1, message, 0}};
}

Reply ApiManager::read(const Request &request, int http, const Json &json) const
{
    const auto failed = [&](const QString &message, const Json &json) {
        Log::error(described(request, u"%1 - Code: %2"_s.arg(message, QString::number(http)), withoutIds(masked(json))),
                   "mapi");
        Log::error(u"%1 <Status %2> '%3'"_s.arg(message, QString::number(http), request.url));
        return Reply{json, {http, message, http}};
    };
    if ((http < 200 || http > 299) && http != 304)
        return failed(u"Request failed"_s, json);
    if (!json.isObject())
        return failed(u"(Mapi)Response is invalid"_s, {});

    const auto answer = withoutIds(masked(json));
    Log::print(u"Result: %1 => %2"_s.arg(request.path, answer), "mapi");
    Log::breadcrumb(u"Mapi-Response: "_s + request.path, Json::object({{"response", answer}}));

    const int status = int(json["status"].toInteger());
    if (status == 200 || (status != maintenance && json["R"].toBool()))
        return {json};
    if (status == maintenance)
        return {json, {http, u"Maintenance"_s, maintenance}};

    const auto error = json["Errors"].isEmpty() ? json["Error"] : json["Errors"].at(0);
    const int code = error.isObject() ? int(error["Code"].toInteger()) : status;
    const auto message = error.isObject() ? error["Message"].toText() : u"Response status failed"_s;
    const auto shown = withoutIds(message);
    Log::error(described(request, u"%1 - Code: %2"_s.arg(shown, QString::number(code)), answer), "mapi");
    if (!request.endpoint.quietCodes.contains(code))
        Log::error(u"Response Error '%1' <ErrorCode %2> '%3'"_s.arg(shown, QString::number(code), request.url));
    return {json, {http, message, code}};
}

QString ApiManager::described(const Request &request, const QString &message, const QString &answer)
{
    return u"%1 \nRaw: %2: \nURL: %3 \nPost: %4"_s.arg(message, answer, request.url, request.maskedBody);
}

/// An error text may repeat the request, with what identifies the player.
QString ApiManager::withoutIds(QString text) const
{
    for (const auto &secret : {m_context.sessionId, m_context.deviceId}) {
        if (secret.size() > 3)
            text.replace(secret, Log::tail(secret));
    }
    return text;
}
