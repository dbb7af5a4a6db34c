import Casino.JackpotWheel

JackpotWheelScene {
    cast: "normal"
}
