#include "preferences.h"

#include "localstorage.h"

#include <QMutex>

using namespace Qt::StringLiterals;

namespace {

/// One document of ours and not QSettings: after a kill, that one waits half a minute for the lock of the dead process
/// when the new process was given the same number. Getters that are bound in QML ask often, so it is read anew only
/// when somebody else has changed it.
class Document
{
public:
    static Document &shared()
    {
        static Document document;
        return document;
    }

    QMap<QString, Json> texts()
    {
        const QMutexLocker lock(&m_mutex);
        return read();
    }

    template <class Change>
    bool change(Change change)
    {
        const QMutexLocker lock(&m_mutex);
        auto texts = read();
        change(texts);
        QList<Json::Member> members;
        for (auto it = texts.cbegin(); it != texts.cend(); ++it)
            members.emplaceBack(it.key().toUtf8(), it.value());
        if (!LocalStorage::saveJson(Json::object(members), m_name))
            return false;
        m_texts = texts;
        m_version = LocalStorage::versionOfJson(m_name);
        return true;
    }

private:
    const QMap<QString, Json> &read()
    {
        const auto version = LocalStorage::versionOfJson(m_name);
        if (std::exchange(m_version, version) != version) {
            m_texts.clear();
            for (const auto &[key, text] : LocalStorage::loadJson(m_name).members())
                m_texts[key] = text;
        }
        return m_texts;
    }

    const QString m_name = u"Preferences"_s;
    QMutex m_mutex;
    QMap<QString, Json> m_texts;
    LocalStorage::Version m_version;
};

} // namespace

QString Preferences::storedText(const QString &key)
{
    return Document::shared().texts().value(key).toText();
}

bool Preferences::storeText(const QString &key, const QString &text)
{
    return Document::shared().change([&](auto &texts) { texts[key] = text; });
}

bool Preferences::hasKey(const QString &key)
{
    return Document::shared().texts().contains(key);
}

void Preferences::removeAll()
{
    Document::shared().change([](auto &texts) { texts.clear(); });
}

void Preferences::remove(const QString &key)
{
    if (hasKey(key))
        Document::shared().change([&](auto &texts) { texts.remove(key); });
}
