#include "apptest.h"

#include <QQmlComponent>

class QmlTest : public QObject
{
    Q_OBJECT
private Q_SLOTS:
    void services_areFoundByTheirNames_andTextsFollow()
    {
        Sandbox sandbox({});
        TestRun run(sandbox);
        QQmlEngine engine;
        run.app.serve(&engine);
        auto &user = run.get<UserData>();
        user.setWalletChips(9'007'199'254'740'993);
        QQmlComponent component(&engine);
        component.setData(R"(
            import QtQml
            import Casino.App
            QtObject {
                property string chips: UserData.chipsText
                property string price: Format.toChipString(1500000, Format.Short | Format.HideDecimals)
                property string time: Format.formatted(65)
                property string version: Config.appVersion
                property bool muted: AudioChannels.muted
                property real volume: AudioChannels.volume(AudioChannels.Music)
                property bool tracked: AppTracking.allowed
                property string language: Device.locale
            })",
                          {});
        const std::unique_ptr<QObject> object(component.create());
        QVERIFY2(object, qPrintable(component.errorString()));
        const auto value
            = [&](const char *name) { return object->property(name).toString().replace(QChar::Nbsp, u' '); };
        QCOMPARE(value("chips"), u"9 007 199 254 740 993"_s);
        QCOMPARE(value("price"), u"1 numbers.M"_s);
        QCOMPARE(value("time"), u"01:05"_s);
        QCOMPARE(value("version"), u"2.4.9"_s);
        QCOMPARE(value("volume"), u"1"_s);
        QCOMPARE(value("tracked"), u"true"_s);
        user.setWalletChips(5);
        QCOMPARE(value("chips"), u"5"_s);
    }
};

HOUSE_TEST(QmlTest)
#include "tst_qml.moc"
