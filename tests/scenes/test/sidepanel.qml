import Casino.Ui

GameTeaserPanel {
    objectName: "side panel"

    Headline { text: "Race"; width: parent.width }
}
