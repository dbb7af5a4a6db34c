import QtQuick
import Casino.Clubs
import Casino.Ui

/// A club on its banner: crest, name, and what one needs to know before joining.
Item {
    id: card

    /// A club, or an object with the same members.
    property var club
    readonly property string locale: club?.locale ?? ""
    readonly property string flag: "clubs/icons/flags/" + locale

    implicitWidth: 300
    implicitHeight: 430

    SkinableImage { anchors.fill: parent; address: "clubs/banner" }
    Item {
        transformOrigin: Item.TopLeft
        scale: card.width / 300
        width: 300
        height: 430

        ClubLogo { x: 62; y: 14; width: 176; height: 198; logo: card.club?.logo ?? "" }
        NameLabel {
            x: 30
            y: 208
            width: 240
            text: card.club?.name ?? ""
            color: AssetManager.color("clubs/palette/cloth")
            font.family: Theme.font.display
            font.pixelSize: Theme.size.popup
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            x: 34
            y: 256
            width: 232
            height: 46
            text: card.club?.description ?? ""
            color: AssetManager.color("clubs/palette/clothSoft")
            font.pixelSize: Theme.size.small
            minimumPixelSize: Theme.size.least
            fontSizeMode: Text.Fit
            elide: Text.ElideRight
            horizontalAlignment: Text.AlignHCenter
            verticalAlignment: Text.AlignVCenter
        }
        Grid {
            x: 35
            y: 308
            columns: 2
            spacing: 6

            ClubTrait { icon: "clubs/icons/members"; text: (card.club?.userCurrent ?? 0) + "/" + (card.club?.userTotal ?? 0) }
            ClubTrait { icon: "icons/star"; text: Tr.text("clubs.from_level", {level: card.club?.levelMin ?? 1}) }
            ClubTrait {
                icon: AssetManager.doesAddressableExist(card.flag) ? card.flag : "icons/language"
                text: (card.locale === "pt_BR" ? "pt-br" : card.locale.slice(0, 2)).toUpperCase()
            }
            ClubTrait {
                icon: card.club?.isPrivate ? "clubs/icons/private_ico" : "clubs/icons/public_ico"
                text: Tr.text(card.club?.isPrivate ? "clubs.private" : "clubs.public")
            }
        }
    }
}
