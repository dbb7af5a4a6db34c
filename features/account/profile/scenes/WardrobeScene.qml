pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// The older profile: a boutique in which a whole outfit is tried on.
FeatureScene {
    id: scene

    readonly property Wardrobe wardrobe: Profile.wardrobe
    /// How far a tablet's room goes on above the world: the columns reach up to the head.
    readonly property real above: Math.max(0, 628 * (1280 / width - 1))

    title: Tr.text("profile.wardrobe")
    backdrop: "profile/boutique"
    header: WalletJoker { width: 164; anchors { right: parent.right; verticalCenter: parent.verticalCenter } }
    world: [
        Column {
            visible: !account.showDetails // it unfolds over them
            x: 24
            y: 280 - scene.above
            spacing: Theme.space.row

            Place { name: "wardrobe tiles" }
        },
        AccountPanel { id: account; x: 24; y: 92 - scene.above },
        Mannequin { id: mannequin; x: 431; y: 206; width: 186; player: scene.wardrobe.preview },
        Row {
            x: 384
            y: 464
            spacing: 14

            Repeater {
                model: ["hat", "frame", "effect"]

                Plate {
                    id: slot

                    required property string modelData
                    readonly property string slug: scene.wardrobe.marked[modelData] ?? ""

                    look: "tray"
                    width: 84
                    height: 84

                    Accessible.role: Accessible.Indicator
                    Accessible.name: Tr.text((slug ? "profile.one_" : "profile.no_") + modelData)

                    SkinableImage {
                        visible: slot.slug === ""
                        anchors { fill: parent; margins: 16 }
                        address: `profile/tabs/${slot.modelData}s`
                        shape: Ink.quiet
                        opacity: 0.4
                    }
                    CosmeticPicture { anchors { fill: parent; margins: 10 } slug: slot.slug; kind: slot.modelData }
                    Tick { visible: slot.slug !== ""; x: 60; y: -6; width: 30; height: 30 }
                }
            }
        },
        Plate {
            visible: !save.visible && scene.wardrobe.loading.state === Loading.Ready
            look: "well"
            x: save.x
            y: save.y
            width: save.width
            height: save.height

            Label {
                x: Theme.space.inner
                width: parent.width - 2 * x
                anchors.verticalCenter: parent.verticalCenter
                text: Tr.text("profile.try_on")
                font.pixelSize: Theme.size.tile
                horizontalAlignment: Text.AlignHCenter
            }
        },
        DefaultButton {
            id: save
            x: 364
            y: 562
            width: 320
            height: Theme.measure.big
            kind: scene.wardrobe.price ? DefaultButton.Price : DefaultButton.Primary
            icon: scene.wardrobe.price ? "icons/joker" : ""
            text: scene.wardrobe.price ? Tr.text("avatar.buy_for", {amount: scene.wardrobe.price}) : Tr.text("profile.save")
            visible: scene.wardrobe.loading.state === Loading.Ready
                && (scene.wardrobe.price !== "" || scene.wardrobe.canSave || scene.wardrobe.saving.busy)
            follows: scene.wardrobe.saving
            onClicked: scene.wardrobe.save()
        },
        UploadButton { x: clear.visible ? 340 : 426; y: 646; width: 196; height: 50 },
        DefaultButton {
            id: clear
            x: 544
            y: 646
            width: 164
            height: 50
            text: Tr.text("profile.clear")
            visible: scene.wardrobe.canClear
            onClicked: scene.wardrobe.clear()
        },
        Plate {
            look: "tile sea"
            x: 720
            y: 92 - scene.above
            width: 536
            height: 604 + scene.above

            Plate {
                id: filters
                look: "tray"
                x: Theme.space.inner
                y: x
                width: parent.width - 2 * x
                height: 56

                Row {
                    anchors.centerIn: parent
                    spacing: 2

                    Repeater {
                        model: [
                            ["hats", CosmeticFilter.Hats],
                            ["frames", CosmeticFilter.Frames],
                            ["effects", CosmeticFilter.Effects],
                            ["mine", CosmeticFilter.Bought]
                        ]

                        FilterToggle {
                            required property var modelData
                            text: Tr.text("profile." + modelData[0])
                            on: (scene.wardrobe.filter & modelData[1]) !== 0
                            onTapped: {
                                scene.wardrobe.setFilter(modelData[1], !on);
                                rack.begin();
                            }
                        }
                    }
                }
            }
            LoadingView {
                anchors { fill: parent; topMargin: filters.y + filters.height + 4; bottomMargin: 8 }
                loading: scene.wardrobe.loading
                rows: false

                Rack {
                    id: rack
                    anchors.fill: parent
                    world: "boutique"
                    chosenText: "profile.chosen"
                    items: scene.wardrobe.items
                    onTapped: key => scene.wardrobe.tap(key)
                }
            }
        }
    ]
    Component.onCompleted: Profile.enterWardrobe()

    Connections {
        target: scene.wardrobe

        function onPutOn(kind: string) {
            mannequin.show(kind);
        }
        function onBought() {
            mannequin.sparkle();
        }
    }
    ToastMessage { parent: scene }
}
