#include "script.h"

#include "otherhand.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

Json changed(const Json &value, const Json &change)
{
    if (!change.isObject() || !value.isObject())
        return change;
    QList<Json::Member> members;
    for (const auto &[name, old] : value.members()) {
        const auto next = change[name];
        if (next.type() != Json::Type::Null)
            members.emplaceBack(name.toUtf8(), next ? changed(old, next) : old);
    }
    for (const auto &[name, next] : change.members()) {
        if (next && !value.contains(name.toUtf8()))
            members.emplaceBack(name.toUtf8(), next);
    }
    return Json::object(members);
}

/// A backend that has multiplied a prize sends it as a real number.
QByteArray withRealAmounts(const QByteArray &json)
{
    static const QRegularExpression round(uR"re(("type":"chips","amount":)"([1-9]\d{0,8}00000)")re"_s);
    return json.contains("00000\"") ? QString::fromUtf8(json).replace(round, u"\\1\\2.0"_s).toUtf8() : json;
}

} // namespace

QByteArray inEnvelope(const Json &payload)
{
    constexpr auto envelope = "{\"status\":200,\"R\":true";
    if (payload.contains("status"))
        return OtherHand::toText(payload);
    if (payload.isEmpty())
        return envelope + QByteArray("}");
    return envelope + (',' + withRealAmounts(OtherHand::toText(payload)).mid(1));
}

Script Script::from(const Json &json)
{
    return {.path = json["path"].toText(),
            .times = int(json["times"].toInteger(1)),
            .answer = json["answer"],
            .change = json["change"],
            .text = json["text"].toText(),
            .status = int(json["status"].toInteger(200)),
            .journey = {.delay = std::chrono::milliseconds(json["delayMs"].toInteger()),
                        .bytesPerSecond = json["bytesPerSecond"].toInteger(),
                        .half = json["half"].toBool(),
                        .lost = json["drop"].toBool()}};
}

Reply Script::applyTo(Reply usual) const
{
    if (answer)
        usual.body = inEnvelope(answer);
    if (change)
        usual.body = changed(Json::parse(usual.body), change).toJson();
    if (!text.isEmpty())
        usual = {.body = text.toUtf8()};
    if (status != 200)
        usual.status = status;
    return usual;
}

Script Scripts::take(const QString &path)
{
    for (qsizetype i = 0; i < m_scripts.size(); ++i) {
        if (m_scripts[i].path != path && m_scripts[i].path != u"*"_s)
            continue;
        const auto script = m_scripts[i];
        if (--m_scripts[i].times <= 0)
            m_scripts.removeAt(i);
        return script;
    }
    return {};
}

} // namespace Backend
