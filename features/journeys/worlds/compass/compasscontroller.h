#pragma once

#include "features/journeys/worlds/journeydata.h"

#include "foundation/scope.h"
#include "ui/audio/jukebox.h"

#include <QQmlParserStatus>
#include <QRandomGenerator>

/// A compass that searches, teases, and settles on what the player has found.
class CompassController : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    Q_PROPERTY(QVariant nodeConfig MEMBER m_given NOTIFY changed)
    Q_PROPERTY(Jukebox *jukebox MEMBER m_jukebox NOTIFY changed)
    Q_PROPERTY(JourneyStageConfig stage READ stage NOTIFY changed)
    /// Where the needle is drawn to, from 0 to 6; -1 while it spins freely.
    Q_PROPERTY(int target READ target NOTIFY changed)
    /// How many finds have folded away, in their order; the found one stays.
    Q_PROPERTY(int folded READ folded NOTIFY changed)
    Q_PROPERTY(int found READ found NOTIFY changed)
    /// The dial makes room for the find.
    Q_PROPERTY(bool revealed READ isRevealed NOTIFY revealedChanged)

public:
    using QObject::QObject;

    const JourneyStageConfig &stage() const { return m_stage; }
    int target() const { return m_target; }
    int folded() const { return m_folded; }
    /// The place of the find on the dial; -1 for one that this version doesn't know.
    int found() const { return int(m_stage.randomEventType) - 1; }
    bool isRevealed() const { return m_revealed; }

    /// The pause after a hop, in milliseconds: ever longer.
    static int pauseAfter(int hop, int hops) { return std::max(150, hop * hop * 800 / (hops * hops)); }

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void changed();
    void revealedChanged();
    /// A push that turns the needle.
    void pushed(double force);
    void closeWanted();

private:
    QCoro::Task<> reveal();
    QCoro::Task<> search();
    void pointTo(int target);
    void set(int &member, int value);
    static bool chance() { return QRandomGenerator::global()->bounded(2) == 0; }

    QVariant m_given;
    Jukebox *m_jukebox = nullptr;
    JourneyStageConfig m_stage;
    int m_target = -1;
    int m_folded = 0;
    bool m_revealed = false;
    Scope m_scope;
};
