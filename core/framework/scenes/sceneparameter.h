#pragma once

#include "foundation/records.h"

#include <QJSValue>
#include <QJsonDocument>

/// What a scene was opened with, as plain values.
inline QVariant plainParameter(const QVariant &parameter)
{
    const bool isScript = parameter.metaType() == QMetaType::fromType<QJSValue>();
    return isScript ? parameter.value<QJSValue>().toVariant() : parameter;
}

/// A record that a scene was opened with: it was handed over as it is, or as its JSON.
template <class Record>
Record recordIn(const QVariant &parameter)
{
    const auto value = plainParameter(parameter);
    if (value.metaType() == QMetaType::fromType<Record>())
        return value.value<Record>();
    return Records::read<Record>(Json::parse(QJsonDocument::fromVariant(value).toJson()));
}

/// The same for a list of records.
template <class Record>
QList<Record> recordsIn(const QVariant &parameter)
{
    const auto value = plainParameter(parameter);
    if (value.metaType() == QMetaType::fromType<QList<Record>>())
        return value.value<QList<Record>>();
    QList<Record> records;
    for (const auto &element : value.toList())
        records += recordIn<Record>(element);
    return records;
}
