import Casino.Ui

/// A club's crest.
SkinableImage {
    property string logo
    readonly property string crest: "clubs/clublogos/" + logo

    address: logo === "" ? "" : AssetManager.doesAddressableExist(crest) ? crest : "clubs/clublogos/plain"
}
