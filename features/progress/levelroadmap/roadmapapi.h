#pragma once

#include "foundation/richtext.h"
#include "records/reward.h"

#include <QtQml/qqmlregistration.h>

#include <optional>

/// The feature that a milestone presents, and what reaching it pays.
struct RoadmapItem {
    Q_GADGET
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(QString slug MEMBER slug)
    Q_PROPERTY(QString description MEMBER description)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool collected MEMBER collected)
public:
    QString name;
    QString slug;
    QString description;
    QList<SerializedReward> rewards; // the first stands for all
    bool collected = false;
    bool operator==(const RoadmapItem &) const = default;
};

/// A level that brings something.
struct RoadmapMilestone {
    Q_GADGET
    QML_VALUE_TYPE(roadmapMilestone)
    Q_PROPERTY(int level MEMBER level)
    Q_PROPERTY(QList<RoadmapItem> items MEMBER items)

    Q_PROPERTY(QString name READ name)
    Q_PROPERTY(QString description READ description)
    Q_PROPERTY(QString slug READ slug)
    Q_PROPERTY(QList<SerializedReward> rewards READ rewards)
    /// Its reward waits for whoever has come so far.
    Q_PROPERTY(bool pays READ pays)
    /// The great sign at the end of the road.
    Q_PROPERTY(bool isFinal READ isFinal)
public:
    int level = 0;
    QList<RoadmapItem> items; // only the first counts
    bool operator==(const RoadmapMilestone &) const = default;

    RoadmapItem item() const { return items.value(0); }
    QString name() const { return item().name; }
    QString description() const { return RichText::plain(RichText::trusted(item().description)); }
    QString slug() const;
    QList<SerializedReward> rewards() const { return item().rewards; }
    bool pays() const { return !item().rewards.isEmpty() && !item().collected; }
    bool isFinal() const { return slug() == u"fabulous-las-vegas"; }
};

struct RoadmapData {
    Q_GADGET
    Q_PROPERTY(QList<RoadmapMilestone> milestones MEMBER milestones)
    Q_PROPERTY(int countMilestones MEMBER countMilestones)
public:
    QList<RoadmapMilestone> milestones; // the last one is the highest
    int countMilestones = 0; // 0 or less: there is no road
    bool operator==(const RoadmapData &) const = default;
};

/// The road from level 1 to the highest milestone: where each level stands, in units, and what it brings.
struct LevelRoad {
    Q_GADGET
    QML_VALUE_TYPE(levelRoad)
    Q_PROPERTY(int top READ top)
    Q_PROPERTY(double length READ length)
public:
    LevelRoad() = default;
    explicit LevelRoad(const QList<RoadmapMilestone> &milestones);
    bool operator==(const LevelRoad &) const = default;

    int top() const { return int(m_places.size()); }
    double length() const { return m_places.isEmpty() ? 0 : m_places.last(); }
    /// 0 when no level has any.
    int lastMilestone() const { return m_milestones.isEmpty() ? 0 : m_milestones.last().level; }
    Q_INVOKABLE bool isMilestone(int level) const;
    /// The first milestone whose reward waits at that level; one without a level when there is none.
    RoadmapMilestone waitingAt(int level) const;
    /// Its reward was paid.
    void setCollected(int level);

    Q_INVOKABLE double placeOf(int level) const { return m_places.value(level - 1, length()); }
    /// The first level from there on.
    Q_INVOKABLE int levelFrom(double place) const;
    /// The milestones have numbers from 0; one without a level ends them.
    Q_INVOKABLE int milestoneFrom(double place) const;
    Q_INVOKABLE RoadmapMilestone milestone(int number) const { return m_milestones.value(number); }

    /// Where the marker stands when the road opens.
    static int startOf(int level, std::optional<int> shown) { return std::min(level, shown.value_or(level)); }

private:
    QList<double> m_places; // by level
    QList<RoadmapMilestone> m_milestones; // by level, without those that nobody sees
};
