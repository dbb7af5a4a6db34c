#pragma once

#include "scope.h"

/// Passwords and tokens, kept by the system's keychain; in memory only, for the life of the process, where none
/// answers.
namespace SecretStore {

/// Empty when there is none, and when the keychain doesn't answer in time.
QCoro::Task<QString> read(Scope &scope, QString key);

/// Readable at once. An empty secret removes what was kept.
void write(const QString &key, const QString &secret);

} // namespace SecretStore
