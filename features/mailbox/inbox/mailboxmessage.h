#pragma once

#include "records/reward.h"

#include <QDateTime>
#include <QLocale>
#include <QtQml/qqmlregistration.h>

/// Lines by two-letter language; "_" stands for all others.
using MailboxText = QMap<QString, QStringList>;

/// A value that is put into the texts of a message.
struct MailboxParameter {
    QString name;
    QString format; // "date", "time", "casinoURL"; with any other the value stands as it is
    QString value;
    bool operator==(const MailboxParameter &) const = default;
};

namespace MessageType {
Q_NAMESPACE
QML_ELEMENT
enum Value { UnknownType, System, Offer, News, Refund };
Q_ENUM_NS(Value)
} // namespace MessageType

/// A message as the mailbox keeps it: in all its languages.
struct MailboxMessage {
    Q_GADGET
    QML_VALUE_TYPE(mailboxMessage)
    Q_PROPERTY(int id MEMBER id)
    Q_PROPERTY(MessageType::Value type MEMBER type)
    Q_PROPERTY(bool large MEMBER large)
    Q_PROPERTY(bool pinned MEMBER pinned)
    Q_PROPERTY(bool alreadyRead MEMBER alreadyRead)
    Q_PROPERTY(QDateTime expiresAt MEMBER expiresAt)
    Q_PROPERTY(QList<SerializedReward> rewards MEMBER rewards)
    Q_PROPERTY(bool collecting MEMBER collecting)
    Q_PROPERTY(QString picture READ picture)
    Q_PROPERTY(bool hasAction READ hasAction)
    Q_PROPERTY(bool hasGift READ hasGift)
    Q_PROPERTY(bool headerShowsReward READ headerShowsReward)
    Q_PROPERTY(bool headerShowsLogo READ headerShowsLogo)
public:
    int id = 0; // the store's own
    int number = 0; // the backend's: it counts each kind by itself
    QString internalType; // the backend's own kind, which it wants to hear again
    MessageType::Value type = MessageType::UnknownType;
    bool large = false;
    QString background;
    MailboxText localizedTitle;
    MailboxText localizedSubtitle;
    MailboxText localizedText;
    MailboxText localizedOpenButtonText;
    QList<MailboxParameter> allTextParameters;
    bool pinned = false;
    bool showLogo = false;
    QString mobileEmitterType; // the name of its action
    Json mobileEmitterParams;
    bool alreadyRead = false;
    QDateTime sentAt;
    QDateTime expiresAt;
    QDateTime collectedAt;
    QList<SerializedReward> rewards;

    // The player has asked for it, and the backend hasn't told the result yet.
    bool collecting = false;
    bool deleting = false;

    QString picture() const;
    bool hasAction() const { return !mobileEmitterType.isEmpty(); }
    /// Rewards that are still to be collected.
    bool hasGift() const { return !rewards.isEmpty() && !collectedAt.isValid(); }
    bool headerShowsReward() const { return !large && type == MessageType::Refund && !rewards.isEmpty(); }
    bool headerShowsLogo() const { return !large && type == MessageType::News && showLogo; }
    bool operator==(const MailboxMessage &) const = default;
};

/// A message, or why there is none.
struct MailboxReading {
    MailboxMessage message;
    QString error;
    bool inTemplate = false; // where the error is

    explicit operator bool() const { return error.isEmpty(); }
};

/// What an update doesn't tell of picture, action and rewards stays as it was before.
MailboxReading readMessage(const Json &wire, MailboxMessage before = {});

/// Who a text is shown to.
struct MailboxReader {
    QLocale locale;
    QString language;
    QString appName;
    std::function<QString(const QString &line)> translate; // a line may be the key of one of the client's texts
};

QString shownText(const MailboxText &text, const QList<MailboxParameter> &parameters, const MailboxReader &reader);

/// All that can be read on a card, in one language.
struct MailboxWords {
    Q_GADGET
    QML_VALUE_TYPE(mailboxWords)
    Q_PROPERTY(QString title MEMBER title)
    Q_PROPERTY(QString subtitle MEMBER subtitle)
    Q_PROPERTY(QString text MEMBER text)
    Q_PROPERTY(QString button MEMBER button)
    Q_PROPERTY(QString sentDate MEMBER sentDate)
    Q_PROPERTY(QString day MEMBER day)
    Q_PROPERTY(QString month MEMBER month)
    Q_PROPERTY(QString collectionDate MEMBER collectionDate)
public:
    QString title;
    QString subtitle;
    QString text;
    QString button;
    QString sentDate;
    QString day;
    QString month;
    QString collectionDate;
    bool operator==(const MailboxWords &) const = default;
};

MailboxWords wordsOf(const MailboxMessage &message, const MailboxReader &reader);
