#include "avatarimageupload.h"

#include "app/session/accountapi.h"
#include "foundation/log.h"
#include "framework/scenes/scenesmanager.h"
#include "photo.h"
#include "profiletoasts.h"

#include <QtConcurrentRun>

using namespace Qt::StringLiterals;

QCoro::Task<Outcome> AvatarImageUpload::cropAndSend(QUrl file)
{
    // A phone's gallery hands out addresses of its own, which are opened like paths.
    const auto path = file.isLocalFile() ? file.toLocalFile() : file.toString();
    const auto photo = co_await m_app.scope().wait(QtConcurrent::run(Photo::load, path));
    if (photo.image.isNull()) {
        Log::error(u"Couldn't load texture from native path: "_s + path);
        m_toasts.showFailure(photo.tooLarge ? u"profile.photo_too_large"_s : u"profile.photo_broken"_s);
        co_return Outcome::cancelled();
    }

    const auto cut = co_await m_app.get<ScenesManager>().ask(u"profile/scenes/cropper"_s, {{u"photo"_s, photo.image}});
    if (cut.toRectF().isEmpty())
        co_return Outcome::cancelled();

    const auto reply = co_await AccountApi::uploadAvatar(m_app, Photo::encode(photo.image, cut.toRectF()));
    if (!reply || reply.at("userAvatars/upload/big").isEmpty()) {
        m_toasts.showFailure(reply);
        co_return Outcome::cancelled();
    }
    Q_EMIT imageUploaded();
    co_return true;
}
