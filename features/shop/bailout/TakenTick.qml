import QtQuick
import Casino.Ui

/// Springs up in the place of a button whose goods are taken.
Tick {
    id: tick

    required property string name

    width: Theme.measure.hero
    height: width
    Accessible.role: Accessible.StaticText
    Accessible.name: name

    NumberAnimation on scale { running: tick.visible; from: 0; to: 1; duration: Theme.motion.popupIn; easing.type: Easing.OutBack }
}
