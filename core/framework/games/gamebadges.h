#pragma once

#include "app/app.h"
#include "game.h"

/// Something that stands on the icon of a game.
struct GameBadge {
    enum class Place {
        Frame, // around the icon
        Corner, // a word above its edge, such as NEW
        Side, // a picture or a number in the other corner
        Logo, // a small picture of its maker, below the first corner
        Plate, // takes the place of the jackpot
        Lock // covers it: the game can't be played yet
    };
    Place place = Place::Corner;
    QString look; // the theme's plate below it
    QString picture; // art address
    QString text;
    QString ink = {}; // of a plate's text, as Ink names it; empty for the usual one
    bool operator==(const GameBadge &) const = default;
};

/// What features put on the icons of games, wherever those are shown.
///
///     badges.add(u"golden-slot"_s, {.badge = [this](const Game &game, auto) { ... }});
class GameBadges : public QObject
{
    Q_OBJECT
public:
    struct Source {
        /// None when the game has no such badge. The category is the one that the icon stands in, or empty.
        std::function<std::optional<GameBadge>(const Game &game, const QString &category)> badge;
        /// Hears every tap on an icon with this badge. True: the game doesn't start.
        std::function<bool(const Game &game, const QString &category)> tapped;
    };

    explicit GameBadges(App &) { }

    /// The order of the names is in config/features.json: the first badge at a place is the one that is shown.
    void add(const QString &name, const Source &source);
    /// A source has other badges than before.
    void refresh() { Q_EMIT changed(); }

    QList<GameBadge> badgesOf(const Game &game, const QString &category) const;
    /// Tells the badges of the icon, up to a lock that takes the tap; true when one of them took it.
    bool tap(const Game &game, const QString &category) const;

Q_SIGNALS:
    void changed();

private:
    struct Named {
        qsizetype order;
        Source source;
    };
    QList<Named> m_sources;
};
