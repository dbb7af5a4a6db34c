#include "treasurequestdata.h"

#include "foundation/records.h"

using namespace Qt::StringLiterals;

static bool isThere(const SerializedReward &reward)
{
    return reward != SerializedReward();
}

TreasureQuestData::GameStatus TreasureQuestData::status() const
{
    static const QHash<QString, GameStatus> known{{u"closed"_s, Closed},
                                                  {u"pending"_s, Pending},
                                                  {u"collectable"_s, Collectable},
                                                  {u"running"_s, Running},
                                                  {u"expired"_s, Expired}};
    return known.value(statusString, Running);
}

QList<int> TreasureQuestData::way() const
{
    QList<int> way;
    for (const auto &step : movement)
        way += step.newFieldPosition;
    return way;
}

QList<SerializedReward> TreasureQuestData::wonByDice() const
{
    QList<SerializedReward> rewards;
    for (const auto &reward : diceRewards) {
        if (reward.isObject())
            rewards += Records::read<SerializedReward>(reward);
    }
    return rewards;
}

TreasureQuestData::RewardType TreasureQuestData::rewardType() const
{
    return RewardType((isThere(fieldReward) ? FieldReward : None) | (wonByDice().isEmpty() ? None : DiceReward));
}

QList<SerializedReward> TreasureQuestData::waitingRewards() const
{
    auto rewards = wonByDice();
    if (isThere(fieldReward))
        rewards += fieldReward;
    return rewards;
}

static bool isChips(const SerializedReward &reward)
{
    return reward.type.compare(u"chips", Qt::CaseInsensitive) == 0;
}

double TreasureQuestData::mainPrize() const
{
    const auto main = std::ranges::find_if(finalRewards, isChips);
    return main == finalRewards.end() ? 0 : main->amount.toDouble();
}

QList<SerializedReward> TreasureQuestData::sideRewards() const
{
    auto others = finalRewards;
    if (const auto main = std::ranges::find_if(others, isChips); main != others.end())
        others.erase(main);
    return others.first(qMin(others.size(), 3));
}

void TreasureQuestData::merge(const Json &message)
{
    const auto told = Records::read<TreasureQuestData>(message);
    if (!told.statusString.isEmpty())
        statusString = told.statusString;
    progress = told.progress;
    fieldPosition = told.fieldPosition;
    amountThrows = told.amountThrows;
    const auto take = [](DiceData &die, const Json &news, const DiceData &read) {
        if (!news.isObject())
            return;
        die.number = read.number;
        if (isThere(read.reward))
            die.reward = read.reward;
    };
    const auto dices = message["rolledDices"];
    take(rolledDices.dice1, dices["dice1"], told.rolledDices.dice1);
    take(rolledDices.dice2, dices["dice2"], told.rolledDices.dice2);
}

QString jumpType(const QList<int> &way, int index)
{
    if (index < 1 || index >= way.size())
        return u"normal"_s;
    return way[index] > way[index - 1] + 1 ? u"up"_s : way[index] < way[index - 1] ? u"down"_s : u"normal"_s;
}
