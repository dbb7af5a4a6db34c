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

    /// The album has started, and perhaps nobody has told the player of it.
    void introduce();

    /// Also without the player's wish, who may not know the season yet.
    void openAlbum();

    /// The backend has told of the collection, and perhaps of more than was known: what was shown or has failed may
    /// come up again.
    void renew(bool isMore = false);
    /// Again: so many were known already.
    void announceWildStickers(bool again);
    void showNextSoon();
    /// The player opens a pack, and with it what follows.
    void beginPack() { m_occasion = Occasion::News; }

    /// After the album's reward: it begins anew, if the backend has another run of it.
    QCoro::Task<bool> beginNextRun();

private:
    /// What renew() does when the album opens, and for the wild stickers that the player has kept.
    void renewAll();
    void followPurchase(const Purchase &purchase);
    StickerDue next() const;
    bool isInAlbum() const;
    bool hasRoom() const;
    /// In the album at once: there the player asks for it.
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
    bool m_holdsOffers = false;
};
