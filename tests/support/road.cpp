/*
 * Plays a user's steps on a running client: finds a control or text by its words, waits until it
 * can be used, sends touches or keys, and judges the outcome. A touching step goes through
 * reach(), which polls locate() and scrolls until the control lies free, then Hand sends the
 * touch. Steps close with end(), which gathers the complaints and hands a failure to fail(). The
 * first failure is kept for good, and from then on steps return false. What the road has visited
 * decides which popups count as strangers and may be closed while it waits.
 */
#include "road.h"

#include "exhibits.h"
#include "foundation/richtext.h"
#include "framework/scenes/basescenes.h"
#include "framework/scenes/scenesmanager.h"
#include "framework/scenes/stage.h"
#include "framework/texts/localization.h"
#include "roadclient.h"
#include "sandbox/server.h"
#include "sight.h"
#include "tests/hand.h"
#include "ui/buttons/tapplate.h"
#include "ui/teasers/teaserview.h"

#include <QDir>
#include <QRegularExpression>
#include <QTest>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

namespace {

// A star stands for any run of characters within a line, and all else is taken literally: "Win *
// now" finds "Win 50 now". The pattern has no anchors, so callers add the bounds they need.
QString patternOf(const QString &words)
{
    auto parts = words.simplified().split(u'*');
    for (auto &part : parts)
        part = QRegularExpression::escape(part);
    return parts.join(u".*"_s);
}

/// Whole words, and no part of a longer number.
QRegularExpression wholeWords(const QString &words)
{
    // An edge may not lie between two letters or digits, nor before a digit that follows a digit
    // and a separator. So "500" isn't found in "1,500" and "5" isn't found in "15". The lookahead
    // at the end of the whole pattern covers the other side: "1" isn't found in "1,500", yet "5"
    // is found in "You have 5."
    static const auto edge = uR"((?!(?<=[\pL\pN])[\pL\pN])(?!(?<=\d[\s.,])\d))"_s;
    // Both arguments go in at once, so a "%1" within the words is not filled in by mistake.
    return QRegularExpression(uR"(%1(?:%2)%1(?!(?<=\d)[\s.,]\d))"_s.arg(edge, patternOf(words)),
                              QRegularExpression::CaseInsensitiveOption
                                  | QRegularExpression::UseUnicodePropertiesOption);
}

/// A tile is called by its title, whatever follows the comma.
QList<Sight::Control> called(const QList<Sight::Control> &controls, const QString &name)
{
    // Exact titles come first and those with a comma after them, so callers that take the first
    // match prefer the exact one. "Book" finds "Book" and then "Book, new", but not "Bookshop".
    QList<Sight::Control> found;
    for (const auto &rest : {u"$"_s, u",( |$)"_s}) {
        const QRegularExpression pattern(u'^' + patternOf(name) + rest, QRegularExpression::CaseInsensitiveOption);
        std::ranges::copy_if(controls, std::back_inserter(found),
                             [&](const Sight::Control &control) { return control.name.contains(pattern); });
    }
    return found;
}

/// How many steps lead up from an item to one that holds the other too.
int stepsToKin(const QQuickItem *item, const QQuickItem *other)
{
    // Zero means that the item itself holds the other or is the other. Without common kin the
    // count runs up to the root.
    int steps = 0;
    for (; item && item != other && !item->isAncestorOf(other); item = item->parentItem())
        ++steps;
    return steps;
}

QString listed(const QList<Sight::Control> &controls)
{
    // Names are cut before duplicates go, so long ones that differ only after the hundredth
    // character are told once.
    QStringList names;
    for (const auto &control : controls)
        names += u'"' + control.name.left(100) + u'"';
    names.removeDuplicates();
    return names.join(u", "_s);
}

// Keeps the file and line of the step, so that a failure with another text still points at the
// line of the test that asked for it.
Words reworded(const Words &step, const QString &text)
{
    return {text, step.file, step.line};
}

} // namespace

// The state behind one road. The constructor fills the first four fields by position, so their
// order matters.
struct Road::Walker {
    struct Target {
        // Reads null once the item has been destroyed, while the place stays as it was.
        QPointer<QQuickItem> item;
        QPoint place;
    };

    Road &road;
    RoadClient client;
    const Words beginning;
    const QString feature; // whose road it is
    // Empty as long as the road goes on. fail() writes it once, and restart() doesn't clear it.
    QString failure;
    std::chrono::milliseconds patience = RoadClient::patience();
    bool hurries = false;
    // stranger() spares these, so a popup that the road has used is not closed behind its back.
    QSet<QString> visited; // scenes that it has waited for or tapped in
    QHash<QQuickItem *, bool> goesBack; // the lists that are being scrolled towards their beginning

    ScenesManager &scenes() const { return client.app().get<ScenesManager>(); }

    // Turns the words of a step into what the screen shows. A key of the localization gives its
    // translation, in which a placeholder left in braces, such as {{name}}, becomes a star that
    // patternOf() reads as any text. Words that are no key stay as they are.
    QString textOf(const QString &words) const
    {
        static const QRegularExpression placeholder(uR"(\{+[^}]*\}+)"_s), link(u"<[^>]*>"_s);
        // Slavic words take the form of most numbers.
        static const QVariantMap many{
            {u"amount"_s, u"*"_s}, {u"spins"_s, u"*"_s}, {u"stars"_s, u"*"_s}, {u"keys"_s, u"*"_s}};
        const auto &texts = client.app().get<LocalizationManager>();
        return texts.keyExists(words)
            ? RichText::plain(texts.translated(words, many)).replace(placeholder, u"*"_s).remove(link)
            : words;
    }
    // Looser than wholeWords(): a part of a word is enough, so seeNo() with "win" also waits for
    // "Winner" to go.
    QList<Sight::Control> textsWith(const QString &words) const
    {
        const QRegularExpression pattern(patternOf(textOf(words)), QRegularExpression::CaseInsensitiveOption);
        auto texts = Sight::texts(client.window());
        texts.removeIf([&](const Sight::Control &text) { return !text.name.contains(pattern); });
        return texts;
    }

    /// A step has ended; it counts only if nobody has complained meanwhile.
    bool end(bool done, const Words &step, const QString &otherwise)
    {
        // After a failure the complaints stay where they are, and the step counts as failed
        // whatever it did.
        if (!failure.isEmpty())
            return false;
        // Fetched even when the step has done its work, since a complaint or visible markup fails
        // it all the same.
        auto faults = client.complaints().take();
        for (const auto &text : Sight::rawTexts(client.window()))
            faults += u"A player reads markup: "_s + text;
        // The step's own message comes first, and the complaints that may explain it follow.
        if (!done)
            faults.prepend(otherwise);
        // fail() returns false without exception, so this line both records the faults and gives
        // the result.
        return faults.isEmpty() || road.fail(reworded(step, faults.join(u'\n')));
    }
    bool wait(const Words &step, const QString &otherwise, const std::function<bool()> &condition)
    {
        // After a failure the condition isn't polled at all. The step's text goes in by replace()
        // because, unlike arg(), it takes messages without a "%1" quietly.
        return failure.isEmpty()
            && end(client.runUntil(condition, patience), step, QString(otherwise).replace(u"%1"_s, step.text));
    }

    /// The topmost popup or overlay.
    Scene *topmost() const
    {
        // Of several with the same z the first one wins. One that is closing or invisible still
        // counts here, which is not so in describe().
        Scene *top = nullptr;
        for (auto *scene : scenes().scenes()) {
            if (scene->kind() != Scene::Kind::Base && (!top || scene->z() > top->z()))
                top = scene;
        }
        return top;
    }
    /// The topmost popup or overlay, if another feature has put it there and the road has no business in it.
    Scene *stranger() const
    {
        Scene *top = topmost();
        if (!client.options().alone || !top || top->isClosing() || visited.contains(top->address()))
            return nullptr;
        // Popups of the road's own feature are spared even before it has visited them, as are
        // those of "common" and "outside".
        const auto owner = Exhibit::ownerOf(top->address());
        return owner == feature || owner == u"common" || owner == u"outside" ? nullptr : top;
    }
    /// Its tiles come in one by one, which takes a busy machine some seconds.
    static bool isEvents(const Scene &scene) { return Exhibit::ownerOf(scene.address()) == u"featurebar"; }
    /// Waits, and closes the strangers that stand in the way: soon when what is wanted lies right below one.
    bool waitPastStrangers(const Words &step, const QString &otherwise, const std::function<bool()> &condition,
                           const std::function<bool()> &isCovered = {})
    {
        // The pointer starts as null, so a stranger's first look always takes the branch that
        // starts the timer, and the timer is running before it is read.
        QPointer<Scene> known;
        QElapsedTimer idle;
        int looks = 0;
        return wait(step, otherwise, [&] {
            if (condition())
                return true;
            auto *scene = stranger();
            auto &stage = client.app().get<Stage>();
            // Waiting for an answer, or a shield over the last touch, means that the client is
            // still at work. The count then starts anew, so that a stranger isn't closed in the
            // middle of it.
            const bool isBusy = client.app().get<ApiManager>().isWaiting()
                || stage.isShieldedAt(stage.item()->mapToScene(stage.lastTouch()));
            if (std::exchange(known, scene) != scene || isBusy) {
                idle.start();
                looks = 0;
            } else if (scene) {
                const bool events = isEvents(*scene), covered = isCovered && isCovered();
                // A stranger is closed after 3 seconds and more than 60 quiet looks, or after half
                // a second and more than 10 looks if it covers what is wanted. For a scene of the
                // featurebar it takes 15 or 2.5 seconds, and more than 300 looks either way. Both
                // the time and the looks must be exceeded.
                const int silence = (covered ? 500 : 3000) * (events ? 5 : 1);
                const int enough = events ? 300 : covered ? 10 : 60; // seconds alone say nothing on a busy machine
                // Closing doesn't end the wait: only the condition does, or the patience running
                // out.
                if (++looks > enough && idle.hasExpired(silence))
                    scene->closeSceneWithoutHistory();
            }
            return false;
        });
    }
    // Starts the client and clears the way for the first step. Strangers are closed at once here,
    // without the silence that waitPastStrangers() grants them.
    bool begin(const Words &step, const QList<Words> &switches)
    {
        const auto mistake = client.start(switches);
        // A road that isn't alone has arrived from the outset: it closes no strangers, and the
        // first look without a closing scene will do.
        bool hasArrived = !client.options().alone;
        const auto isFree = [&] {
            client.settle(160, false);
            auto *scene = stranger();
            if (scene)
                scene->closeSceneWithoutHistory();
            if (scene || std::ranges::any_of(scenes().scenes(), &Scene::isClosing))
                return false;
            // A road that is alone needs two quiet looks. The first one sets the player at home
            // and returns false, so that popups brought on by this are closed too before the
            // second one lets the road begin.
            if (std::exchange(hasArrived, true))
                return true;
            scenes().setAtHome(true); // greetings that would wait for him come now
            return false;
        };
        return end(mistake.isEmpty(), step, mistake) && wait(step, u"Popups come without end"_s, isFree);
    }

    // Gives the place of a control that can be seen now. If there are only ones out of view, it
    // moves the first towards the view and returns nothing, so callers must ask again.
    std::optional<Target> locate(const QString &words, const QString &beside)
    {
        // "Play#2" means the second "Play". "#0", or a space before the sign as in "Level #3",
        // doesn't match, and the words are then taken literally.
        static const QRegularExpression numbered(uR"(^(.+\S)#([1-9]\d*)$)"_s);
        const auto match = numbered.match(words);
        const auto name = textOf(match.hasMatch() ? match.captured(1) : words);
        auto found = called(Sight::controls(client.window()), name);
        // When everything is full the backend's names go on behind those that the steps know.
        if (found.isEmpty() && qEnvironmentVariable("CASINO_SWITCHES").contains(u"network.full=on"_s))
            found = called(Sight::controls(client.window()), name + u" *"_s);
        // What lies below a popup is out of reach, and mustn't be scrolled or counted.
        const auto all = scenes().scenes();
        // Only a visible popup with a higher z hides a control. Controls that belong to no scene
        // are kept.
        found.removeIf([&](const Sight::Control &control) {
            const auto *own = Sight::sceneOf(control.item);
            return own && std::ranges::any_of(all, [own](const Scene *other) {
                       return other->kind() != Scene::Kind::Base && other->isVisible() && other->z() > own->z();
                   });
        });
        // Comes before the number is applied, so that "#2" counts among the controls beside the
        // text and not on the whole screen.
        if (!beside.isEmpty())
            found = nearest(found, beside);
        // A number beyond the last control leaves an empty list, which counts as not found.
        if (match.hasMatch())
            found = found.mid(match.captured(2).toInt() - 1, 1);
        // One in view wins over an earlier one of the same name that is out of view, unless a
        // number has picked it.
        for (const auto &control : std::as_const(found)) {
            if (const auto place = Sight::placeOf(*control.item))
                return Target{control.item, *place};
        }
        if (!found.isEmpty())
            Sight::bringIntoView(*found.first().item);
        return {};
    }
    // Keeps the control that shares the closest ancestor with the text. If text and button lie in
    // one row, the button is 1 step away and those of other rows are 2, so only the first stays.
    // If the row has no button, several others tie at 2 and the result is empty.
    QList<Sight::Control> nearest(const QList<Sight::Control> &controls, const QString &beside) const
    {
        // The map is sorted by its key, so its first entry holds the nearest controls.
        QMap<int, QList<Sight::Control>> byDistance;
        for (const auto &text : textsWith(beside)) {
            for (const auto &control : controls)
                byDistance[stepsToKin(text.item, control.item)] += control;
        }
        // Several that are as near belong to other rows: that of the text has none, or none yet.
        const auto best = byDistance.isEmpty() ? QList<Sight::Control>() : byDistance.first();
        // With an empty list this is never called, so first() always has something to return.
        const auto isFirst = [&](const Sight::Control &control) { return control.item == best.first().item; };
        return std::ranges::all_of(best, isFirst) ? best : QList<Sight::Control>();
    }
    /// Moves every list on, and back from its end: most make only the rows that are in view.
    void lookFurther()
    {
        // A list met for the first time starts with false and so moves forward. When scroll()
        // returns false the direction flips, and the next call moves the list the other way.
        for (auto *list : Sight::lists(client.window()))
            goesBack[list] ^= !Sight::scroll(*list, goesBack[list] ? -.7 : .7);
    }
    // Waits until the control is there, lies still if it is of the moving kind, and can take a
    // touch. Returns nothing once the road has failed, so callers must check before they use the
    // place.
    std::optional<Target> reach(const Words &name, const QString &beside = {})
    {
        std::optional<Target> target;
        QElapsedTimer searching;
        searching.start();
        const auto isThere = [&] {
            const auto *top = topmost();
            target = locate(name.text, beside);
            const bool isPlaying = client.app().get<BaseScenes>().state() == BaseScenes::State::Playing;
            if (!target && !top && isPlaying && searching.hasExpired(3000)) { // the tabs beside a game are many
                lookFurther();
                client.settle(80, false, !hurries);
                target = locate(name.text, beside);
            }
            // Tiles must prove that they rest only during the first 3 seconds. After that one is
            // touched wherever it happens to be. In a scene of the featurebar the proof is asked
            // for without limit.
            const bool isTile = target && qobject_cast<TeaserView *>(target->item); // some never come to rest
            if ((top && isEvents(*top)) || (isTile && !searching.hasExpired(3000))) {
                // Two looks with a short rest between them must give the same place. A control
                // that turns up only at the second look has nothing to be compared with, and waits
                // for the next round.
                const auto before = target;
                if (!before) // it grows with every feature
                    lookFurther();
                client.settle(80, false, !hurries);
                target = locate(name.text, beside);
                if (!before || !target || before->place != target->place) // tiles slide in, and make room for others
                    return false;
            }
            // A shield over the place would take the touch in the control's stead.
            if (!target || client.app().get<Stage>().isShieldedAt(target->place))
                return false;
            // A plate can tell whether it would hear a touch at this place. Other items are taken
            // as they are.
            const auto *plate = qobject_cast<TapPlate *>(target->item);
            return !plate || plate->hears(target->place);
        };
        // Asks for the name alone, wherever the control lies. If it exists while a stranger is
        // open, that stranger gets the shorter time.
        const auto isCovered = [&] { return !called(Sight::controls(client.window()), textOf(name.text)).isEmpty(); };
        const auto where = beside.isEmpty() ? QString() : u" beside \"%1\""_s.arg(beside);
        // The neighbour is filled in already, while the "%1" of the name is left for wait().
        if (!waitPastStrangers(name, u"There is no \"%1\" to touch"_s + where, isThere, isCovered))
            return {};
        // Only after a successful wait is the target sure to be set.
        if (const auto *scene = Sight::sceneOf(target->item))
            visited += scene->address();
        return target;
    }
};

// The feature comes from the path of the test: "features/games/wheel/tests/a.cpp" gives "wheel". A
// path of another shape leaves it empty.
Road::Road(const RoadOptions &options, const Words &place)
    : d(new Walker{*this, RoadClient(options), place,
                   QRegularExpression(uR"(features/\w+/(\w+)/(?:tests|bench)/)"_s)
                       .match(QString::fromUtf8(place.file))
                       .captured(1)})
{
    // A failed start isn't thrown but kept in the failure, and the steps that follow return false.
    d->begin(place, options.switches);
}

Road::~Road()
{
    // Gives what the last step has set off a moment to raise its complaints. They are then
    // reported at the line where the road began, as no step is left to own them.
    if (d->failure.isEmpty())
        d->client.settle(1, false);
    d->end(true, d->beginning, {});
}

bool Road::tap(const Words &name)
{
    return tap(name, {});
}

bool Road::tap(const Words &name, const Words &beside)
{
    const auto target = d->reach(name, beside.text);
    if (!target)
        return false;
    // Nothing checks what the touch brought about: from here on only complaints or visible markup
    // can fail the step.
    Hand::tap(window(), target->place);
    return d->end(true, name, {});
}

bool Road::hold(const Words &name)
{
    const auto target = d->reach(name);
    if (!target)
        return false;
    bool held = false;
    // The connection ends with this object when the method returns. The handler writes to a local
    // variable and must not outlive it.
    const QObject whileHolding;
    if (const auto *plate = qobject_cast<TapPlate *>(target->item))
        QObject::connect(plate, &TapPlate::holdDown, &whileHolding, [&] { held = true; });
    Hand::press(window(), target->place);
    // Whether the plate has answered doesn't matter for the result. Items that are no plate are
    // simply held for the full 1.5 seconds, and the finger is lifted in either case.
    runUntil([&] { return held; }, 1500ms);
    Hand::release(window(), target->place);
    return d->end(true, name, {});
}

bool Road::drag(const Words &name, QPoint by)
{
    const auto target = d->reach(name);
    if (!target)
        return false;
    // The way is given in the units of the stage and the touches are in those of the window. At a
    // scale of 0.5 a drag by (0, -400) becomes (0, -200), and its first moves go to -5, -10 and
    // -20.
    const auto way = by * get<Stage>().item()->scale();
    Hand::press(window(), target->place);
    // A drag begins slowly: a list takes over only from a finger that is still on it at the second touch.
    for (const double share : {.025, .05, .1, .2, .3, .4, .5, .6, .7, .8, .9, 1.}) {
        Hand::move(window(), target->place + (QPointF(way) * share).toPoint(), 16);
        // The condition is never true: this only lets the client handle one move before the next
        // arrives.
        runUntil([] { return false; }, 1ms);
    }
    Hand::release(window(), target->place + way);
    return d->end(true, name, {});
}

bool Road::type(const Words &field, const Words &text)
{
    // Focus alone is not enough. The item must also accept an input method, or the letters would
    // go to something that isn't a field.
    const auto hasFocus = [this] {
        return window().activeFocusItem() && window().activeFocusItem()->flags() & QQuickItem::ItemAcceptsInputMethod;
    };
    window().requestActivate();
    if (!tap(field) || !d->wait(field, u"\"%1\" takes no letters"_s, hasFocus))
        return false;
    // A phone selects nothing by a key: what the field itself has selected goes with the first letter, all else one by
    // one.
    const auto *input = window().activeFocusItem();
    if (input->property("selectedText").toString().isEmpty()) {
        QTest::keySequence(&window(), QKeySequence::MoveToEndOfDocument);
        QTest::keyClick(&window(), Qt::Key_End); // a single line knows only this one
        // The length is read before the first key. It counts UTF-16 units, so some presses may be
        // left over, and they do nothing in an empty field.
        for (auto letters = input->property("text").toString().size(); letters > 0; --letters)
            QTest::keyClick(&window(), Qt::Key_Backspace);
    }
    // Goes by code points, so that a sign made of two UTF-16 units arrives as one. Each is sent as
    // text without a known key, which suits letters that no keyboard has.
    for (const auto letter : text.text.toUcs4()) {
        const char32_t code = letter;
        QTest::sendKeyEvent(QTest::Click, &window(), Qt::Key_unknown, QString::fromUcs4(&code, 1), {});
    }
    return d->end(true, field, {});
}

// A control that exists but is out of view is brought closer by locate() itself. The lists are
// moved on only when two looks have found nothing in view.
bool Road::scrollTo(const Words &name)
{
    return d->waitPastStrangers(name, u"No list has a \"%1\""_s, [&] {
        if (d->locate(name.text, {}))
            return true;
        // Lets a movement started by locate() come to an end. Scrolling on at once could carry the
        // control away again.
        d->client.settle(40, false);
        if (d->locate(name.text, {}))
            return true;
        d->lookFurther();
        return false;
    });
}

bool Road::back(const Words &place)
{
    // After a failure no key is sent, so the screen stays as the failure left it.
    if (d->failure.isEmpty())
        QTest::keyClick(&window(), Qt::Key_Escape);
    return d->end(true, place, {});
}

bool Road::see(const Words &text)
{
    const auto words = wholeWords(d->textOf(text.text));
    return d->waitPastStrangers(text, u"\"%1\" is not to be seen"_s, [&] {
        const auto *top = d->topmost();
        return std::ranges::any_of(Sight::texts(window()), [&](const Sight::Control &found) {
            const auto *scene = Sight::sceneOf(found.item);
            // With a popup open, text in the scenes beneath it doesn't count, while text outside
            // of any scene does.
            const bool isSeen = found.name.contains(words) && (!top || !scene || scene == top);
            // A popup in which the road has read something is no stranger any more and stays open.
            if (isSeen && scene)
                d->visited += scene->address();
            return isSeen;
        });
    });
}

bool Road::seeNo(const Words &text)
{
    // Coming to rest first gives a text that is still on its way the chance to appear. Otherwise
    // its absence could be noted too early.
    return settle(text)
        && d->wait(text, u"\"%1\" is still to be seen"_s, [&] { return d->textsWith(text.text).isEmpty(); });
}

bool Road::waitForScene(const Words &address)
{
    // Noted before the wait begins, or the very popup that is awaited could be closed as a
    // stranger.
    d->visited += address.text.toLower();
    return d->waitPastStrangers(address, u"The scene %1 isn't shown"_s, [&] {
        const auto *scene = d->scenes().scene(address.text);
        return scene && scene->isVisible() && scene->isEnabled(); // its pictures may still load
    });
}

bool Road::waitForClosed(const Words &address)
{
    // An address that doesn't exist is never open either, so without this check a misspelt one
    // would pass at once.
    if (!d->scenes().doesSceneExist(address.text))
        return d->end(false, address, u"There is no scene "_s + address.text);
    return d->wait(address, u"The scene %1 stays open"_s, [&] { return !d->scenes().isSceneOpen(address.text); });
}

bool Road::waitUntil(const Words &what, const std::function<bool()> &condition)
{
    // Popups of other features are left open here, unlike in see() or scrollTo().
    return d->wait(what, u"It never came true: %1"_s, condition);
}

bool Road::settle(const Words &place)
{
    // The failure is asked for first because the arguments of end() are worked out before the
    // call: the client would be waited for in vain.
    return d->failure.isEmpty() && d->end(d->client.settle(320, false), place, u"The client doesn't come to rest"_s);
}

bool Road::picture(const Words &name)
{
    const auto folder = d->client.options().pictures;
    // Without a folder for pictures the step passes and takes none.
    if (folder.isEmpty() || !d->failure.isEmpty())
        return d->failure.isEmpty();
    d->client.settle(800, true);
    const auto file = u"%1/%2.png"_s.arg(folder, name.text);
    return d->end(QDir().mkpath(folder) && window().grabWindow().save(file), name, file + u" can't be written"_s);
}

bool Road::turn(const Words &setting)
{
    if (!d->failure.isEmpty()
        || !d->end(d->client.turn(setting.text), setting,
                   u"The sandbox has no switch or choice \"%1\""_s.arg(setting.text)))
        return false;
    if (!setting.text.startsWith(u"network.")) // the road is about what the line does to its own requests
        d->client.heartbeat();
    // A second look at the complaints, for what the heartbeat may have raised after the switch was
    // turned.
    return d->end(true, setting, {});
}

bool Road::script(const Words &path, const Words &json)
{
    const auto script = Json::parse(json.text.toUtf8());
    // Anything but an object is kept from the server and reported together with its text.
    if (script.isObject())
        inSandbox([&](Backend::Server &server) {
            server.scripts.add(Backend::Script::from(script.with("path", path.text)));
        });
    return d->end(script.isObject(), path, json.text + u" is no JSON object"_s);
}

bool Road::push(const Words &json)
{
    // Checked before anything is sent, so that a failed road doesn't push further messages.
    if (!d->failure.isEmpty())
        return false;
    const auto message = Json::parse(json.text.toUtf8());
    if (message.isObject())
        inSandbox([&](Backend::Server &server) { server.pushAsItIs(message); });
    return d->end(message.isObject(), json, json.text + u" is no JSON object"_s);
}

bool Road::open(const Words &address, const Words &parameter)
{
    // Marks the popup as the road's own, so that later waits leave it open.
    d->visited += address.text.toLower();
    const auto values = Json::parse(parameter.text.toUtf8()).toVariant().toMap();
    // The popup is asked for only while the road is sound. The step goes by what showPopupScene()
    // returns and doesn't wait for the scene to be visible, as waitForScene() does.
    return d->failure.isEmpty()
        && d->end(d->scenes().showPopupScene(address.text, values), address, address.text + u" doesn't open"_s);
}

bool Road::play(const Words &game)
{
    if (d->failure.isEmpty())
        get<BaseScenes>().goToPlayScene(game.text);
    return d->wait(game, u"The game %1 doesn't start"_s,
                   [this] { return get<BaseScenes>().state() == BaseScenes::State::Playing; });
}

bool Road::restart(const Words &setting)
{
    if (!d->failure.isEmpty())
        return false;
    d->client.stop();
    // In the new run the popups of other features are strangers again, even those that were used
    // before.
    d->visited.clear();
    // An empty setting starts without switches. Those given to the constructor are not passed on
    // again here. The text is emptied, but the line of the step is kept for failures.
    return d->begin(reworded(setting, {}), setting.text.isEmpty() ? QList<Words>() : QList<Words>{setting});
}

void Road::hurry()
{
    d->hurries = true;
}

void Road::setPatience(std::chrono::milliseconds patience)
{
    // Holds for the waits that follow, but not for the fixed 1.5 seconds of hold().
    d->patience = patience;
}

App &Road::app() const
{
    return d->client.app();
}

QQuickWindow &Road::window() const
{
    return d->client.window();
}

void Road::inSandbox(const std::function<void(Backend::Server &)> &task) const
{
    // The callers here read what their task has written as soon as this returns, so the task must
    // have finished by then.
    d->client.sandbox().run(task);
}

qsizetype Road::requests(const Words &path) const
{
    qsizetype count = 0;
    inSandbox([&](Backend::Server &server) { count = server.requests.count(path.text); });
    return count;
}

QStringList Road::requestsWithBodies(const Words &path) const
{
    QStringList found;
    inSandbox([&](Backend::Server &server) {
        // Requests and bodies run side by side: the body at an index belongs to the request at the
        // same index. A part of the path is enough to match.
        for (qsizetype i = 0; i < server.requests.size(); ++i) {
            if (server.requests[i].contains(path.text))
                found += server.requests[i] + u' ' + QString::fromUtf8(server.bodies[i]);
        }
    });
    return found;
}

QString Road::describe() const
{
    QStringList scenes, requests;
    const Scene *top = nullptr;
    for (const auto *scene : d->scenes().scenes()) {
        // Scenes that can't be seen or are on their way out would mislead whoever reads the
        // failure.
        if (!scene->isVisible() || scene->isClosing())
            continue;
        scenes += scene->address();
        if (scene->kind() != Scene::Kind::Base && (!top || scene->z() > top->z()))
            top = scene;
    }
    auto texts = Sight::texts(window());
    // With a popup on top only its own texts are told, and those that belong to no scene.
    texts.removeIf([top](const Sight::Control &text) {
        const auto *scene = Sight::sceneOf(text.item);
        return top && scene && scene != top;
    });
    inSandbox([&](Backend::Server &server) { requests = server.requests; });
    // Paths with a dot, as file names have, are dropped before the last six are picked, or they
    // could crowd out the others.
    requests.removeIf([](const QString &path) { return path.contains(u'.'); });
    // last() must not be asked for more than there is, hence the smaller of 6 and the size.
    auto told = u"  scenes: %1\n  to touch: %2\n  to read: %3\n  last requests: %4"_s.arg(
        scenes.join(u", "_s), listed(Sight::reachable(window())), listed(texts),
        requests.last(qMin(6, requests.size())).join(u", "_s));
    for (const auto &line : d->scenes().waiting())
        told += u"\n  "_s + line;
    return told;
}

QString Road::failure() const
{
    return d->failure;
}

bool Road::fail(const Words &why)
{
    // Only the first failure is told. Later ones would mostly be its consequences and must not
    // overwrite it.
    if (!d->failure.isEmpty())
        return false;
    const auto told = why.text + u'\n' + describe();
    d->failure = u"%1:%2: %3"_s.arg(QString::fromUtf8(why.file)).arg(why.line).arg(told);
    // Taken at the moment of failure, so the picture shows the same screen as the description.
    if (const auto folder = d->client.options().pictures; !folder.isEmpty() && QDir().mkpath(folder))
        window().grabWindow().save(folder + u"/failure.png"_s);
    // Outside of a running test function there is nothing to report to, and only failure() tells
    // what happened. Otherwise the report points at the line of the step, not at this one.
    if (QTest::currentTestFunction())
        QTest::qFail(qUtf8Printable(told), why.file.constData(), why.line);
    return false;
}

QStringList Road::takeComplaints()
{
    return d->client.complaints().take();
}

bool Road::runUntil(const std::function<bool()> &condition, std::chrono::milliseconds longest)
{
    // Running out of time doesn't fail the road here, as it does in waitUntil(): the caller has to
    // look at the result.
    return d->client.runUntil(condition, longest);
}
