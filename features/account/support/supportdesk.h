#pragma once

#include "framework/features/action.h"

/// What the deletion popup shows, and what its button does.
struct DeletionStep {
    Q_GADGET
    QML_VALUE_TYPE(deletionStep)
    Q_PROPERTY(QStringList textKeys MEMBER textKeys)
    Q_PROPERTY(QString buttonKey MEMBER buttonKey)
    Q_PROPERTY(bool deletes MEMBER deletes)
    Q_PROPERTY(bool quits MEMBER quits)
public:
    QStringList textKeys;
    QString buttonKey;
    bool deletes = false;
    bool quits = false; // with neither, it revokes
    bool operator==(const DeletionStep &) const = default;
};

/// The deletion of the account and its revocation, the player's feedback, and the help page.
class SupportDesk : public QObject
{
    Q_OBJECT
    APP_SINGLETON(SupportDesk)
    Q_PROPERTY(bool deletionPlanned READ isDeletionPlanned NOTIFY changed)
    Q_PROPERTY(QDateTime purgeDate READ purgeDate NOTIFY changed)
    Q_PROPERTY(QString gracePeriod READ gracePeriod NOTIFY changed)
    Q_PROPERTY(Action *deleting MEMBER m_deleting CONSTANT)
    Q_PROPERTY(Action *revoking MEMBER m_revoking CONSTANT)
    Q_PROPERTY(Action *sending MEMBER m_sending CONSTANT)

public:
    explicit SupportDesk(App &app);

    /// The members of the popup's parameter count by being there.
    Q_INVOKABLE static DeletionStep stepOf(const QVariantMap &parameter, bool justScheduled);

    QDateTime purgeDate() const;
    bool isDeletionPlanned() const { return purgeDate().isValid(); }
    QString gracePeriod() const;

    Q_INVOKABLE void take(const DeletionStep &step);
    /// A rating of 0 is none.
    Q_INVOKABLE void sendFeedback(int rating, const QString &text)
    {
        m_sending->run(&SupportDesk::deliver, this, rating, text);
    }
    Q_INVOKABLE void openHelpPage();

Q_SIGNALS:
    void changed();

private:
    QCoro::Task<Outcome> deleteAccount();
    QCoro::Task<Outcome> revokeDeletion();
    QCoro::Task<Outcome> deliver(int rating, QString text);

    App &m_app;
    Action *const m_deleting = new Action(m_app, this);
    Action *const m_revoking = new Action(m_app, this);
    Action *const m_sending = new Action(m_app, this);
};
