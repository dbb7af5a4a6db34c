import QtQuick
import Casino.Decoration

/// What stands in it shows only in that season, and takes no taps.
Item {
    property string theme

    visible: theme !== "" && theme === AppDecoration.theme
    enabled: false
}
