#pragma once

#include "journeydata.h"

/// What views work out from records.
class JourneyTools : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE static ChestView chestOf(const ChapterNodeData &endpoint) { return ChestView::of(endpoint); }
    Q_INVOKABLE static ChestView chest(int type, const QString &state) { return {type, state}; }
    /// The stars that a chest costs; 0 when nothing tells.
    Q_INVOKABLE static int goalOf(const ChapterNodeData &endpoint, int chest);
    /// How far a stage is, from 0 to 1, and the same in numbers: "18 / 25".
    Q_INVOKABLE static double progressOf(const ChapterNodeData &node, int stage);
    Q_INVOKABLE static QString progressText(const ChapterNodeData &node, int stage);
    /// Jokers can finish the stages one after the other. 0: not this one, or not yet.
    Q_INVOKABLE static int jokersFor(const ChapterNodeData &node, int stage);
    /// The address of what a stage brings; keys to the next stops have the colours of their stone.
    Q_INVOKABLE static QString rewardImage(const QString &key, const QString &image, const ChapterNodeData &node);
};
