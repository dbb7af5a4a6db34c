#pragma once

#include "app/app.h"
#include "foundation/records.h"
#include "foundation/unasked.h"

#include <QNetworkAccessManager>

#include <array>

class Config;
class KpiManager;
class OpenEnd;
class PerformanceMonitor;

/// One call that the backend answers, and how its failures are treated.
struct Endpoint {
    const char *path;
    bool addSession = true;
    bool handleBadConnection = true; // ask again after a time-out, and tell the player when that doesn't help
    bool showErrorToUser = false;
    QList<int> quietCodes = {}; // refusals that are part of the game and no error for the log
    bool force = false; // sent also while the same call is under way
    bool latest = false; // while the same call is under way, this one waits for its end: that answer may be no news
    const char *at = "data"; // where ask() finds the answer: a key, a path ("data/board"), or "" beside the envelope
    bool inBackground = false; // the player doesn't wait for it, and never hears that it failed
    bool unasked = Unasked::isNow(); // nor does he hear of this one, which takes its turn among the others
    /// It costs nothing to do it twice. What isn't reaches the backend once, whatever becomes of the line.
    bool repeatable = handleBadConnection;
};

struct RequestError {
    int httpStatus = 0; // -1 when no answer came, 0 when there is no error
    QString message;
    int code = 0; // the backend's own code, 406 for maintenance

    explicit operator bool() const { return httpStatus != 0; }
};

/// What came of a call. It is true when the backend did what it was asked for.
struct Reply {
    Json json;
    RequestError error;
    bool sent = true; // false: the same call was under way already, and this is its answer
    bool repeated = false; // an earlier answer was lost: the backend may have done it then, and refuse it now
    /// What a feature has sent, read or been told meanwhile may be newer: it was done, but how things stand is read
    /// anew.
    bool overtaken = false;
    std::function<void()> takeAfterAll = {}; // what it tells of the state, where nothing newer can be read
    std::shared_ptr<void> underWay = {}; // for the feature that has asked: until this reply has gone
    std::shared_ptr<bool> doubt = {}; // who has learnt how things stand ends it: a later refusal is one
    std::shared_ptr<OpenEnd> openEnd = {}; // of a lost answer, and of what wasn't sent because of one

    explicit operator bool() const { return !error; }
    /// It was done, and what it tells of the state is the newest.
    bool isNews() const { return !error && !overtaken; }
    /// For an answer that can't be used although the backend calls it a success.
    void fail(const QString &message);
    /// What stands at a path such as "data/board".
    Json at(QByteArrayView path) const;
};

/// No answer came, or none that can be used: the backend may have done it all the same.
bool isLost(const Reply &reply);
/// The backend has said no, and hasn't done it earlier either.
inline bool isRefused(const Reply &reply)
{
    return reply.error && !isLost(reply) && !reply.repeated;
}

template <class T>
struct Answer : Reply {
    T value;

    const T *operator->() const { return &value; }
    const T &operator*() const { return value; }
};

/// How long the player waits at most, and when a request is sent again.
struct ApiTimes {
    std::chrono::milliseconds connect{15000};
    std::chrono::milliseconds answer{15000};
    std::chrono::milliseconds firstRetry{2000};
    std::chrono::milliseconds secondRetry{5000};
    std::chrono::milliseconds quietLine{2000}; // the server may be closing one that has been quiet for longer
};

/// Sends requests to the backend: a JSON POST, answered by an envelope and the payload in one object.
///
///     const auto answer = co_await m_api.ask<SeasonAnswer>({"league/collect"}, {{"season", id}});
///     if (!answer)
///         co_return false;
///
/// Whoever asks the same while it is under way gets that answer: nothing is sent twice at once. A call whose session is
/// lost never returns: the client starts anew. Fields whose value is missing are left out.
class ApiManager : public QObject
{
    Q_OBJECT
public:
    /// Who is asking.
    struct Context {
        QString deviceId;
        QString sessionId;
    };

    explicit ApiManager(App &app, const ApiTimes &times = {});

    Context &context() { return m_context; }
    /// For the answer to any request.
    bool isWaiting() const;
    /// Numbers what happens, to tell what came first.
    int nextMoment() { return ++m_moment; }
    /// When the backend has last said anything that can be used, and be it a refusal.
    int lastAnswer() const { return m_lastAnswer; }
    Scope &scope() const { return m_app.scope(); }

    /// Reads a record, a list of records or plain Json where the endpoint says. An answer without the record is a
    /// failure, one without the list has an empty one.
    template <class Value>
    QCoro::Task<Answer<Value>> ask(Endpoint endpoint, QList<Json::Member> fields = {})
    {
        const auto path = QString::fromLatin1(endpoint.path);
        const QByteArray at = endpoint.at;
        Answer<Value> answer{co_await send(std::move(endpoint), std::move(fields)), {}};
        if (answer && !Records::readInto(answer.value, answer.at(at), path))
            answer.fail(QStringLiteral("Error while finalizing response"));
        co_return answer;
    }
    QCoro::Task<Reply> send(Endpoint endpoint, QList<Json::Member> fields = {});

Q_SIGNALS:
    /// A request failed for the second time, and is sent again soon.
    void connectionBad();
    /// The player should read this text; the call goes on after proceed(), or when nobody keeps it.
    void errorToShow(const QString &textKey, const QString &code, const std::function<void()> &proceed);
    void sessionLost();
    /// How something ended is known only now: balances may have changed with it.
    void learntLate();

private:
    struct Request;
    struct Exchange;
    Request prepared(Endpoint endpoint, const QList<Json::Member> &fields) const;
    QCoro::Task<Exchange> exchangeWithRetries(Request request);
    QCoro::Task<Exchange> exchange(Request request);
    QNetworkReply *postOnce(QNetworkRequest post, const QByteArray &body);
    QNetworkAccessManager &leastBusy();
    QCoro::Task<> showError(QString textKey, QString code);
    void noteDoubt(const QByteArray &request, Reply &reply);
    Reply unanswered(const Request &request, const Exchange &exchange) const;
    Reply read(const Request &request, int http, const Json &json) const;
    static QString described(const Request &request, const QString &message, const QString &answer);
    QString withoutIds(QString text) const;

    App &m_app;
    const Config &m_config;
    KpiManager &m_kpi;
    PerformanceMonitor &m_performance;
    const ApiTimes m_times;
    Context m_context;
    /// Qt opens six lines to a server that answers one request at a time: at a start, some fifty wait for each other.
    std::array<QNetworkAccessManager, 3> m_networks;
    QNetworkAccessManager m_background; // lines of its own: one that hangs keeps no other request waiting
    QNetworkAccessManager m_once; // for what isn't repeatable
    QDateTime m_lastOnce; // when it was last answered
    QHash<QByteArray, Later<Reply>> m_active;
    QHash<QByteArray, std::shared_ptr<bool>> m_doubts; // of requests whose answer was lost
    QHash<QByteArray, std::shared_ptr<OpenEnd>> m_openEnds; // of the same ones
    int m_moment = 0;
    int m_lastAnswer = 0;
    QHash<QString, Later<>> m_shown; // set when the player has read the message
};
