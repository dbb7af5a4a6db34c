#include "commands.h"
#include "tests/inspection.h"
#include "tests/support/exhibits.h"
#include "tests/support/layout.h"

#include <QDir>

using namespace std::chrono_literals;

namespace {

struct Screen {
    QSize size;
    Words locale;
};

/// What is wrong as soon as it has come in, and still is a moment later. Colours are the same on all screens: those of
/// the first skin are judged by the tests of the feature, which have time to wait until nothing shines or turns.
QStringList lastingFaultsOf(Showroom &room, QQuickItem &shown, bool judgesColors)
{
    QPointer<QQuickItem> screen = &shown;
    QStringList faults;
    bool isFirst = true;
    for (const auto wait : {400ms, 400ms, 2000ms, 0ms}) { // a hint that a list goes on may take two seconds
        auto found = Inspection::faultsNowOf(screen);
        if (!judgesColors)
            found.removeIf([](const QString &fault) { return fault.contains(u" has a contrast of "); });
        found += Layout::faultsOf(*screen);
        if (isFirst)
            faults = found;
        else
            faults.removeIf([&](const QString &fault) { return !found.contains(fault); });
        isFirst = false;
        if (faults.isEmpty() || wait == 0ms)
            break;
        room.road().runUntil([] { return false; }, wait);
        if (!screen)
            break;
    }
    return faults;
}

} // namespace

/// On a wide screen, and on a small phone and two tablets in the language with the longest words.
int Driver::listFaults(const QString &feature, const QString &folder, QSize only, const QString &skin,
                       const QString &locale)
{
    const auto exhibits = Exhibit::of(feature);
    if (exhibits.isEmpty())
        return refuse(u"No feature \"%1\" has scenes"_s.arg(feature));
    QDir().mkpath(folder);
    qsizetype count = 0;
    const Words longest = locale.isEmpty() ? Words("de_DE") : Words(locale);
    QList<Screen> screens{
        {{1280, 720}, "en_GB"}, {{667, 375}, longest}, {{1024, 768}, longest}, {{1280, 800}, longest}};
    if (!only.isEmpty()) {
        screens.removeIf([only](const Screen &screen) { return screen.size != only; });
        if (screens.isEmpty())
            screens += {only, longest};
    }
    for (const auto &[size, locale] : std::as_const(screens)) {
        const auto variant = u"%1x%2"_s.arg(size.width()).arg(size.height());
        Showroom room({.locale = locale, .skin = skin, .size = size, .pictures = {}});
        for (const auto &exhibit : exhibits) {
            const QPointer shown = room.show(exhibit); // a brief one may go while its picture is taken
            const auto picture = shown ? room.picture() : QImage();
            auto faults = shown ? lastingFaultsOf(room, *shown, !skin.isEmpty()) : QStringList();
            faults += room.clear();
            const auto file = u"%1/%2.%3.png"_s.arg(folder, exhibit.fileName(), variant);
            const bool isSaved = !picture.isNull() && picture.save(file, "png", 80);
            if (faults.isEmpty())
                continue;
            std::printf("%s, %s%s\n", qUtf8Printable(exhibit.name), qUtf8Printable(variant),
                        qUtf8Printable(isSaved ? u": "_s + file : QString()));
            constexpr qsizetype enough = 8; // the rest of a long list is wrong for the same reason
            for (const auto &fault : faults.first(qMin(enough, faults.size())))
                std::printf("    %s\n", qUtf8Printable(QString(fault).replace(u'\n', u"\n    "_s)));
            if (faults.size() > enough)
                std::printf("    and %lld more\n", faults.size() - enough);
            std::fflush(stdout);
            count += faults.size();
        }
    }
    std::printf("%lld faults\n", count);
    return count > 0 ? 1 : 0;
}
