#pragma once

#include "clubchatmodel.h"
#include "features/social/clubs/clubs.h"

#include <QTimer>

/// What the members write to each other, and the news between it.
class ClubChat : public QObject
{
    Q_OBJECT
    APP_SINGLETON(ClubChat)
    /// The newest first.
    Q_PROPERTY(ClubChatModel *rows READ rows CONSTANT)
    /// Without a key there is none.
    Q_PROPERTY(ClubChatRow pinned MEMBER m_pinned NOTIFY rowsChanged)
    Q_PROPERTY(bool showsPosts MEMBER m_showsPosts NOTIFY filtersChanged)
    Q_PROPERTY(bool showsNews MEMBER m_showsNews NOTIFY filtersChanged)
    /// While older messages are on their way.
    Q_PROPERTY(bool loading MEMBER m_loading NOTIFY loadingChanged)
    Q_PROPERTY(Action *pinning MEMBER m_pinning CONSTANT)

public:
    explicit ClubChat(App &app);

    ClubChatModel *rows() { return &m_rows; }
    Q_INVOKABLE void postMessage(const QString &text);
    /// What of it can be posted.
    Q_INVOKABLE QString fitting(const QString &text) const;
    Q_INVOKABLE int charactersLeft(const QString &text) const
    {
        return ClubsConfig::chatMaxCharacters - int(text.size());
    }
    Q_INVOKABLE void togglePin(int messageId) { m_pinning->run(&ClubChat::pin, this, messageId); }
    /// Each gift has its own, so that the next can be tapped while one is on its way.
    Q_INVOKABLE Action *collecting(int messageId);
    Q_INVOKABLE void collect(int messageId) { collecting(messageId)->run(&ClubChat::collectReward, this, messageId); }
    Q_INVOKABLE void loadMoreMessages();
    Q_INVOKABLE void markAsRead() { m_clubs.markMessagesAsRead(); }

Q_SIGNALS:
    void rowsChanged();
    void filtersChanged();
    void loadingChanged();
    /// Somebody else has written.
    void heard();
    /// A message couldn't be sent: its text.
    void returned(const QString &text);
    /// One that was given back has been posted after all.
    void arrived(const QString &text);

private:
    struct Known {
        ClubMessage message;
        ClubChatRow row;
    };
    void update();
    void updateAll();
    ClubChatRow rowOf(const ClubMessage &message, const ClubChatRows::Needs &needs);
    void waitForGifts(const QDateTime &now);
    /// Whether the player's own words are among the messages, but for these.
    bool isPosted(const QString &text, const QSet<int> &others) const;
    QCoro::Task<> post(QString text);
    QCoro::Task<Outcome> pin(int messageId);
    QCoro::Task<Outcome> collectReward(int messageId);
    QCoro::Task<bool> renewMessages(qint64 latest);
    QCoro::Task<> loadPage();
    void setLoading(bool loading);

    App &m_app;
    Clubs &m_clubs;
    ClubChatModel m_rows;
    QHash<int, Known> m_known; // thousands of messages stay as they are while one is added
    QPair<QString, ClubChallenge> m_basis; // the language and the tasks that these rows speak of
    ClubChatRow m_pinned;
    int m_newest = 0; // its id
    QHash<QString, QSet<int>> m_unheard; // texts whose answer was lost, and the messages from before
    bool m_showsPosts = true;
    bool m_showsNews = true;
    bool m_loading = false;
    QTimer m_nextChange; // of shared chips
    QHash<int, Action *> m_collecting; // by the message
    Action *const m_pinning;
};
