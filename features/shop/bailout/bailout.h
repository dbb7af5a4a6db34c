#pragma once

#include "app/player/format.h"
#include "features/shop/offerdata/offerdata.h"
#include "foundation/text.h"
#include "framework/features/feature.h"

/// Free chips for an empty wallet; the third step has an offer beside them.
struct BailoutData {
    Q_GADGET
    QML_VALUE_TYPE(bailoutData)
    Q_PROPERTY(int step MEMBER step)
    Q_PROPERTY(qint64 chips MEMBER chips)
    Q_PROPERTY(NativeOfferResponse offer MEMBER offer)
    Q_PROPERTY(QString chipsText READ chipsText)
    Q_PROPERTY(QString offerChipsText READ offerChipsText)
public:
    int step = 0;
    qint64 chips = 0;
    NativeOfferResponse offer;
    bool operator==(const BailoutData &) const = default;

    QString chipsText() const { return Format::toChipString(chips); }
    QString offerChipsText() const { return Format::toChipString(Text::toLong(offer.firstPoint().primary.amount)); }
};

/// Helps a player who has run out of chips or jokers.
class Bailout : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(Bailout)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)

public:
    explicit Bailout(App &app);

    /// What a scene was opened with.
    Q_INVOKABLE BailoutData read(const QVariantMap &data) const;
    Q_INVOKABLE void collect() { m_collecting->run(&Bailout::sendCollectBailoutRequest, this); }
    Q_INVOKABLE void showJokers();

protected:
    QCoro::Task<bool> initialize() override;

private:
    void openBailout(const Json &payload);
    QCoro::Task<Outcome> sendCollectBailoutRequest();

    std::optional<qint64> m_chipsBefore; // this bailout was first collected
    Action *const m_collecting = newAction();
};
