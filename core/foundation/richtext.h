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

} // namespace RichText
