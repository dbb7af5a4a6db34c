#pragma once

#include "features/competitions/racing/raceevent.h"
#include "gemtrack.h"

/// Four players in a maze full of gems, who freeze each other. Its tab goes on when the panel has closed.
class GemChase : public RaceEvent
{
    Q_OBJECT
    APP_SINGLETON(GemChase)
    Q_PROPERTY(GemTrack *track READ track CONSTANT)
    /// A round is under way.
    Q_PROPERTY(bool racing READ isRacing NOTIFY changed)
    Q_PROPERTY(int lastPlace MEMBER m_lastPlace NOTIFY changed)
    /// How full the player's bag is, from 0 to 4.
    Q_PROPERTY(int level READ level NOTIFY changed)

public:
    enum View { Connecting, Prepare, Queued, Start, Play, Reward };
    Q_ENUM(View)

    explicit GemChase(App &app);

    GemTrack *track() { return &m_track; }
    bool isRacing() const { return isLive() && !player().userId.isEmpty() && roundEnd() > now(); }
    int level() const { return GemRunner::levelOf(player().coins); }
    /// The reward at a share of the count, short when it is long.
    Q_INVOKABLE QString countedReward(double share) const;

    void openMainScene(const QStringList &) override { openPanel(); }
    Q_INVOKABLE void playLastGame();

    static View after(Race::News news, View view, bool hasResult);

protected:
    LiveGame sign() const override { return {text(titleKey()), QStringLiteral("zuduziraziv/tile")}; }
    QString helpScene() const override { return QStringLiteral("zuduziraziv/scenes/info_layer"); }
    bool asksFirst() const override { return false; }
    bool staysConnected() const override { return true; }
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions2" && config.subType == u"GEM-CHASE";
    }
    bool hasUserNotification() const override { return hasResult(); }
    void hear(Race::News news) override;
    void forget() override { m_track.clear(); }
    QList<Teaser> teasers() const override;

private:
    void show(View view) { setView(int(view)); }

    GemTrack m_track;
    int m_lastPlace = 0;
};
