import Casino.Boosters

BuySpinsPopup { way: BoosterPurchaseTypes.Chips }
