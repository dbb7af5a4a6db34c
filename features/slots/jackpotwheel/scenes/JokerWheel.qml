import Casino.JackpotWheel

JackpotWheelScene {
    cast: "joker"
}
