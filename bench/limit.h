#pragma once

#include <QtGlobal>

/// A limit in milliseconds. ./test allows a multiple of it, for its machine does other work too: there it finds what
/// has become slow, and the bare program measures.
inline double limit(double milliseconds)
{
    return milliseconds * qMax(1, qEnvironmentVariableIntValue("BENCH_ALLOWANCE"));
}
