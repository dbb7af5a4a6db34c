import QtQuick

Rectangle {
    color: "#2A1670"
}
