pragma ComponentBehavior: Bound

import QtQuick
import Casino.Shop
import Casino.Ui

/// All cards side by side. Those in view are made at once and the others meanwhile, so that a fling has nothing to make.
Flickable {
    id: strip

    required property ShopVisit visit
    property real edge
    /// A few cards stand in the middle.
    readonly property real start: Math.max(edge, (width - visit.length) / 2)
    readonly property real gap: 20
    property bool entered: false
    // Kept compiled: a Loader that is hurried while it still compiles forgets the properties it was given.
    readonly property Component card: Qt.createComponent("cards/ShopCard.qml")
    readonly property Component divider: Qt.createComponent("cards/ShopCategoryDivider.qml")

    /// Of that section, or with None all in view.
    signal rise(int section)

    /// All of a card that stands there.
    function show(place: real, length: real) {
        arrival.to = Math.max(0, Math.min(place - edge, contentWidth - width, Math.max(contentX, place + length + edge - width)));
        arrival.restart();
    }
    function moveTo(place: real) {
        arrival.stop();
        contentX = Math.max(0, Math.min(place, contentWidth - width));
    }

    contentWidth: visit.length + 2 * edge
    flickableDirection: Flickable.HorizontalFlick
    maximumFlickVelocity: 5000
    onMovementStarted: arrival.stop()
    onContentXChanged: visit.look(contentX - start, contentX - start + width, moving)

    NumberAnimation { id: arrival; target: strip; property: "contentX"; duration: Theme.motion.popupIn; easing.type: Easing.OutCubic }
    Connections {
        target: strip.visit

        function onJumped(to: int) {
            strip.cancelFlick();
            strip.moveTo(to);
            const first = !strip.entered;
            strip.entered = true;
            strip.rise(first ? ShopCategory.None : strip.visit.section);
        }
        function onShifted(by: int) {
            strip.moveTo(strip.contentX + by);
        }
    }
    Repeater {
        model: RecordModel { records: strip.visit.cards; key: "key" }

        Loader {
            id: slot

            required property shopCardFace record
            required property int index
            readonly property bool small: record.size === ShopCardSize.Small

            x: strip.start + record.x
            y: record.lower ? height + strip.gap : 0
            width: record.width
            height: small ? (strip.height - strip.gap) / 2 : strip.height
            visible: strip.entered && x + width + 40 > strip.contentX && x - 40 < strip.contentX + strip.width
            asynchronous: !visible
            transform: Translate { id: lift }
            Component.onCompleted: {
                const card = {face: Qt.binding(() => record)};
                if (record.kind === ShopCardKind.Divider)
                    setSource(strip.divider.url, card);
                else
                    setSource(
                        strip.card.url,
                        Object.assign(card, {number: index, chosen: Qt.binding(() => strip.visit.section === record.section)})
                    );
            }

            // Nobody buys what can't be read: a tap on a card that is cut off shows all of it first.
            Item {
                id: cover

                readonly property real hidden: Math.max(strip.contentX - slot.x, slot.x + slot.width - strip.contentX - strip.width)
                readonly property bool needed: hidden > 28 && slot.record.tier > 0 // then its button is cut, too

                anchors.fill: parent
                z: 1

                Accessible.role: Accessible.Pane
                Accessible.name: `${slot.record.heading} ${slot.record.amount} ${slot.record.title}`.trim()

                // Delayed, for one that goes from under a finger moves the strip a little.
                Binding on visible { value: cover.needed; delayed: true }
                TapArea { onTapped: strip.show(slot.x, slot.width) }
            }
            Connections {
                target: strip
                enabled: slot.visible

                function onRise(section: int) {
                    if (section !== ShopCategory.None && section !== slot.record.section)
                        return;
                    turn.duration = Theme.motion.cardStep * Math.max(0, (slot.x - strip.contentX) / 280 + (slot.record.lower ? 0.5 : 0));
                    entry.restart();
                }
            }
            SequentialAnimation {
                id: entry

                PropertyAction { target: slot; property: "opacity"; value: 0 }
                PauseAnimation { id: turn }
                ParallelAnimation {
                    NumberAnimation { target: slot; property: "opacity"; to: 1; duration: Theme.motion.cover }
                    NumberAnimation {
                        target: lift
                        property: "y"
                        from: 50
                        to: 0
                        duration: Theme.motion.popupIn
                        easing.type: Easing.OutBack
                    }
                }
            }
        }
    }
}
