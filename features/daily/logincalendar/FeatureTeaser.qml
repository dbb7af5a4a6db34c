import Casino.LoginCalendar
import Casino.Ui

/// Today's gift, as long as it waits.
TeaserTile {
    tone: TeaserTile.Sun
    title: Tr.text("daily-login-bonus-v2.title")
    line: Tr.text("daily-login-bonus-v2.waits")
    brief: Tr.text("daily-login-bonus-v2.collect")
    claimable: DailyLoginBonusV2.hasCollectableReward
    picture: "icons/gift"
    onClicked: DailyLoginBonusV2.openMainScene()
}
