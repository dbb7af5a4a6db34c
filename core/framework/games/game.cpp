#include "game.h"

#include "foundation/log.h"

using namespace Qt::StringLiterals;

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

    static const QHash<QString, std::pair<double, double>> byIntegration{
        // on a phone, elsewhere
        {u"html5"_s, {1.6, 1.6}},          {u"html5_gamomat"_s, {1.77, 1.505}}, {u"html5_oryx"_s, {1.77, 1.77}},
        {u"html5_netent"_s, {1.77, 1.77}}, {u"html5_betsoft2"_s, {1.77, 1.77}}, {u"html5_16_9"_s, {1.77, 1.77}}};
    const auto [phone, other] = byIntegration.value(mobileIntegrationType);
    return phoneShaped ? phone : other;
}

QString Game::artOf(const QString &slug, Art art)
{
    static constexpr QStringView files[]
        = {u"bg.png", u"thumbnail.png", u"artwork-256x140.jpg", u"preview.png", u"fg_tower.png", u"bg_tower.png"};
    return u"games-live/"_s + slug + u'/' + files[int(art)].toString();
}
