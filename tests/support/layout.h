#pragma once

#include <QQuickItem>

/// Looks at how a screen is laid out: what no finger can bring into view, what is cut, what lies on what.
namespace Layout {

/// Each with its place in the window. They hold for this moment: things may still be coming in.
QStringList faultsOf(QQuickItem &screen);

} // namespace Layout
