#include "mailboxmessage.h"

#include "foundation/log.h"
#include "foundation/records.h"

#include <QRegularExpression>

using namespace Qt::StringLiterals;

namespace {

/// Also one that stands inside a text. The backend writes an empty object as an empty list.
std::optional<Json> objectIn(const Json &json)
{
    const auto value = json.isText() ? Json::parse(json.toText().toUtf8()) : json;
    if (value.isObject())
        return value;
    return value.isArray() && value.isEmpty() ? std::optional(Json::object({})) : std::nullopt;
}

MailboxText localizedTexts(const Json &json)
{
    if (json.isEmpty() || (json.isText() && json.toText().trimmed().isEmpty()))
        return {};
    const auto languages = objectIn(json);
    if (!languages) {
        Log::error(u"Error while parsing localized text: no object, stringMessage: "_s + json.toText());
        return {};
    }
    MailboxText text;
    for (const auto &[language, lines] : languages->members()) {
        if (!lines.isArray()) {
            Log::error(u"Unexpected error while parsing localized text: no lines, stringMessage: "_s + json.toText());
            return {};
        }
        text[language.isEmpty() ? u"_"_s : language] = lines.toTexts();
    }
    return text;
}

std::optional<QList<MailboxParameter>> textParameters(const Json &json)
{
    const auto all = json.isEmpty() ? Json::object({}) : objectIn(json);
    if (!all)
        return {};
    QList<MailboxParameter> parameters;
    for (const auto &[name, value] : all->members()) {
        const auto parts = value.toText().split(u'|');
        parameters += parts.size() == 2 ? MailboxParameter{name, parts[0], parts[1]}
                                        : MailboxParameter{name, u"none"_s, parts[0]};
    }
    return parameters;
}

/// A day, a time, or both, in the forms that servers and devices write.
QDateTime momentIn(const QString &text)
{
    for (const auto format : {Qt::ISODate, Qt::RFC2822Date}) {
        if (const auto moment = QDateTime::fromString(text, format); moment.isValid())
            return moment.toLocalTime();
    }
    if (const auto time = QTime::fromString(text, Qt::ISODate); time.isValid())
        return {QDate::currentDate(), time};
    const auto device = QLocale::system();
    const auto shortDay = device.dateFormat(QLocale::ShortFormat);
    // The short forms of most devices take only two digits for a year.
    const auto withCentury = QString(shortDay).replace(QRegularExpression(u"y+"_s), u"yyyy"_s);
    const auto written = text.simplified(); // some devices put rare spaces before "AM"
    for (const auto &time : {u""_s, u" HH:mm"_s, u" HH:mm:ss"_s, u" h:mm AP"_s, u" h:mm:ss AP"_s}) {
        for (const auto &day :
             {withCentury, u"d.M.yyyy"_s, u"MMM d, yyyy"_s, u"MMMM d, yyyy"_s, u"d. MMMM yyyy"_s, shortDay}) {
            for (const auto &locale : {device, QLocale::c()}) {
                auto moment = locale.toDateTime(written, day + time);
                if (!moment.isValid() && !time.isEmpty())
                    moment = locale.toDateTime(written, day + u',' + time);
                if (moment.isValid()) // two digits mean this century
                    return moment.date().year() < 1950 ? moment.addYears(100) : moment;
            }
        }
    }
    return device.toDateTime(text, QLocale::ShortFormat);
}

QString shownValue(const MailboxParameter &parameter, const MailboxReader &reader)
{
    if (parameter.format == u"casinoURL")
        return reader.appName;
    const bool isDay = parameter.format == u"date";
    const auto moment = isDay || parameter.format == u"time" ? momentIn(parameter.value) : QDateTime();
    if (!moment.isValid())
        return parameter.value; // a gift matters more than how its letter writes the day
    return isDay ? reader.locale.toString(moment.date(), QLocale::ShortFormat)
                 : reader.locale.toString(moment.time(), QLocale::ShortFormat);
}

QDateTime fromMilliseconds(const Json &json)
{
    return json ? QDateTime::fromSecsSinceEpoch(json.toInteger() / 1000) : QDateTime();
}

MessageType::Value typeNamed(const QString &name)
{
    static const QHash<QString, MessageType::Value> types{
        {u"news"_s, MessageType::News}, {u"offer"_s, MessageType::Offer}, {u"refund"_s, MessageType::Refund}};
    return types.value(name, MessageType::System);
}

/// Of a path only the file counts, so that no message reaches beyond the folder of the backgrounds.
QString pictureName(QString path)
{
    static const QRegularExpression separator(uR"([/\\]|%2f|%5c)"_s, QRegularExpression::CaseInsensitiveOption);
    return path.remove(u".png"_s).section(separator, -1);
}

/// "name|JSON", where the JSON may have bars of its own, and more may follow it.
bool readAction(MailboxMessage &message, const QString &action)
{
    auto parameters = objectIn(action.section(u'|', 1));
    if (!parameters)
        parameters = objectIn(action.section(u'|', 1, 1));
    if (!parameters)
        return false;
    message.mobileEmitterType = action.section(u'|', 0, 0);
    message.mobileEmitterParams = *parameters;
    return true;
}

} // namespace

QString MailboxMessage::picture() const
{
    return u"mailbox/backgrounds/"_s + background + u".png"_s;
}

MailboxReading readMessage(const Json &wire, MailboxMessage before)
{
    auto message = std::move(before);
    const auto look = wire["template"];
    const auto meta = wire["meta"];
    const auto parameters = textParameters(look["parameters"]);
    if (!look.isObject())
        return {.error = u"no template"_s, .inTemplate = true};
    if (!parameters)
        return {.error = u"its parameters are no object"_s, .inTemplate = true};
    if (!meta.isObject() || !wire["id"])
        return {.error = u"no id or no meta"_s};
    if (const auto action = meta["mobileEmitter"]; !action.isEmpty() && !readAction(message, action.toText()))
        return {.error = u"its action has no parameters"_s};

    message.number = int(wire["id"].toInteger());
    message.internalType = wire["messageType"].toText();
    message.type = typeNamed(wire["type"].toText());
    message.large = wire["messageSlug"].toText() == u"large";
    if (!look["background"].isEmpty())
        message.background = pictureName(look["background"].toText());
    if (message.background.isEmpty())
        message.background = message.type == MessageType::Refund ? u"refund"_s : u"feature-mail-template-2575"_s;
    message.showLogo = look["showLogo"].toBool();
    message.localizedTitle = localizedTexts(look["headline"]);
    message.localizedSubtitle = localizedTexts(look["body"]);
    message.localizedText = localizedTexts(look["text"]);
    message.localizedOpenButtonText = localizedTexts(look["openButtonText"]);
    message.allTextParameters = *parameters;
    message.pinned = meta["pinned"].toBool();
    message.alreadyRead = bool(meta["read"]);
    message.sentAt = fromMilliseconds(meta["sent"]);
    message.expiresAt = fromMilliseconds(meta["expires"]);
    message.collectedAt = fromMilliseconds(meta["collected"]);
    if (wire["rewards"])
        message.rewards = Records::readList<SerializedReward>(wire["rewards"]);
    return {.message = message};
}

QString shownText(const MailboxText &text, const QList<MailboxParameter> &parameters, const MailboxReader &reader)
{
    auto lines = text.value(reader.language, text.value(u"_"_s));
    for (auto &line : lines)
        line = reader.translate(line);
    auto shown = lines.join(u'\n');
    for (const auto &parameter : parameters) {
        if (const QString place = u"{{"_s + parameter.name + u"}}"_s; shown.contains(place))
            shown.replace(place, shownValue(parameter, reader));
    }
    return shown;
}

MailboxWords wordsOf(const MailboxMessage &message, const MailboxReader &reader)
{
    const auto shown = [&](const MailboxText &text) { return shownText(text, message.allTextParameters, reader); };
    const auto sent = message.sentAt.date();
    return {.title = shown(message.localizedTitle),
            .subtitle = shown(message.localizedSubtitle),
            .text = shown(message.localizedText),
            .button = shown(message.localizedOpenButtonText),
            .sentDate = reader.locale.toString(sent, QLocale::ShortFormat),
            .day = reader.locale.toString(sent, u"d"),
            .month = reader.locale.toString(sent, u"MMM"),
            .collectionDate = reader.locale.toString(message.collectedAt.date(), QLocale::ShortFormat)};
}
