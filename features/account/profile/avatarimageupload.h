#pragma once

#include "framework/features/action.h"

class ProfileToasts;

/// Makes a photo the player's picture: it is read, cut by the player, and sent.
class AvatarImageUpload : public QObject
{
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The profile has it.")
    Q_PROPERTY(Action *uploading MEMBER m_uploading CONSTANT)

public:
    AvatarImageUpload(App &app, ProfileToasts &toasts, QObject *parent) : QObject(parent), m_app(app), m_toasts(toasts)
    {
    }

    /// What the player has picked in the gallery.
    Q_INVOKABLE void use(const QUrl &file) { m_uploading->run(&AvatarImageUpload::cropAndSend, this, file); }

Q_SIGNALS:
    void imageUploaded();

private:
    QCoro::Task<Outcome> cropAndSend(QUrl file);

    App &m_app;
    ProfileToasts &m_toasts;
    Action *const m_uploading = new Action(m_app, this);
};
