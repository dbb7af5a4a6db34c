#include "gallery.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QDir>
#include <QImage>
#include <QSaveFile>

using namespace Qt::StringLiterals;

namespace Backend {

namespace {

/// Goes up whenever something is painted differently: what was kept is then painted anew.
constexpr int stateOfTheArt = 3;

QByteArray encodedPicture(const QImage &image, const char *format)
{
    QByteArray bytes;
    QBuffer buffer(&bytes);
    buffer.open(QBuffer::WriteOnly);
    image.save(&buffer, format, qstrcmp(format, "png") == 0 ? 60 : 90); // a PNG is only packed less tightly
    return bytes;
}

} // namespace

Gallery::Gallery(const QString &folder) : m_folder(folder.isEmpty() ? QString() : folder + u"/pictures"_s)
{
    if (!m_folder.isEmpty())
        QDir().mkpath(m_folder);
}

Reply Gallery::picture(const QString &key, const char *format, const std::function<QImage()> &paint) const
{
    Reply reply{.body = {}, .type = QByteArray("image/") + format, .keep = true};
    const auto hash
        = QCryptographicHash::hash((key + QString::number(stateOfTheArt)).toUtf8(), QCryptographicHash::Md5).toHex();
    QFile known(m_folder + u'/' + QString::fromLatin1(hash));
    if (!m_folder.isEmpty() && known.open(QFile::ReadOnly)) {
        reply.body = known.readAll();
        return reply;
    }
    const auto image = paint();
    if (image.isNull())
        return Reply::missing();
    reply.body = encodedPicture(image, format);
    QSaveFile file(known.fileName());
    if (!m_folder.isEmpty() && file.open(QFile::WriteOnly) && file.write(reply.body) == reply.body.size())
        file.commit();
    return reply;
}

} // namespace Backend
