#pragma once

#include "features/collections/cards/symbols.h"
#include "packoffer.h"

/// Sells packs, and slots for more cards, for jokers.
class CardShop : public QObject
{
    Q_OBJECT
    APP_SINGLETON(CardShop)
    /// The backend has an offer for all books.
    Q_PROPERTY(bool hasOffer READ hasOffer NOTIFY changed)
    Q_PROPERTY(Action *offering MEMBER m_offering CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit CardShop(App &app);

    /// The packs of a book, or the offer that the backend has for it instead.
    Q_INVOKABLE void offerPacks(const QString &book) { m_offering->run(&CardShop::loadPackOffer, this, book); }
    Q_INVOKABLE void buyPack(const BoosterPackOffer &offer, int point);
    Q_INVOKABLE void offerSlots();
    Q_INVOKABLE void buySlots();
    bool hasOffer() const { return !offerSlug().isEmpty(); }
    Q_INVOKABLE void triggerOffer();
    Q_INVOKABLE static BoosterPackOffer offerIn(const QVariant &value) { return recordIn<BoosterPackOffer>(value); }

    /// A prize came in the place of the pack that was bought last.
    void console(const Json &payload);

Q_SIGNALS:
    void changed();

private:
    QString offerSlug() const { return m_symbols.remoteSetting(QString(), "offer-slug"); }
    /// The player reads that he has kept his jokers only when the backend says so.
    QCoro::Task<Outcome> buy(Endpoint endpoint, QList<Json::Member> fields, std::function<bool()> isBought);
    QCoro::Task<Outcome> loadPackOffer(QString book);
    QCoro::Task<Outcome> purchasePack(QString theme, PackPricePoint point);
    QCoro::Task<Outcome> purchaseSlots();

    App &m_app;
    Symbols &m_symbols;
    ScenesManager &m_scenes;
    bool m_consoled = false;
    std::optional<PlayersPlace> m_boughtAt; // the last time
    Action *const m_offering;
    Action *const m_buying;
};
