import QtQuick
import Casino.Tutorial

/// Lets the mascot point at the item that it stands in, once.
///
///     IconButton { ObjectTutorial { playerPrefsKey: "tutorial-search"; slug: "search"; onTap: parent.clicked() } }
Item {
    id: tutorial

    /// What is stored under it is false once it has run.
    property string playerPrefsKey
    /// The mascot says the text "tutorial_story.<slug>".
    property string slug
    /// One of ZumbelCharacter's.
    property string mood: "show_up_small"
    property bool autoExecute: false
    /// In seconds.
    property real startDelay: 0

    /// The player has tapped what was pointed at.
    signal tap

    function play() {
        TutorialStory.showTutorial(tutorial, playerPrefsKey);
    }

    anchors.fill: parent
    Component.onCompleted: if (autoExecute) play()
}
