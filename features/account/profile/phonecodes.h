#pragma once

#include "app/app.h"

/// A country's calling code.
struct CountryCodeData {
    Q_GADGET
    QML_VALUE_TYPE(countryCodeData)
    Q_PROPERTY(QString geoCountry MEMBER geoCountry)
    Q_PROPERTY(QString e164 MEMBER e164)
    Q_PROPERTY(bool isGuess MEMBER isGuess)
    Q_PROPERTY(QString countrySlug READ countrySlug)
    Q_PROPERTY(QString flagAddress READ flagAddress)
public:
    QString geoCountry = QStringLiteral("Other"); // "DE"
    QString e164 = {}; // "+49"; empty until the player has typed one that the table lacks
    bool isGuess = false; // by the player's country: nobody has chosen it
    bool operator==(const CountryCodeData &) const = default;

    /// The key of its name.
    QString countrySlug() const { return QStringLiteral("profile.country-name-") + geoCountry.toLower(); }
    QString flagAddress() const { return QStringLiteral("profile/v2/images/pop-up/flags/") + geoCountry.toLower(); }
};

struct PhoneNumber {
    CountryCodeData code;
    QString number;
    bool operator==(const PhoneNumber &) const = default;
};

/// The calling codes, and phone numbers as the backend keeps them: the code, a blank and the number.
class PhoneCodesManager : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    /// One that the table lacks belongs to the country "Other".
    static CountryCodeData byE164(const QString &code);
    /// A guess, until the player has a number or chooses a code.
    static CountryCodeData byGeo(const QString &geoCountry);

    /// What is no number gives an empty one, with the code of the player's country.
    static PhoneNumber split(const QString &stored, const QString &geoCountry);
    /// Empty without a number.
    static QString join(const PhoneNumber &phone);

    /// Opens the picker. Nothing when the player closes it.
    static QCoro::Task<std::optional<CountryCodeData>> choose(App &app, CountryCodeData selected);

    /// The countries for the picker: the one with this code, then all others by their names.
    Q_INVOKABLE QVariantList listed(const QString &firstCode) const;
};
