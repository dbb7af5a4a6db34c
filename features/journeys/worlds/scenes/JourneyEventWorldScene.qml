import Casino.JourneyWorlds

/// The one world of an event.
JourneyOverlay {
    id: scene

    onBackWanted: screen.goBack()

    WorldScreen {
        id: screen
        anchors.fill: parent
        eventWorld: scene.parameter.world ?? ({})
        eventChapters: scene.parameter.chapters
        onCloseWanted: scene.closeSceneWithoutHistory()
        onFinishedByPlayer: scene.finishVisit()
    }
}
