import Casino.JourneyWorlds

/// The worlds of the season.
JourneyOverlay {
    id: scene

    onBackWanted: screen.goBack()

    WorldScreen {
        id: screen
        anchors.fill: parent
        goTo: scene.parameter.goto ?? ""
        onCloseWanted: scene.closeSceneWithoutHistory()
        onFinishedByPlayer: scene.finishVisit()
    }
}
