import QtQuick
import Casino.League
import Casino.Ui

/// Leads to the league from the screens of others: the player's crest with their rank, or from which level it opens.
TapPlate {
    id: button

    readonly property bool locked: UserData.level < League.openLevel

    look: "card"
    implicitWidth: 150
    implicitHeight: 156
    onTapped: League.openLeague()

    Accessible.role: Accessible.Button
    Accessible.name: subtitle.text
    Accessible.onPressAction: button.click()

    SkinableImage {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 10
        width: 88
        height: 98
        address: `league/pp_liga_${button.locked ? 1 : League.division}`
        opacity: button.locked ? 0.5 : 1
    }
    SkinableImage { visible: button.locked; x: 88; y: 74; width: 34; height: 34; address: "icons/lock" }
    Badge { visible: !button.locked; x: parent.width - width - 12; y: 8; kind: Badge.Best; text: button.locked ? "" : League.rankText }
    Label {
        id: subtitle
        x: 8
        y: 116
        width: parent.width - 2 * x
        height: 30
        text: button.locked ? Tr.text("profile.level", {level: Format.toChipString(League.openLevel)}) : Tr.text("league.league")
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
    }
}
