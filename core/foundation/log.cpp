#include "log.h"

#include <QLoggingCategory>
#include <QMessageLogger>
#include <QMutex>

#include <map>

using namespace Qt::StringLiterals;

namespace {

struct State {
    Log::Settings settings;
    Log::Prefixes prefixes; // by lower-case tag
    Log::Hooks hooks;
};

State &state()
{
    static State state;
    return state;
}

bool isKnown(const char *tag)
{
    return tag && state().prefixes.contains(QString::fromLatin1(tag).toLower());
}

bool isShown(const char *tag)
{
    const auto &settings = state().settings;
    return isKnown(tag) ? settings.tags.contains(QLatin1StringView(tag), Qt::CaseInsensitive) : settings.showUntagged;
}

QString formatted(const QString &message, const char *tag)
{
    if (!isKnown(tag))
        return message;
    const auto name = QString::fromLatin1(tag);
    const auto prefix = state().prefixes.value(name.toLower());
    return u"[%1] %2"_s.arg(prefix.isEmpty() ? name : prefix, message);
}

/// Qt's rules for logging, such as QT_LOGGING_RULES, hold for categories that exist.
const QLoggingCategory &categoryOf(const char *tag)
{
    static QMutex mutex;
    static std::map<QByteArray, std::unique_ptr<QLoggingCategory>> categories;
    const QMutexLocker lock(&mutex);
    const auto [entry, isNew] = categories.try_emplace(QByteArray(tag ? tag : "default"));
    if (isNew)
        entry->second = std::make_unique<QLoggingCategory>(entry->first.constData());
    return *entry->second;
}

void write(QtMsgType type, const QString &line, const char *tag)
{
    const QMessageLogger logger;
    const auto &category = categoryOf(tag);
    switch (type) {
    case QtInfoMsg:
        logger.info(category).noquote() << line;
        break;
    case QtWarningMsg:
        logger.warning(category).noquote() << line;
        break;
    default:
        logger.critical(category).noquote() << line;
    }
}

/// The text of the log line differs from that of the breadcrumb only for marked prints.
void route(const QString &line, const QString &breadcrumb, const char *tag)
{
    const auto &settings = state().settings;
    if (settings.forceShowAll)
        write(QtInfoMsg, line, tag);
    else if (settings.printsToBreadcrumbs && isShown(tag))
        Log::breadcrumb(breadcrumb);
    else if (settings.mode == Log::Mode::PrintsWarningsErrors && isShown(tag))
        write(QtInfoMsg, line, tag);
}

} // namespace

void Log::setUp(const Settings &settings, const Prefixes &prefixes)
{
    state().settings = settings;
    state().prefixes.clear();
    for (auto it = prefixes.begin(); it != prefixes.end(); ++it)
        state().prefixes[it.key().toLower()] = it.value();
}

void Log::setUp(const Json &config)
{
    qSetMessagePattern(u"%{message}"_s); // which has the tag already
    // So that a good start is quiet: no library tells that it is well, and nobody why there is no advert now.
    QLoggingCategory::setFilterRules(config["rules"].toTexts().join(u'\n'));
    Prefixes prefixes;
    for (const auto &tag : config["tags"].toTexts() + config["hidden"].toTexts())
        prefixes[tag] = QString();
    setUp({.tags = config["tags"].toTexts(),
           .mode = Mode(std::clamp<qint64>(config["mode"].toInteger(), 0, 2)),
           .showUntagged = config["showUntagged"].toBool(true),
           .forceShowAll = config["forceShowAll"].toBool(),
           .printsToBreadcrumbs = config["printsToBreadcrumbs"].toBool()},
          prefixes);
}

const Log::Settings &Log::settings()
{
    return state().settings;
}

Log::Hooks &Log::hooks()
{
    return state().hooks;
}

void Log::print(const QString &message, const char *tag)
{
    const auto line = formatted(message, tag);
    route(line, line, tag);
}

void Log::printJson(const Json &json, const char *tag)
{
    print(QString::fromUtf8(json.toJson(true)), tag);
}

void Log::unicorn(const QString &message, const char *tag)
{
    const auto marked = u"[UNICORN] "_s + message;
    route(marked, formatted(marked, tag), tag);
}

void Log::warning(const QString &message, const char *tag)
{
    if (state().settings.forceShowAll || state().settings.mode != Mode::Errors)
        write(QtWarningMsg, formatted(message, tag), tag);
}

void Log::error(const QString &message, const char *tag)
{
    write(QtCriticalMsg, formatted(message, tag), tag);
    if (state().hooks.crashLog)
        state().hooks.crashLog(message, message);
}

void Log::trace(const QString &type, const QString &description, const char *tag)
{
    if (tag)
        write(QtCriticalMsg, formatted(type == description ? description : type + u" - "_s + description, tag), tag);
    if (state().hooks.crashReporter)
        state().hooks.crashReporter(type, description);
}

void Log::breadcrumb(const QString &message, const Json &metadata)
{
    if (state().hooks.breadcrumb)
        state().hooks.breadcrumb(message, metadata);
}

QString Log::tail(const QString &secret)
{
    return secret.isEmpty() ? u"none"_s : u"…"_s + secret.right(qMin(4, secret.size() / 3));
}
