// Translations with players' names in them: whatever they hold, the only pictures are our icons.
#include "foundation/richtext.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t *data, size_t size)
{
    const auto text = QString::fromUtf8(reinterpret_cast<const char *>(data), qsizetype(size));
    const auto html = RichText::toHtml(text, 20);
    if (html.count(QStringLiteral("<img")) != html.count(QStringLiteral("<img src=\"image://icons/")))
        qFatal("A foreign picture");
    if (RichText::toHtml(RichText::escape(text), 20).contains(QStringLiteral("<img")))
        qFatal("A player's text drew a picture");
    return 0;
}
