#include "prizeform.h"

#include <QDate>
#include <QRegularExpression>

using namespace Qt::StringLiterals;
using namespace PrizeFields;

/// In the order of PrizeFields.
static const QStringList wireNames{u"firstName"_s,  u"lastName"_s, u"street"_s,     u"streetNumber"_s,
                                   u"postalCode"_s, u"city"_s,     u"state"_s,      u"country"_s,
                                   u"email"_s,      u"birthDay"_s, u"birthMonth"_s, u"birthYear"_s};

std::optional<Field> PrizeForm::fieldNamed(const QString &name)
{
    for (int field = 0; field < wireNames.size(); ++field) {
        if (wireNames[field].compare(name, Qt::CaseInsensitive) == 0)
            return Field(field);
    }
    return name.compare(u"birthday"_s, Qt::CaseInsensitive) == 0 ? std::optional(BirthDay) : std::nullopt;
}

QString PrizeForm::mailAddress(const QString &text)
{
    static const QRegularExpression named(uR"(^\s*(?:"(?:[^"\\]|\\.)*"|[^"<>@,;:]*)\s*<([^<>]+)>\s*$)"_s);
    // Atoms between single dots, or a quoted text; behind the sign at least two names.
    static const QRegularExpression plain(
        uR"(^(?:[^\s@"<>(),:;\[\]\\.]+(?:\.[^\s@"<>(),:;\[\]\\.]+)*|"(?:[^"\\]|\\.)+")@[\w-]+(?:\.[\w-]+)+$)"_s,
        QRegularExpression::UseUnicodePropertiesOption);
    const auto match = named.match(text);
    const auto address = (match.hasMatch() ? match.captured(1) : text).trimmed();
    return plain.match(address).hasMatch() ? address : QString();
}

PrizeForm PrizeForm::of(const QStringList &inputs)
{
    const auto trimmed = [&](Field field) { return inputs.value(field).trimmed(); };
    const auto fault
        = [](Field field, const QString &message) { return PrizeForm{field, u"prizetool."_s + message, {}}; };
    const auto number = [&](Field field) {
        bool isNumber = false;
        const int value = trimmed(field).toInt(&isNumber);
        return isNumber ? value : -1;
    };
    static const QRegularExpression digit(u"[0-9]"_s);

    if (trimmed(FirstName).size() < 2)
        return fault(FirstName, u"form_err_first_name"_s);
    if (trimmed(LastName).size() < 2)
        return fault(LastName, u"form_err_last_name"_s);
    if (!QDate::isValid(number(BirthYear), number(BirthMonth), number(BirthDay)) || number(BirthYear) < 1)
        return fault(BirthDay, u"form_err_birth_missing"_s);
    if (trimmed(Street).size() < 3 || !inputs.value(StreetNumber).contains(digit))
        return fault(Street, u"form_err_street"_s);
    if (inputs.value(PostalCode).isEmpty())
        return fault(PostalCode, u"form_err_zip"_s);
    if (trimmed(City).size() < 2)
        return fault(City, u"form_err_city"_s);
    const auto mail = mailAddress(inputs.value(Email));
    if (mail.isEmpty())
        return fault(Email, u"form_err_email"_s);

    const auto unlessEmpty = [](const QString &text) { return text.isEmpty() ? Json() : Json(text); };
    return {{},
            {},
            {{"firstName", trimmed(FirstName)},
             {"lastName", trimmed(LastName)},
             {"email", mail},
             {"street", trimmed(Street)},
             {"streetNumber", inputs.value(StreetNumber)},
             {"city", trimmed(City)},
             {"postalCode", inputs.value(PostalCode)},
             {"state", unlessEmpty(trimmed(State))},
             {"country", unlessEmpty(trimmed(Country))},
             {"birthDay", number(BirthDay)},
             {"birthMonth", number(BirthMonth)},
             {"birthYear", number(BirthYear)}}};
}
