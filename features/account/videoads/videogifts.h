#pragma once

#include "framework/features/feature.h"

#include <QDeadlineTimer>

/// Invites to videos, tells their chances, and lets the player pick a gift after each.
class VideoGifts : public BaseFeature
{
    Q_OBJECT
    APP_SINGLETON(VideoGifts)
    /// Each has a "reward" and its "chance" as text.
    Q_PROPERTY(QVariantList chances MEMBER m_chances NOTIFY updated)
    /// Not before then is there another video; invalid when one may be watched.
    Q_PROPERTY(QDateTime next MEMBER m_next NOTIFY updated)
    Q_PROPERTY(Loading *listing MEMBER m_listing CONSTANT)
    /// What the last pick has brought: one reward, or none.
    Q_PROPERTY(QList<SerializedReward> prize MEMBER m_prize NOTIFY prizeChanged)
    /// What it could have brought instead, in any order. Some backends don't tell.
    Q_PROPERTY(QList<SerializedReward> missed MEMBER m_missed NOTIFY prizeChanged)
    Q_PROPERTY(Action *picking MEMBER m_picking CONSTANT)

public:
    explicit VideoGifts(App &app);

    QList<Teaser> teasers() const override;
    void openMainScene(const QStringList &parameters) override;

    /// For a tile that promises a gift. One that is scrolled back into sight needn't ask again.
    Q_INVOKABLE void lookWhenNext()
    {
        if (!m_lookAgain.hasExpired())
            return;
        m_lookAgain.setRemainingTime(std::chrono::minutes(1));
        const Unasked unasked;
        start(askWhenNext());
    }
    Q_INVOKABLE void listChances() { m_listing->run(&VideoGifts::loadChances, this); }
    Q_INVOKABLE void pickBox() { m_picking->run(&VideoGifts::book, this); }

Q_SIGNALS:
    void prizeChanged();

private:
    QCoro::Task<bool> initialize() override;
    QCoro::Task<> askWhenNext();
    QCoro::Task<bool> loadChances();
    QCoro::Task<Outcome> book();

    struct Balances {
        qint64 chips = 0;
        qint64 jokers = 0;
    };

    QDateTime m_next;
    QDeadlineTimer m_lookAgain;
    QVariantList m_chances;
    QList<SerializedReward> m_prize;
    QList<SerializedReward> m_missed;
    std::optional<Balances> m_before; // of the gift that is being picked
    bool m_isFromEarlier = false; // its video was seen in another run
    Loading *const m_listing = newLoading([this] { return m_chances.isEmpty(); });
    Action *const m_picking = newAction();
};
