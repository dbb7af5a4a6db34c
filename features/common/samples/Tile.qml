import Casino.Ui

/// Each sample shows another of the things that a tile can tell.
TeaserTile {
    readonly property var given: teaser.parameters
    readonly property string kind: given.kind
    readonly property var kinds: ["piggy", "gift", "gems", "race", "wheel", "dig", "club", "mail"]

    tone: (kinds.indexOf(kind) + given.copy) % 9
    title: Tr.text("samples." + kind)
    line: Tr.text("samples.line")
    brief: claimable ? Tr.text("samples.ready") : "7 / 12"
    picture: "samples/" + kind
    claimable: feature?.hasNotification ?? false
    amount: kind === "piggy" ? "2 340 000" : ""
    progress: kind === "club" || kind === "dig" ? 0.62 : -1
    progressLabel: kind === "club" ? "5/8" : ""
    onClicked: if (!locked && teaser.type !== TeaserType.Tab) feature.openMainScene()
}
