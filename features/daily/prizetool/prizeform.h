#pragma once

#include "foundation/json.h"

#include <QObject>
#include <QtQml/qqmlregistration.h>

namespace PrizeFields {
Q_NAMESPACE
QML_ELEMENT
enum Field {
    FirstName,
    LastName,
    Street,
    StreetNumber,
    PostalCode,
    City,
    State,
    Country,
    Email,
    BirthDay,
    BirthMonth,
    BirthYear
};
Q_ENUM_NS(Field)
} // namespace PrizeFields

/// What the player has typed, checked: the first fault, or else what the request says.
struct PrizeForm {
    std::optional<PrizeFields::Field> fault;
    QString message; // the key of its text
    QList<Json::Member> fields;

    /// The inputs stand in the order of PrizeFields.
    static PrizeForm of(const QStringList &inputs);
    /// The address in "Name <address>" or in a plain one; empty when it is none.
    static QString mailAddress(const QString &text);
    /// By what the backend calls it.
    static std::optional<PrizeFields::Field> fieldNamed(const QString &name);
};
