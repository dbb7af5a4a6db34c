#pragma once

#include "player.h"

namespace Backend {

/// Someone else in the casino: rivals, club members, winners. They are always the same.
struct Person {
    QString id;
    QString name;
    QString avatar; // address of the picture
    int level = 1;
    int division = 0; // of the league
    Json cosmetics; // what he wears
};

/// Three hundred.
const QList<Person> &people();
/// Some of them, the same ones for the same seed.
QList<Person> crowd(const Name &seed, int count);
const Person *personById(const QString &id);

/// As broadcasts and rankings show other players.
Json avatarDataOf(const Person &person);

/// The people whom a player meets in a ranking.
struct Rivals {
    Name seed; // the same seed, the same people in the same form
    int count = 29;
    qint64 best = 100'000; // about what the first of them has in the end
    double progress = 1; // from 0 to 1: their scores only grow with it, and they overtake each other
};

struct Rank {
    int place = 0; // from 1
    qint64 score = 0;
    bool own = false; // the player's row
    Person person;
};

} // namespace Backend
