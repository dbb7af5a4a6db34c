#pragma once

#include "features/shop/offerdata/offerdata.h"
#include "framework/features/feature.h"

#include <QDeadlineTimer>

/// The teasers that these events configure, in their order. What can't be read costs only itself.
QList<RemoteTeaserConfig> remoteTeasersOf(const QList<EventConfigResponseData> &events);

/// One that has changed is in both lists.
struct RemoteTeaserChanges {
    QList<RemoteTeaserConfig> gone;
    QList<RemoteTeaserConfig> come;
};
RemoteTeaserChanges changesBetween(const QList<RemoteTeaserConfig> &held, const QList<RemoteTeaserConfig> &told);

/// One configuration as the teaser lists see it.
class DynamicRemoteTeaserable : public TeaserSource
{
public:
    explicit DynamicRemoteTeaserable(const RemoteTeaserConfig &config);

    const RemoteTeaserConfig &config() const { return m_config; }
    QString name() const override { return QStringLiteral("dynamic_remote"); }
    bool isEnabled() const override { return true; }
    bool isAnEvent() const override { return true; }
    QList<Teaser> shownTeasers() const override { return m_teasers; }

private:
    RemoteTeaserConfig m_config;
    QList<Teaser> m_teasers;
};

/// Keeps the teasers of the last heartbeat in their places, and shows each that fills the screen once.
class RemoteTeasers : public BaseFeature
{
    Q_OBJECT
public:
    explicit RemoteTeasers(App &app);
    ~RemoteTeasers() override;

    /// What tiles have lately found for sale, by its slug: one that is scrolled back into sight needn't ask.
    struct KnownOffer {
        NativeOfferResponse offer;
        QDeadlineTimer freshUntil;
    };
    QHash<QString, KnownOffer> offers;

protected:
    void onHeartbeat(const Heartbeat &heartbeat) override;

private:
    QList<RemoteTeaserConfig> held() const;
    void showFullscreen(const RemoteTeaserConfig &config);
    QCoro::Task<> preloadAndShow(RemoteTeaserConfig config);

    std::map<QString, DynamicRemoteTeaserable> m_teaserables; // by id
};
