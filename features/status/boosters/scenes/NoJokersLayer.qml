import Casino.Boosters

NotEnoughPopup { jokers: true }
