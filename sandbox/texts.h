#pragma once

#include "sandbox/wire.h"

namespace Backend {

/// A title of the backend's own in the languages of the client.
struct Title {
    Name english;
    Name german;
    Name polish;

    QString in(const QString &locale) const
    {
        return locale.startsWith(u"de") ? german : locale.startsWith(u"pl") ? polish : english;
    }
};

/// A refusal whose reason the client shows to the player.
inline Refusal refusalIn(const QString &locale, int code, const Title &reason)
{
    return {code, reason.in(locale)};
}

/// A text of the client in a language: what the backend writes into its own pages.
QString textOf(const QString &slug, const QString &locale);

/// English stands in the mapping; as a translation file it says every text again.
QByteArray englishTranslation();

} // namespace Backend
