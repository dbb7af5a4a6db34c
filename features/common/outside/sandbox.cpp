#include "sandbox/server.h"

using namespace Qt::StringLiterals;

namespace Backend {

namespace OutsidePart {

constexpr qsizetype recordsKept = 500;

/// The app's Android part, as far as the client asks it anything. What is set on one of its objects can be read again.
Json nativeResult(QHash<QString, Json> &values, const QString &path, const Json &arguments)
{
    static const QHash<QString, Json> fixed{
        {u"getDeviceId"_s, "sandbox-phone"},
        {u"getInternalDataPath"_s, "/data/casino"},
        {u"get"_s, "playstore"},
    };
    static const auto restoreId = u"r1"_s;
    static const auto unread = u"SupportChat/UnreadMessageCount"_s;
    const auto method = path.section(u'/', -1);
    if (fixed.contains(method))
        return fixed[method];
    if (method == u"registerUser") {
        const bool isNew = values.value(u"SupportChatUserData/KavuBackendRestoreId"_s).toText() != restoreId;
        return Json::object({{"hasRestoreIdChanged", isNew}, {"restoreId", restoreId}});
    }
    const auto property = path.section(u'/', -2, -2) + u'/' + method.mid(3);
    if (method == u"show")
        values[unread] = 0; // the player sees them
    else if (property == unread && !values.contains(unread))
        return 2;
    if (method.startsWith(u"set"_s))
        values.insert(property, arguments.at(0));
    return method.startsWith(u"get"_s) ? values.value(property, nullptr) : nullptr;
}

} // namespace OutsidePart

/// Stands in for services outside the backend: it takes what they are sent, and lists it on /sandbox/records.
void Features::outside(Server &server)
{
    using namespace OutsidePart;
    const auto records = std::make_shared<QList<Json>>();
    const auto keep = [records, &server](const QString &path, const Json &request) {
        *records += Json::object({{"time", server.clock.now()}, {"path", path}, {"content", request}});
        if (records->size() > recordsKept)
            records->removeFirst();
    };
    for (const auto &path : {u"telemetry"_s, u"trackings/funnel"_s}) {
        server.answerAnyone(path, [keep, path](const Json &request) {
            keep(path, request);
            return Json();
        });
    }
    server.switches.toggle(u"adverts.video"_s, u"There is a video to watch"_s, true);
    server.answer(u"video/bookable"_s, [&server](Player &, const Json &) {
        const bool now = server.switches.isOn(u"adverts.video"_s);
        return Json::object({{"video", Json::object({{"video", now}, {"nextVideo", now ? 0 : 600}})}});
    });
    // By this id the support chat finds a player's messages again.
    server.answer(u"fresh-desk/setRecoveryId"_s, [](Player &player, const Json &request) {
        player.setState("support chat", request["recoveryId"]);
        return Json();
    });
    server.addToHeartbeat([](Player &player, Members &, Members &user) {
        user.emplaceBack("freshDeskRecoveryId", player.state("support chat"));
    });
    server.answerBelow(u"native/"_s,
                       [keep, values = QHash<QString, Json>()](const QString &path, const Json &request) mutable {
                           keep(path, request);
                           return Json::object({{"result", nativeResult(values, path, request["args"])}});
                       });
    server.page(u"sandbox/records"_s, [records](const Request &) -> Reply {
        return {Json::array(*records).toJson(true), "application/json"};
    });
}

} // namespace Backend
