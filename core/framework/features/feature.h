#pragma once

#include "action.h"
#include "answerorder.h"
#include "app/session/heartbeat.h"
#include "app/start/remoteconfig.h"
#include "featureaudio.h"
#include "featuresettings.h"
#include "framework/games/gamebadges.h"
#include "framework/scenes/scenesmanager.h"
#include "loading.h"
#include "places.h"
#include "teasers.h"

/// How a reward of the feature's own kind is shown where it differs from others; what is empty doesn't.
struct RewardLook {
    QString amount;
    QString shortAmount;
    QString nameKey;
    QString image; // art address
    QString extension; // address of a view in the place of the picture
    QString bigView; // address of a view for large places
    bool operator==(const RewardLook &) const = default;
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
/// properties, and calls setDirty() when they changed: updated() follows once, however many changes there were, and
/// so do its teasers and views. docs/features.md shows it all by example.
class BaseFeature : public QObject, public TeaserSource
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QString name READ name CONSTANT)
    /// The text that the player knows it by, where others have to name it.
    Q_PROPERTY(QString titleKey READ titleKey NOTIFY updated)
    Q_PROPERTY(bool active READ isActive NOTIFY updated)
    Q_PROPERTY(bool unlocked READ isUnlocked NOTIFY updated)
    Q_PROPERTY(int unlockLevel READ unlockLevel NOTIFY updated)
    Q_PROPERTY(bool hasNotification READ hasNotification NOTIFY updated)
    Q_PROPERTY(FeatureAudio *audio READ audio CONSTANT)

public:
    BaseFeature(App &app, const QString &name);
    ~BaseFeature() override;

    QString name() const override { return m_name; }
    virtual QString titleKey() const { return m_settings.titleKey; }
    bool isEnabled() const override { return standing().enabled; }
    /// Its start has ended well, too: nobody opens a feature without its data.
    virtual bool isActive() const { return m_start == Start::Done && standing().active; }
    bool isStarting() const { return m_start == Start::Begun; }
    bool isUnlocked() const { return isActive() && standing().unlocked; }
    virtual int activateLevel() const;
    virtual int unlockLevel() const;
    bool hasNotification() const { return isActive() && hasUserNotification(); }
    FeatureAudio *audio() { return &m_audio; }
    int remotePriority() const override { return remoteSetting(-1, "priority"); }
    int remoteSlotLobbyPriority() const override { return remoteSetting(-1, "slot-lobby-priority"); }
    int remoteSlotPlayScenePriority() const override { return remoteSetting(-1, "slot-play-scene-priority"); }
    QList<Teaser> shownTeasers() const override;

    /// Opens the main scene if the feature is active, or as soon as the start that is under way has ended well.
    void open(const QStringList &parameters);
    /// The player has come to it by himself: what he sees needs no introduction today.
    void noteVisit();
    /// From links, teasers and the mailbox, with what stood there.
    Q_INVOKABLE virtual void openMainScene(const QStringList &parameters = {});
    /// May change the key of a reward that belongs to this feature.
    virtual void handleReward(QString &key, SerializedReward &reward) const { }
    /// Called after handleReward(): the reward's type is its final key.
    virtual RewardLook rewardLook(const SerializedReward &reward) const { return {}; }

    /// Called with every heartbeat and every new level; the feature starts when its time has come.
    virtual QCoro::Task<> refresh(Heartbeat heartbeat);

    template <class Value>
    Value remoteSetting(const Value &fallback, const auto &...path) const
    {
        return m_remote.get(fallback, "features", m_name, path...);
    }

Q_SIGNALS:
    void updated();
    /// A message came on one of its channels.
    void pushed();
    /// All that it has sent is answered, and dealt with.
    void allDone();

protected:
    /// False: the data didn't come. The channels are given back, and it is called again with the next heartbeat.
    virtual QCoro::Task<bool> initialize() { co_return true; }
    /// The start has ended well and the feature is active: the moment for an intro, or for a prize that waits.
    virtual void started() { }
    /// Every heartbeat from the feature's start on: the first is the one of that moment, and comes before started().
    virtual void onHeartbeat(const Heartbeat &heartbeat) { }
    /// The tiles that the feature offers now; asked again after every setDirty().
    virtual QList<Teaser> teasers() const { return {}; }
    /// What it puts into the screens of others while it is active; asked again after every setDirty().
    virtual QList<PlacedView> views() const { return {}; }
    /// A badge on its entry.
    virtual bool hasUserNotification() const { return false; }

    App &app() const { return m_app; }
    ScenesManager &scenes() const { return m_app.get<ScenesManager>(); }
    FeatureStanding standing() const;
    /// On the backend's clock.
    QDateTime now() const;
    QString text(const QString &key, const QVariantMap &replacements = {}) const;

    /// For a member: Action *const m_collecting = newAction();
    Action *newAction() { return new Action(m_app, this); }
    /// The same for the data of a screen. Whether they are empty is asked again with every updated().
    Loading *newLoading(std::function<bool()> isEmpty = {});

public:
    /// A request whose answer says no more than whether it was done: nothing that comes meanwhile is newer than that.
    QCoro::Task<Reply> send(Endpoint endpoint, QList<Json::Member> fields = {});
    /// For what does something, and for what is no state of the feature: asks for a record, a list of records or plain
    /// Json, which stand under "data", or where the endpoint says. What it tells of the state counts only while the
    /// answer isNews(): else settle() reads that anew.
    template <class Value>
    QCoro::Task<Answer<Value>> ask(Endpoint endpoint, QList<Json::Member> fields = {})
    {
        endpoint.unasked |= isStarting();
        const auto deed = m_order.begin();
        auto answer = co_await m_app.get<ApiManager>().ask<Value>(std::move(endpoint), std::move(fields));
        answer.overtaken = m_order.end(deed, isRefused(answer));
        answer.underWay = deed.underWay;
        co_return answer;
    }
    /// For what the feature shows: the same, but never answered by what was so before. It is read once more when
    /// something that the feature has sent has ended meanwhile, or when a push or a later reading has come. So it must
    /// change nothing.
    template <class Value>
    QCoro::Task<Answer<Value>> read(Endpoint endpoint, QList<Json::Member> fields = {})
    {
        endpoint.force = true; // what is under way may be out of date
        endpoint.unasked |= isStarting();
        const auto key = readingKey(endpoint, fields);
        for (bool isFirst = true;; isFirst = false) {
            const int begun = m_order.now();
            auto answer = co_await m_app.get<ApiManager>().ask<Value>(endpoint, fields);
            if (answer && m_order.isOutdated(key, begun, isFirst)) {
                passOver(answer.json);
                continue;
            }
            if (answer)
                m_order.noteReading(key, begun);
            else
                m_order.noteFailure();
            co_return answer;
        }
    }
    /// Reads what the feature knows: the answer takes its place, and updated() follows. False when there is none.
    template <class Value>
    QCoro::Task<bool> load(Value &state, Endpoint endpoint, QList<Json::Member> fields = {})
    {
        auto answer = co_await read<Value>(std::move(endpoint), std::move(fields));
        if (!answer)
            co_return false;
        state = std::move(answer.value);
        setDirty();
        co_return true;
    }
    /// The same for a request that does something, and is answered by how things stand after it.
    template <class Value>
    QCoro::Task<Reply> act(Value &state, Endpoint endpoint, QList<Json::Member> fields = {})
    {
        auto answer = co_await ask<Value>(std::move(endpoint), std::move(fields));
        takeState(answer, [this, &state, told = answer.value] {
            state = told;
            setDirty();
        });
        co_return answer;
    }
    /// For what an answer of ask() tells of the state. It counts at once while the answer isNews(). Else settle() reads
    /// the state anew, and lets this count where nothing newer can be had: what is paid isn't offered again.
    void takeState(Reply &answer, std::function<void()> take);

protected:
    /// An answer was out of date and is read anew: for what the backend tells only once.
    virtual void passOver(const Json &answer) { }
    /// Something was booked that the feature hasn't sent itself: what was asked for before may not know it.
    void noteDeed() { m_order.noteDeed(); }
    /// Whether a heartbeat knows all that the feature has sent. One that was asked for before tells how things stood
    /// then: another follows at once.
    bool knowsDeeds(const Heartbeat &heartbeat) const;

    void setDirty();
    using PushHandler = std::function<void(const Json &payload)>;
    /// What the backend pushes on a channel such as "_user_clubs"; the feature gives it back by itself.
    void on(const QString &channel, PushHandler handler);
    /// The same for who reads more of the message than its payload.
    void onMessage(const QString &channel, PushHandler handler);
    /// The same as on() for the rest of the run: for the prize that comes after an event's end.
    void onAlways(const QString &channel, PushHandler handler);
    /// What the feature puts on the icons of games; it follows updated().
    void markGames(const GameBadges::Source &badges);
    /// Queues the popup, unless it was seen today, the player was there today, or any feature has introduced itself in
    /// this run. The day is stored under the key. Who has been there on any day gets the parameter "again": he needs no
    /// explanation.
    bool showIntro(const QString &address, const QString &storedKey, const QVariantMap &parameter = {});

private:
    friend class BaseEvent;
    void withdrawIntro();
    QString today() const { return now().toString(QStringLiteral("MM/dd/yyyy")); }
    enum class Start { Awaited, Begun, Done, Broken };

    static QByteArray readingKey(const Endpoint &endpoint, const QList<Json::Member> &fields);

    void takeUnlockConfig(const Heartbeat &heartbeat);
    bool listen(const QString &channel, PushHandler handler);
    void leaveChannels();
    void endStart(Start end);
    /// Passes a new heartbeat on, and tells tiles and screens when the feature was switched on or off, started or
    /// opened.
    void noticeStanding();
    void showTeasersAndViews();

    App &m_app;
    const QString m_name;
    const FeatureSettings m_settings;
    const RemoteConfig &m_remote;
    FeatureAudio m_audio;
    std::optional<UnlockConfig> m_unlock; // what the last heartbeat said
    QStringList m_channels;
    QStringList m_keptChannels;
    Start m_start = Start::Awaited;
    AnswerOrder m_order;
    Heartbeat m_heard;
    bool m_renewing = false; // its event changes: what it shows stays until that has begun
    std::optional<QStringList> m_wantedScene; // asked for during the start
    FeatureStanding m_known; // by tiles and screens
    QList<Teaser> m_knownTeasers;
    QList<PlacedView> m_knownViews;
    bool m_dirty = false;
    QString m_introKey;
    QString m_introScene;
    QString m_visitedOn; // the day, in this run
};

/// A feature that the backend runs for a time: it starts, changes and ends with the configurations in the heartbeat.
class BaseEvent : public BaseFeature
{
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QDateTime endTime READ endTime NOTIFY updated)

public:
    BaseEvent(App &app, const QString &name);

    bool isActive() const override { return isWanted() && m_start == Start::Done; }
    bool isAnEvent() const final { return true; }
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
    /// A configuration came or changed and the player's level reaches it. False: again with the next heartbeat.
    virtual QCoro::Task<bool> activate() { co_return true; }
    /// Follows every activate() once, never before that has ended: when it failed, or the event ends or changes.
    virtual void deactivate() { }
    /// Screens that lead into the event or belong to it alone: they end with it. A prize has to stay, so its screen
    /// isn't among them.
    void addScreens(const QStringList &addresses) { m_screens += addresses; }
    /// The player has a stake or a prize in it: so long it stays, although the backend has ended it.
    virtual bool isHeld() const { return false; }
    /// The backend names it no more: what is held can still be collected, but nothing new is sold or played.
    bool isOver() const;
    /// When the backend has ended it and nothing holds it any more, another heartbeat is asked for at once. It is
    /// called by itself with updated().
    void endIfOver();
    /// True in deactivate() when the event goes on, and only its configuration has changed.
    bool isWanted() const { return !m_configs.isEmpty() && standing().active; }

    QCoro::Task<bool> initialize() final { co_return true; }

private:
    void takeConfigs(const Heartbeat &heartbeat);
    QCoro::Task<bool> tryToActivate();
    void stop();
    void closeScreens();

    QStringList m_screens;
    QList<EventConfigResponseData> m_configs;
    bool m_changed = false; // since the last activation began
    bool m_asksForEnd = false;
};

/// The configurations after a heartbeat: changed ones take the place of their elders, new ones come last.
QList<EventConfigResponseData> mergedConfigs(const QList<EventConfigResponseData> &held,
                                             const QList<EventConfigResponseData> &told);
