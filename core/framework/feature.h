#pragma once

#include "app/heartbeat.h"
#include "app/remoteconfig.h"
#include "featuresettings.h"
#include "teasers.h"

struct RewardViews {
    QString extension; // stands in the place of the picture
    QString bigView; // where there is room for one
};

/// Whether a feature exists for a player, works, and is open.
struct FeatureStanding {
    bool enabled = false;
    bool active = false;
    bool unlocked = false;
    bool operator==(const FeatureStanding &) const = default;
};

/// A part of the casino beside the slots. The backend and the player's level decide whether and when it starts.
///
/// An heir sends its first request and registers its push channels in initialize(), keeps what the backend told it in
/// properties, and calls setDirty() when they changed: updated() follows once, however many changes there were.
class BaseFeature : public QObject, public TeaserSource
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString name READ name CONSTANT)
    Q_PROPERTY(bool active READ isActive NOTIFY updated)
    Q_PROPERTY(bool unlocked READ isUnlocked NOTIFY updated)
    Q_PROPERTY(int unlockLevel READ unlockLevel NOTIFY updated)
    Q_PROPERTY(bool hasNotification READ hasNotification NOTIFY updated)

public:
    BaseFeature(App &app, const QString &name);
    ~BaseFeature() override;

    QString name() const override { return m_name; }
    bool isEnabled() const override { return standing().enabled; }
    /// Initialised as well: nobody opens a feature without its data.
    virtual bool isActive() const { return m_ready && standing().active; }
    bool isUnlocked() const { return isActive() && standing().unlocked; }
    virtual int activateLevel() const;
    virtual int unlockLevel() const;
    bool hasNotification() const { return isActive() && hasUserNotification(); }
    int remotePriority() const override { return remoteSetting(-1, "priority"); }
    QList<Teaser> shownTeasers() const override;

    /// From links, teasers and the mailbox, with what stood there.
    virtual void openMainScene(const QStringList &parameters);
    /// May give a reward of this feature its other key.
    virtual void handleReward(QString &key, SerializedReward &reward) const { }
    virtual RewardViews rewardViews(const QString &key) const { return {}; }

    /// Called with every heartbeat and every new level; the feature starts when its time has come.
    virtual QCoro::Task<> refresh(Heartbeat heartbeat);

    template <class Value>
    Value remoteSetting(const Value &fallback, const auto &...path) const
    {
        return m_remote.get(fallback, "features", m_name, path...);
    }

Q_SIGNALS:
    void updated();

protected:
    virtual QCoro::Task<> initialize() = 0;
    /// All that the feature ever offers; where and when they are seen is decided elsewhere.
    virtual QList<Teaser> teasers() const { return {}; }
    /// A badge on its entry.
    virtual bool hasUserNotification() const { return false; }

    App &app() const { return m_app; }
    FeatureStanding standing() const;
    void setDirty();
    /// Push messages of a channel such as "_user_clubs"; the feature gives it back by itself.
    void on(const QString &channel, std::function<void(const Json &message)> handler);
    void leaveChannels();
    void addTeaser();
    void removeTeaser();

    void takeUnlockConfig(const Heartbeat &heartbeat);
    void noticeUnlock();

private:
    App &m_app;
    const QString m_name;
    const FeatureSettings m_settings;
    const RemoteConfig &m_remote;
    std::optional<UnlockConfig> m_unlock; // what the last heartbeat said
    QStringList m_channels;
    bool m_started = false;
    bool m_ready = false;
    bool m_failed = false;
    bool m_wasUnlocked = false;
    bool m_dirty = false;
};

/// A feature that the backend runs for a time: it starts, changes and ends with the configurations in the heartbeat.
class BaseEvent : public BaseFeature
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QDateTime endTime READ endTime NOTIFY updated)

public:
    using BaseFeature::BaseFeature;

    bool isActive() const override { return !m_configs.isEmpty() && standing().active; }
    QCoro::Task<> refresh(Heartbeat heartbeat) final;
    QList<Teaser> shownTeasers() const override;

    const QList<EventConfigResponseData> &configs() const { return m_configs; }
    /// The one that counts where only one can; an empty one while nothing runs.
    EventConfigResponseData config() const
    {
        return m_configs.isEmpty() ? EventConfigResponseData() : m_configs.last();
    }
    const EventConfigResponseData *configBySlug(const QString &slug) const;
    QString eventType() const { return config().eventType; }
    QDateTime endTime() const { return m_configs.isEmpty() ? QDateTime() : config().endTime(); }

protected:
    virtual bool isEvent(const EventConfigResponseData &config) const = 0;
    /// A configuration came or changed and the player's level reaches it.
    virtual QCoro::Task<> activate() { co_return; }
    virtual void deactivate() { }

    QCoro::Task<> initialize() final { co_return; }

private:
    QList<EventConfigResponseData> m_configs;
    bool m_running = false;
};

/// The configurations after a heartbeat: changed ones take the place of their elders, new ones come last.
QList<EventConfigResponseData> mergedConfigs(const QList<EventConfigResponseData> &held,
                                             const QList<EventConfigResponseData> &told);
