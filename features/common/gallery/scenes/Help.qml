import QtQuick
import Casino.Gallery
import Casino.Ui

HelpScene {
    mood: "sea"
    steps: [
        {picture: "icons/free spins", text: Words.say("Play any game.")},
        {picture: "icons/star", text: Words.say("Every win brings stars, and great wins bring more.")},
        {picture: "icons/key", text: Words.say("Ten stars make a key.")},
        {picture: "gallery/chest", text: Words.say("A key opens the chest.")},
        {picture: "icons/trophy", text: Words.say("The best of the day win a trophy.")}
    ]
}
