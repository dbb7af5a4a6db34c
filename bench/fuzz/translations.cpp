// Translations from the storage server, filled with what players are called.
#include "framework/texts/translations.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    const auto text = QString::fromUtf8(reinterpret_cast<const char *>(data), qsizetype(size));
    for (const auto &translation : parsePo(text))
        withReplacements(translation, {{QStringLiteral("name"), text}});
    withReplacements(text, {{QStringLiteral("name"), QStringLiteral("{name}")}});
    return 0;
}
