#pragma once

#include "app/app.h"
#include "features/calendars/bonuscalendar/bonuscalendardata.h"
#include "framework/features/action.h"

#include <QTimer>

class DailyBonusCalendar;

/// A slot for a ticket, which may be empty.
struct BonusTicket {
    Q_GADGET
    QML_VALUE_TYPE(bonusTicket)
    Q_PROPERTY(QList<int> symbols MEMBER symbols)
    Q_PROPERTY(int lit MEMBER lit)
    Q_PROPERTY(bool pending MEMBER pending)
    Q_PROPERTY(bool won READ hasWon)
public:
    QList<int> symbols; // none: the slot is empty
    int lit = 0; // that many of the first match
    bool pending = true; // nothing is drawn yet
    bool operator==(const BonusTicket &) const = default;
    bool hasWon() const { return !pending && lit > 1; }
};

/// One draw with all that its page shows.
struct BonusDraw {
    Q_GADGET
    QML_VALUE_TYPE(bonusDraw)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QDateTime start MEMBER start)
    Q_PROPERTY(bool upcoming MEMBER upcoming)
    Q_PROPERTY(QString day MEMBER day)
    Q_PROPERTY(QString monthKey MEMBER monthKey)
    Q_PROPERTY(QString time MEMBER time)
    Q_PROPERTY(QString date MEMBER date)
    Q_PROPERTY(bool forSale MEMBER forSale)
    Q_PROPERTY(QString price MEMBER price)
    Q_PROPERTY(QString prizePicture MEMBER prizePicture)
    Q_PROPERTY(QString prizeTitle MEMBER prizeTitle)
    Q_PROPERTY(QString prizeChips MEMBER prizeChips)
    Q_PROPERTY(QList<int> drawn MEMBER drawn)
    Q_PROPERTY(QList<BonusTicket> tickets MEMBER tickets)
    Q_PROPERTY(QList<BonusWinner> winners MEMBER winners)
public:
    QString slug;
    QDateTime start;
    bool upcoming = false;
    QString day; // "21st"
    QString monthKey;
    QString time;
    QString date;
    bool forSale = false;
    QString price;
    QString prizePicture;
    QString prizeTitle;
    QString prizeChips;
    QList<int> drawn;
    QList<BonusTicket> tickets;
    QList<BonusWinner> winners;
    bool operator==(const BonusDraw &) const = default;
};

/// The player's tickets for a draw, filled up with empty slots.
QList<BonusTicket> ticketSlots(const QList<BonusRaffleTicket> &tickets, const BonusBroadcast &draw, bool upcoming);
/// The draw that the picker begins with: the next one, else the last. -1 without draws.
int nextDraw(const QList<BonusDraw> &draws);

/// Tickets for the draws beside the calendar, and who has won.
class BonusRaffle : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BonusRaffle)
    Q_PROPERTY(QList<BonusDraw> draws READ draws NOTIFY updated)
    Q_PROPERTY(int next READ next NOTIFY updated)
    /// The draw whose page is open.
    Q_PROPERTY(BonusDraw selected READ selected NOTIFY updated)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit BonusRaffle(App &app);

    /// By their start.
    const QList<BonusDraw> &draws() const { return m_draws; }
    int next() const { return nextDraw(m_draws); }
    BonusDraw selected() const { return draw(m_selected); }
    Q_INVOKABLE void select(int row);
    Q_INVOKABLE BonusDraw draw(const QString &slug) const;
    /// Leads to the currency when there is too little. True when it has asked the backend.
    Q_INVOKABLE bool buyTicket(const QString &slug);

Q_SIGNALS:
    void updated();

private:
    void update();
    BonusDraw shown(const BonusBroadcast &broadcast) const;
    QCoro::Task<Outcome> bookTicket(QString slug);

    App &m_app;
    DailyBonusCalendar &m_calendar;
    QList<BonusDraw> m_draws;
    QString m_selected;
    QTimer m_nextStart;
    Action *const m_buying;
};
