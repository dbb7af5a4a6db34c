#pragma once

#include "journeydata.h"
#include "seasondata.h"

/// What the backend has last told of the journey, in answers and push messages. It tells what has really changed.
class JourneyStatus : public QObject
{
    Q_OBJECT

public:
    using QObject::QObject;

    const WorldData &activeWorld() const { return m_world; }
    const ChapterData &activeChapter() const { return m_chapter; }
    const QList<ChapterNodeData> &activeChapterNodes() const { return m_nodes; }
    /// Empty, with the number 0 and no type, while there is none.
    ChapterNodeData activeNode() const;
    ChapterNodeData currentEndpoint() const;
    const JourneySeason &season() const { return m_season; }
    int plusKeyAmount() const { return m_plusKeys; }
    const QStringList &userPlusPasses() const { return m_plusPasses; }
    QList<int> userPlusPassNumbers() const;
    /// The 12 of "journey-pass12"; 0 without one.
    static int plusPassNumber(const QString &slug);
    const TreasureMap &treasureMapData() const { return m_treasureMap; }
    const PlusKeyFactory &plusKeyFactory() const { return m_keyFactory; }
    const JourneyOverchargeChest &overchargeChest() const { return m_overchargeChest; }
    const JourneyFinished &journeyFinished() const { return m_finished; }
    bool hasJourneyStarted() const;
    bool isActiveChapterAllPlusNodesCompleted() const;
    /// An event's world closes while the season still runs, and has a screen of its own.
    bool isEventWorld(const WorldData &world) const
    {
        return m_season.start < world.expired && world.expired < m_season.end;
    }
    /// Of the chapter's map that is open now, the chapter that the player is in.
    bool isHere(const WorldData &world, const ChapterData &chapter) const;

    /// The whole journey, as an answer tells it.
    void apply(const Json &data);
    /// A push message.
    void parse(const Json &payload);
    void setPlace(const WorldData &world, const ChapterData &chapter, const QList<ChapterNodeData> &nodes);
    void setOverchargeChest(const JourneyOverchargeChest &chest);

Q_SIGNALS:
    void changed();
    void activeWorldChanged(const WorldData &world);
    void activeChapterChanged(const ChapterData &chapter);
    void chapterNodeChanged(int number, const ChapterNodeData &node);
    void journeyReplay();
    void plusPassPurchased();
    void overchargeProgressed();

private:
    void setWorld(const WorldData &world);
    void setChapter(const ChapterData &chapter);
    void setNodes(const QList<ChapterNodeData> &nodes);
    void setFinished(const JourneyFinished &finished);
    void updateNode(const Json &json);
    void updateProgress(const Json &progress);

    WorldData m_world;
    ChapterData m_chapter;
    QList<ChapterNodeData> m_nodes; // node n is element n
    JourneySeason m_season;
    int m_plusKeys = 0;
    QStringList m_plusPasses;
    TreasureMap m_treasureMap;
    PlusKeyFactory m_keyFactory;
    JourneyOverchargeChest m_overchargeChest;
    std::optional<JourneyFinished> m_knownFinished;
    JourneyFinished m_finished;
};
