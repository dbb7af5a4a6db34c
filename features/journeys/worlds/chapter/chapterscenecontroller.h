#pragma once

#include "chaptermap.h"
#include "features/journeys/worlds/journeydata.h"

#include <QQmlParserStatus>

class JourneyWorlds;

/// What happens on the map of a chapter. Its tasks end with the scene; how it looks and moves is the scene's own.
class ChapterSceneController : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// What the scene was opened with.
    Q_PROPERTY(QVariant world MEMBER m_givenWorld NOTIFY givenChanged)
    Q_PROPERTY(QVariant chapter MEMBER m_givenChapter NOTIFY givenChanged)
    Q_PROPERTY(QVariant nodes MEMBER m_givenNodes NOTIFY givenChanged)
    /// The screen was opened for the chapter that the player is in: what the journey knows of that now counts.
    Q_PROPERTY(bool current MEMBER m_givenAsCurrent NOTIFY givenChanged)
    Q_PROPERTY(int number READ number NOTIFY changed)
    Q_PROPERTY(QString worldSlug READ worldSlug NOTIFY changed)
    Q_PROPERTY(ChapterMap *map READ map NOTIFY mapChanged)
    /// The stop whose card is shown, and the kind of card; without a kind there is none.
    Q_PROPERTY(ChapterNodeData selected READ selected NOTIFY changed)
    Q_PROPERTY(QString card READ card NOTIFY changed)
    /// The map doesn't match the backend's chapter.
    Q_PROPERTY(bool invalid READ isInvalid NOTIFY mapChanged)
    Q_PROPERTY(bool touchable READ isTouchable NOTIFY changed)
    Q_PROPERTY(bool following READ isFollowing NOTIFY changed)
    /// From 0 to 1.
    Q_PROPERTY(double dimming READ dimming NOTIFY changed)
    /// The scene tells whether the great chest is on the screen.
    Q_PROPERTY(bool chestInSight MEMBER m_chestInSight NOTIFY givenChanged)
    Q_PROPERTY(bool starting READ isStarting NOTIFY changed)

public:
    using QObject::QObject;

    int number() const { return m_chapter.index; }
    QString worldSlug() const { return m_world.worldSlug; }
    ChapterMap *map() const { return m_map.get(); }
    ChapterNodeData selected() const { return m_map ? m_map->node(m_selected) : ChapterNodeData(); }
    QString card() const { return m_card; }
    bool isInvalid() const { return m_invalid; }
    bool isTouchable() const { return m_touchable && !m_following; }
    bool isFollowing() const { return m_following; }
    double dimming() const { return m_dimming; }
    bool isStarting() const { return m_starting; }

    /// A tap on a stop.
    Q_INVOKABLE void select(int number);
    Q_INVOKABLE void hideCard();
    /// What the card's button does.
    Q_INVOKABLE void play();
    /// The new stars lie in the chest.
    Q_INVOKABLE void presentationOver() { Q_EMIT presented(); }

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void givenChanged();
    void changed();
    void mapChanged();
    void presented();
    void jumpWanted(QPointF place);
    void flightWanted(QPointF place, int milliseconds);
    /// The chest that is worked for hops, or throws off its chains.
    void chestHops();
    void chestUnlocks();
    void unlockWanted(int number);
    /// Stars fly from a stop into the chest. It is of this type before; none (-1) when all are earned.
    void starsWanted(int fresh, int from, int chestBefore, int chestAfter);
    void closeWanted(bool withHistory);

private:
    App &app() const;
    JourneyWorlds &journey() const;
    bool isActiveChapter() const;
    QCoro::Task<> begin();
    QCoro::Task<> startChapter();
    QCoro::Task<> preview();
    QCoro::Task<> presentStars();
    QCoro::Task<> presentChest();
    QCoro::Task<> playTask(ChapterNodeData node);
    void playGame(const ChapterNodeData &node);
    bool isPlaying(const ChapterNodeData &node) const;
    void openEndpoint(const ChapterNodeData &endpoint);
    void dim(double dimming);

    QVariant m_givenWorld, m_givenChapter, m_givenNodes;
    bool m_givenAsCurrent = false;
    WorldData m_world;
    ChapterData m_chapter;
    std::shared_ptr<ChapterMap> m_map;
    int m_selected = -1;
    QString m_card;
    bool m_invalid = false;
    bool m_touchable = true;
    bool m_following = false;
    bool m_chestInSight = true;
    bool m_starting = false;
    bool m_presenting = false;
    double m_dimming = 1;
    Scope m_scope; // last: what waits in it uses the rest
};
