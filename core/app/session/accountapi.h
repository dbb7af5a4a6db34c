#pragma once

#include "app/backend/api.h"
#include "lastsession.h"
#include "services/signinprovider.h"

/// Everything that creates or replaces the session, or changes the account itself. New sessions are stored, and the
/// player's data is up to date, when these return.
namespace AccountApi {

/// As a guest, who is known by the device.
QCoro::Task<Reply> deviceLogin(App &app);
/// By the code of a link.
QCoro::Task<Reply> directLogin(App &app, QString hash);
QCoro::Task<Reply> emailLogin(App &app, QString email, QString password);

enum class Purpose { SwitchUser, Connect };
/// What the player is known by from then on, without a session.
LastSession loginWith(SignInProvider::Provider provider, const SignInProvider::LoginData &data);
/// With what the provider's sign-in brought.
QCoro::Task<Reply> providerLogin(App &app, SignInProvider::Provider provider, SignInProvider::LoginData data,
                                 Purpose purpose);
/// With a token that an earlier generation of the app left. The session is not stored.
QCoro::Task<Reply> migrationLogin(App &app, QString token);

QCoro::Task<Reply> signUp(App &app, QString email, QString username, QString password, bool newsletter);
QCoro::Task<Reply> forgotPassword(App &app, QString email);
QCoro::Task<Reply> deleteAccount(App &app);
QCoro::Task<Reply> cancelDeleteAccount(App &app);

/// A long locale such as "de_DE"; others are refused.
QCoro::Task<Reply> setLocale(App &app, QString localeLong);
QCoro::Task<Reply> setNewsletter(App &app, bool wanted);
/// A JPEG picture.
QCoro::Task<Reply> uploadAvatar(App &app, QByteArray picture);

} // namespace AccountApi
