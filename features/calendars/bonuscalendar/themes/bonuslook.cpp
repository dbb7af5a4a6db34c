#include "bonuslook.h"

#include "assets/assetmanager.h"
#include "features/calendars/bonuscalendar/dailybonuscalendar.h"
#include "features/calendars/common/varianttext.h"
#include "framework/texts/localization.h"

using namespace Qt::StringLiterals;

QString BonusLook::picture(const QString &address, const QString &otherwise) const
{
    const auto &assets = m_app.get<AssetManager>();
    const auto own = m_app.get<DailyBonusCalendar>().theme().getAssetAddressVariant(address);
    if (assets.doesAddressableExist(own))
        return own;
    const auto shared = u"dailybonuscalendardefault/"_s + address;
    return otherwise.isEmpty() || assets.doesAddressableExist(shared) ? shared : otherwise;
}

QString BonusLook::textKey(const QString &key) const
{
    return variantKey(m_app.get<LocalizationManager>(), u"dbc"_s, m_app.get<DailyBonusCalendar>().variant(), key);
}

bool BonusLook::hasText(const QString &key) const
{
    return m_app.get<LocalizationManager>().keyExists(textKey(key));
}
