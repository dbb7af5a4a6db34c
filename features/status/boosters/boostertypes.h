#pragma once

#include <QString>

/// The kinds of boosters, as the backend names them.
namespace BoosterTypes {
inline const QString xpBooster = QStringLiteral("xp-booster");
inline const QString pjpBooster = QStringLiteral("personal-jackpot-booster");
inline const QString spincupBooster = QStringLiteral("spincup-booster");
inline const QString dbcBooster = QStringLiteral("daily-bonus-calendar-booster");
inline const QString plusCalendarBooster = QStringLiteral("plus-calendar-booster");
inline const QString plusCalendar2Booster = QStringLiteral("plus-calendar2-booster");
inline const QString bingo2Booster = QStringLiteral("bingo2-booster");
inline const QString stadiumBuddiesBooster = QStringLiteral("stadium-buddies-booster");
inline const QString clubsChallengeBooster = QStringLiteral("clubs-challenge-booster");
inline const QString jackpotBooster = QStringLiteral("jackpot-booster");
inline const QString symbolsBooster = QStringLiteral("symbols-booster");
inline const QString piggyBankBooster = QStringLiteral("piggy-bank-booster");
inline const QString clubsLevelBooster = QStringLiteral("clubs-level-booster");
inline const QString spinomenalBooster = QStringLiteral("spinomenal-booster");
inline const QString cardWorldsBooster = QStringLiteral("card-worlds-booster");
inline const QString gamomatBooster = QStringLiteral("gamomat-booster");
inline const QString fishNChipsBooster = QStringLiteral("fish-n-chips-booster");
} // namespace BoosterTypes
