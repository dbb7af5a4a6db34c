#include <QGuiApplication>
#include <QQuickView>

/// The least that a Qt Quick program does before its first frame.
int main(int argc, char *argv[])
{
    QGuiApplication app(argc, argv);
    QQuickView view;
    view.setSource(QUrl(QStringLiteral("qrc:/bench/Empty.qml")));
    view.setResizeMode(QQuickView::SizeRootObjectToView);
    view.resize(1280, 720);
    QObject::connect(&view, &QQuickWindow::frameSwapped, &app, [] {
        puts("{\"event\": \"drawn\"}");
        fflush(stdout);
        QCoreApplication::quit();
    });
    view.show();
    return QGuiApplication::exec();
}
