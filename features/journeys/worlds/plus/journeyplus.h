#pragma once

#include "features/journeys/worlds/journeyapi.h"
#include "framework/features/action.h"
#include "framework/features/loading.h"

class JourneyWorlds;

/// What the key factory looks like with the passes that the player has.
struct FactoryLook {
    Q_GADGET
    QML_VALUE_TYPE(factoryLook)
    Q_PROPERTY(bool plusActive MEMBER plusActive)
    Q_PROPERTY(bool night MEMBER night)
    Q_PROPERTY(bool secondTotem MEMBER secondTotem)
    Q_PROPERTY(QString style MEMBER style)
public:
    bool plusActive = false;
    bool night = false; // the third pass
    bool secondTotem = false; // the second one
    QString style = QStringLiteral("0000"); // of the main totem: three crystals and its bowl
    bool operator==(const FactoryLook &) const = default;

    static FactoryLook of(const QList<int> &passes);
};

/// The season's passes and keys: what is for sale, and the factory.
class JourneyPlus : public QObject
{
    Q_OBJECT
    APP_SINGLETON(JourneyPlus)
    Q_PROPERTY(Loading *offers MEMBER m_offers CONSTANT)
    Q_PROPERTY(QList<JourneyPlusShopItem> passes READ passes NOTIFY changed)
    Q_PROPERTY(QList<PlusKeyShopItem> keyPacks READ keyPacks NOTIFY changed)
    Q_PROPERTY(int ownedCount READ ownedCount NOTIFY changed)
    Q_PROPERTY(FactoryLook look READ look NOTIFY changed)
    /// When the factory has made the next keys.
    Q_PROPERTY(QDateTime nextBooking READ nextBooking NOTIFY changed)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit JourneyPlus(App &app);

    Q_INVOKABLE void showOffers() { m_offers->run(&JourneyPlus::loadOffers, this); }
    Q_INVOKABLE void collectKeys() { m_collecting->run(&JourneyPlus::collect, this); }
    /// The factories of all players book on the full hour: each asks a little later how much there is now.
    Q_INVOKABLE void booked();

    const QList<JourneyPlusShopItem> &passes() const { return m_items.plusPassShopItems; }
    const QList<PlusKeyShopItem> &keyPacks() const { return m_items.plusKeyShopItems; }
    int ownedCount() const;
    FactoryLook look() const;
    QDateTime nextBooking() const;

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<bool> loadOffers();
    QCoro::Task<Outcome> collect();

    App &m_app;
    JourneyWorlds &m_journey;
    WorldPlusItems m_items;
    Loading *const m_offers;
    Action *const m_collecting;
};
