#pragma once

#include <QObject>

#include <optional>

/// Keys and values of a link, in their order; none when it is malformed. A wrapped link adds its own.
using LinkPairs = QList<std::pair<QString, QString>>;
std::optional<LinkPairs> linkPairs(const QString &url);

/// Links that opened the app or brought it back. What they ask for waits until the client is ready for it, also over a
/// reload, so there is one for the life of the process.
class DeepLinkManager : public QObject
{
    Q_OBJECT
public:
    /// Also hears of links that are opened while the app runs.
    explicit DeepLinkManager(QObject *application);

    void open(const QString &url);
    void activate();
    void deactivate() { m_active = false; }
    /// Also from another pair of the link that is heard right now.
    QString value(const QString &key) const;

Q_SIGNALS:
    void deepLinkActivated(const QString &key, const QString &value);

protected:
    bool eventFilter(QObject *application, QEvent *event) override;

private:
    LinkPairs m_parked;
    LinkPairs m_told; // of the last link
    bool m_active = false;
};
