import QtQuick
import Casino.Cards
import Casino.Ui

/// A sealed pack with the headline of its book.
Item {
    id: pack

    property string theme
    /// The books of Christmas have green packs.
    property string slug: theme

    implicitWidth: 300
    implicitHeight: width * 418 / 300

    SkinableImage {
        width: parent.width
        height: parent.height
        address: pack.slug.includes("x-mas") ? "symbols/unboxing/card_pack-green" : "symbols/unboxing/card_pack"
    }
    RemoteImage {
        x: parent.width * 0.1
        y: parent.height * 0.15
        width: parent.width * 0.8
        height: parent.height * 0.16
        url: pack.theme ? `collection/headers/headline_${pack.theme}_en.png` : ""
    }
}
