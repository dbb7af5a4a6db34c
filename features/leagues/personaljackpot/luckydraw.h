#pragma once

#include "foundation/scope.h"
#include "framework/features/feature.h"
#include "jackpotapi.h"

#include <QQmlParserStatus>

class PersonalJackpot;

struct LuckyBall {
    Q_GADGET
    QML_VALUE_TYPE(luckyBall)
    Q_PROPERTY(int number MEMBER number)
    /// The number is both drawn and the player's.
    Q_PROPERTY(bool hit MEMBER hit)
public:
    int number = 0;
    bool hit = false;
    bool operator==(const LuckyBall &) const = default;
};

/// A draw while it is watched: it asks for a number, has the wheel turn to it, shows it, and asks again. It ends with
/// its screen; the backend keeps how far it has come.
class LuckyDraw : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(bool drawing READ isDrawing NOTIFY changed)
    /// All is drawn: the prize can be collected.
    Q_PROPERTY(bool over READ isOver NOTIFY changed)
    /// The draw was begun earlier.
    Q_PROPERTY(bool resumed READ isResumed NOTIFY changed)
    Q_PROPERTY(int spinsLeft READ spinsLeft NOTIFY changed)
    Q_PROPERTY(QList<LuckyBall> ownBalls READ ownBalls NOTIFY changed)
    Q_PROPERTY(QList<LuckyBall> drawnBalls READ drawnBalls NOTIFY changed)
    Q_PROPERTY(int hits READ hits NOTIFY changed)
    /// The lowest first.
    Q_PROPERTY(QList<LuckyPrize> prizes READ prizes NOTIFY changed)
    /// The highest secured prize, and the one within reach; -1 for none.
    Q_PROPERTY(int safeField READ safeField NOTIFY changed)
    Q_PROPERTY(int possibleField READ possibleField NOTIFY changed)
    Q_PROPERTY(bool won READ hasWon NOTIFY changed)
    Q_PROPERTY(QString prize READ prize NOTIFY changed)

public:
    explicit LuckyDraw(QObject *parent = nullptr) : QObject(parent) { }

    bool isDrawing() const { return m_drawing; }
    bool isOver() const { return m_over; }
    bool isResumed() const { return m_state.status == PersonalJackpots::JackpotStatus::Closed; }
    int spinsLeft() const { return m_state.drawSpins; }
    QList<LuckyBall> ownBalls() const { return balls(m_own, m_state.drawNumbers); }
    QList<LuckyBall> drawnBalls() const { return balls(m_state.drawNumbers, m_own); }
    int hits() const;
    QList<LuckyPrize> prizes() const { return m_state.drawPrizes; }
    int safeField() const { return m_safe; }
    int possibleField() const { return m_possible; }
    bool hasWon() const { return m_state.hasWon(); }
    QString prize() const { return m_state.prizeText(); }

    /// Begins the draw or goes on with it. With fewer numbers than a full set the player is asked first.
    Q_INVOKABLE void play();
    /// The wheel stands at the number.
    Q_INVOKABLE void turned() { Q_EMIT wheelStopped(); }
    Q_INVOKABLE void collect();
    /// The screen goes: no further number is asked for.
    Q_INVOKABLE void leave() { m_left = true; }

Q_SIGNALS:
    void changed();
    void turnWanted(int number);
    void wheelStopped();
    void shown(bool hit);
    /// The summary is due; also at once, for a draw that was finished earlier.
    void finished();

protected:
    void classBegin() override { }
    void componentComplete() override;

private:
    static QList<LuckyBall> balls(const QList<int> &numbers, const QList<int> &others);
    void take(const LuckyDrawState &state);
    void followNumbers();
    QCoro::Task<bool> load();
    QCoro::Task<> begin();
    QCoro::Task<> draw();
    QCoro::Task<> catchUp();

    PersonalJackpot *m_jackpot = nullptr;
    App *m_app = nullptr;
    LuckyDrawState m_state;
    QList<int> m_own;
    int m_safe = -1;
    int m_possible = -1;
    bool m_drawing = false;
    bool m_behind = false; // a number may have been drawn, and nobody could tell
    bool m_over = false;
    bool m_left = false;
    Loading *const m_loading = new Loading(this);
    Scope m_scope;
};
