import QtQuick
import Casino.Ui
import Casino.VideoGifts

TeaserTile {
    tone: TeaserTile.Ruby
    title: Tr.text("videoads.title")
    line: Tr.text("videoads.line")
    brief: Tr.text("videoads.brief")
    picture: "videoads/teaser"
    endTime: VideoGifts.next
    Component.onCompleted: if (teaser.type === TeaserType.Feature) VideoGifts.lookWhenNext()
    onClicked: if (!locked) VideoAds.showRewardVideoInfo()
}
