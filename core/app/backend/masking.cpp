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
        if (json.isObject()) {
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
            || (name == u"id"_s && parent == u"session"_s);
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
    if (parts.size() != 2 || parts[0].size() < 3 || address.contains(u' '))
        return address;
    return u"**"_s + parts[0].mid(1, parts[0].size() - 2) + u"**@"_s + parts[1];
}
