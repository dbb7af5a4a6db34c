#include "cardstatus.h"

#include "foundation/log.h"
#include "foundation/records.h"

using namespace Qt::StringLiterals;

static int quickWinCards(const QList<QuickWin> &wins)
{
    return int(std::ranges::count(wins, QuickWin::QWStatus::PreOpen, &QuickWin::status));
}

int CardStatus::foundCount() const
{
    return int(collectableCards.size()) + quickWinCards(quickWins);
}

int CardStatus::room() const
{
    return qMax(maxCollectableCards + (cardExtension.active ? CardExtensionSlots::places : 0), foundCount());
}

QString CardStatus::foundText() const
{
    return u"%1/%2"_s.arg(foundCount()).arg(room());
}

QList<CollectionCard> CardStatus::foundCards() const
{
    CollectionCard quickWin;
    quickWin.type = CollectionCard::CardType::QuickWinCard;
    return inRevealOrder(collectableCards + QList<CollectionCard>(quickWinCards(quickWins), quickWin));
}

const QuickWin *CardStatus::drawnWin() const
{
    const auto drawn = std::ranges::find(quickWins, QuickWin::QWStatus::Collectable, &QuickWin::status);
    return drawn != quickWins.end() ? &*drawn : nullptr;
}

/// A null empties the list. What is no list at all is rubbish, and what is missing wasn't meant.
template <class Record>
static void applyList(QList<Record> &list, const Json &json)
{
    if (json.type() == Json::Type::Null || json.isArray())
        list = Records::readList<Record>(json);
}

void CardStatus::applyPush(const Json &payload)
{
    const auto event = payload["event"].toText();
    if (event == u"card-update") {
        applyList(collectableCards, payload["collectableCards"]);
        applyList(quickWins, payload["collectableQuickWins"]);
    } else if (event == u"quickwin-update") {
        applyList(quickWins, payload["collectableQuickWins"]);
        quickWinPercent = int(payload["quickWinProgress"].toInteger(quickWinPercent));
        quickWinAmount = int(payload["quickWinAmount"].toInteger(quickWinAmount));
    } else if (event == u"booster-pack-update") {
        const auto pack = payload["boosterPackCurrent"];
        if (pack.type() == Json::Type::Null || pack.isObject())
            boosterPackCurrent = Records::read<BoosterPackData>(pack);
    } else {
        Log::error(u"Symbols '%1' not implemented yet!"_s.arg(event), "symbols");
    }
}

/// Of two that the player hasn't got yet, only the first is new: the backend judges each by what he owned before.
static void markCopies(QList<CollectionCard> &cards)
{
    QHash<QString, qint64> betOf;
    for (auto &card : cards) {
        if (card.isQuickWin() || card.isOwned() || card.slug.isEmpty())
            continue;
        const auto bet = card.betSize.value_or(0);
        if (const auto first = betOf.constFind(card.slug); first != betOf.constEnd()) {
            card.userCard = 0;
            card.isNew = false;
            card.isHighBetSize = bet > *first;
        }
        betOf[card.slug] = qMax(bet, betOf.value(card.slug));
    }
}

QList<CollectionCard> inRevealOrder(const QList<CollectionCard> &cards)
{
    auto sorted = cards;
    markCopies(sorted);
    std::ranges::stable_sort(sorted, {}, &CollectionCard::group);
    return sorted;
}

QList<CollectionCard> joined(QList<CollectionCard> lying, QList<CollectionCard> found)
{
    for (const auto &card : lying) {
        const auto same = [&card](const CollectionCard &other) { // its marks depend on what is listed before it
            return card.type == other.type && card.slug == other.slug && card.betSize == other.betSize;
        };
        if (const auto it = std::ranges::find_if(found, same); it != found.end())
            found.erase(it);
    }
    auto all = lying + found;
    markCopies(all);
    return all;
}

WaitingThing nextWaiting(const CardStatus &status, const QSet<QString> &left)
{
    using enum WaitingThing::Kind;
    QList<WaitingThing> waiting;
    for (const auto &chapter : status.completedChapters)
        waiting += {Chapter, u"chapter/"_s + chapter.slug, waiting.size()};
    for (const auto &book : status.completedBooks)
        waiting += {Book, u"book/"_s + book.slug, waiting.size() - status.completedChapters.size()};
    if (status.foundCount() > 0)
        waiting += {Cards, u"cards"_s};
    const auto &pack = status.boosterPackCurrent;
    if (pack.isSealed() || (pack.isOpen() && !pack.cards.isEmpty()))
        waiting += {Pack, u"pack/%1"_s.arg(pack.id)};
    for (const auto &thing : waiting) {
        if (!left.contains(thing.name))
            return thing;
    }
    return {};
}
