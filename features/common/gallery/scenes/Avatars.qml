pragma ComponentBehavior: Bound

import QtQuick
import Casino.Gallery
import Casino.Ui

/// Players in what they can wear, and art that has to be downloaded first.
PopupScene {
    title: Words.say("Players")
    panelWidth: 900

    Row {
        spacing: 70
        topPadding: 50
        bottomPadding: 30
        leftPadding: 40

        Repeater {
            model: [
                {},
                { avatarUrl: "/dist/avatars/2.png", cosmetics: [{ itemSlug: "hat-crown", group: 2 }] },
                {
                    avatarUrl: "/dist/avatars/3.png",
                    cosmetics: [{ itemSlug: "frame-flowers", group: 4 }, { itemSlug: "hat-top", group: 2 }]
                },
                {
                    avatarUrl: "/dist/avatars/5.png",
                    cosmetics: [{ itemSlug: "frame-stars", group: 4 }, { itemSlug: "effect-fire", group: 8 }]
                },
                {
                    avatarUrl: "/dist/avatars/6.png",
                    cosmetics: [{ itemSlug: "effect-sparks", group: 8 }, { itemSlug: "hat-summer", group: 2 }]
                }
            ]

            Avatar {
                required property var modelData
                width: 100
                player: modelData
                own: true
            }
        }
    }
    Row {
        spacing: 20

        Repeater {
            model: ["1f600", "1f60e", "1f929", "1f973", "1f44d"]

            SkinableImage {
                required property string modelData
                address: "stickers/" + modelData
                width: 90
                height: 90
            }
        }
    }
}
