#include "cupdata.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

QString CupView::stakeText() const
{
    return Format::toChipString(stake.purchaseAmount);
}

QString CupView::winText() const
{
    return Format::toChipString(stake.rewardAmount);
}

const CupMatch *FootballRules::openMatch(const CupData &data, const QString &country)
{
    const auto found = std::ranges::find_if(data.matches, [&](const CupMatch &match) {
        return match.status == u"open" && (match.firstTeam == country || match.secondTeam == country);
    });
    return country.isEmpty() || found == data.matches.end() ? nullptr : &*found;
}

void FootballRules::store(QList<CupRecord> &records, const CupRecord &record)
{
    if (!record.isWhole())
        return;
    const auto known = std::ranges::find(records, record.stake.id, [](const CupRecord &old) { return old.stake.id; });
    if (known == records.end())
        records += record;
    else
        *known = record;
}

const CupRecord *FootballRules::nextResult(const QList<CupRecord> &records, const QSet<int> &seen)
{
    const auto next = std::ranges::find_if(
        records, [&](const CupRecord &record) { return record.stake.hasResult() && !seen.contains(record.stake.id); });
    return next == records.end() ? nullptr : &*next;
}

CupView FootballRules::viewOf(const CupMatch &match, const CupStake &stake, const QString &country, const CupData &data)
{
    const auto team = [&](const QString &code, int goals) -> CupTeam {
        return {code, data.countriesIso3.value(code, code), goals};
    };
    CupView view{match.start, team(match.firstTeam, match.firstGoals), team(match.secondTeam, match.secondGoals),
                 stake};
    if (match.secondTeam == country)
        std::swap(view.left, view.right);
    return view;
}
