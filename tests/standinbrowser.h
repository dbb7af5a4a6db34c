#pragma once

#include <QDesktopServices>
#include <QUrl>

#include <utility>

/// Takes the place of the system's browser and mail program while it lives, so that no test and no monkey starts them.
class StandInBrowser : public QObject
{
    Q_OBJECT

public:
    StandInBrowser()
    {
        for (const auto *scheme : schemes)
            QDesktopServices::setUrlHandler(QLatin1StringView(scheme), this, "open");
    }
    ~StandInBrowser() override
    {
        for (const auto *scheme : schemes)
            QDesktopServices::unsetUrlHandler(QLatin1StringView(scheme));
    }

    /// What the client has wanted to open since the last call.
    static QList<QUrl> takeOpened() { return std::exchange(s_opened, {}); }

private:
    Q_SLOT void open(const QUrl &url) { s_opened += url; }

    static constexpr const char *schemes[] = {"http", "https", "mailto"};
    static inline QList<QUrl> s_opened;
};
