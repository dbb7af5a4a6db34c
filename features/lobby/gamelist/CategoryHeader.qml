import QtQuick
import Casino.GameList
import Casino.Ui

/// Stands above the games of a category: its title, or a view of its own.
Item {
    id: header

    property string category
    /// Address of that view. It shows a "category", too.
    property string customView

    implicitWidth: (own.item as Item ?? title).implicitWidth
    implicitHeight: title.implicitHeight

    Loader {
        id: own
        source: ScenesManager.viewAt(header.customView)
        width: header.width
        height: header.height
    }
    Binding {
        target: own.item
        when: own.status === Loader.Ready
        property: "category"
        value: header.category
    }
    CategoryTitle {
        id: title
        visible: !own.item
        category: visible ? header.category : ""
        width: header.width
        height: header.height
    }
}
