import Casino.Shop

HappyHourScene {
    openCategory: ShopCategory.Chips
    descriptionKey: "happyhour.description_chips"
    goods: "chips/6"
}
