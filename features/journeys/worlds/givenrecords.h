#pragma once

#include "foundation/records.h"

#include <QJsonDocument>
#include <QVariant>

/// Records that a scene was opened with: as they are, or as plain JSON.
namespace Given {

template <class Record>
Record record(const QVariant &given)
{
    if (given.metaType() == QMetaType::fromType<Record>())
        return given.value<Record>();
    return Records::read<Record>(Json::parse(QJsonDocument::fromVariant(given).toJson()));
}

template <class Record>
QList<Record> records(const QVariant &given)
{
    if (given.metaType() == QMetaType::fromType<QList<Record>>())
        return given.value<QList<Record>>();
    return Records::readList<Record>(Json::parse(QJsonDocument::fromVariant(given).toJson()));
}

} // namespace Given
