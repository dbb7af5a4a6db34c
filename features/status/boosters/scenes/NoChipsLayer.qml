import Casino.Boosters

NotEnoughPopup { }
