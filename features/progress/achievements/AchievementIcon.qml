import QtQuick
import Casino.Achievements
import Casino.Ui

/// The medal of an achievement, with its stage as a small golden number. It is drawn for a width of 204.
Item {
    id: icon

    required property achievement record
    readonly property bool quiet: record.metal === "none"
    readonly property string slug: record.achievementSlug.toLowerCase()
    readonly property string picture: AssetManager.doesAddressableExist(record.icon) ? record.icon
        : "achievements/images/icons/achievements/any"

    function shine() {
        sweep.restart();
    }

    width: 204
    height: 184

    SkinableImage { address: `achievements/medal ${icon.record.metal} ${icon.record.ribbon}` }
    SkinableImage {
        x: 60
        y: 46
        width: 84
        height: 84
        address: !icon.quiet ? icon.picture
            : AssetManager.doesAddressableExist("achievements/quiet/" + icon.slug) ? "achievements/quiet/" + icon.slug
            : "achievements/quiet/any"
    }
    Item {
        x: 62
        y: 48
        width: 80
        height: 80
        visible: gleam.x > -120 && gleam.x < 90 // on its way
        clip: visible

        SkinableImage { id: gleam; x: -120; y: -60; address: "achievements/shine" }
        NumberAnimation {
            id: sweep
            target: gleam
            property: "x"
            from: -120
            to: 90
            duration: 700
            easing.type: Easing.InOutQuad
            loops: 2
        }
    }
    SkinableImage {
        visible: icon.record.stagesAchieved > 0
        x: 83
        y: 140
        address: "achievements/number"

        Caption {
            anchors.fill: parent
            text: icon.record.stagesAchieved
            size: Theme.size.section
            color: AssetManager.color("achievements/palette/gold")
        }
    }
}
