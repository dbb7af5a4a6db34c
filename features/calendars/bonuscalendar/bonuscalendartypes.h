#pragma once

#include <QObject>
#include <QtQml/qqmlregistration.h>

/// How a door or the plus gift behind it stands, and the pages that its screens name.
namespace BonusCalendar {
Q_NAMESPACE
QML_ELEMENT
enum class RewardState { Open, Purchased, Locked };
Q_ENUM_NS(RewardState)
enum class TalentType { Production, Storage, Collection };
Q_ENUM_NS(TalentType)
enum class HelpLayerScreen { HowTo, Raffle, Talents };
Q_ENUM_NS(HelpLayerScreen)
} // namespace BonusCalendar
