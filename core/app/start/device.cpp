#include "device.h"

#include "assets/skin/skin.h"
#include "config.h"
#include "foundation/enums.h"
#include "foundation/log.h"
#include "foundation/preferences.h"

#include <QLocale>
#include <QSysInfo>
#include <QUuid>

using namespace Qt::StringLiterals;

/// Devices of Huawei and Amazon run Android and are known by that.
static QString systemName(Config::Platform platform)
{
    if (platform == Config::Platform::Huawei || platform == Config::Platform::Amazon)
        platform = Config::Platform::Android;
    return Enums::name(platform);
}

Device::Device(App &app) : m_config(app.get<Config>())
{
    const auto wanted = m_config.wantedLocale();
    const auto system = wanted.isEmpty() ? QLocale::system().name() : wanted;
    m_localeLong = localeLongOf(system);
    m_regionLong = system == u"en_US"_s ? system : m_localeLong;
    Log::print(u"Language Detected:"_s + m_localeLong, "startup");
    Log::print(u"RegionLong Detected:"_s + m_regionLong, "startup");

    const auto id = uniqueId();
    m_nativeId = systemName(m_config.platform()) + u'_' + id;
    const bool bare = m_config.hasTrait(u"bare-device-id"_s);
    if (!bare)
        m_nativeId += u'_' + m_config.appBundleId();
    if (m_config.isLive())
        m_nativeId += bare ? u"live"_s : u"_live"_s;
    Log::print(u"Native Device Identifier:"_s + Log::tail(id), "startup");
}

bool Device::isDravoUs() const
{
    return SkinManager::isActive(u"dravo"_s) && m_regionLong == u"en_US"_s;
}

bool Device::isDravoPl() const
{
    return SkinManager::isActive(u"dravo"_s) && m_regionLong == u"pl_PL"_s;
}

QString Device::appNameKey() const
{
    if (isDravoUs())
        return u"appnames.dravo_us"_s;
    if (isDravoPl())
        return u"appnames.dravo_pl"_s;
    return u"appnames."_s + m_config.appBundleId().replace(u'.', u'_');
}

QString Device::localeLongOf(const QString &systemLocale)
{
    static constexpr const char *spoken[] = {"en_GB", "de_DE", "fr_FR", "it_IT", "es_ES", "pt_PT", "pl_PL", "cs_CZ",
                                             "tr_TR", "ru_RU", "sv_SE", "hu_HU", "da_DK", "nl_NL", "ro_RO"};
    const auto name = QString(systemLocale).replace(u'-', u'_').toLower();
    if (name.startsWith(u"pt_br"_s))
        return u"pt_BR"_s;
    for (const auto *locale : spoken) {
        const QLatin1StringView known(locale);
        if (name.section(u'_', 0, 0) == known.first(2))
            return known;
    }
    return u"en_GB"_s;
}

/// Systems without an id of their own keep one of ours.
QString Device::uniqueId() const
{
    // The machine's own id is nobody else's business, so it is never sent as it is.
    static constexpr QUuid ours(0x7c3f51d2, 0x9a0e, 0x4b6d, 0x8e, 0x21, 0x5d, 0x90, 0xb7, 0x46, 0x1a, 0xc8);
    if (const auto machine = QSysInfo::machineUniqueId(); !machine.isEmpty())
        return QUuid::createUuidV5(ours, machine).toString(QUuid::WithoutBraces);
    const auto key = u"device-unique-id"_s;
    auto stored = Preferences::get<QString>(key);
    if (stored.isEmpty()) {
        stored = QUuid::createUuid().toString(QUuid::WithoutBraces);
        Preferences::set(key, stored);
    }
    return stored;
}
