#pragma once

#include "app/app.h"
#include "foundation/json.h"

#include <QMap>
#include <QStringList>

class Config;

/// The settings that the backend sends at every start. What is missing or of another kind reads as the fallback.
class RemoteConfig
{
public:
    explicit RemoteConfig(App &app);

    void set(int revision, const Json &settings);
    int revision() const { return m_revision; }

    /// get(false, "features", "videoads", "showRewardLayer")
    template <class Value>
    Value get(const Value &fallback, const auto &...path) const
    {
        auto setting = m_settings;
        ((setting = setting[path]), ...);
        return read(setting, fallback);
    }

    bool consentEnabled() const { return get(false, "consentEnabled"); }
    std::chrono::seconds userDeleteTime() const { return std::chrono::seconds(get(7 * 24 * 3600, "user-delete-time")); }
    int feedbackFirstShowAfterAppStarts() const { return get(0, "feedback", "show-first-after-appstarts"); }
    int feedbackShowAfterEachAppStarts() const
    {
        return get(feedbackFirstShowAfterAppStarts(), "feedback", "show-after-each-appstarts");
    }
    bool interstitialsBlocked() const { return get(false, "interstitials", "block-interstitials"); }
    int targetInterstitialSlot() const { return get(0, "interstitials", "target-interstitials-slot"); }
    int interstitialsMaxPerDay() const { return get(5, "interstitials", "max-interstitials-per-day"); }
    std::chrono::seconds interstitialsCooldown() const
    {
        return std::chrono::seconds(get(1800, "interstitials", "interstitials-cooldown"));
    }
    bool showRewardLayerBeforeVideoAd() const { return get(false, "features", "videoads", "showRewardLayer"); }
    bool showHotDealButton() const { return get(false, "hot-deal", "show-hot-deal-btn"); }
    QString targetHotDealOfferSlug() const { return get(QString(), "hot-deal", "target-offer-slug"); }
    QString tocLink() const { return websiteLink("tos"); }
    QString imprintLink() const { return websiteLink("imprint"); }
    QString securityLink() const { return websiteLink("security"); }
    int clusterSortIndex(const QString &cluster) const { return get(-1, "cluster_sorting", cluster); }
    bool blockBetLayer(const QString &publisher) const { return get(false, "block-bet-layer", publisher); }
    QStringList supportedLanguages() const { return get(QStringList(), "languages"); }
    QStringList lobbyCategoryBlacklist() const { return get(QStringList(), "lobby", "categoryBlacklist"); }
    QString lobbyScene() const { return get(QString(), "lobby", "scene"); }
    QString lobbyLayout() const { return get(QString(), "lobby", "layout"); }
    std::chrono::minutes notificationCoolDown() const
    {
        return std::chrono::minutes(get(8, "features", "notifications", "cooldown-minutes"));
    }
    bool shopCanRedeemCoupon() const { return get(false, "features", "shop", "allow-coupon-redeem"); }
    bool magicWheelVideoDoubleFeatureEnabled() const
    {
        return !get(false, "features", "magic-wheel", "video_double_disabled");
    }
    bool magicWheelVideoTimeReduceFeatureEnabled() const
    {
        return !get(false, "features", "magic-wheel", "video_timereducing_disabled");
    }
    /// Videos by language.
    QMap<QString, QString> clubsHelpVideoIds() const { return get(QMap<QString, QString>(), "clubs_help_video_ids"); }

private:
    static bool read(const Json &setting, bool fallback);
    static int read(const Json &setting, int fallback);
    static qint64 read(const Json &setting, qint64 fallback);
    static double read(const Json &setting, double fallback);
    static QString read(const Json &setting, const QString &fallback);
    static QStringList read(const Json &setting, const QStringList &fallback);
    static QMap<QString, QString> read(const Json &setting, const QMap<QString, QString> &fallback);
    static Json read(const Json &setting, const Json &fallback) { return setting ? setting : fallback; }
    QString websiteLink(const char *page) const;

    const Config &m_config;
    int m_revision = 0;
    Json m_settings;
};
