#pragma once

#include "foundation/json.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

#include <optional>

struct ScratchTile {
    Q_GADGET
    QML_VALUE_TYPE(scratchTile)
    Q_PROPERTY(QString item MEMBER item)
    Q_PROPERTY(qint64 chips MEMBER chips)
    Q_PROPERTY(qint64 jokers MEMBER jokers)
    /// Address of its picture.
    Q_PROPERTY(QString picture READ picture)
    Q_PROPERTY(bool hasChips READ hasChips)
    Q_PROPERTY(QString amountText READ amountText)
    Q_CLASSINFO("json quiet", "chips jokers")
public:
    QString item;
    qint64 chips = 0;
    qint64 jokers = 0;
    bool operator==(const ScratchTile &) const = default;

    QString picture() const;
    bool hasChips() const { return chips >= 1; }
    /// Empty for a tile without a value.
    QString amountText() const;
};

/// What three of a kind bring.
struct TripleSymbolBonusInfo {
    Q_GADGET
    Q_PROPERTY(qint64 horseshoe MEMBER horseshoe)
    Q_PROPERTY(qint64 clover MEMBER clover)
    Q_PROPERTY(qint64 seven MEMBER seven)
    Q_PROPERTY(qint64 joker MEMBER joker)
    Q_CLASSINFO("json:horseshoe", "symbol-horseshoe")
    Q_CLASSINFO("json:clover", "symbol-cloverleaf")
    Q_CLASSINFO("json:seven", "symbol-tripple-seven")
    Q_CLASSINFO("json:joker", "symbol-joker")
public:
    qint64 horseshoe = 0;
    qint64 clover = 0;
    qint64 seven = 0;
    qint64 joker = 0;
    bool operator==(const TripleSymbolBonusInfo &) const = default;
};

/// A line of the triple bonuses beside the tiles.
struct TripleBonusLine {
    Q_GADGET
    QML_VALUE_TYPE(tripleBonusLine)
    Q_PROPERTY(QString picture MEMBER picture CONSTANT)
    Q_PROPERTY(QString amountText MEMBER amountText CONSTANT)
    /// The player has turned three of them.
    Q_PROPERTY(bool won MEMBER won CONSTANT)
public:
    QString picture;
    QString amountText;
    bool won = false;
    bool operator==(const TripleBonusLine &) const = default;
};

/// A card as it stands: every answer brings it whole.
struct ScratchCardData {
    Q_GADGET
    QML_VALUE_TYPE(scratchCardData)
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(Json fields MEMBER fields)
    Q_PROPERTY(QList<int> revealed MEMBER revealed)
    Q_PROPERTY(qint64 tripleBonus MEMBER tripleBonus)
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(TripleSymbolBonusInfo tripleSymbolBonusInfo MEMBER tripleSymbolBonusInfo)
    Q_CLASSINFO("json:state", "status")
    Q_CLASSINFO("json:tripleBonus", "firstPriceChips")
    Q_CLASSINFO("json:tripleSymbolBonusInfo", "key")

    /// All nine; what a covered one holds may not be known yet.
    Q_PROPERTY(QList<ScratchTile> tiles READ tiles)
    Q_PROPERTY(bool fresh READ isFresh)
    Q_PROPERTY(bool over READ isOver)
    Q_PROPERTY(bool collected READ isCollected)
    Q_PROPERTY(QString tripleBonusText READ tripleBonusText)
    Q_PROPERTY(QList<TripleBonusLine> bonusLines READ bonusLines)
    Q_PROPERTY(bool hasTripleBonus READ hasTripleBonus)
    Q_PROPERTY(double wonChips READ wonChips)
    Q_PROPERTY(double wonJokers READ wonJokers)
public:
    enum State { New, Reveal1, Reveal2, Collectable, Collected };

    QString state;
    Json fields; // by place: a list of records would close up over a missing one
    QList<int> revealed; // in the order of turning
    qint64 tripleBonus = 0; // 0: none
    QString type;
    TripleSymbolBonusInfo tripleSymbolBonusInfo;
    bool operator==(const ScratchCardData &) const = default;

    QList<ScratchTile> tiles() const;
    State stage() const;
    bool isFresh() const { return stage() == New; }
    /// Three tiles are turned: no more can be.
    bool isOver() const { return stage() >= Collectable; }
    bool isCollected() const { return stage() == Collected; }
    Q_INVOKABLE bool isRevealed(int tile) const { return revealed.contains(tile); }
    bool hasTripleBonus() const { return tripleBonus != 0; }
    QString tripleBonusText() const;
    QList<TripleBonusLine> bonusLines() const;
    /// What the player's tiles and the triple bonus bring.
    qint64 chips() const;
    qint64 jokers() const;
    double wonChips() const { return double(chips()); }
    double wonJokers() const { return double(jokers()); }

private:
    qint64 sum(qint64 ScratchTile::*value) const;
};

/// A card that is for sale.
struct ScratchCardOption {
    Q_GADGET
    QML_VALUE_TYPE(scratchCardOption)
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(int price MEMBER price)
    Q_PROPERTY(qint64 chipsPrice MEMBER chipsPrice)
    Q_PROPERTY(qint64 maxChips MEMBER maxChips)
    Q_PROPERTY(std::optional<qint64> maxJokers MEMBER maxJokers)
    Q_CLASSINFO("json:id", "itemId")
    Q_CLASSINFO("json:price", "JokerPrice")

    Q_PROPERTY(QString maxChipsText READ maxChipsText)
    Q_PROPERTY(QString chipsPriceText READ chipsPriceText)
    /// Empty when it brings no jokers.
    Q_PROPERTY(QString maxJokersText READ maxJokersText)
public:
    QString id;
    int price = 0; // in jokers
    qint64 chipsPrice = 0;
    qint64 maxChips = 0;
    std::optional<qint64> maxJokers;
    bool operator==(const ScratchCardOption &) const = default;

    QString maxChipsText() const;
    QString chipsPriceText() const;
    QString maxJokersText() const { return maxJokers ? QString::number(*maxJokers) : QString(); }
};
