import Casino.Boosters

BuySpinsPopup { way: BoosterPurchaseTypes.Jokers }
