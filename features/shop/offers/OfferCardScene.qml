pragma ComponentBehavior: Bound

import QtQuick
import Casino.Offers
import Casino.Ui

/// Several offers at once: a card for each price.
OfferStage {
    id: scene

    onWaitingChanged: if (!waiting) Sounds.playOneShot("nativeoffers/whoosh")

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 84
        spacing: 28
        scale: Math.min(1, 1200 / width)

        Repeater {
            model: scene.offer.points

            OfferCard {
                running: !scene.waiting
                onFailed: scene.closeScene()
            }
        }
    }
}
