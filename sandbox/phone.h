#pragma once

#include <QString>

/// Lets the sandbox at this address play the part of the app that is written for the phone's own system. It lists every
/// call under native/ on its page /sandbox/records.
void installPhone(const QString &sandboxUrl);
