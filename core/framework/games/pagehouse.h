#pragma once

class QQuickWindow;

/// Whether the pages of games can run here, each locked in a process that reaches nothing of the device.
///
/// Where they can't, the web engine would end the whole client: without OpenGL, for root, and where the system lets
/// nobody make user namespaces. For the last two QTWEBENGINE_DISABLE_SANDBOX=1 lets pages run unlocked, which is for
/// tests with pages of our own.
bool canHousePages();

/// Lets pages draw in a context of their own and hand their picture to the window. False when that fails.
///
/// It takes the driver long, so it is for the moment when the first page is wanted, not for the start.
bool shareGraphics(QQuickWindow &window);

/// Makes the types of the web engine known to QML, which the first view of a page would do otherwise.
void registerWebEngine();
