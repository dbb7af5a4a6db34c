#include "offerpage.h"

OfferTemplate OfferTemplate::read(const QVariantMap &contents, const QString &locale)
{
    OfferTemplate look;
    const auto headlines = contents[QStringLiteral("headline")].toMap();
    look.headline = headlines.value(locale, headlines[QStringLiteral("en")]).toString();
    look.hero = contents[QStringLiteral("hero")].toUrl();
    look.prices = contents.value(QStringLiteral("prices"), look.prices).toInt();
    look.labels = contents[QStringLiteral("labels")].toStringList();
    const auto colors = contents[QStringLiteral("colors")].toMap();
    for (auto [name, color] : {std::pair("far", &look.far), {"near", &look.near}, {"light", &look.light}}) {
        if (const QColor told(colors[QLatin1StringView(name)].toString()); told.isValid())
            *color = told;
    }
    return look;
}
