/*
 * Keeps the player's card collection in step with the backend and brings up what waits to be
 * collected while the album is open. The status comes from pushes, from loadStatus and from the
 * answers to changes; the shelf of books is read separately and refreshed after something was
 * collected. Collecting goes through book, which notes failures in m_left, and showNext passes
 * that set on when it picks the next popup. Popups need visit first, since only enterAlbum sets
 * m_visited.
 */
#include "symbols.h"

#include "foundation/delayed.h"
#include "foundation/log.h"
#include "foundation/preferences.h"
#include "framework/features/linereturned.h"
#include "framework/features/settle.h"
#include "framework/features/teaseractions.h"
#include "framework/games/gamesmanager.h"
#include "framework/scenes/notifications.h"
#include "packs/cardshop.h"

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static const auto albumScene = u"symbols/scenes/symbols"_s;
// For this key and the next, being present is what counts, not the value: once written, the hint
// stays away on this device.
static const auto firstCardKey = u"symbols.firstCard"_s;
static const auto betterCardsKey = u"symbols.betterBetsizeInfo"_s;

Symbols::Symbols(App &app) : BaseFeature(app, u"symbols"_s)
{
    onLineReturned(app, this, [this] { start(loadStatus()); });
    app.get<TeaserActions>().add(u"symbols_open_goto"_s, [this](const QStringList &words) {
        scenes().showOverlayScene(albumScene, {{u"goto"_s, words[0]}}, false);
    });
    // These signals can each clear the way for the next popup: new data, a scene that came or
    // went, or a finished collection. showNext itself checks whether the way is really free.
    connect(this, &BaseFeature::updated, this, &Symbols::showNextSoon);
    connect(&scenes(), &ScenesManager::coverageChanged, this, &Symbols::showNextSoon);
    connect(m_collecting, &Action::changed, this, &Symbols::showNextSoon);
    connect(&scenes(), &ScenesManager::sceneRemoved, this, [this](const QString &address) {
        // Another album scene may still be open when one is removed, so the visit ends only with
        // the last.
        if (address == albumScene && !scenes().isSceneOpen(albumScene))
            m_visited = false;
    });
}

QCoro::Task<bool> Symbols::initialize()
{
    on(u"_user_symbols:status:update"_s, [this](const Json &payload) {
        m_status.applyPush(payload);
        setDirty();
        if (!m_status.collectableCards.isEmpty() && !Preferences::hasKey(firstCardKey))
            delayActionWithId(
                this, firstCardKey, [this] { introduceCards(); }, 6s); // after the other news of the round
    });
    on(u"_user_symbols:quickwin-alternative"_s,
       [this](const Json &payload) { app().get<CardShop>().console(payload); });
    co_return co_await loadStatus();
}

void Symbols::introduceCards()
{
    // Six seconds have passed since the push, so the cards may be collected by now or something
    // may cover the screen.
    if (m_status.collectableCards.isEmpty() || scenes().isOverlayVisible() || scenes().isPopUpVisible())
        return;
    // if it can't show now, the next card brings it
    if (app().get<Notifications>().show({.view = u"symbols/notice"_s, .time = 8s}))
        Preferences::set(firstCardKey, 1);
}

QList<Teaser> Symbols::teasers() const
{
    return {{.type = Teaser::Type::Bar, .view = u"symbols/teaser/bar teaser"_s},
            {.type = Teaser::Type::Feature, .view = u"symbols/teaser/feature teaser"_s}};
}

void Symbols::handleReward(QString &key, SerializedReward &reward) const
{
    // The order matters, as each step works on the key the one before has left: "booster-pack"
    // with the subtype "x-mas2" first becomes "symbolsboosterpack" and then
    // "symbolsboosterpack-green".
    if (key == u"symbolsspinbooster")
        key = u"symbols-booster"_s;
    if (key == u"booster-pack")
        key = u"symbolsboosterpack"_s; // as the shop calls it
    if (key == u"symbolsboosterpack" && reward.subType == u"x-mas2")
        key = u"symbolsboosterpack-green"_s;
}

RewardLook Symbols::rewardLook(const SerializedReward &reward) const
{
    if (reward.type != u"symbolsboosterpack")
        return {};
    return {.extension = u"symbols/prefabs/symbols booster reward extension"_s};
}

void Symbols::openMainScene(const QStringList &)
{
    if (isActive())
        scenes().showOverlayScene(albumScene);
}

void Symbols::showErrorPopup(const QString &errorType, const QString &title, const QString &message)
{
    scenes().showPopupScene(u"symbols/scenes/error"_s,
                            {{u"errorType"_s, errorType}, {u"title"_s, title}, {u"message"_s, message}});
}

// Requests that change the collection

QCoro::Task<Reply> Symbols::change(Endpoint endpoint, QList<Json::Member> fields)
{
    return act(m_status, endpoint, fields);
}

QCoro::Task<Outcome> Symbols::book(QString thing, Endpoint endpoint, QList<Json::Member> fields,
                                   std::function<bool()> stillWaits, QList<SerializedReward> won)
{
    const auto answered = co_await change(endpoint, fields);
    // If the answer doesn't settle it, the reloaded status can: a thing that no longer waits there
    // counts as booked. That is why stillWaits is negated and has to look at m_status afresh at
    // each call.
    const auto outcome = co_await settle(
        answered, [this] { return loadStatus(); }, std::not_fn(std::move(stillWaits)), std::move(won));
    // Noted before the action ends, so that the showNext which follows already finds it and
    // doesn't bring up the same thing again at once.
    if (!isDone(outcome))
        m_left += thing;
    co_return outcome;
}

void Symbols::takeQuickWins(QList<QuickWin> wins, std::optional<int> spins)
{
    // This answer leaves out the prizes of the little slot that lie among the found cards, so they are kept.
    for (const auto &held : std::as_const(m_status.quickWins)) {
        // With prizes 4 (PreOpen) and 5 (in another state) held and only 6 in the answer, the
        // result is 6, 4. For an id in both lists, the answer's version wins.
        if (held.status == QuickWin::QWStatus::PreOpen && std::ranges::find(wins, held.id, &QuickWin::id) == wins.end())
            wins += held;
    }
    m_status.quickWins = std::move(wins);
    // Without a number of spins the known one stays.
    m_status.quickWinAmount = spins.value_or(m_status.quickWinAmount);
    setDirty();
}

QCoro::Task<bool> Symbols::refreshBooks()
{
    const auto books = co_await read<QList<CardBook>>({.path = "symbols/user/books/overview", .at = "data/books"},
                                                      {{"activeOnly", true}});
    if (!books)
        co_return false;
    for (const auto &book : books.value)
        m_shelf.put(book);
    m_shelf.list(books.value, yearOfDevice(), now());
    setDirty();
    co_return true;
}

QCoro::Task<bool> Symbols::refreshBook(QString slug)
{
    co_return putBook(co_await read<Json>({"symbols/user/book/detail"}, {{"bookSlug", slug}}));
}

bool Symbols::putBook(const Answer<Json> &answer)
{
    // The detail request and the report of seen cards answer in the same shape, with the chapters
    // beside the book and not inside it. Without a book object the shelf stays as it is.
    if (!answer || !answer.value["book"].isObject())
        return false;
    auto book = Records::read<CardBook>(answer.value["book"]);
    book.chapters = Records::readList<CardChapter>(answer.value["bookChapters"]);
    m_shelf.put(book);
    setDirty();
    return true;
}

QCoro::Task<> Symbols::refreshAfterCollect(QString book)
{
    co_await refreshBooks();
    // The open book is looked up only after the overview has come, so a page turned meanwhile
    // counts. The set keeps a book that is both collected and open from being read twice, and
    // empty slugs are skipped.
    for (const auto &slug : QSet<QString>{book, m_openBook}) {
        if (!slug.isEmpty())
            co_await refreshBook(slug);
    }
}

// The album

void Symbols::visit()
{
    // Things that couldn't be collected during the last visit get another chance.
    m_left.clear();
    m_openBook.clear();
    m_visiting->run(&Symbols::enterAlbum, this);
}

QCoro::Task<Outcome> Symbols::enterAlbum()
{
    if (!co_await refreshBooks()) {
        Log::error(u"BookOverviewRequest failed."_s, "symbols");
        co_return false;
    }
    // The album may have been closed while the books were loading; setting true here regardless
    // would bring up popups without it.
    m_visited = scenes().isSceneOpen(albumScene);
    showNextSoon();
    co_return true;
}

void Symbols::showNextSoon()
{
    // Several signals in a row lead to a single queued call, because the flag stays set until
    // showNext runs. It is touched only during a visit; otherwise it would be set with no call
    // queued and block later ones.
    if (m_visited && !std::exchange(m_willShowNext, true))
        QMetaObject::invokeMethod(this, &Symbols::showNext, Qt::QueuedConnection);
}

void Symbols::showNext()
{
    // Reset before any return, or showNextSoon would never queue again.
    m_willShowNext = false;
    const auto isOther
        = [](const Scene *scene) { return scene->kind() == Scene::Kind::Popup && scene->address() != albumScene; };
    // Checked here and not when queuing, as the album may have closed or another popup opened in
    // between. The album itself doesn't count as another popup.
    if (!m_visited || m_collecting->isBusy() || !scenes().isSceneOpen(albumScene)
        || std::ranges::any_of(scenes().scenes(), isOther))
        return;
    // The place is an index into the lists of this very status, so it has to be used before the
    // status can change.
    const auto next = nextWaiting(m_status, m_left);
    switch (next.kind) {
    case WaitingThing::Kind::None:
        break;
    case WaitingThing::Kind::Chapter:
        scenes().showPopupScene(u"symbols/scenes/chaptercomplete"_s,
                                {{u"chapter"_s, QVariant::fromValue(m_status.completedChapters[next.place])}});
        break;
    case WaitingThing::Kind::Book:
        scenes().showPopupScene(u"symbols/scenes/bookcomplete"_s,
                                {{u"book"_s, QVariant::fromValue(m_status.completedBooks[next.place])}});
        break;
    case WaitingThing::Kind::Cards:
        scenes().showPopupScene(u"symbols/scenes/cardsfound"_s,
                                {{u"cards"_s, QVariant::fromValue(m_status.foundCards())}});
        break;
    case WaitingThing::Kind::Pack:
        scenes().showPopupScene(u"symbols/scenes/boosteropen"_s,
                                {{u"booster"_s, QVariant::fromValue(m_status.boosterPackCurrent)}});
        break;
    }
}

void Symbols::showHistory()
{
    m_remembering->run(&Symbols::loadHistory, this);
}

QCoro::Task<bool> Symbols::loadHistory()
{
    const auto books = co_await read<QList<CardBook>>({.path = "symbols/user/books/overview", .at = "data/books"},
                                                      {{"activeOnly", false}});
    if (!books)
        co_return false;
    // Cleared only once the answer is there, so a failed request keeps the old history. All books
    // go onto the shelf, but only expired or closed ones are listed as history.
    m_shelf.history.clear();
    for (const auto &book : books.value) {
        m_shelf.put(book);
        if (book.isExpired() || book.isClosed())
            m_shelf.history += book.slug;
    }
    setDirty();
    co_return true;
}

QCoro::Task<Outcome> Symbols::loadBook()
{
    QString book;
    Outcome outcome;
    // The player may have turned to another book meanwhile.
    while (!m_openBook.isEmpty() && book != m_openBook) {
        // If the player turns from A to B while A loads, the loop runs again for B, and the
        // outcome is that of B. It also ends when a new visit clears the open book.
        book = m_openBook;
        // Cards that the fresh details still call unseen may then be reported again.
        m_seen.clear();
        outcome = co_await refreshBook(book);
    }
    co_return outcome;
}

void Symbols::markCardsAsSeen(const QString &book, const QString &chapter)
{
    const auto shown = m_shelf.book(book);
    const auto *cards = shown.chapter(chapter);
    auto unseen = cards ? cards->unseenCards() : QList<int>();
    // Leaves out what was already reported or is on its way: with 3 and 5 unseen and 3 in m_seen,
    // only 5 is sent. An unknown chapter gives an empty list and no request.
    unseen.removeIf([this](int card) { return m_seen.contains(card); });
    if (!unseen.isEmpty())
        start(sendSeen(book, unseen));
}

QCoro::Task<> Symbols::sendSeen(QString book, QList<int> cards)
{
    // Entered before the request, so that a second look during the wait doesn't send the same
    // cards. A failure takes them out again and the next look retries.
    m_seen += QSet<int>(cards.begin(), cards.end());
    QList<Json> ids(cards.begin(), cards.end());
    const Endpoint view{.path = "symbols/user/cards/view", .force = true};
    if (!putBook(co_await ask<Json>(view, {{"bookSlug", book}, {"userCardIds", Json::array(ids)}})))
        m_seen -= QSet<int>(cards.begin(), cards.end());
}

QString Symbols::gameTitle(const QString &game) const
{
    const auto *known = app().get<GamesManager>().game(game);
    return known ? known->title : QString();
}

QString Symbols::gamePicture(const QString &game) const
{
    return app().get<GamesManager>().game(game) ? Game::artOf(game, Game::Art::Thumbnail) : QString();
}

// What waits

QCoro::Task<Outcome> Symbols::bookCards()
{
    const auto outcome
        = co_await book(u"cards"_s, {"symbols/user/cards/collect"}, {}, [this] { return m_status.foundCount() > 0; });
    if (isDone(outcome)) {
        m_left.remove(u"cards"_s); // cards that come from now on open by themselves again
        start(refreshAfterCollect());
    }
    co_return outcome;
}

void Symbols::explainBetterCards(const QList<CollectionCard> &cards)
{
    // Starts below zero to tell a list without bet size cards, which explains nothing, from a card
    // without a value, which counts as 0. Of 200 and 500 the popup gets 500.
    qint64 best = -1;
    for (const auto &card : cards) {
        if (card.group() == CollectionCard::Group::BetSize)
            best = qMax(best, card.betSize.value_or(0));
    }
    if (best < 0 || Preferences::hasKey(betterCardsKey))
        return;
    scenes().showPopupScene(u"symbols/scenes/betterbetsizeinfo"_s, {{u"betSize"_s, best}});
    Preferences::set(betterCardsKey, 1);
}

QCoro::Task<Outcome> Symbols::bookChapter(CardChapter chapter)
{
    // The slug is copied into the check, which runs after the request, and is searched in the
    // status of that moment.
    const auto stillWaits = [this, slug = chapter.slug] {
        return std::ranges::find(m_status.completedChapters, slug, &CardChapter::slug)
            != m_status.completedChapters.end();
    };
    const auto outcome = co_await book(u"chapter/"_s + chapter.slug, {"symbols/user/chapter/collect"},
                                       {{"userChapter", chapter.userChapterId}}, stillWaits,
                                       {SerializedReward::of(u"chips"_s, chapter.completionReward)});
    if (isDone(outcome))
        start(refreshAfterCollect());
    co_return outcome;
}

QCoro::Task<Outcome> Symbols::bookBook(CardBook done)
{
    const auto stillWaits = [this, slug = done.slug] {
        return std::ranges::find(m_status.completedBooks, slug, &CardBook::slug) != m_status.completedBooks.end();
    };
    const auto outcome = co_await book(u"book/"_s + done.slug, {"symbols/user/book/collect"}, {{"bookSlug", done.slug}},
                                       stillWaits, {SerializedReward::of(u"chips"_s, done.completionReward)});
    // The slug is passed on so that the details of this book are read again even if another one is
    // open.
    if (isDone(outcome))
        start(refreshAfterCollect(done.slug));
    co_return outcome;
}

QCoro::Task<Outcome> Symbols::bookPack(int pack)
{
    // Read before the request, because its answer replaces the status and with it the current
    // pack.
    const auto filled = m_status.boosterPackCurrent.bookSlug;
    const auto stillWaits = [this, pack] { return m_status.boosterPackCurrent.id == pack; };
    const auto outcome = co_await book(u"pack/%1"_s.arg(pack), {"symbols/user/booster-pack/collect"},
                                       {{"boosterPackId", pack}}, stillWaits);
    if (isDone(outcome))
        // the overview leaves out the books of the history, which packs fill as well
        start(refreshAfterCollect(filled));
    co_return outcome;
}

QCoro::Task<bool> Symbols::unseal(int pack)
{
    const auto opened = co_await change({"symbols/user/booster-pack/open"}, {{"boosterPackId", pack}});
    // A reference into m_status, so the checks below see the status as it is after the reload, not
    // the one from before.
    const auto &current = m_status.boosterPackCurrent;
    // The pack is open although the answer was lost, and the next status has its cards.
    if (!opened.isNews())
        co_await loadStatus();
    const bool holdsCards = current.id == pack && current.isOpen() && !current.cards.isEmpty();
    // Uses the same name as bookPack. A pack that gave no cards is held back until the next visit,
    // and one that opens at a later try is released again.
    if (holdsCards)
        m_left.remove(u"pack/%1"_s.arg(pack));
    else
        m_left += u"pack/%1"_s.arg(pack);
    co_return holdsCards;
}
