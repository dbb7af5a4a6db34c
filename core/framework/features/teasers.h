#pragma once

#include "app/app.h"
#include "foundation/json.h"

#include <QDateTime>
#include <QVariantMap>

/// The places for teasers.
namespace TeaserType {
Q_NAMESPACE
QML_ELEMENT
enum class Type { Game, Rotation, Feature, Tab, Lobby, Bar, Big, Fullscreen, TabRight };
Q_ENUM_NS(Type)
} // namespace TeaserType

/// A clickable way into a feature, and where it stands.
struct Teaser {
    Q_GADGET
    QML_VALUE_TYPE(teaser)
    Q_PROPERTY(TeaserType::Type type MEMBER type)
    Q_PROPERTY(QString view MEMBER view)
    Q_PROPERTY(int priority MEMBER priority)
    Q_PROPERTY(QVariantMap parameters MEMBER parameters)
    Q_PROPERTY(QString feature MEMBER feature)
    Q_PROPERTY(QDateTime endTime MEMBER endTime)
public:
    using Type = TeaserType::Type;

    Type type = Type::Feature;
    QString view; // address of the tile
    int priority = -1; // lower stands first; -1: decided by the backend or by our own order
    QVariantMap parameters;
    QString feature;
    QDateTime endTime; // in an event, that of the event unless it has its own
    bool operator==(const Teaser &) const = default;
};

/// Whoever has teasers to show: a feature, or what the backend makes up itself.
class TeaserSource
{
public:
    virtual ~TeaserSource() = default;
    virtual QString name() const = 0;
    virtual bool isEnabled() const = 0;
    /// -1 unless the backend wants another place.
    virtual int remotePriority() const { return -1; }
    /// The same for the slots of the bars, in the lobby and beside a game.
    virtual int remoteSlotLobbyPriority() const { return -1; }
    virtual int remoteSlotPlayScenePriority() const { return -1; }
    /// The feature runs for a time only.
    virtual bool isAnEvent() const { return false; }
    /// The tiles that may be seen now.
    virtual QList<Teaser> shownTeasers() const = 0;
};

/// The teasers of all sources, in order.
class TeaserManager : public QObject
{
    Q_OBJECT
    APP_SINGLETON(TeaserManager)

public:
    explicit TeaserManager(App &app);

    void add(TeaserSource *source);
    void remove(TeaserSource *source);
    /// What a source shows has changed.
    void refresh(TeaserSource *source);
    /// Adds it, or refreshes it when it is there.
    void show(TeaserSource *source) { m_sources.contains(source) ? refresh(source) : add(source); }

    const QList<TeaserSource *> &sources() const { return m_sources; }
    QList<Teaser> teasers(Teaser::Type type) const;
    /// How many sources have any of that type.
    int countTeaser(Teaser::Type type) const;
    QList<Teaser> teaserFromFeature(Teaser::Type type, const QString &feature) const;

Q_SIGNALS:
    void changed();

private:
    int priority(const TeaserSource &source, Teaser::Type type) const;

    QList<TeaserSource *> m_sources;
    QHash<Teaser::Type, QStringList> m_order; // features by name
};

/// One teaser as the backend configures it, under its older or its newer names.
struct RemoteTeaserConfig {
    enum class Template { Unknown, Custom, BuyTeaser, RemoteImage };

    explicit RemoteTeaserConfig(const Json &json, Teaser::Type type, const QDateTime &endTime);

    Teaser::Type type;
    QDateTime endTime;
    Template kind = Template::Unknown;
    QString address;
    QString asset;
    int priority = -1;
    bool countdown = false;
    bool deactivated = false;
    QString action;
    QStringList parameters; // three of them
    bool operator==(const RemoteTeaserConfig &) const = default;

    /// Tells a changed teaser from a new one.
    QString id() const;
};
