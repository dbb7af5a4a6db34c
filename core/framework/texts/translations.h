#pragma once

#include <QHash>
#include <QString>
#include <QVariantMap>

/// Source texts and their translations, as a PO file holds them.
using Translations = QHash<QString, QString>;

/// Entries may be split over lines. The first translation of a text counts. Escapes stay as they are, but for quotes.
Translations parsePo(const QString &text);

/// Translators write a line break as "\n", and a character by its number as "\u00a0".
QString withoutEscapes(const QString &text);

/// Polish words of a single letter stay with the next word, and a percent sign with its number: no line ends between.
QString withBoundLetters(QString text);

/// Puts values in the place of "{name}", "{{ name }}" and their other spellings, in any case. "{name|one|few|many}"
/// becomes the word that goes with the number.
QString withReplacements(QString text, const QVariantMap &replacements);

/// The player's own language, else the device's, when the backend supports it; else English.
QString chooseLocale(const QString &player, const QString &device, const QStringList &supported);

/// "de_DE" is "de"; "pt_br" alone keeps its country.
QString toIso2(const QString &localeLong);
QString toIso4(const QString &locale);
