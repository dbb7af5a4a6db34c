#pragma once

#include "foundation/scope.h"
#include "stickerchain.h"

class App;
class ScenesManager;
class StickerCollection;

/// Shows by itself what waits for the player: packs, full sets, another run of the album, wild stickers, introductions.
///
/// One thing at a time, and nothing over another popup or during the start-up.
class StickerPresenter : public QObject
{
    Q_OBJECT

public:
    StickerPresenter(App &app, StickerCollection &album);

    /// The album has started, and perhaps nobody has told the player of it.
    void introduce();

    /// Also without the player's wish, who may not know the season yet.
    void openAlbum();

    /// The backend has told of something new: what was shown or has failed may come up again.
    void renew();
    /// Again: so many were known already.
    void announceWildStickers(bool again);
    void showNextSoon();

    /// After the album's reward: it begins anew, if the backend has another run of it.
    QCoro::Task<bool> beginNextRun();

    /// The player opens a pack. False: he has done so before its turn came.
    bool takeTurn(int pack);
    /// The pack that leaves now has come and gone over a game, and nobody has touched it.
    void missPack() { m_packIsMissed = true; }

private:
    /// What renew() does when the album opens, and for the wild stickers that the player has kept.
    void renewAll();
    StickerDue next() const;
    bool isRacing() const;
    QCoro::Task<> letRaceEnd();
    bool hasRoom() const;
    QCoro::Task<> showNext();
    QCoro::Task<> showWaitingPack();
    void showPack(const StickerPackObject &pack);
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
    bool m_willShowNext = false;
    bool m_showing = false;
    bool m_welcoming = false;
    bool m_holdsOffers = false;
    bool m_waitsForRace = false;
    bool m_packIsMissed = false;
    int m_waitingPack = 0; // it was queued behind other greetings
    QSet<int> m_openedAhead; // packs that the album has opened while they were queued
};
