#include "wire.h"

namespace Backend {

QString grouped(qint64 amount)
{
    auto digits = QString::number(amount);
    for (auto i = digits.size() - 3; amount >= 10'000 && i > 0; i -= 3)
        digits.insert(i, QChar::Nbsp);
    return digits;
}

Json inData(const Members &members)
{
    return Json::object({{"data", Json::object(members)}});
}

Reward Reward::freeSpins(qint64 amount, const Name &game, qint64 bet, const Name &variant)
{
    return Reward{"freespins", amount}.with(
        "data", QStringLiteral("targetValue=%1|variant=%2|betAmount=%3").arg(game, variant).arg(bet));
}

Reward Reward::cosmetic(const Name &slug)
{
    return Reward{"cosmetic"}.with("slug", slug);
}

Reward Reward::item(const Name &key, qint64 amount)
{
    return Reward{"inventory", amount}.with("inventoryItem", key);
}

Reward Reward::from(const Json &wire)
{
    Members more;
    for (const auto &[name, value] : wire.members()) {
        if (!Names{"type", "amount", "subType"}.contains(name, Qt::CaseInsensitive))
            more.emplaceBack(name.toUtf8(), value);
    }
    return {wire["type"].toText(), wire["amount"].toInteger(1), wire["subType"].toText(), Json::object(more)};
}

Reward Reward::with(const char *member, const Json &value) const
{
    return {type, amount, subType, more.with(member, value)};
}

Json Reward::toJson() const
{
    auto wire = Json::object({{"type", type}, {"amount", QString::number(amount)}});
    if (!subType.isEmpty())
        wire = wire.with("subType", subType);
    for (const auto &[name, value] : more.members())
        wire = wire.with(name.toUtf8(), value);
    return wire;
}

Json toJson(const Rewards &rewards)
{
    return arrayOf(rewards, std::mem_fn(&Reward::toJson));
}

Rewards rewardsFrom(const Json &wire)
{
    Rewards rewards;
    for (const auto &reward : wire)
        rewards += Reward::from(reward);
    return rewards;
}

} // namespace Backend
