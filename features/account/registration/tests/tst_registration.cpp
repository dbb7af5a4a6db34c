#include "app/player/format.h"
#include "app/player/userdata.h"
#include "features/account/registration/registration.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

using namespace Qt::StringLiterals;

class RegistrationTest : public QObject
{
    Q_OBJECT

private Q_SLOTS:
    void form_tellsItsFirstFault()
    {
        const struct {
            QString form;
            bool strong;
            QString field;
        } cases[] = {{u"|||"_s, false, u"name"_s},
                     {u"Ann|a|p|p"_s, false, u"name"_s},
                     {u"Anna||p|p"_s, false, u"email"_s},
                     {u"Anna|an@a.b||"_s, false, u"password"_s},
                     {u"Anna|an@a.b|p|P"_s, false, u"repeated"_s},
                     {u"Anna|j@x.org|p|p"_s, false, {}},
                     {u"Anna|an@a.b|Abcdef1|Abcdef1"_s, true, u"password"_s},
                     {u"Anna|an@a.b|abcdefg1|abcdefg1"_s, true, u"password"_s},
                     {u"Anna|an@a.b|Abcdefgh|Abcdefgh"_s, true, u"password"_s},
                     {u"Anna|an@a.b|Żbcdefg٣|Żbcdefg٣"_s, true, {}}};
        for (const auto &[form, strong, field] : cases) {
            const auto typed = form.split(u'|');
            QVERIFY2(checkRegistration(typed[0], typed[1], typed[2], typed[3], strong).field == field,
                     qPrintable(form));
        }
    }

    void weakPassword_isRefused_whereTheEditionAsksForStrongOnes()
    {
        Road road({.edition = "PartnerNorth"});
        road.open("emailregistration/scenes/emailregistration");
        road.type("registration.name", "Nora");
        road.type("login.email", "nora@example.org");
        road.type("login.password", "secret");
        road.type("registration.repeat", "secret");
        road.tap("registration.submit");
        road.see("emailregister.new_registration_error_password_invalid");
    }

    void reminder_leadsToAnAccount_andTheBonus()
    {
        Road road;
        const auto chips = road.get<UserData>().walletChips();
        road.turn("registration.remind");
        road.see(Format::toChipString(1'250'000));
        road.tap("registration.with_email");
        road.see(QString(u'+' + Format::toChipString(1'250'000)));
        road.tap("registration.submit");
        road.see("emailregister.new_registration_error_username");
        road.type("registration.name", "Nora");
        road.type("login.email", "mira@example.org");
        road.type("login.password", "secret");
        road.type("registration.repeat", "secret");
        road.tap("registration.submit");
        road.see("emailregister.alert_register_email_already");
        road.tap("div.ok");
        road.type("login.email", "nora@example.org");
        road.tap("registration.submit");
        road.waitForClosed("emailregistration/scenes/emailregistration");
        road.see("Welcome, Nora!");
        road.see(Format::toChipString(1'250'000, Format::Short));
        road.tap("shop.great");
        road.see("Nora, level");
        road.tap("Menu");
        road.tap("Newsletter");
        road.see("registration.pending");
        QCOMPARE(road.get<UserData>().walletChips(), chips + 1'250'000);
    }
};

HOUSE_TEST(RegistrationTest)
#include "tst_registration.moc"
