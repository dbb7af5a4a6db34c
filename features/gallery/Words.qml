pragma Singleton

import QtQml
import Casino.Framework

/// The gallery's own texts, in English and in German, whose words are longer.
QtObject {
    readonly property var german: ({
        "Collect": "Einsammeln",
        "Later": "Vielleicht später",
        "Leave": "Club verlassen",
        "Go": "Los",
        "Info": "Mehr dazu",
        "Block": "Blockieren",
        "Spin": "Drehen",
        "Ready": "Bereit",
        "Sound": "Geräusche",
        "Music": "Musik",
        "Club stars": "Sterne des Clubs",
        "Club name": "Name des Clubs",
        "Search for a club": "Nach einem Club suchen",
        "Claimed": "Abgeholt",
        "Gift": "Verschenken",
        "Two more wins for the chest!": "Noch zwei Gewinne, dann gehört uns die Truhe!",
        "On my way": "Bin schon unterwegs",
        "Jokers change any picture on the reels.": "Joker verwandeln jedes Bild auf den Walzen in ein anderes.",
        "15 jokers added": "15 Joker sind dazugekommen",
        "Show": "Ansehen",
        "8,410 points": "8.410 Punkte",
        "7,715 points": "7.715 Punkte",
        "7,204 points": "7.204 Punkte",
        "Spin again right now?": "Jetzt sofort noch einmal drehen?",
        "Your next free spin comes in 3 hours.\nJokers turn the wheel at once.": "In 3 Stunden darfst du wieder kostenlos drehen.\nMit Jokern dreht sich das Rad sofort.",
        "You have 86": "Du hast 86",
        "Spin now": "Jetzt drehen",
        "Settings": "Einstellungen",
        "Volume": "Lautstärke",
        "Sounds": "Geräusche",
        "Vibration": "Vibrieren",
        "Language": "Sprache",
        "English": "Deutsch",
        "Division 3": "Dritte Liga",
        "You are 12th": "Du bist Zwölfter",
        "Your prize now": "Das gewinnst du gerade",
        "Play": "Weiterspielen",
        "580 stars to place 11": "580 Sterne bis Platz 11",
        "E-mail": "E-Mail-Adresse",
        "Password": "Passwort",
        "At least 8 characters": "Mindestens 8 Zeichen",
        "Password again": "Passwort wiederholen",
        "The two passwords are different.": "Die beiden Passwörter stimmen nicht überein.",
        "I am 18 or older and accept the <a href='terms'>terms</a>": "Ich bin mindestens 18 Jahre alt und nehme die <a href='terms'>Bedingungen</a> an",
        "Create account": "Konto erstellen",
        "Free to play. Chips can't be turned into money.": "Kostenlos. Chips lassen sich nicht in Geld umtauschen.",
        "Play as guest": "Ohne Konto spielen",
        "No friends here yet": "Hier sind noch keine Freunde",
        "Invite one and both of you get 100,000 chips.": "Lade jemanden ein, und ihr bekommt beide 100.000 Chips.",
        "Invite": "Freunde einladen",
        "You won!": "Gewonnen!",
        "Dino derby, first place": "Dino-Rennen, erster Platz",
        "Jokers": "Joker",
        "Free spins": "Freispiele",
        "and 60 jokers": "und 60 Joker"
    })

    function say(english: string): string {
        return LocalizationManager.locale === "de" ? german[english] ?? english : english;
    }
}
