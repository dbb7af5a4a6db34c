#pragma once

#include "app/app.h"

#include <QQmlParserStatus>

class GamesManager;
struct Jackpot;

/// One jackpot of a game as it stands now: its amount follows the backend's messages.
class JackpotView : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Its slug.
    Q_PROPERTY(QString game READ game WRITE setGame NOTIFY changed)
    /// Among the game's jackpots, the greatest first.
    Q_PROPERTY(int place MEMBER m_place NOTIFY changed)
    Q_PROPERTY(QString name READ name NOTIFY changed)
    /// The plate that its sign is made of.
    Q_PROPERTY(QString look READ look NOTIFY changed)
    /// Address; empty for the usual kind.
    Q_PROPERTY(QString picture READ picture NOTIFY changed)
    Q_PROPERTY(qint64 amount READ amount NOTIFY changed)
    /// For those who don't count to it.
    Q_PROPERTY(QString text READ text NOTIFY changed)
    Q_PROPERTY(bool active READ isActive NOTIFY changed)
    /// The player's rounds are too small to win it: says how much it takes. Empty otherwise.
    Q_PROPERTY(QString missingBet READ missingBet NOTIFY changed)

public:
    using QObject::QObject;

    QString game() const { return m_game; }
    void setGame(const QString &game);
    QString name() const;
    QString look() const;
    QString picture() const;
    qint64 amount() const;
    QString text() const;
    bool isActive() const;
    QString missingBet() const;

Q_SIGNALS:
    void changed();

private:
    struct Face {
        const char *name;
        const char *look;
    };

    void classBegin() override { }
    void componentComplete() override;
    const Jackpot *jackpot() const;
    const Face *face() const;

    App *m_app = nullptr;
    QString m_game;
    int m_place = 0;
    qint64 m_bet = 0; // of the last round, or as the player chose it before
};
