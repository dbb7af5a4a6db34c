import Casino.TrophyShop

TrophyTeaser { onClicked: TrophyShop.openFromBar() }
