import QtQuick
import Casino.MapKit

/// A picture of a map's bundle in its place.
Image {
    id: view

    required property mapPicture picture

    x: picture.area.x
    y: picture.area.y
    width: picture.area.width
    height: picture.area.height
    source: picture.source
    mirror: picture.mirror
    asynchronous: true
    transformOrigin: Item.Bottom
}
