#include "remoteconfig.h"

#include "config.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

namespace {

bool isOf(bool kind, const Json &setting, const char *type)
{
    if (setting && !kind)
        Log::warning(u"Error converting setting to %1: it is '%2'"_s.arg(QLatin1StringView(type), setting.toText()));
    return setting && kind;
}

/// What reads the same whatever the fallback is can be read.
template <class Value, class Read>
Value settingOr(const Json &setting, const Value &fallback, const char *type, Read read)
{
    const Value value = read(setting, Value(0));
    return isOf(value == read(setting, Value(1)), setting, type) ? value : fallback;
}

} // namespace

RemoteConfig::RemoteConfig(App &app) : m_config(app.get<Config>()) { }

void RemoteConfig::set(int revision, const Json &settings)
{
    m_revision = revision;
    m_settings = settings;
}

bool RemoteConfig::read(const Json &setting, bool fallback)
{
    return settingOr(setting, fallback, "Boolean", [](const Json &json, bool other) { return json.toBool(other); });
}

int RemoteConfig::read(const Json &setting, int fallback)
{
    return int(read(setting, qint64(fallback)));
}

qint64 RemoteConfig::read(const Json &setting, qint64 fallback)
{
    return settingOr(setting, fallback, "Int64", [](const Json &json, qint64 other) { return json.toInteger(other); });
}

double RemoteConfig::read(const Json &setting, double fallback)
{
    return settingOr(setting, fallback, "Double", [](const Json &json, double other) { return json.toReal(other); });
}

QString RemoteConfig::read(const Json &setting, const QString &fallback)
{
    return isOf(!setting.isObject() && !setting.isArray(), setting, "String") ? setting.toText() : fallback;
}

QStringList RemoteConfig::read(const Json &setting, const QStringList &fallback)
{
    return isOf(setting.isArray(), setting, "String[]") ? setting.toTexts() : fallback;
}

QMap<QString, QString> RemoteConfig::read(const Json &setting, const QMap<QString, QString> &fallback)
{
    if (setting.isEmpty() || !isOf(setting.isObject(), setting, "Dictionary"))
        return fallback;
    QMap<QString, QString> texts;
    for (const auto &[name, text] : setting.members())
        texts[name] = text.toText();
    return texts;
}

QString RemoteConfig::websiteLink(const char *page) const
{
    return m_config.websiteUrl() + u'/' + get(QString(), "external-sidebar-links", page);
}
