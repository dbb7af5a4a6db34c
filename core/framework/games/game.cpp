#include "game.h"

#include "foundation/log.h"

#include <QFile>

using namespace Qt::StringLiterals;

static const Json &gameSettings()
{
    static const Json settings = [] {
        QFile file(u":/config/games.json"_s);
        return file.open(QIODevice::ReadOnly) ? Json::parse(file.readAll()) : Json();
    }();
    return settings;
}

bool Game::hasJokerJackpot() const
{
    return std::ranges::any_of(jackpots, [](const Jackpot &jackpot) { return jackpot.type == u"joker"; });
}

double Game::aspectRatio(bool phoneShaped) const
{
    const auto sides = mobileRatio.trimmed().split(u':');
    const int width = sides.value(0).toInt();
    const int height = sides.value(1).toInt();
    if (sides.size() == 2 && width > 0 && height > 0)
        return double(width) / height;
    if (!mobileRatio.isEmpty())
        Log::error(u"Games 'MobileRatio' string was not formatted correctly!"_s);

    return gameSettings()["pageRatios"][mobileIntegrationType][phoneShaped ? "phone" : "other"].toReal();
}

double Game::windowsAspectRatio(bool phoneShaped) const
{
    return gameSettings()["windowsPageRatios"][publisher][phoneShaped ? "phone" : "other"].toReal();
}

bool Game::drawsLate() const
{
    return gameSettings()["publishersDrawingLate"].toTexts().contains(publisher);
}

QString Game::publisherName() const
{
    return publisher.left(1).toUpper() + publisher.mid(1);
}

QString Game::publisherLogo() const
{
    const auto logo = gameSettings()["publisherLogos"][publisher].toText();
    return logo.isEmpty() ? logo : u"lobby/publisher/logo_"_s + logo;
}

QString Game::artOf(const QString &slug, Art art)
{
    static constexpr QStringView files[]
        = {u"bg.png", u"thumbnail.png", u"artwork-256x140.jpg", u"preview.png", u"fg_tower.png", u"bg_tower.png"};
    static const auto localized = gameSettings()["localizedArt"].toTexts();
    auto file = files[int(art)].toString();
    const bool hasTitle = art == Art::Thumbnail || art == Art::Artwork;
    if (hasTitle && localized.contains(slug))
        file.insert(file.lastIndexOf(u'.'), u"_{locale}"_s);
    return u"games-live/"_s + slug + u'/' + file;
}
