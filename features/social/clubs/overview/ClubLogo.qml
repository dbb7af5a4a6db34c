import Casino.Ui

/// A club's crest.
SkinableImage {
    property string logo

    address: logo === "" ? "" : AssetManager.standIn("clubs/clublogos", logo)
}
