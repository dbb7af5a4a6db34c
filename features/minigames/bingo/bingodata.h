#pragma once

#include <QList>
#include <QObject>
#include <QtQml/qqmlregistration.h>

struct BingoPayout {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(qint64 amount MEMBER amount)
public:
    QString type;
    qint64 amount = 0;
    bool operator==(const BingoPayout &) const = default;
};

struct TicketBall {
    Q_GADGET
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(int column MEMBER column)
    Q_PROPERTY(int row MEMBER row)
    Q_PROPERTY(bool clicked MEMBER clicked)
    Q_PROPERTY(bool drawn MEMBER drawn)
public:
    int number = 0;
    int column = 0; // from 1
    int row = 0; // from 1
    bool clicked = false; // the player hit it
    bool drawn = false;
    bool operator==(const TicketBall &) const = default;
};

struct BingoDrawing {
    Q_GADGET
    QML_VALUE_TYPE(bingoDrawing)
    Q_PROPERTY(int number MEMBER number)
    Q_PROPERTY(int column MEMBER column)
    /// From 0 to 4.
    Q_PROPERTY(int hue READ hue)
public:
    int number = 0;
    int column = 0; // of the ticket, from 1
    bool operator==(const BingoDrawing &) const = default;

    int hue() const { return column >= 1 && column <= 4 ? column - 1 : 4; }
};

struct BingoUpgrade {
    Q_GADGET
    Q_PROPERTY(qint64 upgradeCostAmount MEMBER upgradeCostAmount)
    Q_PROPERTY(QList<BingoPayout> payoutBingo MEMBER payoutBingo)
public:
    qint64 upgradeCostAmount = 0;
    QList<BingoPayout> payoutBingo;
    bool operator==(const BingoUpgrade &) const = default;
};

/// A field of the ticket as the player sees it.
struct BingoField {
    Q_GADGET
    QML_VALUE_TYPE(bingoField)
    Q_PROPERTY(int number MEMBER number CONSTANT)
    Q_PROPERTY(int column MEMBER column CONSTANT)
    Q_PROPERTY(int row MEMBER row CONSTANT)
    Q_PROPERTY(bool hit MEMBER hit CONSTANT)
    Q_PROPERTY(bool drawn MEMBER drawn CONSTANT)
    /// Its ball can still be seen.
    Q_PROPERTY(bool onRail MEMBER onRail CONSTANT)
    /// From 0 to 4 on a full line, else -1.
    Q_PROPERTY(int letter MEMBER letter CONSTANT)
public:
    int number = 0;
    int column = 0; // from 0
    int row = 0;
    bool hit = false;
    bool drawn = false;
    bool onRail = false;
    int letter = -1;
    bool operator==(const BingoField &) const = default;
};

/// The game as the backend keeps it: every answer brings it whole.
struct BingoData {
    Q_GADGET
    QML_VALUE_TYPE(bingoData)
    Q_PROPERTY(QString status MEMBER status)
    Q_PROPERTY(int ballsMax MEMBER ballsMax)
    Q_PROPERTY(int ballsCurrent MEMBER ballsCurrent)
    Q_PROPERTY(int progress MEMBER progress)
    Q_PROPERTY(int ballDrawOffset MEMBER ballDrawOffset)
    Q_PROPERTY(QList<BingoPayout> payoutField MEMBER payoutField)
    Q_PROPERTY(QList<BingoPayout> payoutBingo MEMBER payoutBingo)
    Q_PROPERTY(QList<TicketBall> ticketBalls MEMBER ticketBalls)
    Q_PROPERTY(QList<BingoDrawing> drawing MEMBER drawing)
    Q_PROPERTY(bool hasBingo MEMBER hasBingo)
    Q_PROPERTY(BingoUpgrade upgrade MEMBER upgrade)

    Q_PROPERTY(double filling READ filling)
    Q_PROPERTY(int drawnBalls READ drawnBalls)
    Q_PROPERTY(bool complete READ isComplete)
    Q_PROPERTY(int hitCount READ hitCount)
    Q_PROPERTY(int missCount READ missCount)
    Q_PROPERTY(QList<BingoDrawing> playedFields READ playedFields)
    Q_PROPERTY(QList<BingoField> fields READ fields)
    Q_PROPERTY(QString hitBonusText READ hitBonusText)
    Q_PROPERTY(QString bingoText READ bingoText)
    Q_PROPERTY(QString bingoShortText READ bingoShortText)
    Q_PROPERTY(QString upgradedBingoText READ upgradedBingoText)
    Q_PROPERTY(QString upgradeCostText READ upgradeCostText)
    Q_PROPERTY(QString totalText READ totalText)
    /// A wager is offered.
    Q_PROPERTY(bool upgradable READ isUpgradable)
public:
    QString status;
    int ballsMax = 0;
    int ballsCurrent = 0;
    int progress = 0;
    int ballDrawOffset = 0; // seconds from one ball to the next
    QList<BingoPayout> payoutField;
    QList<BingoPayout> payoutBingo;
    QList<TicketBall> ticketBalls;
    QList<BingoDrawing> drawing; // the oldest first
    bool hasBingo = false;
    BingoUpgrade upgrade;
    bool operator==(const BingoData &) const = default;

    /// Of the drum, from 0 to 1.
    double filling() const { return ballsMax > 0 ? std::clamp(double(ballsCurrent) / ballsMax, 0., 1.) : 1; }
    int drawnBalls() const { return int(drawing.size()); }
    /// No ball is left to be drawn.
    bool isComplete() const { return status == u"collectable" || (ballsMax > 0 && drawnBalls() >= ballsMax); }
    bool isUpgradable() const { return !upgrade.payoutBingo.isEmpty(); }
    int hitCount() const;
    int missCount() const;
    qint64 payoutHitBonusAmount() const;
    qint64 payoutBingoAmount() const;
    qint64 upgradedPayoutBingoAmount() const;
    qint64 totalCollectAmount() const;
    /// The balls that lie on the rail, the oldest first.
    QList<BingoDrawing> playedFields() const { return drawing.last(std::min<qsizetype>(onRail, drawing.size())); }
    QList<BingoField> fields() const;

    QString hitBonusText() const;
    QString bingoText() const;
    QString bingoShortText() const;
    QString upgradedBingoText() const;
    QString upgradeCostText() const;
    QString totalText() const;

    static constexpr int onRail = 4;

private:
    QHash<int, int> letters() const;
};
