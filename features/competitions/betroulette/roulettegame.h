#pragma once

#include "foundation/records.h"
#include "records/avatardata.h"

#include <QColor>
#include <QDateTime>

namespace Roulette {
Q_NAMESPACE

enum class GameState {
    Unknown,
    Inactive,
    Waiting, // the pot is open
    Countdown, // so it is now, until the draw
    Drawing, // bets are closed, and the winner is known
};
Q_ENUM_NS(GameState)

/// One stake: a slice of the wheel, told in shares of the full turn.
struct Bet {
    Q_GADGET
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString colorText MEMBER colorText)
    Q_PROPERTY(double from MEMBER from)
    Q_PROPERTY(double to MEMBER to)
    Q_PROPERTY(qint64 amount MEMBER amount)
    Q_CLASSINFO("json:colorText", "color")
    Q_CLASSINFO("json:amount", "bet")
public:
    QString userId;
    QString colorText; // "#RRGGBB", or "#RRGGBBAA"
    double from = 0;
    double to = 0;
    qint64 amount = 0;
    bool operator==(const Bet &) const = default;

    /// Transparent when it can't be read.
    QColor color() const;
    double size() const { return to - from; }
    /// So large that the wheel shakes.
    bool isHuge() const { return size() > 0.8 && size() != 1; }
};

struct Pot {
    Q_GADGET
    Q_PROPERTY(int maxPlayers MEMBER maxPlayers)
    Q_PROPERTY(int currentPlayers MEMBER currentPlayers)
    Q_PROPERTY(double betStep MEMBER betStep)
    Q_PROPERTY(double maxBet MEMBER maxBet)
    Q_PROPERTY(qint64 betSum MEMBER betSum)
    Q_PROPERTY(QDateTime nextStep MEMBER nextStep)
    Q_PROPERTY(QList<Roulette::Bet> bets MEMBER bets)
    Q_CLASSINFO("json skip", "state winner needlePos")
public:
    int maxPlayers = 0;
    int currentPlayers = 0;
    double betStep = 0; // shares of the wallet
    double maxBet = 0;
    GameState state = GameState::Unknown;
    qint64 betSum = 0;
    QDateTime nextStep; // the end of this phase; invalid for none
    AvatarData winner; // without an id until there is one
    double needlePos = 0; // where the needle stops, in shares of the full turn
    QList<Bet> bets;
    bool operator==(const Pot &) const = default;

    /// When the countdown or the draw is over for those who watch: a second before the server goes on.
    QDateTime drawEnd() const { return nextStep.isValid() ? nextStep.addSecs(-1) : QDateTime(); }
    const Bet *betOf(const QString &userId) const;
};

struct GameData {
    Q_GADGET
    Q_PROPERTY(int users MEMBER users)
    Q_PROPERTY(double bankShare MEMBER bankShare)
    Q_PROPERTY(int roundDuration MEMBER roundDuration)
    Q_PROPERTY(Roulette::Pot pot MEMBER pot)
public:
    int users = 0; // who watch
    double bankShare = 0;
    int roundDuration = 0; // seconds
    Pot pot;
    bool operator==(const GameData &) const = default;
};

/// None for a state that can't be trusted, such as one of an unknown phase: the last one then stays.
std::optional<GameData> readGame(const Json &gameData);

/// The wheel's slices, with what lies free before each of them and behind the last.
struct Slices {
    QList<qreal> weights;
    QVariantList colors;
};
Slices slicesOf(const QList<Bet> &bets, const QColor &free);

} // namespace Roulette
