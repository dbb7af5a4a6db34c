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
    /// The description needs the room of the crest's lower end.
    readonly property bool wordy: (club?.description ?? "").length > 56

    implicitWidth: 300
    implicitHeight: 430

    SkinableImage { anchors.fill: parent; address: "clubs/banner" }
    Item {
        transformOrigin: Item.TopLeft
        scale: card.width / 300
        width: 300
        height: 430

        ClubLogo { x: (300 - width) / 2; y: 14; width: height * 176 / 198; height: card.wordy ? 170 : 198; logo: card.club?.logo ?? "" }
        NameLabel {
            x: 34
            y: card.wordy ? 178 : 208
            width: 232
            text: card.club?.name ?? ""
            color: AssetManager.color("clubs/palette/cloth")
            font.family: Theme.font.display
            font.pixelSize: Theme.size.popup
            minimumPixelSize: Theme.size.small
            horizontalAlignment: Text.AlignHCenter
        }
        Label {
            x: 36
            y: card.wordy ? 222 : 256
            width: 228
            height: card.wordy ? 82 : 46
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

            ClubTrait {
                icon: "clubs/icons/members"
                text: (card.club?.userCurrent ?? 0) + (card.club?.userTotal ? "/" + card.club.userTotal : "")
            }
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
