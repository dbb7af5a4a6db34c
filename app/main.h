#pragma once

#include <QQuickWindow>
#include <QVariantMap>

struct Run;

/// What the command line asks for.
struct Options {
    QSize size{1280, 720};
    QString scene; // opens this scene alone
    QVariantMap parameter;
    QString grab; // takes a picture of it, then quits
    int settle = 900; // milliseconds before the picture
    QString skin;
    bool notch = false;
};

/// The process: the window, and one run of the app after the other in it.
class Main : public QObject
{
    Q_OBJECT
public:
    explicit Main(Options options);
    ~Main() override;

private:
    void startRun();
    void showScene();
    void grab();

    const Options m_options;
    QQuickWindow m_window;
    std::unique_ptr<Run> m_run;
};
