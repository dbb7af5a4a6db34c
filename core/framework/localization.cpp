#include "localization.h"

#include "app/format.h"
#include "assets/content/downloads.h"
#include "foundation/ini.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"

#include <QFile>

using namespace Qt::StringLiterals;
using namespace std::chrono_literals;

static constexpr char l10nTag[] = "l10n";
static constexpr Downloads::Limits fileLimits{.silence = 15s, .bytes = 16'000'000};

/// What a hotel's login page sends in the place of our texts has none of them.
static bool holdsOurTexts(const QHash<QString, QString> &keys)
{
    return keys.contains(u"div.ok"_s);
}

QCoro::Task<> LocalizationManager::load(QString storageUrl, QString localeLong)
{
    m_storageUrl = std::move(storageUrl);
    m_loading = localeLong;
    std::vector<QCoro::Task<>> both;
    if (!holdsOurTexts(m_keys))
        both.push_back(loadKeys());
    both.push_back(loadTranslations(localeLong));
    co_await whenAll(std::move(both));
}

void LocalizationManager::follow(const QString &localeLong)
{
    if (m_loading.isEmpty() || localeLong == m_localeLong || localeLong == m_loading)
        return;
    m_loading = localeLong;
    start(loadTranslations(localeLong), l10nTag);
}

QString LocalizationManager::translated(const QString &key, const QVariantMap &replacements) const
{
    if (key.isEmpty())
        return {};
    const auto source = m_keys.constFind(key);
    if (source == m_keys.constEnd()) {
        Log::error(u"Textmapping not found: '%1'"_s.arg(key), l10nTag);
        return u"###"_s + key + u"###"_s;
    }
    const auto translation = m_translations.value(*source);
    // Only of ours: what players are called is shown as they wrote it.
    return withReplacements(withoutEscapes(translation.isEmpty() ? *source : translation), replacements);
}

QCoro::Task<> LocalizationManager::loadKeys()
{
    const auto cacheName = u"previously_loaded_textmappingini"_s;
    const auto answer
        = co_await m_app.get<Downloads>().get(QUrl(m_storageUrl + u"/localization/textmapping2.ini"_s), fileLimits);
    const auto text = QString::fromUtf8(answer.bytes);
    auto keys = Ini::read(text);
    if (holdsOurTexts(keys)) {
        LocalStorage::saveText(text, cacheName);
    } else {
        if (!answer.timedOut)
            Log::error(u"Textmapping file (%1) could not be loaded"_s.arg(m_loading), l10nTag);
        keys = Ini::read(LocalStorage::loadText(cacheName).value_or(QString()));
    }
    if (!holdsOurTexts(keys)) {
        Log::warning(u"Using textMappingFallback"_s, l10nTag);
        QFile builtIn(u":/texts/textmapping.ini"_s);
        if (builtIn.open(QIODevice::ReadOnly))
            keys = Ini::read(QString::fromUtf8(builtIn.readAll()));
    }
    m_keys = std::move(keys);
    Q_EMIT changed();
}

QCoro::Task<> LocalizationManager::loadTranslations(QString localeLong)
{
    const auto cacheName = u"previously_loaded_po_"_s + localeLong;
    const auto address = u"%1/localization/%2/default.po"_s.arg(m_storageUrl, localeLong);
    const auto answer = co_await m_app.get<Downloads>().get(QUrl(address), fileLimits);
    const auto text = QString::fromUtf8(answer.bytes);
    auto translations = answer ? parsePo(text) : Translations();
    if (!translations.isEmpty()) {
        LocalStorage::saveText(text, cacheName);
    } else {
        if (!answer.timedOut)
            Log::error(u"PO file (%1) could not be loaded"_s.arg(localeLong), l10nTag);
        translations = parsePo(LocalStorage::loadText(cacheName).value_or(QString()));
    }
    if (m_loading != localeLong)
        co_return; // the player has chosen another one meanwhile
    if (translations.isEmpty()) {
        m_loading = m_localeLong; // follow() tries again
        co_return;
    }
    m_translations = std::move(translations);
    m_localeLong = localeLong;
    Format::setLanguage(QLocale(localeLong),
                        [texts = QPointer(this)](const QString &key) { return texts ? texts->translated(key) : key; });
    Q_EMIT changed();
}
