import Casino.TrophyShop

TrophyTeaser { onClicked: if (!locked) TrophyShop.openFromBar() }
