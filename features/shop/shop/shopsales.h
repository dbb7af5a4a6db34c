#pragma once

#include "app/session/heartbeat.h"
#include "shopapi.h"

/// A time in which purchases of one section bring more.
struct ShopSale {
    Q_GADGET
    QML_VALUE_TYPE(shopSale)
    Q_PROPERTY(ShopCategory::Value section MEMBER section)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QDateTime end MEMBER end)
public:
    ShopCategory::Value section = {};
    QString text; // "x2"; empty when there is no sale
    QString picture;
    QDateTime end;
    bool operator==(const ShopSale &) const = default;
};

using ShopSales = QList<ShopSale>;

/// The sales that run at that time of the backend: chips, jokers, spins.
ShopSales runningSales(const HeartbeatResponse &heartbeat, const QDateTime &now);

/// The sale of a section; for the hot deals, the first that runs.
ShopSale saleOf(const ShopSales &sales, ShopCategory::Value section);

/// The popup that announces a heartbeat's sale, and its multiplier. No address: there is nothing to announce.
std::pair<QString, Multiplier> happyHourOf(const HeartbeatResponse &heartbeat, const QDateTime &now);
