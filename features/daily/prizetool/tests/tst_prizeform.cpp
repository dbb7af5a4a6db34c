#include "../prizeform.h"
#include "app/backend/masking.h"
#include "tests/housetest.h"

using namespace Qt::StringLiterals;

class PrizeFormTest : public QObject
{
    Q_OBJECT

    static QStringList inputs()
    {
        return {u" Jo "_s, u"Li"_s, u"Elm"_s, u"7b"_s, u"1"_s, u"Bo"_s, u""_s, u" Peru "_s, u"Jo Li <jo@a.de>"_s,
                u"29"_s,   u"2"_s,  u"2000"_s};
    }

private Q_SLOTS:
    void form_namesItsFirstFault_data()
    {
        QTest::addColumn<int>("field");
        QTest::addColumn<QString>("input");
        QTest::addColumn<QString>("message");
        const auto row = [](PrizeFields::Field field, const char *input, const char *message) {
            QTest::addRow("%s '%s'", message, input)
                << int(field) << QString::fromUtf8(input) << QString::fromLatin1(message);
        };
        row(PrizeFields::FirstName, " J ", "form_err_first_name");
        row(PrizeFields::LastName, "", "form_err_last_name");
        row(PrizeFields::BirthDay, "30", "form_err_birth_missing");
        row(PrizeFields::BirthDay, "first", "form_err_birth_missing");
        row(PrizeFields::Street, " Al ", "form_err_street");
        row(PrizeFields::StreetNumber, "b", "form_err_street");
        row(PrizeFields::PostalCode, "", "form_err_zip");
        row(PrizeFields::City, "B", "form_err_city");
        for (const char *mail :
             {"", "jo", "jo@host", "jo@host.", "jo@.de", "Jo <jo@a.de", "jo@a.de, li@a.de", "a b@c.de"})
            row(PrizeFields::Email, mail, "form_err_email");
    }

    void form_namesItsFirstFault()
    {
        QFETCH(int, field);
        QFETCH(QString, input);
        QFETCH(QString, message);
        auto typed = inputs();
        typed[field] = input;
        const auto form = PrizeForm::of(typed);
        QVERIFY(form.fault);
        QCOMPARE(form.message, u"prizetool."_s + message);
        QVERIFY(form.fields.isEmpty());
    }

    void rightForm_isSentTrimmed_withTheMailAddressAlone()
    {
        const auto form = PrizeForm::of(inputs());
        QVERIFY(!form.fault);
        const auto sent = Json::object(form.fields);
        QCOMPARE(sent["firstName"].toText(), u"Jo"_s);
        QCOMPARE(sent["email"].toText(), u"jo@a.de"_s);
        QCOMPARE(sent["birthDay"].toInteger(), 29);
        QCOMPARE(sent["country"].toText(), u"Peru"_s);
        QVERIFY(!sent["state"]);
        for (const auto &personal : {u"Elm"_s, u"7b"_s, u"Peru"_s, u"2000"_s, u"jo@"_s})
            QVERIFY2(!masked(sent).contains(personal), "A log would tell it");
        QCOMPARE(PrizeForm::mailAddress(u"\"Li, Jo\" <jo.li+x@mail.a.co>"_s), u"jo.li+x@mail.a.co"_s);
    }
};

HOUSE_TEST(PrizeFormTest)
#include "tst_prizeform.moc"
