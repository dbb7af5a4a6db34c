import Casino.Ui

GameTeaserPanel {
    objectName: "side panel"
    packaged: teaser.parameters.art ?? []

    Headline { text: "Side panel"; width: parent.width }
}
