#include "exhibits.h"

#include "app/backend/api.h"
#include "app/player/datamanager.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "roadfile.h"
#include "sandbox/server.h"
#include "sight.h"
#include "ui/painted/picturestore.h"
#include "ui/teasers/teaserview.h"

#include <QFile>
#include <QQmlComponent>
#include <QQuickWindow>
#include <QTest>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

const auto groundScene = u"common/scenes/loading"_s;
/// What a game leaves free for a panel: all below the top bar, but for a hem.
constexpr qreal aboveGame = 76, belowGame = 6;

Json merged(const QString &name)
{
    QFile file(u":/merged/"_s + name);
    if (!file.open(QFile::ReadOnly))
        qFatal("The build has made no %s", qPrintable(name));
    return Json::parse(file.readAll());
}

QSizeF roomOf(Teaser::Type type, const QQuickItem &tile)
{
    using enum Teaser::Type;
    if (type == Tab || type == TabRight)
        return {100, 140};
    if (type == Feature)
        return {140, 164};
    if (type == Bar)
        return {260, 56};
    if (type == Big) {
        const qreal width = tile.parentItem()->width() - 48;
        return {width, qMin(184., std::round(width * 0.15))};
    }
    if (type == Fullscreen)
        return tile.parentItem()->size();
    return type == Lobby || tile.size().isEmpty() ? QSizeF(300, 100) : tile.size();
}

} // namespace

QList<Exhibit> Exhibit::of(const QString &feature)
{
    const auto entries = merged(u"scenes.json"_s);
    QList<Exhibit> exhibits;
    for (const auto &[owner, addresses] : merged(u"scenes-by-feature.json"_s).members()) {
        if (!feature.isEmpty() && owner != feature)
            continue;
        for (const auto &address : addresses.toTexts()) {
            const auto entry = entries[address];
            int number = 0;
            for (const auto &state : entry.isArray() ? entry : Json::array({entry}))
                exhibits += {address, entry.isArray() ? u"%1 %2"_s.arg(address).arg(++number) : address, state};
        }
    }
    std::ranges::stable_sort(exhibits, {}, [](const Exhibit &exhibit) { return exhibit.switches().join(u'\n'); });
    return exhibits;
}

QString Exhibit::ownerOf(const QString &address)
{
    static const auto owners = merged(u"scenes-by-feature.json"_s);
    for (const auto &[owner, addresses] : owners.members()) {
        if (addresses.toTexts().contains(address, Qt::CaseInsensitive))
            return owner;
    }
    return {};
}

QVariantMap Exhibit::parameter() const
{
    auto values = entry.toVariant().toMap();
    values.removeIf([](QVariantMap::iterator value) { return value.key().startsWith(u'$'); });
    return values;
}

Showroom::Showroom(RoadOptions options, Behind behind) : m_options(std::move(options)), m_behind(behind) { }

Showroom::~Showroom() = default;

Road &Showroom::roadFor(const Exhibit &exhibit)
{
    if (m_road && m_ground && m_road->failure().isEmpty() && !m_used && m_switches == exhibit.switches())
        return *m_road;
    m_road.reset();
    m_used = false;
    m_switches = exhibit.switches();
    auto options = m_options;
    options.lobby = m_behind == Behind::Lobby;
    options.switches = {m_switches.begin(), m_switches.end()};
    m_road = std::make_unique<Road>(options);
    if (options.lobby)
        m_road->get<ScenesManager>().setAtHome(false); // else greetings would open above it
    const auto scenes = m_road->get<ScenesManager>().scenes();
    if (!scenes.isEmpty()) {
        QQmlComponent ground(qmlEngine(scenes.first()), QUrl(u"qrc:/testsupport/Ground.qml"_s));
        auto *stage = m_road->get<Stage>().item();
        m_ground = qobject_cast<QQuickItem *>(
            ground.createWithInitialProperties({{u"parent"_s, QVariant::fromValue(stage)}}));
    }
    if (!m_ground)
        m_road->fail("There is no ground to show it on");
    // A feature that introduces itself does so now, not while something else is looked at.
    const auto isIntro = [](const Scene *scene) { return scene->address().endsWith(u"/intro"); };
    if (m_road->settle() && m_road->get<DataManager>().isIntroLayerShown())
        m_road->runUntil([&] { return std::ranges::any_of(m_road->get<ScenesManager>().scenes(), isIntro); }, 10s);
    return *m_road;
}

/// A file can't hold the session that the backend opens a game with: an entry names the game.
QVariantMap Showroom::parameterFor(const Exhibit &exhibit)
{
    auto parameter = exhibit.parameter();
    if (const auto session = parameter.find(u"session"_s); session != parameter.end()) {
        const auto game = parameter[u"game"_s].toString();
        const auto opened
            = QCoro::waitFor(m_road->get<GamesManager>().createGameSession(m_road->app().scope(), game, 0));
        if (!opened)
            m_faults += u"The backend opens no game "_s + game;
        *session = QVariant::fromValue(opened.value_or(PlaySession()));
    }
    return parameter;
}

QQuickItem *Showroom::show(const Exhibit &exhibit)
{
    auto &road = roadFor(exhibit);
    if (!road.failure().isEmpty())
        return nullptr;
    closeScenes();
    coverLobby(false);
    auto &scenes = road.get<ScenesManager>();
    QPointer<QQuickItem> shown = scenes.scene(exhibit.address);
    if (shown)
        scenes.scene(exhibit.address)->setShown(true);
    else
        shown = scenes.showPopupScene(exhibit.address, parameterFor(exhibit));
    m_faults += road.takeComplaints();
    if (!m_faults.filter(u"it is no Scene"_s).isEmpty()) {
        m_faults.clear();
        shown = showViews(exhibit);
    }
    const auto *scene = qobject_cast<Scene *>(shown);
    const bool opened = shown;
    const bool mayGo = exhibit.entry["$brief"].toBool();
    if (opened && road.settle() && exhibit.entry["$steps"]) {
        m_used = true;
        if (scene && scene->isVisible()) // what has opened above it by itself is the steps' business
            road.waitForScene(exhibit.address); // a road closes strangers, but not what it has waited for
        RoadFile(exhibit.entry["$steps"].toTexts(), exhibit.name).walk(road);
    }
    if (!opened)
        m_faults += u"It doesn't open. Its tests/scenes.json says what it is opened with, and with which switches."_s;
    else if (!mayGo && (!shown || (scene && scene->isClosing())))
        m_faults += u"It closes at once. If it is meant to, its entry in tests/scenes.json says \"$brief\": true."_s;
    else if (!mayGo && m_views && std::ranges::none_of(m_views->childItems(), &QQuickItem::isVisible))
        m_faults += u"It isn't visible. Its tests/scenes.json gives its properties, and the switches it needs."_s;
    return shown;
}

bool Showroom::letsGo(Scene &prize)
{
    m_used = true;
    const auto setLine = [this](const char *answers, const char *deafLines) {
        m_road->inSandbox([=](Backend::Server &server) {
            server.switches.turn("network.answers", answers);
            server.switches.turn("network.deafLines", deafLines);
        });
    };
    setLine("none", "on");
    const QPointer scene = &prize;
    const bool isFree = m_road->runUntil(
        [&] {
            QTest::keyClick(&m_road->window(), Qt::Key_Escape);
            return !scene || scene->isClosing();
        },
        15s);
    setLine("at once", "off");
    m_road->takeComplaints(); // of the line
    return isFree;
}

QList<Teaser> Showroom::teasersOf(const Exhibit &exhibit) const
{
    const auto types = QMetaEnum::fromType<Teaser::Type>();
    if (const auto given = exhibit.entry["$teaser"]) {
        return {{.type = Teaser::Type(qMax(0, types.keyToValue(given["type"].toText(u"Lobby"_s).toLatin1()))),
                 .view = exhibit.address,
                 .parameters = given["parameters"].toVariant().toMap(),
                 .feature = given["feature"].toText()}};
    }
    QList<Teaser> found;
    for (int i = 0; i < types.keyCount(); ++i) {
        const auto teasers = m_road->get<TeaserManager>().teasers(Teaser::Type(types.value(i)));
        const auto first
            = std::ranges::find(teasers, exhibit.address, [](const Teaser &one) { return one.view.toLower(); });
        if (first != teasers.end())
            found += *first;
    }
    return found;
}

QQuickItem *Showroom::showViews(const Exhibit &exhibit)
{
    coverLobby(true);
    m_views = std::make_unique<QQuickItem>();
    m_views->setParentItem(m_ground->parentItem());
    m_views->setZ(m_ground->z());
    m_views->setSize(m_ground->size());
    if (teasersOf(exhibit).isEmpty()) {
        auto *view = addView(exhibit, nullptr);
        if (!qobject_cast<TeaserView *>(view))
            return view ? m_views.get() : nullptr;
        delete view;
        m_road->takeComplaints();
        if (!m_road->runUntil([&] { return !teasersOf(exhibit).isEmpty(); }, 10s)) {
            m_faults += u"No feature shows this teaser."_s;
            return nullptr;
        }
    }
    for (const auto &teaser : teasersOf(exhibit)) {
        if (!addView(exhibit, &teaser))
            return nullptr;
    }
    return m_views.get();
}

/// Below those that are there.
QQuickItem *Showroom::addView(const Exhibit &exhibit, const Teaser *teaser)
{
    const qreal top = m_views->childrenRect().bottom() + 40;
    auto properties = exhibit.parameter();
    properties[u"parent"_s] = QVariant::fromValue(m_views.get());
    if (teaser)
        properties[u"teaser"_s] = QVariant::fromValue(*teaser);
    QQmlComponent component(qmlEngine(m_ground), ScenesManager::viewAt(exhibit.address));
    auto *view = qobject_cast<QQuickItem *>(component.createWithInitialProperties(properties));
    if (component.isError())
        m_faults += component.errorString();
    if (!view)
        return nullptr;
    view->setParent(m_views.get());
    if (teaser && teaser->type == Teaser::Type::Game) {
        m_views->setY(aboveGame);
        m_views->setHeight(m_ground->height() - aboveGame - belowGame);
        QMetaObject::invokeMethod(view, "activate");
        return view;
    }
    if (const auto size = exhibit.entry["$size"])
        view->setSize(QSizeF(size.at(0).toReal(), size.at(1).toReal()).boundedTo(m_views->size()));
    else if (teaser)
        view->setSize(roomOf(teaser->type, *view));
    else if (view->size().isEmpty())
        view->setSize({view->width() > 0 ? view->width() : 300, view->height() > 0 ? view->height() : 100});
    view->setPosition({(m_views->width() - view->width()) / 2, qMin(top, m_views->height() - view->height())});
    return view;
}

bool Showroom::hasAllPictures() const
{
    return !PictureStore::isBusy() && Sight::hasAllPictures(m_road->window());
}

QImage Showroom::picture()
{
    auto &window = m_road->window();
    for (int round = 0; round < 2; ++round) { // what comes in late brings pictures of its own
        m_road->runUntil([this] { return hasAllPictures(); }, 10s);
        m_road->settle();
    }
    const auto whole = window.grabWindow();
    if (!m_views)
        return whole;
    const auto area = m_views->mapRectToScene(m_views->childrenRect().adjusted(-32, -32, 32, 32));
    return whole.copy(area.toAlignedRect() & whole.rect());
}

/// By the ground, which otherwise lies below all scenes.
void Showroom::coverLobby(bool covered)
{
    constexpr qreal aboveBaseScenes = 3.5;
    m_ground->setZ(covered ? aboveBaseScenes : -1);
}

void Showroom::closeScenes()
{
    const auto all = m_road->get<ScenesManager>().scenes();
    const auto found = std::ranges::find_if(
        all, [](const Scene *scene) { return scene->kind() == Scene::Kind::Base && scene->address() != groundScene; });
    const auto *lobby = found == all.end() ? nullptr : *found; // opened before those that games are played in
    m_road->runUntil(
        [this, lobby] {
            bool free = true;
            for (auto *scene : m_road->get<ScenesManager>().scenes()) {
                if (scene->kind() == Scene::Kind::Base) {
                    scene->setShown(scene == lobby);
                    continue;
                }
                if (!scene->isClosing())
                    m_road->get<ScenesManager>().closeScene(scene->address(), false);
                free = false;
            }
            return free && !m_road->get<ApiManager>().isWaiting();
        },
        10s);
}

QStringList Showroom::clear()
{
    m_views.reset();
    closeScenes();
    m_faults += m_road->takeComplaints();
    if (!m_road->failure().isEmpty())
        m_faults += m_road->failure();
    return std::exchange(m_faults, {});
}
