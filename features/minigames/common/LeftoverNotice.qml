import Casino.Ui

/// What the player has earned in an event and not used. While there is time, a tap leads there.
Toast {
    /// Has openGameScene(); none when it is over.
    property var event: null

    width: 520
    action: event ? Tr.text("minigames.use") : ""
    onClicked: event.openGameScene()
}
