#include "masking.h"

#include "foundation/log.h"

#include <QSet>

using namespace Qt::StringLiterals;

namespace {

constexpr qsizetype longestText = 4000;
constexpr char hidden[] = "\"******\"";

/// By their names in lower case; whatever ends in "token" or "password" is one too.
const QSet<QString> &secretNames()
{
    static const QSet<QString> names{u"dl"_s,
                                     u"sessionid"_s,
                                     u"currentpassword"_s,
                                     u"newpasswordrepeat"_s,
                                     u"appleuser"_s,
                                     u"currentdate"_s, // the birthday, on its way to the picker
                                     u"imagebase64"_s,
                                     u"freshdeskrecoveryid"_s,
                                     u"recoveryid"_s,
                                     u"restoreid"_s,
                                     u"authorizationcode"_s,
                                     u"receipt"_s,
                                     u"signature"_s,
                                     u"amazon_user_id"_s};
    return names;
}

/// Who the player is and where they live. Other answers use these words too, so they count only where personal data
/// stand: at the top of a request, and in an answer's "PersonalData".
const QSet<QString> &personalNames()
{
    static const QSet<QString> names{u"forename"_s, u"firstname"_s, u"lastname"_s,     u"address"_s,    u"street"_s,
                                     u"city"_s,     u"zip"_s,       u"streetnumber"_s, u"postalcode"_s, u"state"_s,
                                     u"country"_s,  u"phone"_s,     u"gender"_s,       u"day"_s,        u"month"_s,
                                     u"year"_s,     u"birthday"_s,  u"birthmonth"_s,   u"birthyear"_s};
    return names;
}

/// A device id signs its guest in, so only its end is shown.
const QSet<QString> &deviceNames()
{
    static const QSet<QString> names{u"deviceid"_s, u"uniqueid"_s, u"solaruniqueid"_s};
    return names;
}

class Writer
{
public:
    QByteArray text;

    void write(const Json &json, const QString &name, const QString &parent)
    {
        if (text.size() > longestText)
            return;
        if (name == u"data"_s && parent == u"personaldata"_s) {
            text += hidden;
        } else if (json.isObject()) {
            text += '{';
            for (const auto &[member, value] : json.members()) {
                text += Json(member).toJson() + ':';
                write(value, member.toLower(), name);
                text += ',';
                if (text.size() > longestText)
                    return;
            }
            close('}');
        } else if (json.isArray()) {
            text += '[';
            for (const auto &element : json) {
                write(element, name, parent);
                text += ',';
                if (text.size() > longestText)
                    return;
            }
            close(']');
        } else {
            text += json && isSecret(name, parent) ? hidden : value(json, name);
        }
    }

private:
    static bool isSecret(const QString &name, const QString &parent)
    {
        return secretNames().contains(name) || name.endsWith(u"token"_s) || name.endsWith(u"password"_s)
            || (name == u"id"_s && parent == u"session"_s) || (parent.isEmpty() && personalNames().contains(name));
    }

    static QByteArray value(const Json &json, const QString &name)
    {
        if (!json.isText())
            return json.toJson();
        const auto text = json.toText();
        if (deviceNames().contains(name))
            return Json(Log::tail(text)).toJson();
        // Addresses of pages carry tokens behind the question mark.
        if (const auto query = text.indexOf(u'?'); query >= 0 && text.contains(u"://"_s))
            return Json(text.left(query) + u"?******"_s).toJson();
        return Json(maskedMail(text)).toJson();
    }

    void close(char bracket)
    {
        if (text.endsWith(','))
            text.chop(1);
        text += bracket;
    }
};

} // namespace

QString masked(const Json &json)
{
    Writer writer;
    writer.write(json, {}, {});
    if (writer.text.size() <= longestText)
        return QString::fromUtf8(writer.text);
    return QString::fromUtf8(writer.text.first(longestText)) + u"…"_s;
}

QString maskedMail(const QString &address)
{
    const auto parts = address.split(u'@');
    if (parts.size() != 2 || parts[0].isEmpty() || address.contains(u' '))
        return address;
    return u"**"_s + parts[0].mid(1, qMax(0, parts[0].size() - 2)) + u"**@"_s + parts[1];
}
