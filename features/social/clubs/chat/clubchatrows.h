#pragma once

#include "features/social/clubs/clubrules.h"

/// A line of the chat, ready to be shown.
struct ClubChatRow {
    Q_GADGET
    QML_VALUE_TYPE(clubChatRow)
    Q_PROPERTY(QString key MEMBER key)
    Q_PROPERTY(QString view MEMBER view)
    Q_PROPERTY(int messageId MEMBER messageId)
    Q_PROPERTY(QString userId MEMBER userId)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(QString textKey MEMBER textKey)
    Q_PROPERTY(QVariantMap values MEMBER values)
    Q_PROPERTY(QString time MEMBER time)
    Q_PROPERTY(QString picture MEMBER picture)
    Q_PROPERTY(QString amount MEMBER amount)
    Q_PROPERTY(bool open MEMBER open)
    Q_PROPERTY(QString state MEMBER state)
    Q_PROPERTY(QDateTime until MEMBER until)
public:
    QString key;
    QString view; // "Divider", "Post", "News", "Task" or "Gift"
    int messageId = 0;
    QString userId; // whom it is from, or about
    QString text; // as it was written
    QString textKey; // or the key of a text, with what is put into it
    QVariantMap values;
    QString time;
    QString picture;
    QString amount;
    bool open = false; // a task that can be collected, a divider before new messages
    QString state; // of shared chips: "collectable", "blocked", "expired", "collected" or "unauthorized"
    QDateTime until; // the end of that, if it has one
    bool operator==(const ClubChatRow &) const = default;
};

namespace ClubChatRows {

/// What the rows need of others.
struct Needs {
    ClubRules::TaskNeeds tasks;
    std::function<bool(const QString &key)> hasText;
    std::function<bool(const QString &address)> hasPicture;
    QList<ClubRank> ranks;
    const ClubChallenge *challenge = nullptr;
    QDateTime now;
};

/// How it stands with shared chips, and until when.
struct Gift {
    QString state;
    QDateTime until;
};
Gift giftAt(const ClubMessage &message, const QDateTime &now);

ClubChatRow rowOf(const ClubMessage &message, const Needs &needs);
/// The newest first, with a divider before each day and before the first new message. A pinned one isn't among them.
QList<ClubChatRow> rowsOf(const QList<ClubMessage> &messages,
                          const std::function<std::optional<ClubChatRow>(const ClubMessage &)> &shown);

} // namespace ClubChatRows
