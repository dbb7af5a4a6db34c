#include "deeplinks.h"

#include "foundation/log.h"

#include <QFileOpenEvent>

using namespace Qt::StringLiterals;

static constexpr qsizetype longestLink = 8192;
static constexpr int mostWrappings = 3;

static qsizetype indexOf(const LinkPairs &pairs, const QString &key)
{
    const auto known = std::ranges::find(pairs, key, &std::pair<QString, QString>::first);
    return known == pairs.end() ? -1 : known - pairs.begin();
}

static std::optional<LinkPairs> linkPairs(const QString &url, int wrappings)
{
    if (url.size() > longestLink || wrappings > mostWrappings)
        return {};
    const auto query = url.section(u'?', 1, 1);
    LinkPairs pairs;
    if (query.isEmpty())
        return pairs;
    for (const auto &part : query.split(u'&')) {
        if (!part.contains(u'='))
            return {};
        const auto key = part.section(u'=', 0, 0);
        const auto value = part.section(u'=', 1, 1);
        if (key == u"af_dp") {
            const auto wrapped
                = linkPairs(QString::fromUtf8(QByteArray::fromPercentEncoding(value.toUtf8())), wrappings + 1);
            if (!wrapped)
                return {};
            for (const auto &pair : *wrapped) {
                if (indexOf(pairs, pair.first) < 0)
                    pairs += pair;
            }
        } else if (indexOf(pairs, key) < 0) {
            pairs += {key, value};
        } else {
            return {};
        }
    }
    return pairs;
}

std::optional<LinkPairs> linkPairs(const QString &url)
{
    return linkPairs(url, 0);
}

DeepLinkManager::DeepLinkManager(QObject *application)
{
    application->installEventFilter(this);
}

void DeepLinkManager::open(const QString &url)
{
    const auto pairs = linkPairs(url);
    if (!pairs) {
        Log::error(u"A link was ignored: it isn't well-formed"_s);
        return;
    }
    QStringList keys; // a value may sign a player in
    for (const auto &[key, value] : *pairs) {
        keys += key;
        if (const auto known = indexOf(m_parked, key); known < 0)
            m_parked += {key, value};
        else
            m_parked[known].second = value;
    }
    Log::breadcrumb(u"OnDeepLinkActivated: "_s + keys.join(u", "_s));
    if (m_active) {
        m_active = false;
        activate();
    }
}

void DeepLinkManager::activate()
{
    if (std::exchange(m_active, true))
        return;
    if (m_parked.isEmpty())
        return;
    m_told = std::exchange(m_parked, {});
    for (const auto &[key, value] : LinkPairs(m_told))
        Q_EMIT deepLinkActivated(key, value);
}

QString DeepLinkManager::value(const QString &key) const
{
    const auto index = indexOf(m_told, key);
    return index < 0 ? QString() : m_told[index].second;
}

bool DeepLinkManager::eventFilter(QObject *, QEvent *event)
{
    if (event->type() == QEvent::FileOpen)
        open(static_cast<QFileOpenEvent *>(event)->url().toString(QUrl::FullyEncoded));
    return false;
}
