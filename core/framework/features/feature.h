#pragma once

#include "app/session/heartbeat.h"
#include "app/start/remoteconfig.h"
#include "featureaudio.h"
#include "featuresettings.h"
#include "framework/games/gamebadges.h"
#include "framework/scenes/scenesmanager.h"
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
    Q_PROPERTY(FeatureAudio *audio READ audio CONSTANT)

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
    FeatureAudio *audio() { return &m_audio; }
    int remotePriority() const override { return remoteSetting(-1, "priority"); }
    QList<Teaser> shownTeasers() const override;

    /// From links, teasers and the mailbox, with what stood there.
    Q_INVOKABLE virtual void openMainScene(const QStringList &parameters = {});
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
    ScenesManager &scenes() const { return m_app.get<ScenesManager>(); }
    FeatureStanding standing() const;

    /// Asks the backend for what stands under "data" in its answer; none when it refuses.
    template <Records::Gadget Record>
    QCoro::Task<std::optional<Record>> ask(Endpoint endpoint, QList<Json::Member> fields = {})
    {
        const auto path = QString::fromLatin1(endpoint.path);
        const auto reply = co_await m_app.get<ApiManager>().send(std::move(endpoint), std::move(fields));
        const auto data = reply.json["data"];
        if (!reply || !data)
            co_return std::nullopt;
        co_return Records::read<Record>(data, path);
    }
    /// The same for what the feature knows: the answer takes its place, and updated() follows. False when there is
    /// none.
    template <Records::Gadget Record>
    QCoro::Task<bool> load(Record &state, Endpoint endpoint, QList<Json::Member> fields = {})
    {
        auto answer = co_await ask<Record>(std::move(endpoint), std::move(fields));
        if (!answer)
            co_return false;
        state = std::move(*answer);
        setDirty();
        co_return true;
    }

    void setDirty();
    /// What the backend pushes on a channel such as "_user_clubs"; the feature gives it back by itself.
    void on(const QString &channel, std::function<void(const Json &payload)> handler);
    void leaveChannels();
    /// What the feature puts on the icons of games; it follows updated().
    void markGames(const GameBadges::Source &badges);
    void addTeaser();
    void removeTeaser();

    bool showsTeaserAtOnce() const { return m_settings.showTeaserAtOnce; }
    void takeUnlockConfig(const Heartbeat &heartbeat);
    /// Tells tiles and screens when the feature was switched on or off, started or opened.
    void noticeStanding(bool changed = false);

private:
    App &m_app;
    const QString m_name;
    const FeatureSettings m_settings;
    const RemoteConfig &m_remote;
    FeatureAudio m_audio;
    std::optional<UnlockConfig> m_unlock; // what the last heartbeat said
    QStringList m_channels;
    bool m_started = false;
    bool m_ready = false;
    bool m_failed = false;
    FeatureStanding m_known; // by tiles and screens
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
    int m_run = 0; // tells one activation from the next
};

/// The configurations after a heartbeat: changed ones take the place of their elders, new ones come last.
QList<EventConfigResponseData> mergedConfigs(const QList<EventConfigResponseData> &held,
                                             const QList<EventConfigResponseData> &told);
