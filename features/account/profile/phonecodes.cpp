#include "phonecodes.h"

#include "framework/scenes/scenesmanager.h"
#include "framework/texts/localization.h"

#include <QCollator>
#include <QRegularExpression>

using namespace Qt::StringLiterals;

static const QList<CountryCodeData> &countryCodes()
{
    static constexpr std::pair<const char *, const char *> table[]{
        {"AT", "+43"},  {"AU", "+61"},  {"BE", "+32"},  {"BG", "+359"}, {"BR", "+55"},  {"CH", "+41"},  {"CY", "+357"},
        {"CZ", "+420"}, {"DE", "+49"},  {"DK", "+45"},  {"EE", "+372"}, {"ES", "+34"},  {"FI", "+358"}, {"FR", "+33"},
        {"GB", "+44"},  {"GR", "+30"},  {"HR", "+385"}, {"HU", "+36"},  {"IE", "+353"}, {"IS", "+354"}, {"IT", "+39"},
        {"JP", "+81"},  {"LI", "+423"}, {"LT", "+370"}, {"LU", "+352"}, {"LV", "+371"}, {"MT", "+356"}, {"MX", "+52"},
        {"NL", "+31"},  {"NO", "+47"},  {"NZ", "+64"},  {"PL", "+48"},  {"PT", "+351"}, {"RO", "+40"},  {"RS", "+381"},
        {"SE", "+46"},  {"SI", "+386"}, {"SK", "+421"}, {"TR", "+90"},  {"UA", "+380"}, {"US", "+1"}};
    static const auto codes = [] {
        QList<CountryCodeData> codes;
        for (const auto &[country, code] : table)
            codes.append({QString::fromLatin1(country), QString::fromLatin1(code)});
        return codes;
    }();
    return codes;
}

CountryCodeData PhoneCodesManager::byE164(const QString &code)
{
    const auto found = std::ranges::find(countryCodes(), code, &CountryCodeData::e164);
    return found == countryCodes().end() ? CountryCodeData{.e164 = code} : *found;
}

CountryCodeData PhoneCodesManager::byGeo(const QString &geoCountry)
{
    const auto found = std::ranges::find(countryCodes(), geoCountry.toUpper(), &CountryCodeData::geoCountry);
    auto code = found == countryCodes().end() ? CountryCodeData() : *found;
    code.isGuess = true;
    return code;
}

PhoneNumber PhoneCodesManager::split(const QString &stored, const QString &geoCountry)
{
    static const QRegularExpression form(uR"(^(\+\d+) (\d+)$)"_s);
    const auto match = form.match(stored);
    if (!match.hasMatch())
        return {byGeo(geoCountry), {}};
    return {byE164(match.captured(1)), match.captured(2)};
}

QString PhoneCodesManager::join(const PhoneNumber &phone)
{
    return phone.number.trimmed().isEmpty() ? QString() : u"%1 %2"_s.arg(phone.code.e164, phone.number);
}

QCoro::Task<std::optional<CountryCodeData>> PhoneCodesManager::choose(App &app, CountryCodeData selected)
{
    const auto answer = co_await app.get<ScenesManager>().ask(u"profile/v2/scenes/select-phone-code-layer"_s,
                                                              {{u"selected"_s, QVariant::fromValue(selected)}});
    if (!answer.isValid())
        co_return std::nullopt;
    co_return byE164(answer.toString());
}

QVariantList PhoneCodesManager::listed(const QString &firstCode) const
{
    const auto &texts = App::of(qmlEngine(this)).get<LocalizationManager>();
    auto codes = countryCodes();
    std::ranges::sort(codes, QCollator(QLocale(texts.localeLong())),
                      [&](const auto &code) { return texts.translated(code.countrySlug()); });
    QVariantList listed;
    for (const auto &code : std::as_const(codes))
        listed.insert(code.e164 == firstCode ? 0 : listed.size(), QVariant::fromValue(code));
    return listed;
}
