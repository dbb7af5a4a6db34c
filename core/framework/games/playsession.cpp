#include "playsession.h"

using namespace Qt::StringLiterals;

QUrl PlaySession::page(bool audible) const
{
    const auto fragment = url.indexOf(u'#');
    auto address = url.left(fragment);
    address += address.contains(u'?') ? u'&' : u'?';
    address += audible ? u"sound=1&music=1"_s : u"sound=0&music=0"_s;
    if (fragment >= 0)
        address += url.mid(fragment);
    const QUrl page(address.trimmed());
    const bool isWeb = page.scheme() == u"https" || page.scheme() == u"http";
    return isWeb && !page.host().isEmpty() ? page : QUrl();
}

QString betPopup(const Game &game, const PlaySession &session)
{
    static constexpr auto joker = "jackpotbet-joker/scenes/jokerjackpotbetselect";
    if (session.suggestedBetSizes.isEmpty() || game.disableBetSizeLayer) {
        const bool sellsSpins = session.hasJokerJackpot()
            && !(session.suggestedBetSizes.isEmpty() && session.jackpots.first().joker.activated);
        return sellsSpins ? QString::fromLatin1(joker) : QString();
    }
    if (session.jackpots.isEmpty())
        return u"jackpotbet/scenes/betselect"_s;
    if (session.jackpots.size() == 3)
        return u"jackpotbet/scenes/triplejackpotbetselect"_s;

    using enum Jackpot::JackpotType;
    static const QHash<Jackpot::JackpotType, const char *> popups{
        {Jackpot::JackpotType::Jackpot, "jackpotbet/scenes/jackpotbetselect"},
        {HighrollerJackpot, "jackpotbet/scenes/jackpotbetselect"},
        {JokerJackpot, joker},
        {ClubJackpot, "clubs/scenes/clubjackpotbetselect"},
        {MegaJackpot, "megajackpot/scenes/megajackpotbetselect"},
        {JumboJackpot, "jumbojackpot/scenes/jumbojackpotbetselect"}};
    return QString::fromLatin1(popups.value(session.jackpots.first().kind()));
}
