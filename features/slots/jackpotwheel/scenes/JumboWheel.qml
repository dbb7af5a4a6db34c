import Casino.JackpotWheel

JackpotWheelScene {
    cast: "jumbo"
}
