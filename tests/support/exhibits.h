#pragma once

#include "foundation/json.h"
#include "road.h"

#include <QPointer>
#include <QQuickItem>

class Scene;
struct Teaser;

/// Something that has an address, in one of the states that a tests/scenes.json names for it.
struct Exhibit {
    QString address;
    QString name; // the address, and a number where it has several states
    Json entry;

    /// Of one feature; of all without a name. Those that need the same switches stand together.
    static QList<Exhibit> of(const QString &feature);
    /// The feature that an address belongs to.
    static QString ownerOf(const QString &address);

    /// The entry without what is meant for the walk, whose names begin with "$".
    QVariantMap parameter() const;
    /// For a file that tells of it.
    QString fileName() const { return QString(name).replace(u'/', u'-').replace(u' ', u'-'); }
    QStringList switches() const { return entry["$switches"].toTexts(); }
};

/// Shows exhibits one after the other, each with its switches turned: scenes as they open, teasers in the sizes of
/// their places, panels at the edge, and other views in the middle.
///
/// Scenes stand on a plain ground, or over the lobby as players see them, which takes longer.
class Showroom
{
public:
    enum class Behind { Ground, Lobby };

    explicit Showroom(RoadOptions options, Behind behind = Behind::Ground);
    ~Showroom();

    /// What stands there now; null when it can't be shown.
    QQuickItem *show(const Exhibit &exhibit);
    /// Takes it away, and tells all that went wrong since it was asked for.
    QStringList clear();
    /// Whether the player can leave the prize that is shown while neither answers nor lines come through. The next
    /// exhibit has a client of its own then.
    bool letsGo(Scene &prize);
    /// A client in which its switches are turned.
    Road &roadFor(const Exhibit &exhibit);
    Road &road() const { return *m_road; }
    QImage picture();
    /// All that is in view has been painted and fetched.
    bool hasAllPictures() const;

private:
    QVariantMap parameterFor(const Exhibit &exhibit);
    QQuickItem *showViews(const Exhibit &exhibit);
    QQuickItem *addView(const Exhibit &exhibit, const Teaser *teaser);
    QList<Teaser> teasersOf(const Exhibit &exhibit) const;
    void closeScenes();
    void coverLobby(bool covered);

    const RoadOptions m_options;
    const Behind m_behind;
    std::unique_ptr<Road> m_road;
    QStringList m_switches;
    bool m_used = false; // by steps, which leave their traces
    QPointer<QQuickItem> m_ground;
    std::unique_ptr<QQuickItem> m_views;
    QStringList m_faults;
};
