import QtQuick
import Casino.Ui

TeaserTile {
    tone: TeaserTile.Ruby
    title: Tr.text("videoads.title")
    line: Tr.text("videoads.line")
    brief: Tr.text("videoads.brief")
    picture: "videoads/teaser"
    onClicked: if (!locked) VideoAds.showRewardVideoInfo()
}
