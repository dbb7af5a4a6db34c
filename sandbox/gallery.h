#pragma once

#include "http.h"

#include <functional>

class QImage;

namespace Backend {

/// Pictures that are painted when they are first asked for, and kept afterwards when there is a folder for them.
/// May be used from any thread.
class Gallery
{
public:
    explicit Gallery(const QString &folder);

    /// The key tells what is painted; the format is "webp", "jpeg" or "png".
    Reply picture(const QString &key, const char *format, const std::function<QImage()> &paint) const;

private:
    QString m_folder;
};

} // namespace Backend
