/*
 * Gives out the settings that are built into the program as a resource. The file is read and
 * parsed at the first request and kept for the run; each function then picks its part by key.
 */
#include "featuresettings.h"

#include <QFile>

using namespace Qt::StringLiterals;

static const Json &settings()
{
    static const Json settings = [] {
        QFile file(u":/config/features.json"_s);
        // A file that can't be opened leaves an empty Json, and that is kept as well: no later
        // call tries again.
        return file.open(QIODevice::ReadOnly) ? Json::parse(file.readAll()) : Json();
    }();
    return settings;
}

FeatureSettings FeatureSettings::of(const QString &feature)
{
    const auto json = settings()["features"][feature];
    return {.titleKey = json["titleKey"].toText(),
            .activateLevel = int(json["activateLevel"].toInteger()),
            .unlockLevel = int(json["unlockLevel"].toInteger()),
            .showTeaserAtOnce = json["showTeaserAtOnce"].toBool()};
}

Json FeatureSettings::teaserOrder()
{
    return settings()["teaserOrder"];
}

Json FeatureSettings::barTeaser()
{
    return settings()["barTeaser"];
}

Json FeatureSettings::lobbyCategories()
{
    return settings()["lobbyCategories"];
}

QString FeatureSettings::lobby(const QString &name)
{
    return settings()["lobbies"][name].toText();
}

Json FeatureSettings::links()
{
    return settings()["links"];
}

QStringList FeatureSettings::gameBadges()
{
    return settings()["gameBadges"].toTexts();
}
