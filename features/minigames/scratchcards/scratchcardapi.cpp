#include "scratchcardapi.h"

#include "app/player/format.h"
#include "foundation/records.h"

using namespace Qt::StringLiterals;

/// Symbols of the cards; any other name is that of a prize.
static QString pictureOf(const QString &item)
{
    static const QHash<QString, QString> symbols{{u"symbol-horseshoe"_s, u"threeluckysymbols/horseshoe"_s},
                                                 {u"symbol-cloverleaf"_s, u"threeluckysymbols/clover"_s},
                                                 {u"symbol-tripple-seven"_s, u"threeluckysymbols/seven"_s},
                                                 {u"symbol-joker"_s, u"threeluckysymbols/joker"_s}};
    return item.isEmpty() ? QString() : symbols.value(item, u"prizetool/prizes/"_s + item);
}

QString ScratchTile::picture() const
{
    return pictureOf(item);
}

QString ScratchTile::amountText() const
{
    if (hasChips())
        return Format::toChipString(chips, Format::Short);
    return jokers > 0 ? QString::number(jokers) : QString();
}

QList<ScratchTile> ScratchCardData::tiles() const
{
    QList<ScratchTile> tiles;
    for (int place = 0; place < 9; ++place)
        tiles += Records::read<ScratchTile>(fields.at(place));
    return tiles;
}

ScratchCardData::State ScratchCardData::stage() const
{
    static const QStringList states{u"NEW"_s, u"REVEAL1"_s, u"REVEAL2"_s, u"COLLECTABLE"_s, u"COLLECTED"_s};
    return State(std::max<qsizetype>(0, states.indexOf(state)));
}

QString ScratchCardData::tripleBonusText() const
{
    return Format::toChipString(tripleBonus, Format::Short);
}

QList<TripleBonusLine> ScratchCardData::bonusLines() const
{
    const auto &info = tripleSymbolBonusInfo;
    const auto tiles = this->tiles();
    const bool jokers = info.seven < 1 && info.joker > 0;
    QList<TripleBonusLine> lines;
    for (const auto &[item, chips] :
         {std::pair(jokers ? u"symbol-joker"_s : u"symbol-tripple-seven"_s, jokers ? info.joker : info.seven),
          {u"symbol-horseshoe"_s, info.horseshoe},
          {u"symbol-cloverleaf"_s, info.clover}}) {
        if (chips < 1)
            continue;
        const auto turned = std::ranges::count_if(revealed, [&](int index) { return tiles.value(index).item == item; });
        lines += {.picture = pictureOf(item),
                  .amountText = Format::toChipString(chips, Format::Short),
                  .won = tripleBonus != 0 && turned == 3};
    }
    return lines;
}

qint64 ScratchCardData::sum(qint64 ScratchTile::*value) const
{
    const auto tiles = this->tiles();
    qint64 sum = 0;
    for (const int index : revealed)
        sum += tiles.value(index).*value;
    return sum;
}

qint64 ScratchCardData::chips() const
{
    return sum(&ScratchTile::chips) + tripleBonus;
}

qint64 ScratchCardData::jokers() const
{
    return sum(&ScratchTile::jokers);
}

QString ScratchCardOption::maxChipsText() const
{
    return Format::toChipString(maxChips, Format::Short);
}

QString ScratchCardOption::chipsPriceText() const
{
    return Format::toChipString(chipsPrice, Format::Short);
}
