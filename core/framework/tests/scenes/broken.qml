import QtQuick
Item { nonsense: 1 }
