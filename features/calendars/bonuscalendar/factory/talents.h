#pragma once

#include "features/calendars/bonuscalendar/bonuscalendartypes.h"
#include "foundation/json.h"

#include <optional>

/// What one level of an upgrade gives, costs and asks for.
struct TalentConfig {
    qint64 amount = 0;
    double multiplier = 0;
    QString requirement; // a word for its text
    int days = 0; // doors that must be open
    bool plusMember = false;
    QString priceType;
    qint64 price = 0;
    bool operator==(const TalentConfig &) const = default;

    static TalentConfig from(const Json &json);
    bool costsCurrency() const { return priceType == u"dbc-currency" || priceType == u"dbccurrency"; }
    bool costsJokers() const { return priceType == u"joker"; }
};

/// An upgrade of the factory, and how far the player has come with it.
struct Talent {
    QString name;
    BonusCalendar::TalentType type = BonusCalendar::TalentType::Production;
    int currentLevel = 0;
    int maxLevel = 0;
    std::optional<qint64> amount; // of its effect now
    QList<TalentConfig> levels; // from the first on
    bool operator==(const Talent &) const = default;

    /// From the backend, whose groups and names stand around it.
    void read(const Json &json);
    bool isAtTop() const { return currentLevel >= maxLevel; }
    /// The next level, or the last one at the top. None when the backend doesn't tell its levels.
    const TalentConfig *next() const;
    /// Its name without the number at the end, which the texts of all of its kind share.
    QString base() const { return name.chopped(qMin<qsizetype>(2, name.size())); }
};

struct ExpansionLevel {
    int current = 0;
    int max = 0;
    bool operator==(const ExpansionLevel &) const = default;

    int level() const { return qBound(0, current, qMax(0, max)); }
};

/// All upgrades, in the backend's order.
struct Talents {
    QList<Talent> all;
    ExpansionLevel production;
    ExpansionLevel storage;
    ExpansionLevel collection;
    bool operator==(const Talents &) const = default;

    /// The levels stand in the order of their members, whatever their names. Unreadable ones leave all upgrades
    /// without levels; the problem then says why.
    static Talents from(const Json &json, QString *problem = nullptr);
    const Talent *find(const QString &name) const;
    void update(const QString &name, const Json &state);
    /// Of all expansions of the storage together.
    int getStorageExpansionLevel() const;
    qint64 getStorageAmount(const QString &name) const;
};

/// What keeps an upgrade from being bought.
struct TalentLocks {
    bool plus = false;
    int days = 0; // 0: none
    bool any() const { return plus || days > 0; }
    bool operator==(const TalentLocks &) const = default;
};
TalentLocks talentLocks(const TalentConfig &next, int lastOpenDayIndex, bool plusBought);

/// What the popup says of the price, and whether its button buys.
struct TalentPrice {
    QString textKey;
    bool buyable = false;
    bool operator==(const TalentPrice &) const = default;
};
TalentPrice talentPrice(const TalentConfig &next, qint64 currency, qint64 jokers);
