import Casino.Shop

HappyHourScene {
    openCategory: ShopCategory.Joker
    descriptionKey: "happyhour.description_jokers"
    goods: "shop/jokers 5"
}
