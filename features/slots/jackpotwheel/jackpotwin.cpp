#include "jackpotwin.h"

#include "app/player/format.h"

#include <QRandomGenerator>

using namespace Qt::StringLiterals;

/// Longer amounts are shortened, so that they fit on their field.
static constexpr qint64 greatestInFull = 999'999'999;

bool JackpotWin::isCollectable() const
{
    return (jackpotStatus == u"COLLECTABLE" || jackpotStatus == u"NEW") && !wheelValues.isEmpty();
}

QString JackpotWin::scene() const
{
    return type == u"joker" ? u"jackpotwheel/joker/scenes/jokerjackpotwheel"_s
        : type == u"jumbo"  ? u"jackpotwheel/jumbo/scenes/jumbojackpotwheel"_s
                            : u"jackpotwheel/normal/scenes/jackpotwheel"_s;
}

JackpotFields JackpotFields::of(const JackpotWin &win, QRandomGenerator &chance)
{
    JackpotFields fields;
    const auto told = win.wheelValues.isEmpty() ? QList{win.jackpotAmount} : win.wheelValues;
    for (int i = 0; i < count; ++i)
        fields.values += told[i % told.size()];
    if (!fields.values.contains(win.amount))
        fields.values[chance.bounded(1, count)] = win.amount;
    QList<int> winners;
    for (int i = 0; i < count; ++i) {
        if (fields.values[i] == win.amount)
            winners += i;
    }
    fields.winning = winners[chance.bounded(int(winners.size()))];
    return fields;
}

QStringList JackpotFields::texts() const
{
    QStringList texts;
    for (const auto value : values)
        texts += Format::toChipString(value, value > greatestInFull ? Format::Short : Format::Full);
    return texts;
}
