import Casino.Shop

SubscribedScene { goods: "chips" }
