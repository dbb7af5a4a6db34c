#pragma once

#include "framework/features/feature.h"
#include "offerpage.h"

struct Purchase;

/// Special offers: the backend pushes one, and it stands before the player as soon as its pictures are there.
class NativeOffers : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(NativeOffers)

public:
    explicit NativeOffers(App &app);

    /// Shows an offer that another feature holds, because the player has tapped it.
    void openOffer(const NativeOfferResponse &offer) { start(present(offer, Occasion::Offer, PlayersPlace(app()))); }
    /// Asks for the offer behind the tile in the bar.
    Q_INVOKABLE void openHotDeal();

    /// Reads what its scenes were opened with.
    Q_INVOKABLE OfferPage read(const QVariantMap &data) const;
    Q_INVOKABLE OfferTemplate templateOf(const QVariantMap &bundle) const;
    Q_INVOKABLE bool fits(const OfferPage &offer, const OfferTemplate &look) const;
    Q_INVOKABLE void trackImpression(const QString &offerId);
    Q_INVOKABLE void showStickerPack(const OfferPoint &point);

protected:
    QCoro::Task<bool> initialize() override;
    QList<Teaser> teasers() const override;

private:
    /// With wantedAt, the player has asked for it there: it opens at once if he still is there.
    QCoro::Task<> present(NativeOfferResponse offer, Occasion occasion, std::optional<PlayersPlace> wantedAt);
    void closeOffers();
    void dropBought(const Purchase &purchase);
    OfferPoint describe(const PricePointData &point, bool onCard) const;
    void describeCardAmount(OfferPoint &point) const;
    QList<OfferBonus> bonusesOf(const MultipliersOfferData &bonus) const;
    QString hotDeal() const;
};
