#pragma once

#include "app/app.h"
#include "packrules.h"
#include "stickerrecords.h"

/// The album's art, and the words for its packs.
class StickerLook : public QObject
{
    Q_OBJECT
    APP_SINGLETON(StickerLook)

public:
    explicit StickerLook(App &app) : m_app(app) { }

    Q_INVOKABLE QString seasonOf(const QString &theme) const;
    /// An address of the album's art, or that of what stands in for it.
    Q_INVOKABLE QString art(const QString &address) const;
    Q_INVOKABLE QString styleArt(const QString &style, const QString &kind) const;

    /// The words for it: {key, values}.
    Q_INVOKABLE static QVariantMap describePack(const StickerPackObject &pack);
    Q_INVOKABLE static double revealTime(int cards, bool quick) { return cardRevealTime(cards, quick); }
    Q_INVOKABLE static int starsOf(const QString &tier) { return starsOfTier(tier); }
    Q_INVOKABLE QVariantList examplePacks() const;
    /// The texts of a pack's details: {tier, stickers, stars, key, values}.
    Q_INVOKABLE QVariantMap packDetailsIn(const QVariant &stickerPackReward) const;

private:
    App &m_app;
};
