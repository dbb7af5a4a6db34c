pragma ComponentBehavior: Bound

import QtQuick
import Casino.Tutorial
import Casino.Ui
import Casino.VideoGifts

/// What a video may bring, and how likely each prize is.
StagePopup {
    id: scene

    function watch() {
        closeScene();
        VideoAds.startVideo();
    }

    title: Tr.text("videoads.chances")
    stage: "stages/rose"
    hero: "videoads/teaser"
    ribbon: Tr.text("videoads.brief")
    panelWidth: 860
    buttons: DefaultButton {
        kind: DefaultButton.Primary
        text: Tr.text("videoads.watch")
        onClicked: scene.watch()

        ObjectTutorial {
            playerPrefsKey: "tutorial-video"
            slug: "video"
            mood: "tell_small"
            autoExecute: true
            startDelay: 1
            onTap: scene.watch()
        }
    }
    Component.onCompleted: VideoGifts.listChances()

    LoadingView {
        width: parent.width
        height: Math.max(scene.room, cards.height)
        loading: VideoGifts.listing
        rows: false
        empty { icon: "icons/gift"; title: Tr.text("videoads.line") }

        Grid {
            id: cards
            width: parent.width
            columns: 3
            spacing: Theme.space.tile

            Repeater {
                model: VideoGifts.chances

                RewardTile {
                    required property var modelData
                    width: (cards.width - 2 * cards.spacing) / 3
                    // A third row shows that there is one.
                    height: (scene.room - cards.spacing) / 2 - (VideoGifts.chances.length > 6 ? 22 : 0)
                    reward: RewardHelper.of(modelData.reward)[0]
                    text: Tr.text("videoads.chance", {amount: modelData.chance})
                }
            }
        }
    }
}
