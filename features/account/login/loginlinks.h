#pragma once

#include "app/app.h"

/// Links that sign the player in, such as those in mails of the support.
class LoginLinks : public QObject
{
public:
    explicit LoginLinks(App &app);
};
