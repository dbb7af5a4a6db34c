#include "ownbackend.h"

#include <cstdio>
#include <cstdlib>

std::unique_ptr<OwnBackend> OwnBackend::start(const QStringList &switches)
{
    if (!switches.isEmpty()) {
        std::fputs("This client was built without a sandbox, and so has no switches\n", stderr);
        std::_Exit(1);
    }
    return {};
}
