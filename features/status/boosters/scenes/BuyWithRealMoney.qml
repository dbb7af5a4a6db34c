import Casino.Boosters

BuySpinsPopup { way: BoosterPurchaseTypes.RealMoney }
