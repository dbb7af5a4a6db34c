import QtQuick
import Casino.Ui

/// Pages that take turns in one place. It is as large as the active one wants to be.
///
///     SwitchViews {
///         id: pages
///         initialActiveView: "Overview"
///         SwitchView { name: "Overview"; DefaultButton { onClicked: pages.activateViewByName("Prizes") } }
///         SwitchView { name: "Prizes"; IconButton { onClicked: pages.activatePreviousView() } }
///     }
ViewHistory {
    implicitWidth: activeView?.implicitWidth ?? 0
    implicitHeight: activeView?.implicitHeight ?? 0
}
