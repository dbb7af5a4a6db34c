#include "fonts.h"

#include "accents.h"
#include "foundation/log.h"

#include <QDirIterator>
#include <QFile>
#include <QFontDatabase>

#include <mutex>

using namespace Qt::StringLiterals;

void Fonts::load()
{
    static std::once_flag once;
    std::call_once(once, [] {
        QStringList families;
        for (QDirIterator files(u":/fonts"_s); files.hasNext();) {
            QFile file(files.next());
            const int id = file.open(QFile::ReadOnly)
                ? QFontDatabase::addApplicationFontFromData(withAccents(file.readAll()))
                : -1;
            if (id < 0)
                Log::error(u"Font can't be read: "_s + files.fileName(), "skinables");
            else
                families += QFontDatabase::applicationFontFamilies(id);
        }
        // Headline fonts have no Greek or Cyrillic letters.
        for (const auto &family : families)
            QFont::insertSubstitution(family, u"Nunito Black"_s);
        // New fonts make the database forget all; the first text would read it anew.
        QFontDatabase::families();
    });
}

QString Fonts::familyIn(const QString &file)
{
    static QHash<QString, QString> families;
    if (!families.contains(file))
        families[file] = QFontDatabase::applicationFontFamilies(QFontDatabase::addApplicationFont(file)).value(0);
    return families[file];
}

QFont Fonts::font(const QString &family, qreal size)
{
    load();
    QFont font(family);
    font.setPixelSize(qMax(1, qRound(size)));
    font.setHintingPreference(QFont::PreferNoHinting);
    return font;
}
