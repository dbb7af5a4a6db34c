pragma ComponentBehavior: Bound

import QtQuick
import Casino.Profile
import Casino.Ui

/// A view with two columns of fields, and a small stage that says what they are for. Long ones scroll.
ProfilePage {
    id: page

    property alias leftFields: first.data
    property alias rightFields: second.data
    property alias picture: picture.address
    property alias title: title.text
    property alias line: line.text
    /// The columns are two forms, each on a panel of its own.
    property bool parted: false
    readonly property real room: form.height - 2 * Theme.space.edge

    /// Over an open keyboard, the field in use moves to the upper third.
    readonly property real lift: InputMethod.visible && enabled && Window.activeFocusItem
        ? Math.max(0, Window.activeFocusItem.mapToItem(form, 0, 0).y - 90)
        : 0
    readonly property Item inUse: Window.activeFocusItem

    // A field that only looks in can be tapped, too.
    onInUseChanged: {
        let outer = inUse;
        while (outer && outer !== scroll.contentItem)
            outer = outer.parent;
        if (!outer || !scroll.interactive)
            return;
        const label = inUse.mapToItem(outer, 0, 0).y - 40;
        const end = Math.min(inUse.mapToItem(outer, 0, inUse.height).y + Theme.space.edge, scroll.contentHeight);
        scroll.contentY = Math.max(0, Math.min(label, Math.max(scroll.contentY, end - scroll.parent.height)));
    }

    Item {
        visible: page.narrower === 0 // the fields need all of a tablet

        SkinableImage { x: 140; y: 0; address: "profile/side stage" }
        SkinableImage { id: picture; x: 196; y: 222; width: 190; height: 190; rotation: -6 }
        Plate {
            look: "tray"
            x: 156
            y: 696 - height
            width: 272
            height: words.height + 2 * Theme.space.inner

            Column {
                id: words
                anchors.centerIn: parent
                width: parent.width - 2 * Theme.space.inner
                spacing: Theme.space.line

                Headline { id: title; width: parent.width; horizontalAlignment: Text.AlignHCenter }
                Paragraph { id: line; width: parent.width; font.pixelSize: Theme.size.small; horizontalAlignment: Text.AlignHCenter }
            }
        }
    }
    Repeater {
        model: page.parted ? 2 : 0

        Panel {
            required property int index

            x: form.x + index * (form.width - width)
            y: form.y
            width: (form.width - Theme.space.card) / 2
            height: form.height
        }
    }
    Panel {
        id: form
        look: page.parted ? "" : "panel"
        x: page.narrower > 0 ? 24 : 444
        y: page.panelY - page.lift
        width: parent.width - x - 24
        height: 696 - page.panelY

        Accessible.role: Accessible.Form
        Accessible.name: page.title

        Behavior on y {
            NumberAnimation { duration: Theme.motion.screen; easing.type: Easing.OutCubic }
        }
        LoadingView {
            anchors.fill: parent
            anchors.margins: Theme.space.edge
            loading: Profile.personal.loading

            Flickable {
                id: scroll
                // What doesn't fit looks in at the panel's lower edge.
                // At its sides there is room for the frame of a field.
                anchors { fill: parent; leftMargin: -4; rightMargin: -4; bottomMargin: interactive ? 4 - Theme.space.edge : 0 }
                bottomMargin: -anchors.bottomMargin
                contentHeight: Math.max(first.height, second.height)
                interactive: contentHeight > parent.height + 12 // the last field's line for a hint may be empty
                clip: interactive
                boundsBehavior: Flickable.StopAtBounds

                // Beside the fields, on all of the panel.
                TapArea {
                    anchors {
                        margins: -Theme.space.edge
                        bottomMargin: Math.min(0, scroll.contentHeight - scroll.height) - Theme.space.edge
                    }
                    onTapped: page.forceActiveFocus()
                }
                Column {
                    id: first
                    x: 4
                    width: (scroll.width - 8 - (page.parted ? 2 * Theme.space.edge + Theme.space.card : Theme.space.edge)) / 2
                    spacing: 6
                }
                Column { id: second; x: scroll.width - 4 - width; width: first.width; spacing: 6 }
            }
        }
    }
}
