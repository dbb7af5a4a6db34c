import QtQuick
import Casino.FootballCup
import Casino.Ui

/// A waving flag; a ball for a country that has none here.
SkinableImage {
    required property cupTeam team
    readonly property bool known: AssetManager.doesAddressableExist(team.flag)
    /// Its name; the three letters where it has none here.
    readonly property string country: Tr.named(team.country, team.caption)

    width: 312
    height: 250
    address: known ? team.flag : "worldcup/ball"
    Accessible.role: Accessible.Graphic
    Accessible.name: country
}
