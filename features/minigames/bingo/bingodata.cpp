#include "bingodata.h"

#include "app/player/format.h"

using namespace Qt::StringLiterals;

static qint64 chipsOf(const QList<BingoPayout> &payouts)
{
    qint64 chips = 0;
    for (const auto &payout : payouts)
        chips += payout.type == u"Chips" ? payout.amount : 0;
    return chips;
}

int BingoData::hitCount() const
{
    return int(std::ranges::count(ticketBalls, true, &TicketBall::clicked));
}

int BingoData::missCount() const
{
    return int(std::ranges::count_if(ticketBalls, [](const auto &ball) { return ball.drawn && !ball.clicked; }));
}

qint64 BingoData::payoutHitBonusAmount() const
{
    return chipsOf(payoutField) * hitCount();
}

qint64 BingoData::payoutBingoAmount() const
{
    return chipsOf(payoutBingo);
}

qint64 BingoData::upgradedPayoutBingoAmount() const
{
    return chipsOf(upgrade.payoutBingo);
}

qint64 BingoData::totalCollectAmount() const
{
    return payoutHitBonusAmount() + (hasBingo ? payoutBingoAmount() : 0);
}

/// The place of each number in a full line. Where two lines cross, the later one holds: columns and rows in turn, then
/// the diagonals.
QHash<int, int> BingoData::letters() const
{
    const TicketBall *grid[5][5] = {}; // by column, then row
    int known = 0;
    for (const auto &ball : ticketBalls) {
        if (ball.column >= 1 && ball.column <= 5 && ball.row >= 1 && ball.row <= 5)
            known += !std::exchange(grid[ball.column - 1][ball.row - 1], &ball);
    }
    QHash<int, int> letters;
    if (!hasBingo || known < 25)
        return letters;
    const auto mark = [&](const auto &fieldAt) {
        for (int i = 0; i < 5; ++i) {
            if (!fieldAt(i)->drawn || !fieldAt(i)->clicked)
                return;
        }
        for (int i = 0; i < 5; ++i)
            letters[fieldAt(i)->number] = i;
    };
    for (int line = 0; line < 5; ++line) {
        mark([&](int i) { return grid[line][i]; });
        mark([&](int i) { return grid[i][line]; });
    }
    mark([&](int i) { return grid[i][i]; });
    mark([&](int i) { return grid[i][4 - i]; });
    return letters;
}

QList<BingoField> BingoData::fields() const
{
    const auto letters = this->letters();
    const auto seen = playedFields();
    QList<BingoField> fields;
    for (const auto &ball : ticketBalls)
        fields += {.number = ball.number,
                   .column = ball.column - 1,
                   .row = ball.row - 1,
                   .hit = ball.clicked,
                   .drawn = ball.drawn,
                   .onRail = std::ranges::find(seen, ball.number, &BingoDrawing::number) != seen.end(),
                   .letter = letters.value(ball.number, -1)};
    std::ranges::sort(fields, {}, [](const auto &field) { return std::pair(field.row, field.column); });
    return fields;
}

QString BingoData::hitBonusText() const
{
    return Format::toChipString(payoutHitBonusAmount());
}

QString BingoData::bingoText() const
{
    return Format::toChipString(payoutBingoAmount());
}

QString BingoData::bingoShortText() const
{
    return Format::toChipString(payoutBingoAmount(), Format::Short);
}

QString BingoData::upgradedBingoText() const
{
    return Format::toChipString(upgradedPayoutBingoAmount(), Format::Short);
}

QString BingoData::upgradeCostText() const
{
    return Format::toChipString(upgrade.upgradeCostAmount);
}

QString BingoData::totalText() const
{
    return Format::toChipString(totalCollectAmount());
}
