#include "app/player/userdata.h"
#include "features/mailbox/addressform/addressform.h"
#include "framework/features/featurelist.h"
#include "framework/features/offers.h"
#include "tests/housetest.h"
#include "tests/support/road.h"

#include <QDesktopServices>

using namespace Qt::StringLiterals;

class AddressFormTest : public QObject
{
    Q_OBJECT

    static constexpr char form[] = "addresslayercollection/scenes/mainscene";
    QUrl m_opened;

public Q_SLOTS:
    void open(const QUrl &url) { m_opened = url; }

private Q_SLOTS:
    void showingRule()
    {
        const auto now = QDateTime::fromSecsSinceEpoch(1'800'000'000);
        QVERIFY((AddressFormMemory{true, false, now.addDays(1)}.isDue(now)));
        QVERIFY((AddressFormMemory{false, true, now}.isDue(now)));
        QVERIFY((AddressFormMemory{false, true, {}}.isDue(now)));
        QVERIFY(!(AddressFormMemory{false, true, now.addSecs(1)}.isDue(now)));
        QVERIFY(!(AddressFormMemory{false, false, now.addDays(-9)}.isDue(now)));
    }

    void offersStayAway_alsoWhenTheFormTakesThePlaceOfTheProfile()
    {
        Road road;
        road.get<FeatureList>().open(u"profile"_s);
        road.waitForScene("profile/v2/scenes/profilev2");
        road.turn("user-actions.action=address-layer-low-pay");
        road.waitUntil("the form can be opened", [&] { return road.get<AddressForm>().isActive(); });
        road.get<AddressForm>().openMainScene();
        road.waitForScene(form);
        road.settle();
        const auto offers = road.requests("offers/trigger");
        road.get<OfferManager>().trigger({.force = true});
        road.settle();
        QCOMPARE(road.requests("offers/trigger"), offers);
    }

    void savingAgainAfterAFailure_repeatsOnlyTheStoring()
    {
        Road road({.switches = {"user-actions.action=address-layer-low-pay", "address.unsaved=on"}});
        const auto chips = road.get<UserData>().walletChips();
        road.waitForScene(form);
        road.see("thank you with 100*000");
        road.settle();
        const auto offers = road.requests("offers/trigger");
        road.get<OfferManager>().trigger({.force = true});

        road.tap("address.why");
        road.see("address.info");
        road.picture("empty");
        QDesktopServices::setUrlHandler(u"http"_s, this, "open");
        road.tap("address.why");
        road.tap("address.privacy");
        road.waitUntil("the page opens", [this] { return m_opened.path() == u"/privacy-statement"; });
        QDesktopServices::unsetUrlHandler(u"http"_s);

        for (const auto &[field, text] : {std::pair("profile.forename", "Nova"),
                                          {"profile.lastname", "Star"},
                                          {"address.street", "7 Owl Lane"},
                                          {"profile.city", "Moonville"},
                                          {"profile.zip", "12345"},
                                          {"profile.state", "Crater"},
                                          {"profile.country", "Luna"},
                                          {"profile.phone", "5550123"}})
            road.type(field, text);
        road.tap("profile.phone_code");
        road.tap("Austria*");
        road.tap("profile.confirm");
        road.see("address.ready");
        road.picture("filled");
        road.script("user-actions/perform", R"({"status":500})"); // the backend has booked it
        road.tap("address.save");
        road.see("div.action_failed");
        road.settle(); // the action has left the heartbeat, unless the backend goes on telling of it
        road.see("7 Owl Lane");
        QCOMPARE(road.requests("offers/trigger"), offers);

        road.turn("address.unsaved=off");
        road.tap("address.save");
        road.waitForScene("addresslayercollection/scenes/collect-layer");
        road.picture("thanks");
        road.tap("address.collect");
        road.waitForClosed("addresslayercollection/scenes/collect-layer");
        QCOMPARE(road.requests("user-actions/perform"), 1);
        QCOMPARE(road.get<UserData>().walletChips(), chips + 100'000);

        // The next action finds all of it in the profile, and it can be saved as it is.
        for (int day = 0; day < 3; ++day)
            road.turn("time.day");
        road.restart("user-actions.action=address-layer-high-pay");
        road.waitUntil("the form can be opened", [&] { return road.get<AddressForm>().isActive(); });
        road.get<AddressForm>().openMainScene(); // by itself it comes when others have greeted him
        road.see("+43");
        road.see("5550123");
        road.tap("address.save");
        road.see("address.saved");
    }
};

HOUSE_TEST(AddressFormTest)
#include "tst_addressform.moc"
