#include "clubsapi.h"

#include "app/player/format.h"
#include "foundation/text.h"

using namespace Qt::StringLiterals;

static const SerializedReward *rewardOf(const QList<SerializedReward> &rewards, QStringView kind)
{
    const auto reward = std::ranges::find_if(rewards, [kind](const SerializedReward &reward) {
        return std::ranges::any_of(QStringList{reward.type, reward.inventoryItem, reward.currency},
                                   [&](const QString &name) { return name.compare(kind, Qt::CaseInsensitive) == 0; });
    });
    return reward == rewards.end() ? nullptr : &*reward;
}

qint64 chipsIn(const QList<SerializedReward> &rewards)
{
    const auto *chips = rewardOf(rewards, u"chips");
    return chips ? Text::toLong(chips->amount) : 0;
}

bool ClubTask::bearsKey() const
{
    return rewardOf(rewards, u"clubsvaultsymbol") != nullptr;
}

qint64 ClubVault::chips() const
{
    return chipsIn(rewards);
}

const ClubTask *ClubChallenge::currentTask() const
{
    for (const auto status : {ClubTask::TaskStatus::Collectable, ClubTask::TaskStatus::Running}) {
        const auto task = std::ranges::find(tasks, status, &ClubTask::status);
        if (task != tasks.end())
            return &*task;
    }
    return nullptr;
}

QString ClubJackpotShare::amountText() const
{
    return Format::toChipString(chipAmount);
}

qint64 ClubJackpot::shareOf(const QString &userId) const
{
    const auto &shares = payout.userShares;
    const auto own = std::ranges::find(shares, userId, &ClubJackpotShare::userId);
    return own == shares.end() ? 0 : own->chipAmount;
}

QString ClubJackpot::amountText() const
{
    return Format::toChipString(amount);
}

QString ClubJackpot::bonusText() const
{
    return Format::toChipString(payout.winnerBonus);
}
