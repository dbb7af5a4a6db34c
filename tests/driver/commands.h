#pragma once

#include <QSize>
#include <QStringList>

/// What the driver can do. Each returns the exit code of the program.
namespace Driver {

/// Files of steps, or steps themselves.
int walk(const QStringList &steps, const QString &pictures);
/// A row for each stretch that the files measure.
int measureFrames(const QStringList &files);
/// How long the main screens of all features take from the tap on, or that of one.
int measureOpenings(const QString &feature);
/// What scenes leave behind that were opened and closed: memory, and what still moves.
int measureClosed(const QString &feature);
int takePictures(const QString &skin, const QString &feature, const QString &folder, QSize size);
/// What is wrong with the scenes of all features, or of one, on three screens or on one of that size. Pictures of them
/// go into the folder.
int listFaults(const QString &feature, const QString &folder, QSize size, const QString &skin, const QString &locale);
/// Of the pictures in that folder.
int makeSheets(const QString &feature, const QString &folder);
/// So many steps, or "60min" at a player's speed. The way is one of those of bench/monkey.
int runMonkey(quint32 seed, const QString &length, const QString &way);
/// Again and again, while the monkey collects and buys.
int killClients(quint32 seed, int kills);
/// The client that they are.
int runPrey(const QString &server, quint32 seed, int deeds);

inline int refuse(const QString &why)
{
    std::fputs(qUtf8Printable(why + u'\n'), stderr);
    return 1;
}

} // namespace Driver
