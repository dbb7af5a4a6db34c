#include "teasers.h"

#include "featuresettings.h"
#include "foundation/log.h"

using namespace Qt::StringLiterals;

TeaserManager::TeaserManager(App &)
{
    const auto order = FeatureSettings::teaserOrder();
    m_order = {{Teaser::Type::Rotation, order["rotation"].toTexts()},
               {Teaser::Type::Feature, order["feature"].toTexts()},
               {Teaser::Type::Tab, order["tab"].toTexts()},
               {Teaser::Type::TabRight, order["tab"].toTexts()},
               {Teaser::Type::Lobby, order["lobby"].toTexts()}};
}

void TeaserManager::add(TeaserSource *source)
{
    if (m_sources.contains(source))
        return;
    m_sources += source;
    Q_EMIT changed();
}

void TeaserManager::remove(TeaserSource *source)
{
    if (m_sources.removeOne(source))
        Q_EMIT changed();
}

void TeaserManager::refresh(TeaserSource *source)
{
    if (m_sources.contains(source))
        Q_EMIT changed();
}

QList<Teaser> TeaserManager::teasers(Teaser::Type type) const
{
    QList<Teaser> all;
    for (const auto *source : m_sources) {
        if (!source->isEnabled())
            continue;
        for (auto teaser : source->shownTeasers()) {
            if (teaser.type != type)
                continue;
            if (teaser.priority < 0)
                teaser.priority = priority(*source, type);
            teaser.feature = source->name();
            all += std::move(teaser);
        }
    }
    std::stable_sort(all.begin(), all.end(), [](auto &a, auto &b) { return a.priority < b.priority; });
    return all;
}

int TeaserManager::countTeaser(Teaser::Type type) const
{
    QSet<QString> features;
    for (const auto &teaser : teasers(type))
        features += teaser.feature;
    return int(features.size());
}

QList<Teaser> TeaserManager::teaserFromFeature(Teaser::Type type, const QString &feature) const
{
    auto own = teasers(type);
    own.removeIf([&](const Teaser &teaser) { return teaser.feature != feature; });
    return own;
}

int TeaserManager::priority(const TeaserSource &source, Teaser::Type type) const
{
    if (const int remote = source.remotePriority(); remote != -1)
        return remote;
    const auto index = m_order.value(type).indexOf(source.name());
    return index < 0 ? 100 : int(index);
}

RemoteTeaserConfig::RemoteTeaserConfig(const Json &json, Teaser::Type type, const QDateTime &endTime)
    : type(type), endTime(endTime)
{
    const auto templateOf = [](const QString &name) {
        static const QStringList names{u"unknown"_s, u"custom"_s, u"buyteaser"_s, u"remoteimage"_s};
        const int number = name.toInt(); // older teasers name it by its number
        return Template(number > 0 && number < names.size() ? number : qMax(0, int(names.indexOf(name.toLower()))));
    };
    const auto firstOf = [&](auto... names) {
        QString text;
        ((text = text.isEmpty() ? json[names].toText() : text), ...);
        return text;
    };
    for (const auto *name : {"prefab", "scene", "teaserTemplate"}) {
        if (kind == Template::Unknown)
            kind = templateOf(json[name].toText());
    }
    address = firstOf("teaserAddress", "prefab", "scene");
    asset = json["asset"].toText();
    priority = int(json["priority"].toInteger(-1));
    countdown = json["countdown"].toBool();
    deactivated = json["deactivated"].toBool();
    action = json["action"].toText();
    parameters = {firstOf("param1", "param"), json["param2"].toText(), json["param3"].toText()};
}

QString RemoteTeaserConfig::id() const
{
    return u"%1-%2-%3-%4-%5"_s.arg(int(type)).arg(int(kind)).arg(address, asset, parameters.first());
}
