#pragma once

#include "framework/games/game.h"

#include <QSet>
#include <QtQml/qqmlregistration.h>

/// Where the games of a list stand: pure functions from categories to cells, in units along the list.
namespace GameListLayout {

struct Cell {
    Q_GADGET
    QML_VALUE_TYPE(gameListCell)
    Q_PROPERTY(qreal position MEMBER position)
    Q_PROPERTY(qreal size MEMBER size)
    Q_PROPERTY(QString category MEMBER category)
    Q_PROPERTY(QString customView MEMBER customView)
    Q_PROPERTY(QStringList games MEMBER games)
    Q_PROPERTY(bool open MEMBER open)
    Q_PROPERTY(int more MEMBER more)
public:
    enum Kind { // each in a window of its own
        Header, // a title over its whole category, or above it
        Icons, // games side by side across the list
        Tower, // a game with three jackpots
        Toggle // shows the rest of a category, or hides it again
    };
    static constexpr int kinds = 4;

    int kind = Header;
    qreal position = 0;
    qreal size = 0;
    QString category;
    QString customView;
    QStringList games; // slugs; of a toggle those that come next
    bool open = false;
    int more = 0; // games that a toggle shows or hides
    bool operator==(const Cell &) const = default;
    qreal end() const { return position + size; }
};

/// Of a game, by its slug: how many jackpots it has. None when there is no such game.
using JackpotCount = std::function<std::optional<int>(const QString &slug)>;

struct RowStyle {
    qreal icon = 156;
    qreal tower = 190;
    qreal toggle = 92;
    qreal gap = 12;
    qreal group = 28; // between categories
    int perColumn = 2;
    bool closes = true; // long categories show their first games until they are opened
};
/// One long row: categories of five games and more show their first four until they are opened.
QList<Cell> layoutRow(const QList<GamesCategory> &categories, const JackpotCount &jackpots, const RowStyle &style,
                      const QSet<QString> &open);

struct BlockStyle {
    int perRow = 5;
    qreal icon = 130;
    qreal title = 44; // 0: no titles
    qreal toggle = 44;
    bool closes = true;
    qreal gap = 12;
    qreal group = 16;
};
/// Icons a row where each is at least that wide.
int iconsPerRow(qreal width, qreal leastIcon, qreal gap);
/// One block below the other, each with two rows until it is opened. The toggle stands in the line of the title, and
/// once more below an open block. Without titles it stands below only.
QList<Cell> layoutBlocks(const QList<GamesCategory> &categories, const JackpotCount &jackpots, const BlockStyle &style,
                         const QSet<QString> &open);

} // namespace GameListLayout
