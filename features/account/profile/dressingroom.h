#pragma once

#include "cosmetics.h"
#include "framework/features/action.h"
#include "framework/features/loading.h"

/// One of the pictures that the backend keeps for the player.
struct ProfilePicture {
    Q_GADGET
    Q_PROPERTY(QString id MEMBER id)
    Q_PROPERTY(bool active MEMBER active)
    Q_PROPERTY(QString big MEMBER big)
public:
    QString id;
    bool active = false;
    QString big; // its address, which may be relative
    bool operator==(const ProfilePicture &) const = default;
};

/// The avatar view: every choice is shown and saved at once, and taken back when the backend refuses it.
class DressingRoom : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The profile has it.")
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    /// Pictures, hats, frames, effects.
    Q_PROPERTY(int tab MEMBER m_tab NOTIFY listChosen)
    Q_PROPERTY(bool showsMine READ showsMine WRITE setShowsMine NOTIFY listChosen)
    Q_PROPERTY(bool showsForSale READ showsForSale WRITE setShowsForSale NOTIFY listChosen)
    Q_PROPERTY(QList<RackItem> items READ items NOTIFY changed)
    Q_PROPERTY(QVariant preview READ preview NOTIFY changed)
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)

public:
    DressingRoom(App &app, Cosmetics &cosmetics, ProfileToasts &toasts, QObject *parent);

    void showFirstList();
    void load() { m_loading->replace(&DressingRoom::fetch, this); }
    /// The player's picture is a new one, which the list doesn't have yet.
    void takeUpload();

    /// The key of an item of the open tab.
    Q_INVOKABLE void tap(const QString &key);
    Q_INVOKABLE void reset() { m_dressing->run(&DressingRoom::wear, this, Outfit()); }

    bool showsMine() const { return m_filter.mine; }
    void setShowsMine(bool shows);
    bool showsForSale() const { return m_filter.forSale; }
    void setShowsForSale(bool shows);
    QList<RackItem> items() const;
    QVariant preview() const { return outfit().wornBy(picture().big); }
    bool isBusy() const { return m_cosmetics.isBusy() || !m_wantedPicture.isEmpty(); }

Q_SIGNALS:
    void changed();
    void listChosen();
    void putOn(const QString &kind);
    void bought();

private:
    QCoro::Task<bool> fetch();
    QCoro::Task<bool> loadPictures();
    Outfit::Group group() const;
    Outfit outfit() const { return m_wantedOutfit.value_or(m_cosmetics.worn()); }
    ProfilePicture picture() const;
    void choosePicture(const QString &id);
    QCoro::Task<> sendPicture();
    QCoro::Task<Outcome> choose(AvatarCosmeticData item);
    QCoro::Task<bool> buy(AvatarCosmeticData item);
    QCoro::Task<Outcome> wear(Outfit outfit);

    App &m_app;
    Cosmetics &m_cosmetics;
    ProfileToasts &m_toasts;
    Loading *const m_loading = new Loading(this);
    Action *const m_dressing = new Action(m_app, this);
    QList<ProfilePicture> m_pictures;
    QString m_wantedPicture; // these two until the backend has answered
    std::optional<Outfit> m_wantedOutfit;
    AvatarFilter m_filter;
    int m_tab = 0;
};
