#include "outside.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace Backend::OutsidePart {

/// What was sent to the funnel and to the phone, for the page /sandbox/records.
struct Heard {
    static constexpr qsizetype kept = 500; // of each kind: the phone hears much more

    const Server &server;
    QList<Json> steps = {};
    QList<Json> calls = {};

    void keep(QList<Json> &records, const QString &path, const Json &content)
    {
        records += Json::object({{"time", server.clock.now()}, {"path", path}, {"content", content}});
        if (records.size() > kept)
            records.removeFirst();
    }
};

/// The app's Android part, as far as the client asks it anything. What is set on one of its objects can be read again.
Json nativeResult(Server &server, QHash<QString, Json> &values, const QString &path, const Json &arguments)
{
    static const QHash<QString, Json> fixed{
        {u"getDeviceId"_s, "sandbox-phone"},
        {u"getInternalDataPath"_s, "/data/casino"},
        {u"get"_s, "playstore"},
    };
    static const auto restoreId = u"r1"_s;
    const auto method = path.section(u'/', -1);
    if (fixed.contains(method))
        return fixed[method];
    if (method == u"registerUser") {
        const bool isNew = values.value(u"SupportChatUserData/KavuBackendRestoreId"_s).toText() != restoreId;
        return Json::object({{"hasRestoreIdChanged", isNew}, {"restoreId", restoreId}});
    }
    if (method == u"getUnreadMessageCount")
        return unreadMessages(server);
    if (method == u"show")
        readMessages(server);
    const auto property = path.section(u'/', -2, -2) + u'/' + method.mid(3);
    if (method.startsWith(u"set"_s))
        values.insert(property, arguments.at(0));
    return method.startsWith(u"get"_s) ? values.value(property, nullptr) : nullptr;
}

void addFunnel(Server &server)
{
    static const auto path = u"trackings/funnel"_s;
    server.switches.choice(
        "funnel", "The funnel", {"works", "refuses", "never answers"},
        [&server](const QString &how) { server.journeys[path] = {.delay = how == u"never answers" ? 1h : 0h}; });
    server.answerAnyone(path, [&server](const Json &request) {
        const auto params = request["params"];
        if (server.switches.is("funnel", "refuses"))
            throw Refusal{1, "The funnel is closed", 500};
        if (!params.isArray() || Json(params.toTexts()) != params)
            throw Refusal{2, "The params are no list of texts"};
        auto &heard = server.shared<Heard>();
        heard.keep(heard.steps, path, Json::object({{"step", request["step"]}, {"params", params}}));
        return Json();
    });
}

} // namespace Backend::OutsidePart

/// Stands in for services outside the backend: it takes what they are sent, and lists it on /sandbox/records.
void Backend::Features::outside(Server &server)
{
    using namespace OutsidePart;
    addFunnel(server);
    addVideos(server);
    addSupport(server);
    server.answerBelow("native/",
                       [&server, values = QHash<QString, Json>()](const QString &path, const Json &request) mutable {
                           auto &heard = server.shared<Heard>();
                           heard.keep(heard.calls, path, request);
                           return Json::object({{"result", nativeResult(server, values, path, request["args"])}});
                       });
    server.onDeed("feedback", [&server](Player &, const Deed &deed) {
        auto &heard = server.shared<Heard>();
        heard.keep(heard.steps, deed.name,
                   Json::object({{"feedback", deed.details["feedback"]}, {"origin", deed.details["origin"]}}));
    });
    server.page("sandbox/records", [&server](const Request &) -> Reply {
        const auto &heard = server.shared<Heard>();
        return {Json::array(heard.steps + heard.calls).toJson(true), "application/json"};
    });
}
