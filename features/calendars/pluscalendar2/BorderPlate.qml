import QtQuick
import Casino.Ui

/// The ground of a large card in the colour of its tier.
SkinableImage {
    property string tier: "ultimate"

    anchors.margins: -20
    address: "pluscalendar2/pass " + tier
}
