#include "sandboxtest.h"

#include "core/foundation/nativebridge.h"
#include "sandbox/phone.h"

/// The bridges to the phone's own part of the app, with the sandbox on the other side.
class PhoneTest : public QObject
{
    Q_OBJECT

    /// What the phone was asked, as "SupportChat/init(a, b, c)".
    static QStringList calls(Visitor &visitor)
    {
        QStringList calls;
        for (const auto &record : Json::parse(visitor.get(u"sandbox/records"_s)))
            calls += record["path"].toText().section(u'/', 1) + u'(' + record["content"]["args"].toTexts().join(u", "_s)
                + u')';
        return calls;
    }

private Q_SLOTS:
    void cleanup() { NativeObject::setFactory({}); }

    void bridges_callTheirMethodsInOrder()
    {
        Visitor visitor;
        installPhone(visitor.sandbox.url());
        PerformanceNativeBridge performance;
        performance.startMetric(u"m"_s, u"/heartbeat"_s, PerformanceNativeBridge::HttpMethod::Post);
        performance.setRequestPayloadSize(u"m"_s, 5'000'000'000);
        performance.stopMetric(u"m"_s);
        SupportChatBridge chat;
        chat.init(u"id"_s, u"key"_s, u"domain"_s);
        const auto registration = chat.registerUser({.userId = u"u-1"_s, .jackpotJoker = u"7"_s});
        QVERIFY(registration && registration->hasRegistrationDataChanged);
        QCOMPARE(registration->restoreId, u"r1"_s);
        Scope scope;
        QCOMPARE(QCoro::waitFor(chat.unreadMessageCount(scope)), 0);
        QCOMPARE(NativeTargetStore().get(), u"playstore"_s);

        auto told = calls(visitor);
        QCOMPARE(told.size(), 4 + 17 + 3);
        QCOMPARE(told[0], u"Performance/startMetric(m, /heartbeat, POST)"_s);
        QCOMPARE(told[1], u"Performance/setRequestPayloadSize(m, 5000000000)"_s);
        QCOMPARE(told[3], u"SupportChat/init(id, key, domain)"_s);
        QCOMPARE(told[4], u"SupportChatUserData/setUserId(u-1)"_s);
        QCOMPARE(told[20], u"SupportChatUserData/setJackpotJoker(7)"_s);
        QCOMPARE(told.last(), u"TargetStore/get(activity)"_s);
    }

    void failureOnTheOtherSide_givesNothing()
    {
        Scope scope;
        QCOMPARE(QCoro::waitFor(SupportChatBridge().unreadMessageCount(scope)), std::nullopt);
        installPhone(u"http://127.0.0.1:1"_s);
        QCOMPARE(NativeLibraryBridge().deviceId(u"casino"_s), QString());
        QCOMPARE(QCoro::waitFor(SupportChatBridge().unreadMessageCount(scope)), std::nullopt);
    }
};

HOUSE_TEST(PhoneTest)
#include "tst_phone.moc"
