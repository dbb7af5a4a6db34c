#pragma once

#include <QPoint>
#include <QSize>
#include <QStringList>

#include <chrono>
#include <functional>
#include <memory>
#include <source_location>

class App;
class QQuickWindow;
namespace Backend {
class Server;
}

/// A name or a text in a step of a road, and where that step is written.
struct Words {
    using Place = std::source_location;

    Words(const char *text = "", Place place = Place::current()) : Words(QString::fromUtf8(text), place) { }
    Words(QString text, Place place = Place::current()) : Words(std::move(text), place.file_name(), int(place.line()))
    {
    }
    Words(QString text, QByteArray file, int line) : text(std::move(text)), file(std::move(file)), line(line) { }

    QString text;
    QByteArray file;
    int line;
};

/// How a road begins.
struct RoadOptions {
    QList<Words> switches; // "name=value", turned before the features start
    Words locale = "en_GB";
    Words skin; // empty: the edition's
    QSize size; // unset: 16:9, and small unless pictures are taken
    Words edition = {};
    Words platform = {};
    bool lobby = true;
    int speed = 4; // of animations; 1 is the player's pace
    bool realPages = false; // games run in the web engine, which needs a display
    bool alone = true; // popups of other features are closed when they stand in the way
    QString pictures = qEnvironmentVariable("CASINO_PICTURES"); // the folder for them; without one none are taken
};

/// A new player with a whole client and a sandbox of his own, who uses nothing but his eyes and a finger.
///
///     Road road;
///     road.tap("Daily wheel");
///     road.tap("Collect");
///     road.see("Come back tomorrow");
///
/// Every step waits until it can be done. The first that can't fails the test and tells what was on the screen; those
/// after it do nothing. A QML message, a missing text or picture, and an error of the sandbox fail it too.
///
/// Names are accessible names, or keys of texts. "*" stands for any letters, and "Card#2" is the second of that name.
class Road
{
public:
    explicit Road(const RoadOptions &options = {}, const Words &place = {"", Words::Place::current()});
    ~Road();

    bool tap(const Words &name);
    /// Of several with that name, the one that belongs to this text: the button of a row or a card.
    bool tap(const Words &name, const Words &beside);
    /// A long press.
    bool hold(const Words &name);
    /// From the middle of a control, by so many units.
    bool drag(const Words &name, QPoint by);
    /// In place of what the field holds.
    bool type(const Words &field, const Words &text);
    /// Leafs through the lists on the screen. Only for controls that a list makes as they come into view.
    bool scrollTo(const Words &name);
    /// The phone's back key.
    bool back(const Words &place = {"", Words::Place::current()});

    /// Whole words of a text in the topmost scene, or above all scenes.
    bool see(const Words &text);
    bool seeNo(const Words &text);
    bool waitForScene(const Words &address);
    bool waitForClosed(const Words &address);
    bool waitUntil(const Words &what, const std::function<bool()> &condition);
    /// Until no request and no picture is under way, and what came in has arrived.
    bool settle(const Words &place = {"", Words::Place::current()});
    bool picture(const Words &name);

    /// "name=value" or "name", as on the sandbox's page. A heartbeat follows.
    bool turn(const Words &setting);
    /// What the next request of that path meets, in the words of the sandbox's control interface.
    bool script(const Words &path, const Words &json);
    /// A push message as it stands, to everybody.
    bool push(const Words &json);
    /// Short cuts, for what isn't the subject of the road. The parameter is JSON.
    bool open(const Words &address, const Words &parameter = {});
    bool play(const Words &game);
    /// The player ends the client and starts it again, "time.day" later or after another switch.
    bool restart(const Words &setting = {"", Words::Place::current()});

    /// From now on a tap in Events and on tiles waits for no answer, only until nothing moves there.
    void hurry();
    /// How long the steps from now on may wait.
    void setPatience(std::chrono::milliseconds patience);

    App &app() const;
    template <class Service, class Run = App>
    Service &get() const
    {
        return static_cast<Run &>(app()).template get<Service>();
    }
    QQuickWindow &window() const;
    void inSandbox(const std::function<void(Backend::Server &)> &task) const;
    qsizetype requests(const Words &path) const;
    /// The requests whose path holds this, each with its body, in a line of its own.
    QStringList requestsWithBodies(const Words &path) const;

    /// Scenes, controls and texts, as a failure tells them.
    QString describe() const;
    /// Empty while all is well.
    QString failure() const;
    bool fail(const Words &why);
    /// For who judges them himself: they don't fail the road then.
    QStringList takeComplaints();
    /// Lets the client run until the condition holds. False when the time is over first, which is no failure.
    bool runUntil(const std::function<bool()> &condition, std::chrono::milliseconds longest);

private:
    struct Walker;
    const std::unique_ptr<Walker> d;
};
