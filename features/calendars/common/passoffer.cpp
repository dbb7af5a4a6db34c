#include "passoffer.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

QString PassBox::total() const
{
    return Format::toChipString(item.chipsTotal);
}

QString PassBox::totalShort() const
{
    return Format::toChipString(item.chipsTotal, Format::Short);
}

QString PassBox::chipsOnly() const
{
    return Format::toChipString(item.chipsOnlyTotal);
}

QString PassBox::otherChips() const
{
    return Format::toChipString(item.chipsTotal - item.chipsOnlyTotal);
}

QList<PassRow> passRows(const QList<SerializedReward> &details, const PassRules &rules)
{
    QList<PassRow> rows;
    for (const auto &reward : details) {
        const bool wide = rules.isWide(rules.keyOf(reward));
        if (wide || rows.isEmpty() || rows.last().wide || rows.last().rewards.size() == 2)
            rows += PassRow{{}, wide};
        rows.last().rewards += reward;
    }
    return rows;
}

PassBox passBox(const PassItem &item, const PassRules &rules)
{
    PassBox box{.item = item, .rows = passRows(item.details, rules)};
    for (const auto &reward : item.details) {
        if (!rules.isLeftOut(rules.keyOf(reward)))
            box.summary += reward;
        if (box.cosmetic.type.isEmpty() && reward.type.compare(u"cosmetic", Qt::CaseInsensitive) == 0)
            box.cosmetic = reward;
    }
    return box;
}
