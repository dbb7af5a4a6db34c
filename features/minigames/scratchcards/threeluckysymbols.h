#pragma once

#include "framework/features/feature.h"
#include "scratchcardapi.h"

/// Scratch cards: a card that the player has opens by itself, shows nine covered tiles, and pays for three of them.
class ThreeLuckySymbols : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(ThreeLuckySymbols)
    Q_PROPERTY(ScratchCardData data READ data NOTIFY updated)
    Q_PROPERTY(bool hasData READ hasData NOTIFY updated)
    Q_PROPERTY(QList<ScratchCardOption> saleOptions MEMBER m_saleOptions NOTIFY updated)
    Q_PROPERTY(QList<ScratchCardOption> deluxeOptions MEMBER m_deluxeOptions NOTIFY updated)
    Q_PROPERTY(Loading *sale MEMBER m_sale CONSTANT)
    Q_PROPERTY(Loading *deluxe MEMBER m_deluxe CONSTANT)
    Q_PROPERTY(Action *revealing MEMBER m_revealing CONSTANT)
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *continuing MEMBER m_continuing CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)

public:
    explicit ThreeLuckySymbols(App &app);

    ScratchCardData data() const { return m_data.value_or(ScratchCardData()); }
    bool hasData() const { return m_data.has_value(); }
    /// While something else is being collected, no card is fetched.
    void setPaused(bool paused);
    /// The inventory or the backend's answer has a card for the player.
    bool match3Available() const;

    /// Address of the card's screen; empty for a type that has none.
    static QString sceneOf(const QString &type);

    Q_INVOKABLE void reveal(int tile) { m_revealing->run(&ThreeLuckySymbols::sendReveal, this, tile); }
    Q_INVOKABLE void collect() { m_collecting->run(&ThreeLuckySymbols::sendCollect, this); }
    /// Opens the next card in the place of the one that is done, or else leads back to where the player came from.
    Q_INVOKABLE void continueFrom(const QString &card) { m_continuing->run(&ThreeLuckySymbols::showNext, this, card); }
    /// The screen has closed: the next card may come. One that isn't played to its end comes back after the next game,
    /// or when the player looks for cards.
    Q_INVOKABLE void cardClosed();
    /// For the shops: opens the card that was put aside.
    Q_INVOKABLE void goOn();

    Q_INVOKABLE void loadSale() { m_sale->run(&ThreeLuckySymbols::fetchSale, this); }
    Q_INVOKABLE void loadDeluxe() { m_deluxe->run(&ThreeLuckySymbols::fetchDeluxe, this); }
    Q_INVOKABLE void buy(const QString &id) { m_buying->run(&ThreeLuckySymbols::buyForJokers, this, id); }
    /// The player is asked first.
    Q_INVOKABLE void buyDeluxe(const QString &id) { m_buying->run(&ThreeLuckySymbols::buyForChips, this, id); }

    void handleReward(QString &key, SerializedReward &reward) const override;

protected:
    QCoro::Task<bool> initialize() override;
    void onHeartbeat(const Heartbeat &) override;

private:
    /// Fetches the card, once for all who ask for it at the same time.
    void init();
    QCoro::Task<bool> fetch();
    QCoro::Task<bool> reload(ScratchCardData &card);
    QCoro::Task<Outcome> showNext(QString after);
    /// Opens the card that was just bought, and closes its shop.
    QCoro::Task<Outcome> showBought(Reply bought);
    /// The address of the open shop. When the player has left it, his card comes in its turn.
    QString openShop() const;
    void openCard(Occasion occasion);
    void showCard();
    bool isCardOpen() const;
    QCoro::Task<bool> fetchSale()
    {
        return load(m_saleOptions, {.path = "match-three-sale/get", .at = "data/shopItems"});
    }
    QCoro::Task<bool> fetchDeluxe()
    {
        return load(m_deluxeOptions, {.path = "match-three-deluxe/get", .at = "data/shopItems"});
    }
    QCoro::Task<bool> renewCard();
    QCoro::Task<Outcome> sendReveal(int tile);
    QCoro::Task<Outcome> sendCollect();
    QCoro::Task<Outcome> buyForJokers(QString id);
    QCoro::Task<Outcome> buyForChips(QString id);

    std::optional<ScratchCardData> m_data;
    ScratchCardData m_told; // by the last answer to what the player has done
    bool m_isPaused = false;
    bool m_pendingStart = false;
    bool m_wanted = false;
    bool m_isAside = false;
    bool m_isPaid = false; // and has to come yet: it opens where it was bought
    QString m_shop; // that the open card was reached from
    QList<ScratchCardOption> m_saleOptions;
    QList<ScratchCardOption> m_deluxeOptions;
    Loading *const m_sale = newLoading([this] { return m_saleOptions.isEmpty(); });
    Loading *const m_deluxe = newLoading([this] { return m_deluxeOptions.isEmpty(); });
    Action *const m_revealing = newAction();
    Action *const m_collecting = newAction();
    Action *const m_continuing = newAction();
    Action *const m_buying = newAction();
};
