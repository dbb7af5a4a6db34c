import QtQuick
import Casino.SideMenu
import Casino.Ui

/// The rows of the menu.
Column {
    id: page

    readonly property string subscriptions: "shop/scenes/subscription/subscription scene"
    property bool showsBuildNumber: false

    spacing: Theme.space.row

    Place { name: "menu head"; viewWidth: page.width }
    MenuRow {
        text: Tr.text("sidemenu.search")
        icon: "icons/search"
        screen: "lobbygamesearch/lobbygamesearch"
        onTapped: SideMenu.showOverlay(screen)
    }
    Setting {
        width: page.width
        text: Tr.text("sidemenu.sound")
        imageAddress: "icons/volume"
        offImageAddress: "sidemenu/silent"
        isOn: SideMenu.sound
        onToggled: on => SideMenu.sound = on
    }
    MenuRow {
        readonly property string flag: "sidemenu/languages/" + SideMenu.localeLong

        text: Tr.text("sidemenu.language")
        icon: AssetManager.doesAddressableExist(flag) ? flag : "icons/language"
        onTapped: SideMenu.openLanguageSelection()
    }
    Setting {
        width: page.width
        text: Tr.text("sidemenu.newsletter")
        imageAddress: "icons/messages"
        isOn: SideMenu.newsletter
        onToggled: on => SideMenu.toggleNewsletter(on)
    }
    Setting {
        width: page.width
        text: Tr.text("sidemenu.tracking")
        imageAddress: "sidemenu/tracking"
        isOn: AppTracking.allowed
        onToggled: on => AppTracking.allowed = on
    }
    MenuRow {
        offered: SideMenu.rows.dailyChips
        text: Tr.text("sidemenu.daily_chips")
        icon: "icons/chips"
        screen: page.subscriptions
        onTapped: ScenesManager.showPopupScene(screen, {type: "chips"})
    }
    MenuRow {
        offered: SideMenu.rows.dailyJokers
        text: Tr.text("sidemenu.daily_jokers")
        icon: "icons/joker"
        screen: page.subscriptions
        onTapped: ScenesManager.showPopupScene(screen, {type: "jokers"})
    }
    MenuRow {
        offered: SideMenu.rows.clubs
        text: Tr.text("sidemenu.club")
        icon: "icons/club"
        screen: "clubs/scenes/clubsettings"
        onTapped: ScenesManager.showPopupScene(screen)
    }
    MenuRow {
        offered: SideMenu.rows.facebook
        text: Tr.text("sidemenu.facebook")
        icon: "sidemenu/link"
        busy: SideMenu.connecting.busy
        onTapped: SideMenu.connectWithFacebook()
    }
    MenuRow {
        offered: SideMenu.rows.switchUser
        text: Tr.text("sidemenu.switch_user")
        icon: "icons/key"
        screen: "login/loginscene"
        onTapped: ScenesManager.showPopupScene(screen)
    }
    MenuRow {
        offered: SideMenu.rows.signOut
        text: Tr.text("sidemenu.sign_out")
        icon: "icons/home"
        busy: SideMenu.signingOut.busy
        onTapped: SideMenu.signOut()
    }
    MenuRow {
        text: Tr.text("outside.support")
        icon: "icons/help"
        screen: "support/scenes/support"
        onTapped: SideMenu.showOverlay(screen)
    }
    Flow {
        width: page.width

        MenuLink { width: page.width / 3; text: Tr.text("sidemenu.terms"); onTapped: SideMenu.openLegalPage(SideMenu.Terms) }
        MenuLink { width: page.width / 3; text: Tr.text("sidemenu.security"); onTapped: SideMenu.openLegalPage(SideMenu.Security) }
        MenuLink { width: page.width / 3; text: Tr.text("sidemenu.imprint"); onTapped: SideMenu.openLegalPage(SideMenu.Imprint) }
        MenuLink {
            width: page.width
            leadsOut: false
            text: page.showsBuildNumber ? Config.buildNumber : SideMenu.versionLine
            onTapped: page.showsBuildNumber = !page.showsBuildNumber
        }
    }
}
