#pragma once

#include "sandbox/server.h"
#include "sandbox/texts.h"

#include <QPointF>

/// The worlds of the season. The bundles that the client draws and the rules of the backend are made from the same
/// plans, so that they always fit.
namespace Backend::JourneyPart {

enum class Kind { Start, Task, Plus, Prize, Multiplier, Shortcut, Compass, End };

struct Way {
    int to = 0;
    bool hidden = false; // until a compass finds it
    QPointF leaving;
    QPointF arriving;
};

struct Stop {
    int number = 0;
    Kind kind = Kind::Task;
    int difficulty = 0;
    bool hidden = false;
    QPointF at;
    QList<Way> next;
};

struct Chapter {
    int number = 0;
    const char *landmark = "";
    QPointF at; // on the island
    QList<int> next;
    bool plus = false;
    bool vault = false;
    bool hidden = false;
    QStringList pieces; // of its ground
    QList<Stop> stops;

    int width() const { return int(pieces.size()) * 900; }
};

struct World {
    const char *slug;
    Title name;
    const char *look; // the name of its pictures
    QPointF at; // in the sea
    bool locked = false; // of a later season
    bool event = false;
    QList<Chapter> chapters;
};

const QList<World> &worlds();
const World &worldOf(const QString &slug);

BundleFiles worldBundle(const World &world);
BundleFiles chapterBundle(const World &world, const Chapter &chapter);

} // namespace Backend::JourneyPart
