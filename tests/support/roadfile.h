#pragma once

#include "road.h"

/// A road written as text, a step a line: "tap Collect". docs/testing.md has the words.
class RoadFile
{
public:
    /// Hears of "measure <name>", and of "end" with an empty name.
    using Measure = std::function<void(const QString &name)>;

    RoadFile(const QStringList &lines, const QString &path);
    static RoadFile read(const QString &path);

    bool isEmpty() const { return m_steps.isEmpty(); }
    Words place() const { return {{}, m_path, 1}; }
    /// With what its lines "with", "locale", "skin", "size" and "pages" say.
    RoadOptions options(RoadOptions options = {}) const;
    bool walk(Road &road, const Measure &measure = {}) const;

private:
    struct Step {
        QString verb;
        Words rest;
    };
    QByteArray m_path;
    QList<Step> m_steps;
};
