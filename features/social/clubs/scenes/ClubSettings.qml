import QtQuick
import Casino.Clubs
import Casino.Ui

/// Whether the club reads who has bought something.
StagePopup {
    title: Tr.text("clubs.settings")
    text: Tr.text("clubs.settings_text")
    stage: "stages/violet"
    hero: "icons/gift"

    Setting {
        width: parent.width
        height: 84
        text: Tr.text("clubs.show_username")
        imageAddress: "clubs/icons/members"
        isOn: Clubs.showsName
        onToggled: on => Clubs.showsName = on
    }
    GiftSample { width: parent.width; named: Clubs.showsName }
}
