pragma Singleton

import QtQml
import Casino.Framework

/// The texts of the client: Tr.text("div.ok") or Tr.text("league.place", {place: 3}). What is bound to them follows the
/// player's language. "league.place_one" stands for "league.place" where the number that it leaves out is 1.
QtObject {
    /// What the app is called in the player's language: Tr.text("rate.question", {casino: Tr.appName()})
    function appName(): string {
        return LocalizationManager.appName;
    }
    function text(key: string, replacements: var): string {
        // Reading the language makes the binding that called run again when the texts change.
        return LocalizationManager.locale !== undefined ? LocalizationManager.translated(key, replacements ?? {}) : "";
    }
    /// For a key that ends in a word of the backend, which may be newer than our texts: Tr.named("lobby.shelf_" + word, word)
    function named(key: string, word: string): string {
        return LocalizationManager.locale !== undefined ? LocalizationManager.named(key, word) : "";
    }
}
