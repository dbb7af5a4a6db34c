import QtQuick
import Casino.Ui

/// More than a line of text: it wraps and keeps its size.
Label {
    fontSizeMode: Text.FixedSize
    lineHeight: 1.12
    color: Ink.soft
}
