#pragma once

#include "foundation/scope.h"
#include "framework/scenes/scenequeue.h"
#include "stickerchain.h"

class App;
class ScenesManager;
class StickerCollection;
struct Purchase;

/// Shows by itself what waits for the player: packs, full sets, another run of the album, wild stickers, introductions.
///
/// One thing at a time, on the occasion on which it has come.
class StickerPresenter : public QObject
{
    Q_OBJECT

public:
    StickerPresenter(App &app, StickerCollection &album);

    /// The album has started. Introduces it, unless the player knows it already.
    void introduce();

    /// Not only for a tap: a new season opens the album by itself.
    void openAlbum();

    /// The backend has sent the collection. When it holds more than was known, what was shown or has failed before may
    /// open again.
    void renew(bool isMore = false);
    /// again: there are no more of them than before, but the player is told once more.
    void announceWildStickers(bool again);
    void showNextSoon();
    /// The player opens a pack: what follows from it is news, unless older packs still stand before a bought one.
    void beginPack();

    /// After the album's reward: begins the album anew, if the backend has another run of it.
    QCoro::Task<bool> beginNextRun();
    /// The backend has none after the one that is done, or refuses it.
    void noteLastRun();

private:
    /// The album opens, so the wild stickers that the player has kept are offered again as well.
    void renewAll();
    void followPurchase(const Purchase &purchase);
    StickerDue next() const;
    /// The next may open soon.
    bool isPreparing() const;
    bool isInAlbum() const;
    bool hasRoom() const;
    /// Opens at once in the album, and elsewhere when its occasion comes.
    void present(const QString &address, Occasion occasion, const QVariantMap &parameter = {});
    QCoro::Task<> showNext();
    QCoro::Task<> showWaitingPack();
    QCoro::Task<> showFullSet(QString slug);
    QCoro::Task<> reopen();
    QCoro::Task<> welcome();
    void introducePrestige();
    void followPack();
    void explainPacks();
    void beginExplanation();
    void holdOffers();

    App &m_app;
    StickerCollection &m_album;
    ScenesManager &m_scenes;
    StickersShown m_shown;
    Occasion m_occasion = Occasion::Missed; // of what waits, until more comes or the player opens a pack
    bool m_willShowNext = false;
    bool m_showing = false;
    bool m_afterPack = false; // one has been closed, and what follows it hasn't opened yet
    bool m_holdsOffers = false;
};
