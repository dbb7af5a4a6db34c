#pragma once

#include "framework/features/feature.h"
#include "framework/scenes/sceneparameter.h"
#include "stickerpresenter.h"
#include "stickerrecords.h"

/// The sets that have been opened, with their stickers.
struct StickerSets {
    Q_GADGET
    QML_VALUE_TYPE(stickerSets)
    Q_PROPERTY(int count READ count)
public:
    QMap<QString, SetObject> bySlug;
    bool operator==(const StickerSets &) const = default;

    int count() const { return int(bySlug.size()); }
    Q_INVOKABLE bool has(const QString &slug) const { return bySlug.contains(slug); }
    Q_INVOKABLE SetObject of(const QString &slug) const { return bySlug.value(slug); }
};

/// The sticker album: packs fill it, full sets pay, and spare stickers are worth stars.
class StickerCollection : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(StickerCollection)
    Q_PROPERTY(CollectionObject collection MEMBER m_collection NOTIFY updated)
    Q_PROPERTY(QString season READ season NOTIFY updated)
    Q_PROPERTY(QString starsText READ starsText NOTIFY updated)
    Q_PROPERTY(int packPatience READ packPatience NOTIFY updated)
    Q_PROPERTY(StickerSets sets MEMBER m_sets NOTIFY updated)
    /// The pack that is being opened, with what its sets say of its stickers.
    Q_PROPERTY(StickerPackObject pack MEMBER m_pack NOTIFY updated)
    Q_PROPERTY(QList<VaultObject> vaults MEMBER m_vaults NOTIFY updated)
    Q_PROPERTY(QList<HistoryObject> history MEMBER m_history NOTIFY updated)
    Q_PROPERTY(QList<WildStickerExchangeableObject> wildSets MEMBER m_wildSets NOTIFY updated)
    Q_PROPERTY(StickerDropRates dropRates MEMBER m_dropRates NOTIFY updated)
    /// The wild sticker looks like any other one.
    Q_PROPERTY(StickerObject wildSticker READ wildSticker NOTIFY updated)
    /// The rewards of sets and of the album.
    Q_PROPERTY(Action *collecting MEMBER m_collecting CONSTANT)
    Q_PROPERTY(Action *buying MEMBER m_buying CONSTANT)
    Q_PROPERTY(Action *exchanging MEMBER m_exchanging CONSTANT)
    Q_PROPERTY(Loading *unpacking MEMBER m_unpacking CONSTANT)
    Q_PROPERTY(Loading *reading MEMBER m_reading CONSTANT)
    Q_PROPERTY(Loading *shopping MEMBER m_shopping CONSTANT)
    Q_PROPERTY(Loading *remembering MEMBER m_remembering CONSTANT)
    Q_PROPERTY(Loading *choosing MEMBER m_choosing CONSTANT)
    Q_PROPERTY(Loading *rating MEMBER m_rating CONSTANT)

public:
    explicit StickerCollection(App &app);

    const CollectionObject &collection() const { return m_collection; }
    /// Won, and not exchanged yet.
    int wildStickers() const { return m_wildStickers; }
    /// A purchase or a reward is under way.
    bool isBooking() const { return m_buying->isBusy() || m_collecting->isBusy(); }
    /// Of the pack that was opened last.
    bool isUnpacking() const { return m_unpacking->state() == Loading::State::Loading; }
    QString season() const;
    QString starsText() const;
    StickerObject wildSticker() const;
    /// Seconds until a pack that is left alone opens by itself.
    int packPatience() const { return remoteSetting(10, "pack-patience"); }
    RewardLook rewardLook(const SerializedReward &reward) const override;

    void openMainScene(const QStringList &parameters = {}) override;
    Q_INVOKABLE void openLastGame();

    /// Takes the pack from the backend while the player opens it.
    Q_INVOKABLE void unpack(const StickerPackObject &pack);
    /// Fetches a set unless it has been read; then its stickers are no longer new.
    Q_INVOKABLE void readSet(const QString &slug);
    /// The sets are opened: all of them are fetched anew.
    Q_INVOKABLE void beginReading() { m_sets = {}; }
    /// Opens a sticker in large. It is no longer new then.
    Q_INVOKABLE void showSticker(StickerObject sticker);
    Q_INVOKABLE void showHistory() { m_remembering->run(&StickerCollection::loadHistory, this); }
    Q_INVOKABLE void showVaults() { m_shopping->run(&StickerCollection::loadVaults, this); }
    Q_INVOKABLE void showWildSets() { m_choosing->replace(&StickerCollection::loadWildSets, this); }
    Q_INVOKABLE void showDropRates(const QString &tier);
    Q_INVOKABLE void collectSet(const SetObject &set) { m_collecting->run(&StickerCollection::bookSet, this, set); }
    Q_INVOKABLE void collectAlbum() { m_collecting->run(&StickerCollection::bookAlbum, this); }
    Q_INVOKABLE void buyVault(const VaultObject &vault) { m_buying->run(&StickerCollection::purchase, this, vault); }
    Q_INVOKABLE void exchangeWildSticker(const StickerObject &sticker, const QString &setSlug)
    {
        m_exchanging->run(&StickerCollection::exchange, this, sticker, setSlug);
    }
    Q_INVOKABLE void triggerOffer();

    QCoro::Task<bool> reload();
    QCoro::Task<std::optional<StickerPackObject>> fetchPack();
    QCoro::Task<std::optional<SetObject>> fetchSet(QString slug);
    QCoro::Task<bool> startNextRun();
    /// Tells the backend that the player has seen this step, so that it isn't shown again.
    void confirmTutorial(const QString &step);

    // What a scene was opened with: the record itself, or its JSON.
    Q_INVOKABLE static StickerObject stickerIn(const QVariant &value) { return recordIn<StickerObject>(value); }
    Q_INVOKABLE static SetObject setIn(const QVariant &value) { return recordIn<SetObject>(value); }
    Q_INVOKABLE static StickerPackObject packIn(const QVariant &value) { return recordIn<StickerPackObject>(value); }
    Q_INVOKABLE static VaultObject vaultIn(const QVariant &value) { return recordIn<VaultObject>(value); }

protected:
    QCoro::Task<bool> initialize() override;
    void started() override { m_presenter.introduce(); }
    QList<Teaser> teasers() const override;

private:
    using Fields = QList<Json::Member>;

    void hearOfPlayer(const Json &payload);
    void hearOfAll(const Json &payload);
    void celebrate(const Json &payload, const char *nameKey);
    static void reportUnknownEvent(const Json &payload);

    void keep(const CollectionObject &collection);
    /// Keeps a collection that the backend has sent. What waits to be shown may open now.
    void take(const CollectionObject &collection);
    QCoro::Task<Reply> change(Endpoint endpoint, Fields fields = {});
    /// Reads the collection anew after a failure. What has just failed doesn't open again by itself.
    QCoro::Task<bool> lookAgain();
    /// Decides how a booking has ended: it may have succeeded although its answer was lost.
    QCoro::Task<Outcome> settled(Outcome answer, std::function<bool()> isBooked, QList<SerializedReward> won = {});

    QCoro::Task<Outcome> openNextSeason();
    void enterAlbum();
    QCoro::Task<bool> bookPack(StickerPackObject pack);
    QCoro::Task<bool> findNextPack();
    QCoro::Task<Outcome> settlePack(Reply booked, int id);
    QCoro::Task<> refreshPack(StickerPackObject pack);
    QCoro::Task<bool> loadSet(QString slug);
    QCoro::Task<bool> loadHistory();
    QCoro::Task<bool> loadVaults();
    QCoro::Task<bool> loadWildSets();
    QCoro::Task<bool> loadDropRates(QString tier);
    QCoro::Task<Outcome> bookSet(SetObject set);
    QCoro::Task<Outcome> bookAlbum();
    QCoro::Task<Outcome> purchase(VaultObject vault);
    QCoro::Task<Outcome> exchange(StickerObject sticker, QString setSlug);

    CollectionObject m_collection;
    int m_wildStickers = 0;
    StickerSets m_sets;
    StickerPackObject m_pack;
    int m_nextPack = 0; // as the backend has last told it
    QList<VaultObject> m_vaults;
    QList<HistoryObject> m_history;
    QList<WildStickerExchangeableObject> m_wildSets;
    StickerDropRates m_dropRates;
    Action *const m_opening = newAction();
    Action *const m_collecting = newAction();
    Action *const m_buying = newAction();
    Action *const m_exchanging = newAction();
    Loading *const m_unpacking = newLoading();
    Loading *const m_reading = newLoading();
    Loading *const m_shopping = newLoading([this] { return m_vaults.isEmpty(); });
    Loading *const m_remembering = newLoading([this] { return m_history.isEmpty(); });
    Loading *const m_choosing = newLoading([this] { return m_wildSets.isEmpty(); });
    Loading *const m_rating = newLoading();
    StickerPresenter m_presenter;
};
