#pragma once

#include "foundation/json.h"

#include <QHash>

namespace Backend {

/// A game that a player has opened. Its page plays with the token.
struct Table {
    QString player;
    QString game;
    QString edition; // of the client that shows it
    qint64 bet = 0; // the chosen one
    qint64 round = 0; // the last one booked
    Json answer; // to it
};
using Tables = QHash<QString, Table>;

QList<Json> possibleBets();

} // namespace Backend
