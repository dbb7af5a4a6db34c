#pragma once

#include "foundation/json.h"

/// What logs and crash reports may tell of a request or an answer: JSON text in which passwords, tokens, pictures,
/// personal data and the ids of sessions and devices are hidden and mail addresses shortened, cut to a few kB.
QString masked(const Json &json);

/// The player still recognises the address, others don't.
QString maskedMail(const QString &address);
