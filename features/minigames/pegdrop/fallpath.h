#pragma once

#include <QList>
#include <QPointF>
#include <QString>

#include <optional>

/// Where every beetle is in every frame of a drop, as the backend has worked it out.
struct FallPath {
    QList<QList<std::optional<QPointF>>> bugs; // units of the screen; nothing where a beetle stays as it is
    QList<bool> collisions; // by frame; may be shorter

    /// From the texts of the answer: JSON whose quotes and blanks may be escaped. What is broken has no frames.
    static FallPath read(const QString &paths, const QString &collisions);
    qsizetype frames() const;
    /// The last place that is known by then.
    std::optional<QPointF> at(qsizetype bug, qsizetype frame) const;
};
