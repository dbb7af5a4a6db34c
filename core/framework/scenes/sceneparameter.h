#pragma once

#include "foundation/records.h"

#include <QJSValue>
#include <QJsonDocument>

/// A record that a scene was opened with: it was handed over as it is, or as its JSON.
template <class Record>
Record recordIn(const QVariant &parameter)
{
    const bool isScript = parameter.metaType() == QMetaType::fromType<QJSValue>();
    const auto value = isScript ? parameter.value<QJSValue>().toVariant() : parameter;
    if (value.metaType() == QMetaType::fromType<Record>())
        return value.value<Record>();
    return Records::read<Record>(Json::parse(QJsonDocument::fromVariant(value).toJson()));
}
