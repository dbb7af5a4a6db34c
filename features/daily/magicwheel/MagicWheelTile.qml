import Casino.MagicWheel
import Casino.Ui

TeaserTile {
    title: Tr.text("magicwheel.title")
    line: Tr.text(MagicBonusWheel.collectAble ? "magicwheel.ready" : "magicwheel.every_few_hours")
    brief: Tr.text("magicwheel.free")
    claimable: MagicBonusWheel.collectAble
    picture: "magicbonuswheel/icon"
    endTime: MagicBonusWheel.nextCollectAble
    onClicked: {
        MagicBonusWheel.trackClick();
        MagicBonusWheel.openMainScene();
    }
}
