#include "preferences.h"

#include "localstorage.h"

#include <QMutex>

using namespace Qt::StringLiterals;

namespace {

// One document of ours and not QSettings: after a kill, that one waits half a minute for the lock of the dead process
// when the new process was given the same number.
// Getters that are bound in QML ask often, so it is read anew only when it has changed.
QMap<QString, Json> storedPreferences()
{
    static QMutex mutex;
    static LocalStorage::Version known;
    static QMap<QString, Json> texts;
    const QMutexLocker lock(&mutex);
    if (const auto version = LocalStorage::versionOfJson(u"Preferences"_s); std::exchange(known, version) != version) {
        texts.clear();
        for (const auto &[key, text] : LocalStorage::loadJson(u"Preferences"_s).members())
            texts[key] = text;
    }
    return texts;
}

template <class Change>
bool changePreferences(Change change)
{
    static QMutex mutex;
    const QMutexLocker lock(&mutex);
    auto texts = storedPreferences();
    change(texts);
    QList<Json::Member> members;
    for (auto it = texts.cbegin(); it != texts.cend(); ++it)
        members.emplaceBack(it.key().toUtf8(), it.value());
    return LocalStorage::saveJson(Json::object(members), u"Preferences"_s);
}

} // namespace

QString Preferences::storedText(const QString &key)
{
    return storedPreferences().value(key).toText();
}

bool Preferences::storeText(const QString &key, const QString &text)
{
    return changePreferences([&](auto &texts) { texts[key] = text; });
}

bool Preferences::hasKey(const QString &key)
{
    return storedPreferences().contains(key);
}

void Preferences::removeAll()
{
    changePreferences([](auto &texts) { texts.clear(); });
}

void Preferences::remove(const QString &key)
{
    if (hasKey(key))
        changePreferences([&](auto &texts) { texts.remove(key); });
}
