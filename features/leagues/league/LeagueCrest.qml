import QtQuick
import Casino.Ui

/// The shield of a division; an empty one for 0.
SkinableImage {
    property int division: 0

    width: 64
    height: width * 1.12
    address: `league/icons/division_${Math.max(0, division)}`
}
