#pragma once

#include "app/app.h"
#include "features/journeys/worlds/journeydata.h"
#include "foundation/oneatatime.h"
#include "framework/scenes/playersplace.h"
#include "worldmap.h"

#include <QQmlParserStatus>

class JourneyWorlds;

/// What happens in the sea of worlds. Its tasks end with the scene; how it looks and moves is the scene's own.
class WorldSceneController : public QObject, public QQmlParserStatus
{
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ELEMENT
    /// Where to begin: "overview", the slug of a world, or where the player is.
    Q_PROPERTY(QString goTo MEMBER m_goTo NOTIFY givenChanged)
    /// The one world of an event, in the place of all others, with its chapters; it asks for them where there are none.
    Q_PROPERTY(QVariant eventWorld MEMBER m_eventWorld NOTIFY givenChanged)
    Q_PROPERTY(QVariant eventChapters MEMBER m_eventChapters NOTIFY givenChanged)
    Q_PROPERTY(WorldSceneController::View view READ view NOTIFY changed)
    Q_PROPERTY(QList<WorldData> worlds READ worlds NOTIFY changed)
    Q_PROPERTY(QVariantList maps READ maps NOTIFY mapsChanged)
    /// All islands lie in it.
    Q_PROPERTY(QSizeF seaSize READ seaSize NOTIFY mapsChanged)
    Q_PROPERTY(WorldMap *activeMap READ activeMap NOTIFY changed)
    /// Of its card, which lies in the middle.
    Q_PROPERTY(QString focusedWorld READ focusedWorld NOTIFY changed)
    Q_PROPERTY(ChapterData chapter READ chapter NOTIFY changed)
    Q_PROPERTY(bool cardShown READ isCardShown NOTIFY changed)
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    Q_PROPERTY(bool dark READ isDark NOTIFY changed)
    Q_PROPERTY(bool following READ isFollowing NOTIFY changed)
    /// Nothing keeps him from the chapter that he has chosen, and the view takes him there.
    Q_PROPERTY(bool entering READ isEntering NOTIFY changed)

public:
    enum class View { Loading, Failed, Overview, World, Chapters };
    Q_ENUM(View)

    using QObject::QObject;

    View view() const { return m_view; }
    const QList<WorldData> &worlds() const { return m_worlds; }
    QVariantList maps() const;
    QSizeF seaSize() const;
    WorldMap *activeMap() const;
    QString focusedWorld() const { return m_focusedWorld; }
    const ChapterData &chapter() const { return m_chapter; }
    bool isCardShown() const { return m_cardShown; }
    bool isBusy() const { return m_busy; }
    bool isDark() const { return m_dark; }
    bool isFollowing() const { return m_following; }
    bool isEntering() const { return m_starting && !m_cardShown; }

    Q_INVOKABLE void tryAgain();
    /// The intro makes room in a second.
    Q_INVOKABLE void introParts() { Q_EMIT introOver(); }
    /// The player sees the worlds.
    Q_INVOKABLE void cloudsParted();
    Q_INVOKABLE void showOverview();
    /// The card of a world came to the middle.
    Q_INVOKABLE void focusWorld(const QString &slug);
    Q_INVOKABLE void enterWorld(const QString &slug);
    /// False when there is none to be seen of that number.
    Q_INVOKABLE bool selectChapter(int number);
    /// What the card's button does.
    Q_INVOKABLE void play();
    /// False in the overview: there is no way back from there.
    Q_INVOKABLE bool back();
    /// The player comes back to the lobby: everything anew, and the marker in its place.
    Q_INVOKABLE void comeBack(const QString &goTo = {});

    void classBegin() override { }
    void componentComplete() override;

Q_SIGNALS:
    void givenChanged();
    void changed();
    void mapsChanged();
    void introWanted(bool longOne);
    void introOver();
    void cloudsPart();
    /// The view flies: over all worlds, over one, to a chapter, into it.
    void overviewWanted();
    void worldWanted(WorldMap *map);
    void chapterWanted(QPointF place);
    void diveWanted(QPointF place);
    void closeWanted();

private:
    App &app() const;
    JourneyWorlds &journey() const;
    WorldMap *mapOf(const QString &slug) const;
    const WorldData *world(const QString &slug) const;
    void set(View view);
    void say(const QString &textKey = {});
    bool beginIntro();
    bool isStoryDue() const;
    void enterWorld();
    QCoro::Task<> begin(bool withIntro);
    QCoro::Task<> beginEvent();
    using Maps = std::vector<std::unique_ptr<WorldMap>>;
    QCoro::Task<> loadMap(WorldData world, Maps &loaded);
    QCoro::Task<> loadMaps();
    void go(const QString &goTo);
    void showWorld(const QString &slug);
    void noteMove();
    Scope &newWay();
    void open(const QString &slug);
    QCoro::Task<> open(Scope &way, QString slug);
    void settle(WorldMap &map, const QList<ChapterData> &chapters, int chapter);
    QCoro::Task<> refresh();
    QCoro::Task<> startChapter(Scope &way, ChapterData wanted);
    QCoro::Task<bool> collectWhatWaits(Scope &way, ChapterData wanted);
    QCoro::Task<> dive(Scope &way, int chapter);
    QCoro::Task<> playChapter(Scope &way, PlayersPlace place, ChapterData wanted);
    QCoro::Task<> viewChapter(Scope &way, PlayersPlace place, ChapterData wanted);
    void stay(int chapter);
    void endWay();
    void brighten();

    QString m_goTo;
    QVariant m_eventWorld;
    QVariant m_eventChapters;
    View m_view = View::Loading;
    QList<WorldData> m_worlds;
    Maps m_maps;
    QString m_active;
    QString m_focusedWorld;
    ChapterData m_chapter;
    bool m_cardShown = false;
    bool m_busy = false;
    bool m_dark = false;
    bool m_following = false;
    bool m_starting = false;
    bool m_clear = false; // no clouds lie over it
    int m_moves = 0; // of the player, to another view or chapter
    // last: what waits in them uses the rest
    Scope m_scope;
    std::unique_ptr<Scope> m_way; // into a world or a chapter
    OneAtATime m_refreshing{"journey-worlds"};
};
