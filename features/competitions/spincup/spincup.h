#pragma once

#include "features/competitions/racing/raceevent.h"

/// A live ranking beside the slot, for trophies.
class SpinCup : public RaceEvent
{
    Q_OBJECT
    APP_SINGLETON(SpinCup)
    /// "spincup" or "spincupextreme": the first part of its addresses.
    Q_PROPERTY(QString world READ world NOTIFY updated)
    /// All who take part, by their place: several may have the same one.
    Q_PROPERTY(QList<RacePlayer> ranking READ ranking NOTIFY changed)

public:
    enum View { Connecting, Qualify, Matching, Countdown, Ranking, Result };
    Q_ENUM(View)

    explicit SpinCup(App &app) : RaceEvent(app, QStringLiteral("spincup"), "event_spincup") { }

    QString world() const
    {
        return output("theme").toText() == u"spincupextreme" ? QStringLiteral("spincupextreme")
                                                             : QStringLiteral("spincup");
    }
    QList<RacePlayer> ranking() const;
    void handleReward(QString &key, SerializedReward &reward) const override;

    static View after(Race::News news, View view, bool hasResult);

protected:
    QString helpScene() const override { return world() + QStringLiteral("/scenes/help"); }
    LiveGame sign() const override { return {text(titleKey()), world() + QStringLiteral("/tile")}; }
    bool isEvent(const EventConfigResponseData &config) const override
    {
        return config.eventType == u"competitions2" && config.subType == u"SPIN-CUP";
    }
    void hear(Race::News news) override;
    QList<Teaser> teasers() const override;

private:
    void show(View view) { setView(int(view)); }
};
