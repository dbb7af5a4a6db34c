import QtQuick
import Casino.Shop
import Casino.Ui

/// What the frame of a card tells its face, and the measures that all faces share.
Item {
    required property shopCardFace face
    /// The backend's background is behind it.
    property bool painted
    property int number
    readonly property bool small: face.size === ShopCardSize.Small
    readonly property bool big: face.size === ShopCardSize.Big
    readonly property rect buttonPlace: {
        const tall = small ? Theme.measure.button : big ? 72 : Theme.measure.touchAlone;
        return Qt.rect(28, height - tall - (small ? 14 : Theme.space.edge), width - 56, tall);
    }
}
