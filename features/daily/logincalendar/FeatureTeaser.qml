import Casino.LoginCalendar
import Casino.Ui

/// Today's gift, and then the time until the next one.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("daily-login-bonus-v2.title")
    line: Tr.text(DailyLoginBonusV2.hasCollectableReward ? "daily-login-bonus-v2.waits" : "daily-login-bonus-v2.teaser_nextreward")
    brief: Tr.text("daily-login-bonus-v2.collect")
    claimable: DailyLoginBonusV2.hasCollectableReward
    picture: "icons/gift"
    endTime: DailyLoginBonusV2.nextCollect
    onClicked: DailyLoginBonusV2.openMainScene()
}
