import Casino.TrophyShop

TrophyTeaser { onClicked: TrophyShop.openMainScene() }
