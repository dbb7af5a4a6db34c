import Casino.Shop

SubscribedScene { goods: "joker" }
