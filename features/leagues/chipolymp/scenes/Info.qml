import Casino.Ui

/// How the ladder works, and the way there.
HelpScene {
    mood: "sea"
    seeThrough: true // it opens as an overlay
    lastWord: Tr.text("chipolymp.play")
    steps: [
        {picture: "chipolymp/help win", text: Tr.text("chipolymp.help_win")},
        {picture: "chipolymp/help climb", text: Tr.text("chipolymp.help_climb")},
        {picture: "chipolymp/help slip", text: Tr.text("chipolymp.help_slip")}
    ]

    function finish() {
        closeScene();
        ScenesManager.showOverlayScene("chipolymp/scenes/chipolymp");
    }
}
