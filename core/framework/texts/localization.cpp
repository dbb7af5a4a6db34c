#include "localization.h"

#include "app/player/format.h"
#include "app/start/config.h"
#include "app/start/device.h"
#include "assets/content/downloads.h"
#include "foundation/ini.h"
#include "foundation/localstorage.h"
#include "foundation/log.h"
#include "foundation/richtext.h"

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

static QHash<QString, QString> builtInTexts()
{
    QFile file(u":/texts/textmapping.ini"_s);
    return file.open(QIODevice::ReadOnly) ? Ini::read(QString::fromUtf8(file.readAll())) : QHash<QString, QString>();
}

LocalizationManager::LocalizationManager(App &app) : m_app(app), m_keys(builtInTexts())
{
    if (const auto *config = app.find<Config>())
        m_owner = config->storageSuffix();
    speak();
}

QLocale LocalizationManager::culture() const
{
    const auto *device = m_app.find<Device>();
    const auto language = m_localeLong.isEmpty() ? u"en_GB"_s : m_localeLong;
    const bool isAmerican = language == u"en_GB" && device && device->regionLong() == u"en_US";
    return QLocale(isAmerican ? device->regionLong() : language);
}

void LocalizationManager::speak()
{
    Format::setLanguage(culture(),
                        [texts = QPointer(this)](const QString &key) { return texts ? texts->translated(key) : key; });
}

QCoro::Task<> LocalizationManager::load(QString storageUrl, QString localeLong)
{
    m_storageUrl = std::move(storageUrl);
    m_wanted = localeLong;
    std::vector<QCoro::Task<>> both;
    if (!m_hasKeys)
        both.push_back(loadKeys());
    both.push_back(loadTranslations(localeLong));
    co_await whenAll(std::move(both));
}

void LocalizationManager::follow(const QString &localeLong)
{
    if (m_storageUrl.isEmpty() || localeLong == m_wanted)
        return;
    m_wanted = localeLong;
    if (localeLong != m_installed)
        start(loadTranslations(localeLong), l10nTag);
    else // what is on its way comes in vain
        setLanguage(localeLong);
}

/// The text for a single thing, such as "shop.gems_one", stands where the number that it leaves out is 1.
static bool saysOne(const QString &text, const QVariantMap &replacements)
{
    for (auto it = replacements.begin(); it != replacements.end(); ++it) {
        if (it->toString() == u"1" && withReplacements(text, {{it.key(), {}}}) == text)
            return true;
    }
    return false;
}

QString LocalizationManager::translated(const QString &key, const QVariantMap &replacements) const
{
    if (key.isEmpty())
        return {};
    if (!replacements.isEmpty()) {
        const auto one = key + u"_one"_s;
        const auto text = m_keys.constFind(one);
        if (text != m_keys.constEnd() && m_ownKeys.contains(one) == m_ownKeys.contains(key)
            && saysOne(*text, replacements))
            return translated(one, replacements);
    }
    const auto source = m_keys.constFind(key);
    if (source == m_keys.constEnd()) {
        Log::error(u"Textmapping not found: '%1'"_s.arg(key), l10nTag);
        return u"###"_s + key + u"###"_s;
    }
    const auto translation = translationOf(key, *source);
    // Only of ours: what players are called is shown as they wrote it.
    const auto text = translation.isEmpty() ? withoutEscapes(*source) : withBoundLetters(withoutEscapes(translation));
    return withReplacements(RichText::trusted(text), replacements);
}

/// The server's translations stay for another language only where there are none of our own.
QString LocalizationManager::translationOf(const QString &key, const QString &source) const
{
    const bool hasCome = m_installed == m_localeLong;
    const auto translation = hasCome || !m_isOurs ? m_translations.value(source) : QString();
    return translation.isEmpty() && (!hasCome || m_ownKeys.contains(key)) ? m_ownTranslations.value(source)
                                                                          : translation;
}

QString LocalizationManager::named(const QString &key, const QString &word) const
{
    if (keyExists(key))
        return translated(key);
    auto name = word;
    name.replace(u'-', u' ').replace(u'_', u' ');
    return name.left(1).toUpper() + name.mid(1);
}

QString LocalizationManager::appName() const
{
    return translated(m_app.get<Device>().appNameKey());
}

QCoro::Task<> LocalizationManager::loadKeys()
{
    const auto cacheName = u"previously_loaded_textmappingini"_s + m_owner;
    const auto answer
        = co_await m_app.get<Downloads>().get(QUrl(m_storageUrl + u"/localization/textmapping2.ini"_s), fileLimits);
    const auto text = QString::fromUtf8(answer.bytes);
    auto keys = Ini::read(text);
    if (holdsOurTexts(keys)) {
        LocalStorage::saveText(text, cacheName);
    } else {
        if (!answer.timedOut)
            Log::error(u"Textmapping file (%1) could not be loaded"_s.arg(m_wanted), l10nTag);
        keys = Ini::read(LocalStorage::loadText(cacheName).value_or(QString()));
    }
    m_hasKeys = holdsOurTexts(keys);
    if (!m_hasKeys) {
        Log::warning(u"Using textMappingFallback"_s, l10nTag);
        co_return;
    }
    for (auto own = m_keys.keyBegin(); own != m_keys.keyEnd(); ++own) {
        if (!keys.contains(*own))
            m_ownKeys += *own;
    }
    m_keys.insert(keys);
    Q_EMIT changed();
}

QCoro::Task<> LocalizationManager::loadTranslations(QString localeLong)
{
    const auto cacheName = u"previously_loaded_po_"_s + localeLong + m_owner;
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
    if (m_wanted != localeLong)
        co_return; // the player has chosen another one meanwhile
    if (translations.isEmpty()) {
        if (answer.status != 404)
            m_wanted.clear(); // follow() tries again
        if (localeLong != m_localeLong)
            setLanguage(localeLong);
        co_return;
    }
    m_translations = std::move(translations);
    m_installed = localeLong;
    setLanguage(localeLong);
}

void LocalizationManager::setLanguage(const QString &localeLong)
{
    QFile own(u":/texts/translations/%1.po"_s.arg(localeLong));
    m_ownTranslations = own.open(QIODevice::ReadOnly) ? parsePo(QString::fromUtf8(own.readAll())) : Translations();
    m_isOurs = own.isOpen() || toIso2(localeLong) == u"en";
    m_localeLong = localeLong;
    speak();
    Q_EMIT changed();
}
