#pragma once

#include "cosmetics.h"
#include "framework/features/action.h"
#include "framework/features/loading.h"

/// The shop of the older profile: the player tries a whole outfit on, then saves it, or buys and wears it in one go.
class Wardrobe : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The profile has it.")
    Q_PROPERTY(Loading *loading MEMBER m_loading CONSTANT)
    Q_PROPERTY(Action *saving MEMBER m_saving CONSTANT)
    /// Flags of CosmeticFilter.
    Q_PROPERTY(int filter MEMBER m_filter NOTIFY changed)
    Q_PROPERTY(QList<RackItem> items READ items NOTIFY changed)
    /// The slugs of what is tried on, by kind.
    Q_PROPERTY(QVariantMap marked READ marked NOTIFY changed)
    Q_PROPERTY(QVariant preview READ preview NOTIFY changed)
    /// Empty when all of it is owned.
    Q_PROPERTY(QString price READ price NOTIFY changed)
    Q_PROPERTY(bool canSave READ canSave NOTIFY changed)
    Q_PROPERTY(bool canClear READ canClear NOTIFY changed)

public:
    Wardrobe(App &app, Cosmetics &cosmetics, QObject *parent);

    void load();
    Q_INVOKABLE void setFilter(CosmeticFilter::Flag flag, bool on);
    Q_INVOKABLE void tap(const QString &slug);
    Q_INVOKABLE void clear() { mark({}); }
    Q_INVOKABLE void save() { m_saving->run(&Wardrobe::buyAndWear, this, m_marked); }

    QList<RackItem> items() const;
    QVariantMap marked() const;
    QVariant preview() const;
    QString price() const;
    bool canSave() const;
    bool canClear() const { return !m_marked.items().isEmpty(); }

Q_SIGNALS:
    void changed();
    void putOn(const QString &kind);
    void bought();

private:
    QCoro::Task<bool> fetch();
    QCoro::Task<Outcome> buyAndWear(Outfit outfit);
    void mark(const Outfit &outfit);

    App &m_app;
    Cosmetics &m_cosmetics;
    Loading *const m_loading = new Loading(this);
    Action *const m_saving = new Action(m_app, this);
    Outfit m_marked;
    int m_filter = 0;
};
