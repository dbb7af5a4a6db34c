#pragma once

#include "foundation/json.h"

namespace Backend {

/// Someone else in the casino: rivals, club members, winners. They are always the same.
struct Person {
    QString id;
    QString name;
    QString avatar; // address of the picture
    int level = 1;
    int division = 0; // of the league
};

const QList<Person> &people();
const Person *personById(const QString &id);

/// As broadcasts and rankings show other players.
Json avatarDataOf(const Person &person);

} // namespace Backend
