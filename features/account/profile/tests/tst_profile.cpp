#include "app/player/userdata.h"
#include "app/session/accountapi.h"
#include "features/account/profile/photocutter.h"
#include "features/account/profile/profile.h"
#include "framework/features/offers.h"
#include "framework/features/teaseractions.h"
#include "framework/scenes/scene.h"
#include "framework/scenes/shopscenes.h"
#include "tests/hand.h"
#include "tests/support/road.h"
#include "tests/testclient.h"

#include <QClipboard>
#include <QQuickWindow>
#include <QTemporaryDir>

class ProfileTest : public QObject
{
    Q_OBJECT

    static constexpr const char *screen = "profile/v2/scenes/profilev2";
    static constexpr const char *update = "user/profile/personal/update";

    static PersonalData &openAt(Road &road, const QString &view)
    {
        road.get<Profile>().openMainScene({view});
        road.waitForScene(screen);
        road.settle();
        return *road.get<Profile>().personal();
    }

    static QUrl written(const QTemporaryDir &folder, const QString &name, const QByteArray &bytes = {})
    {
        QFile file(folder.filePath(name));
        QImage photo(900, 600, QImage::Format_RGB32);
        photo.fill(Qt::darkCyan);
        if (file.open(QFile::WriteOnly))
            bytes.isEmpty() ? photo.save(&file, "PNG") : file.write(bytes);
        return QUrl::fromLocalFile(file.fileName());
    }

private Q_SLOTS:
    void answersOutOfOrder_leaveEveryFieldRight()
    {
        Road road;
        auto &personal = openAt(road, u"Personal"_s);
        auto *city = personal.field(u"city"_s);
        auto *zip = personal.field(u"zip"_s);
        auto *state = personal.field(u"state"_s);
        road.script(update, R"({"delayMs":1500,"answer":{"PersonalData":{"Data":{"City":"Bonn","Zip":"old"}}}})");
        personal.save(city, u"Bonn"_s);
        road.waitUntil("the first is sent", [&] { return road.requests(update) == 1; });
        personal.save(zip, u"53111"_s);
        road.waitUntil("the second is saved", [&] { return zip->state() == ProfileField::State::Saved; });
        road.script(update, R"({"status":500})");
        personal.save(state, u"Lost"_s);
        road.see("profile.not_saved");
        road.type("First name", "Half typ");
        road.waitUntil("all are answered", [&] { return !personal.isBusy(); });

        QCOMPARE(city->value(), u"Bonn");
        QCOMPARE(zip->value(), u"53111");
        QCOMPARE(zip->state(), ProfileField::State::Saved);
        QCOMPARE(state->value(), QString());
        QCOMPARE(state->state(), ProfileField::State::Refused);
        road.see("Half typ");

        auto *name = personal.field(u"name"_s);
        road.script(update,
                    R"({"answer":{"PersonalData":{"Data":{"Name":"Nova"},"Errors":[{"Message":"Only once"}]}}})");
        personal.save(name, u"Nova"_s);
        road.waitUntil("the name is there", [&] { return name->state() == ProfileField::State::Saved; });
    }

    void numberWithoutACode_asksForOne()
    {
        Road road({.switches = {"profile.country=AQ"}});
        auto &personal = openAt(road, u"Personal"_s);
        road.type("Phone number", "555");
        road.tap("City");
        road.tap("Austria (+43)");
        road.tap("Confirm");
        road.waitUntil("it is saved",
                       [&] { return personal.field(u"phone"_s)->state() == ProfileField::State::Saved; });
        QCOMPARE(personal.field(u"phone"_s)->value(), u"+43 555");
    }

    void heldStepButton_stepsOnUntilItIsReleased()
    {
        Road road;
        auto &personal = openAt(road, u"Personal"_s);
        road.tap("Birthday");
        road.hold("Year: one less");
        road.tap("Confirm");
        road.settle();
        QVERIFY(personal.field(u"birthday"_s)->value().startsWith(u"01-01-196"));
    }

    void birthday_isTypedAndTurnedByAFinger()
    {
        Road road;
        auto &personal = openAt(road, u"Personal"_s);
        road.tap("Birthday");
        road.window().requestActivate();
        const std::unique_ptr<QPointingDevice> glass(QTest::createTouchDevice());
        for (const auto &[field, digits] : {std::pair{"Day", "13"}, {"Month", "3"}, {"Year", "1985"}}) {
            road.tap(field);
            const QQuickItem *input = nullptr;
            road.waitUntil("it takes digits", [&] {
                input = road.window().activeFocusItem();
                return input && input->flags() & QQuickItem::ItemAcceptsInputMethod;
            });
            const auto place = input->mapToScene(input->boundingRect().center()).toPoint();
            QTest::touchEvent(&road.window(), glass.get()).press(0, place);
            QTest::touchEvent(&road.window(), glass.get()).release(0, place);
            for (const char *digit = digits; *digit; ++digit)
                QTest::keyClick(&road.window(), *digit);
        }
        road.drag("Day", {0, 85}); // two numbers on
        road.tap("Confirm");
        road.settle();
        QCOMPARE(personal.field(u"birthday"_s)->value(), u"15-03-1985");
    }

    void newPassword_signsIn_andAnUnclearAnswerIsAnError()
    {
        Road road;
        auto &personal = openAt(road, u"Account"_s);
        personal.save(personal.field(u"email"_s), u"nova@example.org"_s);
        road.script("user/password/update", R"({"answer":{"UpdatePassword":{"Errors":[],"Successes":[]}}})");
        for (const auto *field : {"Current password", "New password", "New password again"})
            road.type(field, "new-one");
        road.tap("Change password");
        road.see("div.action_failed");
        road.tap("Change password");
        road.see("Your password has been changed"); // after the other toast
        QVERIFY(QCoro::waitFor(AccountApi::emailLogin(road.app(), u"nova@example.org"_s, u"new-one"_s)));
    }

    void purchase_isChargedOnce_andStaysWhenWearingFails()
    {
        Road road;
        road.script("cosmetic-items/buy", R"({"delayMs":1500})");
        road.script("cosmetic-items/activate", R"({"status":500})");
        road.tap("Wardrobe");
        road.tap("Hat 1, 5 jokers");
        road.tap("Buy for 5");
        road.get<Profile>().property("wardrobe").value<Wardrobe *>()->save();
        road.see("profile.wear_failed");
        road.see("Save");
        road.waitUntil("the jokers go", [&] { return road.get<UserData>().walletJoker() == 15; });
        QCOMPARE(road.requests("cosmetic-items/buy"), 1);
        QVERIFY(road.get<UserData>().equippedCosmetics().isEmpty());
    }

    void photo_becomesMyPicture_unlessAnythingIsWrong()
    {
        Road road;
        const QTemporaryDir folder;
        const auto photo = written(folder, u"me.png"_s);
        openAt(road, u"Avatar"_s);
        auto *upload = road.get<Profile>().upload();
        const auto use = [&](const QUrl &file) {
            road.waitUntil("the last one has ended",
                           [&] { return !upload->property("uploading").value<Action *>()->isBusy(); });
            upload->use(file);
        };
        use(written(folder, u"letter.png"_s, "Dear Nova"));
        road.see("profile.photo_broken");
        use(written(folder, u"poster.ppm"_s, "P6 20000 20000 255 "));
        road.see("profile.photo_too_large");
        use(photo);
        road.waitForScene("profile/scenes/cropper");
        road.back();
        road.turn("account.refuseUpload");
        use(photo);
        road.tap("Use photo");
        road.see("This photo breaks our house rules");
        road.script("user/uploadAvatar", R"({"answer":{}})");
        use(photo);
        road.tap("Use photo");
        road.see("div.action_failed");
        QCOMPARE(road.get<UserData>().avatar(), QString());

        use(photo);
        road.drag("Zoom", {40, 0});
        road.picture("cropper");
        road.tap("Use photo");
        road.scrollTo("Picture 13, Chosen");
        QVERIFY(road.get<UserData>().avatar().startsWith(u"/dist/uploads/"));
        QCOMPARE(road.requests("user/uploadAvatar"), 3);
    }

    void cropper_followsWheelAndFingers_andTheOldPictureLosesItsMark()
    {
        Road road;
        const QTemporaryDir folder;
        openAt(road, u"Avatar"_s);
        road.get<Profile>().upload()->use(written(folder, u"me.png"_s));
        road.waitForScene("profile/scenes/cropper");
        QVERIFY(road.drag("Zoom", {-300, 0}));
        const auto *cutter = road.get<ScenesManager>().scene(u"profile/scenes/cropper"_s)->findChild<PhotoCutter *>();
        QVERIFY(cutter);
        const auto cut = [&] { return cutter->property("cut").toRectF(); };
        const auto middle = cutter->mapToScene(cutter->boundingRect().center()).toPoint();
        auto *window = &road.window();

        auto before = cut();
        QWheelEvent wheel(middle, window->mapToGlobal(middle), {}, {0, 240}, {}, {}, Qt::NoScrollPhase, false);
        QCoreApplication::sendEvent(window, &wheel);
        QCOMPARE_LT(cut().width(), before.width());

        before = cut();
        Hand::press(*window, middle);
        Hand::move(*window, middle + QPoint(30, 0));
        Hand::release(*window, middle + QPoint(30, 0));
        QCOMPARE_LT(cut().x(), before.x());

        auto *glass = QTest::createTouchDevice();
        QPoint apart(20, 0);
        QTest::touchEvent(window, glass).press(0, middle - apart).press(1, middle + apart);
        for (int move = 0; move < 5; ++move) {
            apart.rx() += 12;
            QTest::touchEvent(window, glass).move(0, middle - apart).move(1, middle + apart);
            road.runUntil([] { return false; }, std::chrono::milliseconds(30));
        }
        QTest::touchEvent(window, glass).release(0, middle - apart).release(1, middle + apart);
        QCOMPARE_LT(cut().width(), before.width() - 1);

        road.script("user/getAvatars", R"({"status":500})");
        road.tap("Use photo");
        road.see("Picture 1, Mine");
    }

    void otherScreens_letNoOfferIn_andLeadBackToTheSameList()
    {
        Road road;
        road.get<ShopScenes>().showShop(u"joker"_s);
        road.settle();
        const QPointer shop = road.get<ScenesManager>().currentOverlay();
        QVERIFY(shop);
        openAt(road, u"Profile"_s);
        road.waitUntil("the shop has gone", [&] { return shop.isNull(); });
        road.settle();
        const auto before = road.requests("offers/trigger");
        road.get<OfferManager>().trigger({.zone = u"lobby"_s});
        road.settle();
        QCOMPARE(road.requests("offers/trigger"), before);

        road.tap("profile.change_avatar");
        road.tap("Frames");
        road.get<ScenesManager>().showOverlayScene(u"profile/scenes/profile"_s);
        road.waitForClosed(screen);
        road.back();
        road.waitForClosed("profile/scenes/profile");
        road.see("profile.no_frame");
    }

    void secondScreen_waitsForTheCatalogueThatIsOnItsWay()
    {
        Road road;
        road.script("cosmetic-items/get", R"({"delayMs":2500})");
        road.tap("Wardrobe");
        road.waitUntil("it is asked for", [&] { return road.requests("cosmetic-items/get") == 1; });
        openAt(road, u"Avatar"_s);
        road.see("Picture 2, Mine");
    }

    void tile_leadsToItsFeatureAndBack()
    {
        Road road({.switches = {"profile.levelRewards=8"}});
        QList<PlacedView> tiles;
        for (const auto &name : {u"League"_s, u"Loyalty"_s, u"Club"_s, u"Achievements"_s, u"Fame"_s}) {
            const QVariantMap both{{u"title"_s, name}, {u"available"_s, name != u"Club"}};
            tiles.append({u"profile tiles"_s, u"profile/v2/tile"_s, 1, both, name});
            tiles.last().parameters.insert({{u"featureIcon"_s, u"icons/trophy"_s}, {u"featureStatus"_s, u"Gold II"_s}});
            tiles.append({u"wardrobe tiles"_s, u"profile/tile"_s, 1, both, name});
            tiles.last().parameters.insert({{u"bigIcon"_s, u"icons/trophy"_s},
                                            {u"detail"_s, u"Gold II"_s},
                                            {u"progress"_s, .4},
                                            {u"feature"_s, u"profile"_s}});
        }
        road.get<Places>().set(u"test"_s, tiles);
        road.tap("Wardrobe");
        road.see("Achievements");
        road.picture("wardrobe tiles");
        road.tap("League");
        road.waitForScene(screen);
        road.picture("profile tiles");
        road.back();
        road.waitForScene("profile/scenes/profile");
        road.tap("profile.copy_id");
        QCOMPARE(QGuiApplication::clipboard()->text(), road.get<UserData>().id());
    }

    void teaserAction_opensAtItsView_andNoOfferInterrupts()
    {
        Road road;
        road.get<TeaserActions>().run(u"open_feature"_s, {u"profile"_s, u"AVATAR"_s});
        road.tap("Picture 2, Mine");
        road.waitUntil("it is mine", [&] { return road.get<UserData>().avatar() == u"/dist/avatars/18.png"; });
        const auto before = road.requests("offers/trigger");
        road.get<OfferManager>().trigger({.zone = u"lobby"_s});
        road.back();
        road.waitForClosed(screen);
        QCOMPARE(road.requests("offers/trigger"), before);
        road.tap("Wardrobe");
        road.waitUntil("offers are asked for", [&] { return road.requests("offers/trigger") > before; });
    }
};

HOUSE_TEST(ProfileTest)
#include "tst_profile.moc"
