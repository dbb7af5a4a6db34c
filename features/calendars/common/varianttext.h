#pragma once

#include "framework/texts/localization.h"

/// The key of a text that each theme of a calendar may tell in its own words: "dbc_ice.title", or else
/// "dbc_default.title".
inline QString variantKey(const LocalizationManager &texts, const QString &prefix, const QString &variant,
                          const QString &key)
{
    const auto own = prefix + u'_' + variant + u'.' + key;
    return texts.keyExists(own) ? own : prefix + QStringLiteral("_default.") + key;
}
