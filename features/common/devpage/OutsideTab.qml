import QtQuick
import Casino.App
import Casino.DevPage
import Casino.Framework
import Casino.Ui

/// Videos, accounts, measuring and the support, without the screens that lead there.
Column {
    id: tab

    spacing: Theme.space.tile

    OutsideTools { id: tools }
    Label {
        width: parent.width
        text: tools.outcome || "Nothing tried yet"
        color: Ink.link
    }
    Flow {
        width: parent.width
        spacing: Theme.space.tile

        DefaultButton { text: "Video"; onClicked: tools.watchVideo(VideoAds.Default) }
        DefaultButton { text: "Reduction"; onClicked: tools.watchVideo(VideoAds.Reduction) }
        DefaultButton { text: "Double"; onClicked: tools.watchVideo(VideoAds.Double) }
        DefaultButton { text: "List prizes"; onClicked: tools.listPrizes() }
        DefaultButton { text: "Book a prize"; onClicked: tools.bookPrize() }
        DefaultButton { text: "Interstitial"; onClicked: tools.showInterstitial() }
        DefaultButton { text: "Forget consent"; onClicked: tools.forgetConsent() }
        DefaultButton { text: "Connect Facebook"; onClicked: Accounts.connectFacebook() }
        DefaultButton { text: "Connect Google"; onClicked: Accounts.connectGoogle() }
        DefaultButton { text: "Connect Apple"; onClicked: Accounts.connectApple() }
        DefaultButton { text: "New guest"; onClicked: Accounts.playAsGuest() }
        DefaultButton { text: "Login screen"; onClicked: ScenesManager.showPopupScene("login/loginscene", { ShowGuestButton: true }) }
        DefaultButton { text: "Support"; onClicked: tools.showSupport() }
    }
    Row {
        spacing: Theme.space.tile

        FormField { id: name; width: 240; label: "Name" }
        FormField { id: mail; width: 340; label: "Address" }
        FormField { id: word; width: 240; label: "Secret word"; secret: true }
        DefaultButton {
            anchors.bottom: parent.bottom
            text: "Register"
            onClicked: Accounts.connectEmail(mail.text, name.text, word.text, false)
        }
    }
    Grid {
        id: switches

        readonly property real cell: (tab.width - spacing) / 2

        columns: 2
        spacing: Theme.space.tile

        Tabs {
            width: switches.cell
            model: ["Advert works", "No advert", "Never loads"]
            current: tools.advert
            onChosen: index => tools.advert = index
        }
        Tabs {
            width: switches.cell
            model: ["Analytics ready", "After 5 s", "Never ready"]
            current: tools.analytics
            onChosen: index => tools.analytics = index
        }
        Setting {
            width: switches.cell
            text: "Sign-in fails"
            imageAddress: "icons/key"
            isOn: tools.signInFails
            onToggled: on => tools.signInFails = on
        }
        Setting {
            width: switches.cell
            text: "Tracking"
            imageAddress: "icons/bolt"
            isOn: AppTracking.allowed
            onToggled: on => AppTracking.allowed = on
        }
    }
}
