#pragma once

#include <QString>

/// The markup of translations and amounts, for labels with textFormat: Text.RichText.
///
/// It has ten tags: sprite (an icon), size, color, b, s, nobr, br, cspace, voffset and indent. Everything else shows as
/// it is written. An icon <sprite="common" name="joker"> is asked for at "image://icons/joker"; those of other atlases
/// as "image://icons/merolin/0", tinted ones with "?color=%23999999".
namespace RichText {

QString toHtml(const QString &markup, int pixelSize);

/// Makes a text of a player's show as it was written when it is put into markup.
QString escape(const QString &text);

/// Labels show as markup only the tags that were vouched for: those of translations and of TextIcons. So such a text
/// can be joined with names and messages in any way, and their tags stay letters.
QString trusted(const QString &markup);
bool hasTrustedTags(const QString &text);
/// For toHtml(): the trusted tags as they are, everything else escaped.
QString markupOf(const QString &text);
/// Without the trusted tags, for what can't show them.
QString plain(const QString &text, QChar lineBreak = u'\n');
/// The trusted tags as they were written, no longer told from the rest.
QString asWritten(const QString &text);

} // namespace RichText
