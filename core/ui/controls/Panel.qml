import QtQuick
import Casino.Ui

/// The ground of popups and groups.
Plate {
    look: "panel"
}
