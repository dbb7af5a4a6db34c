#include "app/backend/api.h"
#include "commands.h"
#include "framework/features/featurelist.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "tests/support/exhibits.h"
#include "tests/support/roadclient.h"
#include "tests/support/sight.h"
#include "ui/painted/picturestore.h"

#include <QElapsedTimer>
#include <QFile>
#include <QQuickWindow>

#include <malloc.h>

#include <atomic>
#include <ctime>

#define emit // this header of Qt's own uses the keyword
#include <private/qabstractanimation_p.h>
#undef emit

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

/// In milliseconds, of the thread that asks. Other programs don't disturb it.
double workDone()
{
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

double median(QList<double> values)
{
    std::ranges::sort(values);
    return values.value(values.size() / 2);
}

bool isHome(const Road &road)
{
    return road.get<BaseScenes>().state() == BaseScenes::State::Lobby
        && std::ranges::all_of(road.get<ScenesManager>().scenes(),
                               [](const Scene *scene) { return scene->kind() == Scene::Kind::Base; });
}

/// Closes all that stands above the lobby.
bool goHome(Road &road)
{
    return road.runUntil(
        [&road] {
            auto &scenes = road.get<ScenesManager>();
            for (auto *scene : scenes.scenes()) {
                if (scene->kind() != Scene::Kind::Base && !scene->isClosing())
                    scenes.closeScene(scene->address(), false);
            }
            if (road.get<BaseScenes>().state() != BaseScenes::State::Returning)
                road.get<BaseScenes>().goToLobbyScene();
            return isHome(road) && !road.get<ApiManager>().isWaiting();
        },
        30s);
}

/// How long a scene takes from the tap on: until a frame shows it, and until one shows it with all its pictures.
struct Opening {
    QString address;
    double drawn = 0; // milliseconds
    double complete = 0;
    double work = 0; // of the main thread, until the first frame

    static Opening measure(Road &road, const std::function<void()> &tap);
};

/// What the thread that draws has seen; it may still be looking when nobody wants to know any more.
struct Seen {
    std::atomic<double> drawn = 0, complete = 0;
    bool hasScene = false, hasPictures = false;
    QElapsedTimer time;
};

Opening Opening::measure(Road &road, const std::function<void()> &tap)
{
    auto &window = road.window();
    const auto &scenes = road.get<ScenesManager>();
    const auto known = scenes.scenes();
    const auto fresh = [&]() -> const Scene * {
        for (const auto *scene : scenes.scenes()) {
            const bool waits = scene->property("waiting").toBool(); // it is transparent until its pictures are there
            if (!known.contains(scene) && !scene->isClosing() && scene->isVisible() && !waits)
                return scene;
        }
        return nullptr;
    };
    Opening opening;
    const auto seen = std::make_shared<Seen>();
    QObject watch;
    // The main thread waits meanwhile: this is what the frame will show.
    QObject::connect(
        &window, &QQuickWindow::beforeSynchronizing, &watch,
        [&, seen] {
            const auto *scene = fresh();
            seen->hasScene = scene;
            seen->hasPictures = scene && Sight::hasAllPictures(window);
            if (scene && opening.address.isEmpty())
                opening.address = scene->address();
        },
        Qt::DirectConnection);
    QObject::connect(
        &window, &QQuickWindow::frameSwapped, &watch,
        [seen] {
            const double now = double(seen->time.nsecsElapsed()) / 1e6;
            if (seen->hasScene && seen->drawn == 0)
                seen->drawn = now;
            if (seen->hasPictures && seen->complete == 0)
                seen->complete = now;
        },
        Qt::DirectConnection);
    QObject::connect(&window, &QQuickWindow::frameSwapped, &watch, [&, before = workDone()] {
        if (seen->drawn > 0 && opening.work == 0)
            opening.work = workDone() - before;
        window.update(); // the last picture may come without any other reason to draw
    });
    seen->time.start();
    tap();
    window.update();
    road.runUntil([&] { return seen->complete > 0; }, 5s);
    opening.drawn = seen->drawn;
    opening.complete = seen->complete;
    return opening;
}

/// By its class, which mostly is its folder's name, or as the log calls it.
bool isCalled(const BaseFeature &feature, const QString &name)
{
    return feature.name() == name
        || QLatin1StringView(feature.metaObject()->className()).compare(name, Qt::CaseInsensitive) == 0;
}

QList<std::pair<QString, Opening>> openEach(Road &road, const QString &only)
{
    QList<std::pair<QString, Opening>> rows;
    for (auto *feature : road.get<FeatureList>().all()) {
        if (!feature->isActive() || (!only.isEmpty() && !isCalled(*feature, only)))
            continue;
        if (!goHome(road))
            break;
        road.settle();
        const auto opening = Opening::measure(road, [feature] { feature->openMainScene(); });
        // Who has no main screen but a game leads to the question for the bet first, which belongs to another feature.
        if (opening.drawn > 0 && !opening.address.startsWith(u"jackpotbet/"))
            rows += {feature->name(), opening};
        road.takeComplaints(); // some have no main scene
    }
    return rows;
}

/// Of the whole process, in megabytes.
double memory()
{
    malloc_trim(0);
    QFile file(u"/proc/self/smaps_rollup"_s);
    double kilobytes = 0;
    if (file.open(QFile::ReadOnly)) {
        for (const auto &line : file.readAll().split('\n')) {
            if (line.startsWith("Pss_Anon"))
                kilobytes = line.simplified().split(' ').value(1).toDouble();
        }
    }
    return kilobytes / 1024;
}

/// What still moves although nobody sees it.
QStringList movingThings(const Road &road)
{
    QStringList found;
    const auto note = [&](const QObject *root) {
        for (const auto *object : root->findChildren<QObject *>()) {
            const QByteArray type = object->metaObject()->className();
            const bool moves = (object->inherits("QQuickAbstractAnimation") || object->inherits("QQmlTimer"))
                && object->property("running").toBool();
            const auto *animation = qobject_cast<const QAbstractAnimation *>(object);
            if (moves || (animation && animation->state() == QAbstractAnimation::Running))
                found += QString::fromLatin1(
                    type + " of " + (object->parent() ? object->parent()->metaObject()->className() : "nobody"));
        }
    };
    note(road.window().contentItem());
    note(&road.app());
    return found;
}

int framesIn(Road &road, std::chrono::milliseconds time)
{
    int frames = 0;
    QObject counting;
    QObject::connect(&road.window(), &QQuickWindow::frameSwapped, &counting, [&] { ++frames; });
    road.runUntil([] { return false; }, time);
    return frames;
}

} // namespace

int Driver::measureOpenings(const QString &feature)
{
    Road road({.switches = {"account.setLevel=60", "events=all"}, .size = {1280, 720}, .speed = 1, .pictures = {}});
    if (!road.failure().isEmpty())
        return refuse(road.failure());
    // The second time all know their data, and what the first tap costs beyond that is seen from the first.
    for (const auto *round : {"for the first time", "again"}) {
        auto rows = openEach(road, feature);
        if (rows.isEmpty()) {
            std::printf(
                "No feature of this name has a main screen of its own. tools/where tells how else it is called.\n");
            return 1;
        }
        std::ranges::sort(rows, std::greater(), [](const auto &row) { return row.second.complete; });
        QList<double> drawn, complete;
        std::printf("Opened %s: ms to the first frame, to the one with all pictures, work of the main thread\n", round);
        for (const auto &[name, opening] : std::as_const(rows)) {
            drawn += opening.drawn;
            complete += opening.complete;
            std::printf("%8.0f %6.0f %6.0f  %s, %s\n", opening.drawn, opening.complete, opening.work,
                        qUtf8Printable(name), qUtf8Printable(opening.address));
        }
        std::printf("%8.0f %6.0f         in the median of %lld (limit 120, and 400 at the worst)\n", median(drawn),
                    median(complete), rows.size());
        std::fflush(stdout);
    }
    return road.failure().isEmpty() ? 0 : refuse(road.failure());
}

int Driver::measureClosed(const QString &feature)
{
    auto exhibits = Exhibit::of(feature);
    exhibits.removeIf([](const Exhibit &exhibit) { return !exhibit.switches().isEmpty() || exhibit.entry["$steps"]; });
    Road road({.switches = {"account.setLevel=60"}, .size = {1280, 720}, .lobby = false, .pictures = {}});
    auto &scenes = road.get<ScenesManager>();
    const auto isBase = [](const Scene *scene) { return scene->kind() == Scene::Kind::Base; };
    const auto closeAll = [&] {
        return road.runUntil(
            [&] {
                for (auto *scene : scenes.scenes()) {
                    if (!isBase(scene) && !scene->isClosing())
                        scenes.closeScene(scene->address(), false);
                }
                return std::ranges::all_of(scenes.scenes(), isBase) && !road.get<ApiManager>().isWaiting();
            },
            30s);
    };
    for (auto *scene : scenes.scenes())
        scene->setShown(false);
    double first = 0, last = 0;
    int faults = 0;
    for (int round = 1; round <= 3 && road.failure().isEmpty(); ++round) {
        int opened = 0;
        for (const auto &exhibit : std::as_const(exhibits)) {
            if (scenes.isSceneOpen(exhibit.address)) // what everything stands on
                continue;
            const QPointer scene = scenes.showPopupScene(exhibit.address, exhibit.parameter());
            if (scene) {
                ++opened;
                road.settle();
                closeAll();
            }
            road.takeComplaints(); // other views are no scenes
            road.runUntil([] { return false; }, 1ms);
            if (scene) {
                ++faults;
                std::printf("! %s is still there after it was closed\n", qUtf8Printable(exhibit.name));
            }
        }
        road.runUntil([] { return !PictureStore::isBusy(); }, 10s);
        road.runUntil([] { return false; }, 3s);
        last = memory();
        first = round == 1 ? last : first;
        std::printf("%d scenes opened and closed %d times: %.1f MB\n", opened, round, last);
        std::fflush(stdout);
    }
    const int frames = framesIn(road, 5s);
    const int running = QUnifiedTimer::instance()->runningAnimationCount();
    std::printf(
        "Afterwards %d frames in 5 s (limit 0), %d animations (limit 0), %.1f %% more memory than after the first "
        "time (limit 15)\n",
        frames, running, 100 * (last / first - 1));
    for (const auto &thing : movingThings(road))
        std::printf("! still runs: %s\n", qUtf8Printable(thing));
    return frames > 0 || running > 0 || faults > 0 || last > 1.15 * first || !road.failure().isEmpty();
}
