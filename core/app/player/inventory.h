#pragma once

#include "app/app.h"
#include "foundation/json.h"

/// One thing that the backend keeps for the player. What its value means is known to the feature that owns the key.
struct InventoryItem {
    Q_GADGET
    Q_PROPERTY(QString type MEMBER type)
    Q_PROPERTY(Json value MEMBER value)
    Q_PROPERTY(QString category MEMBER category)
public:
    QString type;
    Json value;
    QString category; // "value", "plus" or "unknown"

    /// Of "plus" items.
    int id() const { return int(value["id"].toInteger()); }
    bool operator==(const InventoryItem &) const = default;
};

/// What the player has, active or still to be used. Every heartbeat brings it whole.
class InventoryData : public QObject
{
    Q_OBJECT
public:
    explicit InventoryData(App &) { }

    /// An object with the members "active" and "available".
    void set(const Json &inventory);

    const QList<InventoryItem> &active() const { return m_active; }
    const QList<InventoryItem> &available() const { return m_available; }
    /// The value of the first item of that key, missing when there is none: getAvailable("slot-race").toInteger()
    Json getAvailable(const QString &slug) const { return find(m_available, slug); }

    /// Grows with every inventory that is set or announced. When it has grown since a request was sent, the answer is
    /// out of date.
    int revision() const { return m_revision; }
    /// A newer inventory exists and will be set soon.
    int announce() { return ++m_revision; }

Q_SIGNALS:
    /// For every item of each new inventory, while the lists are still being filled.
    void itemAdded(const InventoryItem &item);
    void updated();

private:
    void fill(QList<InventoryItem> &items, const Json &map);
    void add(QList<InventoryItem> &items, const QString &key, const Json &element);
    static Json find(const QList<InventoryItem> &items, const QString &slug);

    QList<InventoryItem> m_active;
    QList<InventoryItem> m_available;
    int m_revision = 0;
};
