#pragma once

#include "foundation/records.h"

#include <QJSValue>
#include <QJsonDocument>
#include <QVariant>

/// Records that a scene was opened with: as they are, or as plain JSON.
namespace Given {

inline Json json(const QVariant &given)
{
    const bool isScript = given.metaType() == QMetaType::fromType<QJSValue>();
    return Json::parse(QJsonDocument::fromVariant(isScript ? given.value<QJSValue>().toVariant() : given).toJson());
}

template <class Record>
Record record(const QVariant &given)
{
    if (given.metaType() == QMetaType::fromType<Record>())
        return given.value<Record>();
    return Records::read<Record>(json(given));
}

template <class Record>
QList<Record> records(const QVariant &given)
{
    if (given.metaType() == QMetaType::fromType<QList<Record>>())
        return given.value<QList<Record>>();
    return Records::readList<Record>(json(given));
}

} // namespace Given
