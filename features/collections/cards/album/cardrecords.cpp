#include "cardrecords.h"

#include <QMetaEnum>

using namespace Qt::StringLiterals;

QString CardThemes::nameOf(Theme theme)
{
    const auto *name = QMetaEnum::fromType<Theme>().valueToKey(int(theme));
    return QString::fromLatin1(name ? name : "Green");
}

static QString pictureIn(const QString &folder, const QString &name)
{
    return name.isEmpty() ? QString() : u"collection/%1/%2.png"_s.arg(folder, name);
}

QString CollectionCard::symbolUrl() const
{
    return pictureIn(u"symbols"_s, assetSlug.isEmpty() ? slug : assetSlug);
}

QString CardChapter::logoUrl() const
{
    return pictureIn(u"set"_s, slug);
}

QString CardBook::coverUrl() const
{
    return pictureIn(u"books"_s, theme);
}

CollectionCard::Group CollectionCard::group() const
{
    return !userCard ? Group::New : isHighBetSize ? Group::BetSize : Group::Duplicated;
}

QList<int> CardChapter::unseenCards() const
{
    QList<int> unseen;
    for (const auto &card : cards) {
        if (card.userCard && (card.isNew || card.isHighBetSize))
            unseen += *card.userCard;
    }
    return unseen;
}

QDateTime CardBook::until() const
{
    return isUpcoming() ? start : isActive() ? end : isExpired() ? closeAt : QDateTime();
}

const CardChapter *CardBook::chapter(const QString &chapterSlug) const
{
    const auto found = std::ranges::find(chapters, chapterSlug, &CardChapter::slug);
    return found != chapters.end() ? &*found : nullptr;
}

int CardBook::placeOf(const QString &chapterSlug) const
{
    const auto *found = chapter(chapterSlug);
    return found ? int(found - chapters.constData()) : -1;
}
