#pragma once

#include "app/app.h"
#include "foundation/records.h"
#include "framework/games/game.h"

#include <QQmlParserStatus>

/// Someone who won a jackpot.
struct JackpotWinnerScore {
    Q_GADGET
    QML_VALUE_TYPE(jackpotWinnerScore)
    Q_PROPERTY(QString userName MEMBER userName)
    Q_PROPERTY(QString avatarUrl MEMBER avatarUrl)
    Q_PROPERTY(qint64 winAmount MEMBER winAmount)
    Q_PROPERTY(qint64 winTimestamp MEMBER winTimestamp)
    /// Ready to be read.
    Q_PROPERTY(QString amount READ amount)
    Q_PROPERTY(QString date READ date)
    Q_CLASSINFO("json:avatarUrl", "userPic")
    Q_CLASSINFO("json:winTimestamp", "date")
    Q_CLASSINFO("json skip", "amount date")
public:
    QString userName;
    QString avatarUrl;
    qint64 winAmount = 0;
    qint64 winTimestamp = 0; // in seconds
    bool operator==(const JackpotWinnerScore &) const = default;

    QString amount() const;
    QString date() const;
};

/// Who won the jackpots of a game lately, the last one first.
class JackpotWinners : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Its slug.
    Q_PROPERTY(QString game MEMBER m_game NOTIFY gameChanged)
    /// How many jackpots it has, and whether only spins for jokers win them.
    Q_PROPERTY(int jackpots READ jackpots NOTIFY gameChanged)
    Q_PROPERTY(bool forJokers READ isForJokers NOTIFY gameChanged)
    Q_PROPERTY(QList<JackpotWinnerScore> scores MEMBER m_scores NOTIFY changed)
    /// The backend has told.
    Q_PROPERTY(bool known MEMBER m_known NOTIFY changed)

public:
    using QObject::QObject;

    int jackpots() const;
    bool isForJokers() const;
    Q_INVOKABLE void load();

Q_SIGNALS:
    void gameChanged();
    void changed();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    const Game *known() const;
    static QCoro::Task<> load(App &app, QPointer<JackpotWinners> self, QString gameId);

    QString m_game;
    QList<JackpotWinnerScore> m_scores;
    bool m_known = false;
};
