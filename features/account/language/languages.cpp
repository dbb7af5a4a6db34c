#include "languages.h"

#include "app/start/remoteconfig.h"
#include "framework/texts/localization.h"

#include <QCollator>

using namespace Qt::StringLiterals;

QStringList orderLanguages(QStringList supported, const QString &selected, const QLocale &reader,
                           const std::function<QString(const QString &)> &nameOf)
{
    supported.removeDuplicates();
    supported.removeAll(selected);
    std::ranges::sort(supported, QCollator(reader), nameOf);
    supported.prepend(selected);
    return supported;
}

QStringList Languages::beginningWith(const QVariant &selected) const
{
    const auto &texts = m_app.get<LocalizationManager>();
    const bool isGiven = selected.typeId() == QMetaType::QString && !selected.toString().isEmpty();
    return orderLanguages(m_app.get<RemoteConfig>().supportedLanguages(),
                          isGiven ? selected.toString() : texts.localeLong(), QLocale(texts.localeLong()),
                          [&](const QString &locale) {
                              return texts.named(u"settings.lang_"_s + locale, QLocale(locale).nativeLanguageName());
                          });
}
