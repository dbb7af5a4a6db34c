#pragma once

#include "dropslotapi.h"
#include "framework/features/feature.h"
#include "framework/features/settle.h"
#include "framework/scenes/sceneparameter.h"

/// Bags with rewards fall while the player spins the event's slot. Each is shown, one after the other.
class DropSlot : public BaseEvent
{
    Q_OBJECT
    APP_SINGLETON(DropSlot)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit DropSlot(App &app);

    /// The event's slot.
    QString gameSlug() const { return config().outputData["slot"].toText(); }
    const QMap<QString, DropData> &drops() const { return m_drops; }
    /// For the scene, of its parameter.
    Q_INVOKABLE static DropData dropOf(const QVariant &data) { return recordIn<DropData>(data); }
    Q_INVOKABLE void collect(const DropData &drop) { m_collecting->run(&DropSlot::collectDrop, this, drop); }
    /// Plays the event's slot.
    void openMainScene(const QStringList &parameters = {}) override;

protected:
    bool isEvent(const EventConfigResponseData &config) const override { return config.eventType == name(); }
    QCoro::Task<bool> activate() override;
    QList<Teaser> teasers() const override;

private:
    QCoro::Task<bool> loadDrops();
    QCoro::Task<bool> askForAll(); // the drops, and the wallet
    void receive(const DropData &drop, const QString &source);
    void show(const DropData &drop, Occasion occasion);
    QCoro::Task<Outcome> collectDrop(DropData drop);

    QMap<QString, DropData> m_drops; // by id
    QStringList m_eventSlots;
    QSet<QString> m_shown; // in this run: one that the player has left waits for the next
    PaymentProofs m_attempts;
    Action *const m_collecting = newAction();
};
