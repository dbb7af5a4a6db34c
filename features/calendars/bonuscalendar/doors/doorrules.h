#pragma once

#include "features/calendars/bonuscalendar/bonuscalendardata.h"

/// What a tap on the plus gift of a door does.
enum class PlusTap { Nothing, Offer, Collect, BuyDoor, TellLocked };
PlusTap plusTap(const BonusDoor &door, bool passOwned);

/// In the last week of a calendar, once a year, to who has no pass.
bool isReminderDue(const QDateTime &end, const QDateTime &now, bool passOwned, int yearShown);
/// Seven days or less are left.
bool isLastWeek(const QDateTime &end, const QDateTime &now);

/// Why the offer may open by itself.
struct PlusOfferWish {
    bool byHeartbeat = false; // showOnStart
    QString eventType; // that it names
    bool byEvent = false; // forcePlusLayerOnStartup
};
bool opensPlusOffer(const PlusOfferWish &wish, bool unlocked, bool passOwned, bool openedBefore);

/// The passes that are sold, and which of them the player has.
QList<PassBox> passBoxes(const BonusPlus &plus, const std::function<QString(const SerializedReward &)> &keyOf);
