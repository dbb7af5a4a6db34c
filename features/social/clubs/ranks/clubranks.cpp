#include "clubranks.h"

#include "app/player/format.h"
#include "foundation/text.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;
using Unlock = ClubUnlockFeature::FeatureType;

ClubRanks::ClubRanks(App &app) : m_app(app), m_clubs(app.get<Clubs>())
{
    connect(&m_clubs, &Clubs::updated, this, &ClubRanks::changed);
}

QString ClubRanks::description(const ClubUnlockFeature &unlock) const
{
    const auto text = [this](const QString &key, int number = 0) {
        return m_app.get<LocalizationManager>().translated(key, {{u"number"_s, number}});
    };
    const int logos = int(unlock.logoSetLogos.size());
    switch (unlock.type) {
    case Unlock::ClubUserIncrease:
        return text(u"clubs.rank_reward_club_user_increase"_s, unlock.userIncrease);
    case Unlock::ClubLogoSet:
        return text(logos == 1 ? u"clubs.rank_reward_club_logo_set"_s : u"clubs.rank_reward_club_logo_set_multi"_s,
                    logos);
    case Unlock::ClubJackpotStage:
        return icon(unlock).isEmpty() ? text(u"clubs.rank_reward_club_jackpot_stage"_s) : QString();
    case Unlock::None:
        break;
    }
    return {};
}

/// The first stage brings the jackpot itself; the others let it grow.
QString ClubRanks::icon(const ClubUnlockFeature &unlock)
{
    const bool bringsJackpot
        = unlock.type == Unlock::ClubJackpotStage && unlock.jackpotStage == ClubUnlockFeature::JackpotType::Small;
    return bringsJackpot ? u"clubs/jackpot/logo_small"_s : QString();
}

QString ClubRanks::numeral(qint64 rank)
{
    return rank < 1 ? u"0"_s : Text::toRoman(rank);
}

QList<ClubRankCard> ClubRanks::cards() const
{
    const auto &club = m_clubs.myClub();
    QList<ClubRankCard> cards;
    for (const auto &rank : m_clubs.allRanks()) {
        const bool isPast = rank.rank < club.rank, isCurrent = rank.rank == club.rank;
        const auto unlock = rank.unlockFeatures.value(0);
        const auto last = rank.levelMax ? u"–%1"_s.arg(*rank.levelMax) : QString();
        cards += {.rank = rank.rank,
                  .number = numeral(rank.rank),
                  .levels = QString::number(rank.levelMin.value_or(0)) + last,
                  .status = isPast ? u"past"_s
                      : isCurrent  ? u"current"_s
                                   : u"future"_s,
                  .progress = isPast ? 1
                      : isCurrent    ? std::clamp(club.rankProgress, 0, 100) / 100.
                                     : 0,
                  .achieved = rank.achieved.isValid() ? Format::dateTime(rank.achieved) : QString(),
                  .unlocks = description(unlock),
                  .unlockIcon = icon(unlock)};
    }
    return cards;
}

ClubRankCard ClubRanks::card(int rank) const
{
    const auto all = cards();
    const auto found = std::ranges::find(all, rank, &ClubRankCard::rank);
    return found == all.end() ? ClubRankCard() : *found;
}
