#pragma once

#include "app/app.h"
#include "framework/features/action.h"
#include "production.h"
#include "talents.h"

#include <QTimer>
#include <QVariantMap>

class DailyBonusCalendar;

/// One level of an upgrade that is still to come.
struct BonusUpgradeLevel {
    Q_GADGET
    QML_VALUE_TYPE(bonusUpgradeLevel)
    Q_PROPERTY(QVariantMap values MEMBER values)
    Q_PROPERTY(QString iconText MEMBER iconText)
    Q_PROPERTY(bool last MEMBER last)
public:
    QVariantMap values;
    QString iconText;
    bool last = false;
    bool operator==(const BonusUpgradeLevel &) const = default;
};

/// An upgrade as lists show it: keys of its texts, and what stands in them.
struct BonusUpgrade {
    Q_GADGET
    QML_VALUE_TYPE(bonusUpgrade)
    Q_PROPERTY(QString name MEMBER name)
    Q_PROPERTY(BonusCalendar::TalentType type MEMBER type)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString desc MEMBER desc)
    Q_PROPERTY(QString bottomDesc MEMBER bottomDesc)
    Q_PROPERTY(QString extraDesc MEMBER extraDesc)
    Q_PROPERTY(QVariantMap values MEMBER values)
    Q_PROPERTY(QString icon MEMBER icon)
    Q_PROPERTY(QString iconText MEMBER iconText)
    /// Trophies an hour, now and with its next level: "45 → 54". Empty when that changes nothing.
    Q_PROPERTY(QString speedUp MEMBER speedUp)
    Q_PROPERTY(QString levelText MEMBER levelText)
    Q_PROPERTY(bool atTop MEMBER atTop)
    Q_PROPERTY(bool forSale MEMBER forSale)
    Q_PROPERTY(QString price MEMBER price)
    Q_PROPERTY(QString priceIcon MEMBER priceIcon)
    Q_PROPERTY(bool needsPlus MEMBER needsPlus)
    Q_PROPERTY(int neededDays MEMBER neededDays)
    Q_PROPERTY(QList<BonusUpgradeLevel> coming MEMBER coming)
    Q_PROPERTY(QString offer MEMBER offer)
    Q_PROPERTY(bool buyable MEMBER buyable)
    Q_PROPERTY(bool obtainable MEMBER obtainable)
public:
    QString name;
    BonusCalendar::TalentType type = BonusCalendar::TalentType::Production;
    QString title, desc, bottomDesc, extraDesc;
    QVariantMap values;
    QString icon;
    QString iconText;
    QString speedUp;
    QString levelText;
    bool atTop = false;
    bool forSale = false; // its next level is known
    QString price;
    QString priceIcon;
    bool needsPlus = false;
    int neededDays = 0;
    QList<BonusUpgradeLevel> coming;
    QString offer; // key of what is said of its price
    bool buyable = false; // the player has enough
    bool obtainable = false; // what he lacks is sold
    bool operator==(const BonusUpgrade &) const = default;
};

/// The trophy factory beside the calendar. Between two answers only its clock moves.
class BonusFactory : public QObject
{
    Q_OBJECT
    APP_SINGLETON(BonusFactory)
    Q_PROPERTY(int stored READ stored NOTIFY ticked)
    Q_PROPERTY(int capacity READ capacity NOTIFY ticked)
    Q_PROPERTY(QString storedText READ storedText NOTIFY ticked)
    Q_PROPERTY(bool full READ isFull NOTIFY ticked)
    Q_PROPERTY(bool runs READ runs NOTIFY ticked)
    Q_PROPERTY(double progress READ progress NOTIFY ticked)
    /// Until the next trophy is ready.
    Q_PROPERTY(QString readyIn READ readyIn NOTIFY ticked)
    Q_PROPERTY(QString perHour READ perHour NOTIFY updated)
    /// How far the machines have grown, from 0.
    Q_PROPERTY(int productionLevel READ productionLevel NOTIFY updated)
    Q_PROPERTY(int storageLevel READ storageLevel NOTIFY updated)
    Q_PROPERTY(int collectionLevel READ collectionLevel NOTIFY updated)
    Q_PROPERTY(QList<BonusUpgrade> productionUpgrades READ productionUpgrades NOTIFY updated)
    Q_PROPERTY(QList<BonusUpgrade> storageUpgrades READ storageUpgrades NOTIFY updated)
    Q_PROPERTY(QList<BonusUpgrade> collectionUpgrades READ collectionUpgrades NOTIFY updated)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit BonusFactory(App &app);

    int stored() const { return m_production.trophiesCollectable(); }
    int capacity() const { return m_production.capacity; }
    QString storedText() const;
    bool isFull() const { return m_production.isStorageFull(); }
    bool runs() const { return m_production.runs(); }
    double progress() const { return isFull() ? 0 : m_production.progressToNextTrophy(); }
    QString readyIn() const;
    QString perHour() const;
    int productionLevel() const { return talents().production.level(); }
    int storageLevel() const { return talents().storage.level(); }
    int collectionLevel() const { return talents().collection.level(); }
    QList<BonusUpgrade> productionUpgrades() const { return upgrades(BonusCalendar::TalentType::Production); }
    QList<BonusUpgrade> storageUpgrades() const { return upgrades(BonusCalendar::TalentType::Storage); }
    QList<BonusUpgrade> collectionUpgrades() const { return upgrades(BonusCalendar::TalentType::Collection); }

    Q_INVOKABLE BonusUpgrade upgrade(const QString &name) const;
    Q_INVOKABLE void collect();
    /// Leads to the plus pass where that is missing.
    Q_INVOKABLE void wantTalent(const QString &name);
    /// Its popup's button: buys what it offered, or leads to what is missing. True when it has asked the backend.
    Q_INVOKABLE bool buyTalent(const QString &name, bool offered);

Q_SIGNALS:
    void ticked();
    void updated();
    /// The trophies are on their way to the player's wallet.
    void collected(int trophies);

private:
    const Talents &talents() const;
    QList<BonusUpgrade> upgrades(BonusCalendar::TalentType type) const;
    void tick();
    /// With the decimal point of the player's language.
    QString numberText(double number) const;
    BonusUpgrade shown(const Talent &talent) const;
    QString speedUp(const Talent &talent) const;
    QVariantMap valuesOf(const Talent &talent, const TalentConfig &level, int number) const;
    QCoro::Task<Outcome> collectTrophies();
    QCoro::Task<Outcome> bookTalent(QString name, TalentConfig next);

    App &m_app;
    DailyBonusCalendar &m_calendar;
    Production m_production;
    QTimer m_clock;
    Action *const m_collecting;
    Action *const m_buying;
};
