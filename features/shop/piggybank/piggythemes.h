#pragma once

#include <QString>

/// The pig's room and tiles have addresses of their own in every theme.
struct PiggyTheme {
    QString key; // "default", "halloween"
    QString folder;
    QString scene;
    QString popup = {}; // tells of a sale

    QString scenePath() const { return folder + QStringLiteral("/scenes/") + scene; }
    QString teaserPath(const QString &kind) const { return folder + QStringLiteral("/Prefabs/") + kind; }

    /// The default one for a name that nobody knows.
    static const PiggyTheme &of(const QString &key);
    /// By the address of one of its scenes.
    static const PiggyTheme &at(const QString &address);
    static const QList<PiggyTheme> &all();
};
