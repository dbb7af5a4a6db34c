pragma ComponentBehavior: Bound

import QtQuick
import Casino.Login
import Casino.Ui

/// A button for each company whose accounts can be used here. They share the row's width.
Row {
    id: row

    property alias connectMethod: access.connectMethod
    readonly property int count: access.providers.length

    signal begun
    signal signInFailed(int code)

    spacing: Theme.space.tile

    SsoAccess {
        id: access
        onSignInFailed: code => row.signInFailed(code)
    }
    Repeater {
        model: access.providers

        DefaultButton {
            required property string modelData
            width: (row.width - (row.count - 1) * row.spacing) / row.count
            text: modelData
            interactable: !Accounts.busy
            onClicked: {
                row.begun();
                access.use(modelData);
            }
        }
    }
}
